"""The table that every level is played on: a lacquered frame round a pane of glass."""

import cairo

from kit import WHITE

FIELD = (35, 100, 310, 419)  # left, top, width, height: balls rebound exactly on its edges
LACQUER = (22, 48, 112)
PIT = (8, 20, 62)
TRIM = (70, 205, 255)
SHADOW = (0, 50, 120)


def field(canvas, grow=0):
    """The playing field. Its corners are rounder than the wall, but no ball is small enough to tell."""
    left, top, width, height = FIELD
    return canvas.box(left - grow, top - grow, width + 2 * grow, height + 2 * grow, 7 + grow)


def board(canvas):
    canvas.box(0, 0, canvas.width, canvas.height)
    canvas.shade(0, canvas.height, (0, PIT, 1), (0.14, LACQUER, 1), (0.175, PIT, 1), (0.6, LACQUER, 1), (1, PIT, 1))
    field(canvas, 1.6).line(PIT, 5)
    field(canvas, 1.2).line(TRIM, 2.4)
    with field(canvas).inside():
        canvas.pen.set_operator(cairo.OPERATOR_CLEAR)  # bubbles rise behind the glass
        canvas.pen.paint()
        canvas.pen.set_operator(cairo.OPERATOR_OVER)
        field(canvas).fill(WHITE, 0.15)
        sheen(canvas)
        for width in range(1, 11):
            field(canvas).line(SHADOW, width, 0.06)


def sheen(canvas):
    for left, right in ((220, 290), (310, 328)):
        canvas.shape([(left, 100), (right, 100), (right - 240, 519), (left - 240, 519)])
        canvas.shade(100, 519, (0, WHITE, 0.16), (0.5, WHITE, 0.05), (1, WHITE, 0.12))


PICTURES = {"img_board": (380, 570, board)}
