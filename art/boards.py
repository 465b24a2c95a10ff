"""The table that every level is played on, and the ornament laid over it."""

import math

from kit import NAVY, WHITE, CYAN

FIELD = (35, 100, 310, 419)  # left, top, width, height: balls rebound exactly on its edges
LACQUER = (22, 48, 112)
PIT = (8, 20, 62)
TRIM = (70, 205, 255)


def field(canvas, grow=0):
    """The playing field. Its corners are rounder than the wall, but no ball is small enough to tell."""
    left, top, width, height = FIELD
    return canvas.box(left - grow, top - grow, width + 2 * grow, height + 2 * grow, 7 + grow)


def board(canvas):
    pen = canvas.pen
    canvas.box(0, 0, canvas.width, canvas.height)
    canvas.shade(0, canvas.height, (0, PIT, 1), (0.14, LACQUER, 1), (0.175, PIT, 1), (0.6, LACQUER, 1), (1, PIT, 1))
    field(canvas, 1.6).line(PIT, 5)
    field(canvas, 1.2).line(TRIM, 2.4)
    with field(canvas).inside():
        pen.set_operator(0)  # clear: the water moves behind the glass
        pen.paint()
        pen.set_operator(2)
        field(canvas).fill(WHITE, 0.15)
        sheen(canvas)
        for width in range(1, 11):
            field(canvas).line(NAVY, width, 0.055)


def sheen(canvas):
    for x, width in ((20, 70), (110, 18)):
        canvas.shape([(x + 200, 100), (x + 200 + width, 100), (x - 40 + width, 519), (x - 40, 519)])
        canvas.shade(100, 519, (0, WHITE, 0.16), (0.5, WHITE, 0.05), (1, WHITE, 0.12))


PICTURES = {"img_board": (380, 570, board)}
