"""The chameleon that turns beetles green, seen from above with its head to the left, and its light."""

import math

from kit import GREEN, NAVY, WHITE, YELLOW, centred, lighter

TURQUOISE = (0, 190, 180)
LIME = (150, 255, 40)


def silhouette(canvas, colour, grow=0):
    """Its whole outline in one colour, wider by `grow` on every side."""
    for points, width in limbs():
        canvas.shape(points, closed=False).line(colour, width + 2 * grow)
    for x, y, across, down in ((-2, 0, 31, 18), (-21, 0, 18, 14)):
        canvas.oval(x, y, across + 2 * grow, down + 2 * grow).fill(colour)


def limbs():
    """The legs, the toes and the tail as strokes: points and width."""
    for side in (1, -1):
        for x, reach in ((-11, -3), (5, 3)):
            foot = (x + reach, side * 15.5)
            yield [(x, side * 6), (x + reach, side * 10), foot], 3.6
            yield [foot, (foot[0] - 2.5, foot[1] + side)], 4.6
    spiral = [(21 + radius * math.cos(angle), 1 + radius * math.sin(angle))
              for step in range(41)
              for radius, angle in [(10.5 - 8.5 * step / 40, math.pi * (0.9 + 3 * step / 40))]]
    for step in range(40):
        yield spiral[step:step + 2], 6.5 - 3.5 * step / 40


def chameleon(canvas):
    silhouette(canvas, NAVY, 1.3)
    silhouette(canvas, GREEN)
    canvas.oval(-2, 0, 31, 18)
    with canvas.inside():
        canvas.glow(-2, 0, 16, (0, LIME, 1), (0.9, GREEN, 1))
        for x in (-12, -4.5, 3, 10):
            canvas.shape([(x, -10), (x + 3, 0), (x, 10)], closed=False).line(TURQUOISE, 3)
        for x in (-9, -3, 3, 9):
            canvas.circle(x + 1.5, 0, 1.5).fill(YELLOW)
    for side in (1, -1):
        with canvas.at(-21, 6 * side, size=(1, side)):
            sleepy_eye(canvas)
    canvas.pen.new_path()
    canvas.pen.arc(-24.5, 0, 3.4, math.radians(125), math.radians(235))
    canvas.line(NAVY, 1)


def sleepy_eye(canvas):
    """Its lid hangs down from the middle of the head."""
    canvas.circle(0, 0, 4.6).fill(WHITE)
    canvas.circle(-0.9, 1, 2).fill(NAVY)
    canvas.circle(0, 0, 4.6)
    with canvas.inside():
        canvas.box(-5, -5, 10, 5).fill(lighter(GREEN, 0.35)).line(NAVY, 0.9)
    canvas.circle(0, 0, 4.6).line(NAVY, 1.2)


def aura(canvas, number):
    reach = (1.2, 14, 29)[number - 1]
    for step in range(12):
        with canvas.faded(0.12):
            silhouette(canvas, LIME, reach * (1 - step / 12))


def splat(canvas):
    """A burst of paint: round drops on short necks, some of them already free."""
    drops = [(turn * 30 + 9 * (turn % 3), (36, 45, 33, 48, 38)[turn % 5], (5, 6.5, 4.5)[turn % 3])
             for turn in range(12)]
    canvas.circle(0, 0, 28).fill(GREEN)
    for turn, reach, size in drops:
        with canvas.at(0, 0, turn=turn):
            canvas.pen.new_path()
            canvas.pen.move_to(20, -15)
            canvas.pen.curve_to(26, -6, reach - 8, -size * 0.4, reach, -size)
            canvas.pen.line_to(reach, size)
            canvas.pen.curve_to(reach - 8, size * 0.4, 26, 6, 20, 15)
            canvas.fill(GREEN)
            canvas.circle(reach, 0, size).fill(GREEN)
            canvas.circle(56 - size / 2, 3, size / 2.5).fill(GREEN)
    canvas.circle(0, 0, 27).glow(0, 0, 27, (0, LIME, 0.9), (1, LIME, 0))


PICTURES = {
    "cameleon": (68, 45, centred(chameleon)),
    "splat1": (120, 120, centred(splat)),
}

SHEETS = {
    "cameleon_lit": aura,
}
