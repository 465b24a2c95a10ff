"""Small signs on and round the board: shots left, the aim, and the strokes and the hand that explain the game."""

import math

from balls import disc
from kit import NAVY, ORANGE, WHITE, YELLOW, centred, darker


def aim_ring(canvas):
    """Four arcs whose points look at the disc; open to 26 from the middle."""
    for quarter in range(4):
        with canvas.at(0, 0, turn=90 * quarter):
            edge = (38, range(-33, 34, 3)), (32, range(33, 8, -3)), (26.8, [0]), (32, range(-9, -34, -3))
            canvas.shape([(radius * math.sin(angle), -radius * math.cos(angle))
                          for radius, turns in edge for angle in map(math.radians, turns)])
            canvas.line(NAVY, 1.6).fill(YELLOW)


def aim_tip(canvas):
    canvas.shape([(-8, -9), (11, 0), (-8, 9), (-3.5, 0)]).line(darker(YELLOW, 0.45), 3.4).line(YELLOW, 1.4).fill(YELLOW)


def brush(canvas, stroke):
    """Red paint that still shows on every colour, thanks to a white edge."""
    for colour, edge in (WHITE, 2.6), (ORANGE, 0):
        stroke(canvas, colour, edge)


def arrow_stroke(canvas, colour, edge):
    """Points 55 degrees above the horizontal."""
    with canvas.at(0, 0, turn=-55):
        pen = canvas.pen
        pen.new_path()
        pen.move_to(-18.5, 2.6)
        pen.curve_to(-10, 5.6, -2, 5.4, 7, 2.8)
        pen.line_to(5.5, -2.8)
        pen.curve_to(-2, 0.6, -10, 2.4, -18.5, 2.6)
        pen.close_path()
        canvas.line(colour, 1 + edge).fill(colour)
        canvas.shape([(2, -10), (17.5, -0.5), (4.5, 10.5), (6.5, 0.5)]).line(colour, 2 + edge).fill(colour)


def oval_stroke(canvas, colour, edge):
    """Drawn in one go: the end runs past the start."""
    points = []
    for step in range(-6, 115):
        angle = step / 100 * 2 * math.pi - 2.2
        out = 1 - 0.11 * max(0, step - 80) / 34
        points.append((33 * out * math.cos(angle), 15 * out * math.sin(angle)))
    canvas.shape(points, closed=False).line(colour, 2.6 + edge * 0.6)


HAND = (  # thick lines: from, to, thickness
    ((0, -5), (0, -42), 10.5),
    ((10, -28), (9, -48), 11),
    ((19, -31), (16, -48), 11),
    ((27, -36), (20, -50), 10),
    ((-12, -36), (2, -58), 10.5),
    ((6, -50), (10, -62), 24),
)


def glove(canvas):
    """The hand that drags the disc. The fingertip touches (16, 77)."""
    with canvas.at(16, 77, turn=35, size=0.95):
        canvas.box(-5, -82, 27, 11, 4.5).line(NAVY, 3.4).fill(ORANGE)
        for colour, edge in (NAVY, 3.2), (WHITE, 0):
            for start, end, thickness in HAND:
                canvas.shape([start, end], closed=False).line(colour, thickness + edge)
        for start, end in ((5, -27), (5, -40)), ((14.6, -30), (13, -40)), ((23.4, -34), (20.4, -42)):
            canvas.shape([start, end], closed=False).line(NAVY, 1.5)
        for x in (5, 11, 17):
            canvas.shape([(x, -57), (x + 0.6, -65)], closed=False).line(NAVY, 1.3, 0.35)


def nothing(canvas):
    """A place to touch."""


PICTURES = {
    "miniCueBall": (20, 20, centred(disc, 17.5)),
    "imgTarget": (80, 80, centred(aim_ring)),
    "targetTip": (30, 30, centred(aim_tip)),
    "arrow_red": (40, 40, centred(brush, arrow_stroke)),
    "imgOval": (72, 36, centred(brush, oval_stroke)),
    "finger": (80, 100, glove),
    "transparent": (300, 410, nothing),
}
