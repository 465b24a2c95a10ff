"""The hole: a black mouth in a whirl that never stops, and the flash when something drops in."""

import math

from kit import BLUE, NAVY, WHITE, YELLOW
from light import ray, ring

MOUTH = 16  # radius in which a hole catches a ball
ARMS = 3
DEEP = (0, 40, 130)
FOAM = (120, 215, 255)
STEP = 360 / ARMS / 18  # after the 18 frames each arm stands where the next one began


def hole(canvas, turn=0, rim=27):
    """A hole around (0, 0); its whirl thins out towards the rim."""
    canvas.circle(0, 0, rim).glow(0, 0, rim, (0.5, DEEP, 1), (0.72, BLUE, 0.75), (1, BLUE, 0))
    for arm in range(ARMS):
        with canvas.at(0, 0, turn=turn + arm * 360 / ARMS):
            whirl(canvas, MOUTH - 1, rim, NAVY)
            with canvas.at(0, 0, turn=-38):
                whirl(canvas, MOUTH - 1, rim - 2.5, FOAM, 0.45)
    canvas.circle(0, 0, MOUTH).glow(0, 0, MOUTH, (0.65, (0, 0, 8), 1), (0.9, (0, 8, 50), 1), (1, DEEP, 1))
    with canvas.inside():
        for arm in range(2 * ARMS):
            with canvas.at(0, 0, turn=turn + arm * 180 / ARMS):
                whirl(canvas, 8, MOUTH + 3, BLUE, 0.18)
    canvas.circle(0, 0, MOUTH).line(FOAM, 1)


def whirl(canvas, start, end, colour, alpha=1.0):
    """One arm: it leaves the inner radius broad and runs out to a tip at the outer one."""
    outer = [(start + (end - start) * (step / 20) ** 0.8, -9 * step) for step in range(21)]
    inner = [(start + (end - start) * (step / 20) ** 1.7, -9 * step) for step in range(20, -1, -1)]
    canvas.shape([(radius * math.cos(math.radians(angle)), radius * math.sin(math.radians(angle)))
                  for radius, angle in outer + inner])
    canvas.fill(colour, alpha)


def spinning_hole(canvas, number):
    hole(canvas, (number - 1) * STEP, canvas.width / 2 - 0.5)


def hole_flash(canvas, number):
    """Opens from the mouth outwards and leaves the middle clear."""
    radius = canvas.height / 2 - 1
    ring(canvas, 0.66 * radius, 0.4 * radius, YELLOW, 0.55)
    for step in range(12):
        with canvas.at(0, 0, turn=30 * step):
            ray(canvas, 0.58 * radius, radius * (0.88 if step % 2 else 1), 0.12 * radius)
    canvas.circle(0, 0, 0.62 * radius).line(WHITE, 0.09 * radius)


SHEETS = {
    "effect1": hole_flash,
    "pocketSpin": spinning_hole,
}
