"""The hole: a black mouth in a whirl that never stops, and the flash when something drops in."""

import math

from kit import BLUE, NAVY, WHITE, YELLOW, mix
from light import burst, ring

MOUTH = 16  # radius in which a hole catches a ball
ARMS = 3
STEP = 360 / ARMS / 18  # after the 18 frames each arm stands where the next one began


def hole(canvas, turn=0, rim=27):
    """A hole around (0, 0); its whirl thins out towards the rim."""
    canvas.circle(0, 0, rim).glow(0, 0, rim, (0.5, NAVY, 0.9), (0.8, mix(NAVY, BLUE, 0.5), 0.45), (1, BLUE, 0))
    for arm in range(ARMS):
        with canvas.at(0, 0, turn=turn + arm * 360 / ARMS):
            whirl(canvas, rim)
    canvas.circle(0, 0, MOUTH).fill((0, 0, 10)).line(NAVY, 1)


def whirl(canvas, rim):
    """One arm: it leaves the mouth broad and runs out to a tip at the rim."""
    outer = [(MOUTH - 1 + (rim - MOUTH) * (step / 20) ** 0.8, -9 * step) for step in range(21)]
    inner = [(MOUTH - 1 + (rim - MOUTH) * (step / 20) ** 2.2, -9 * step) for step in range(20, -1, -1)]
    canvas.shape([(radius * math.cos(math.radians(angle)), radius * math.sin(math.radians(angle)))
                  for radius, angle in outer + inner])
    canvas.fill(NAVY)


def spinning_hole(canvas, number):
    hole(canvas, (number - 1) * STEP, canvas.width / 2 - 0.5)


def hole_flash(canvas, number):
    """Opens from the mouth outwards and leaves the middle clear."""
    radius = canvas.height / 2 - 1
    burst(canvas, radius, 12, YELLOW, turn=15 * number, hollow=0.54 * radius, waist=0.75, end=0.9)
    ring(canvas, 0.64 * radius, 0.2 * radius, WHITE)


SHEETS = {
    "effect1": hole_flash,
    "pocketSpin": spinning_hole,
}
