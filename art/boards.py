"""The table that every level is played on: a lacquered frame round a pane of glass."""

import cairo

from kit import BLUE, WHITE

FIELD = (35, 100, 310, 419)  # left, top, width, height: balls rebound exactly on its edges
LACQUER = (16, 36, 98)  # at the edges of the picture, and on from there to those of the window
PIT = (8, 20, 62)
TRIM = (70, 205, 255)
SHADOW = (0, 40, 120)
SHALLOWS = (170, 245, 255)
LAGOON = (70, 215, 245)
DEEP = (0, 170, 232)
ABYSS = (0, 112, 210)


def field(canvas, grow=0):
    """The playing field. Its corners are rounder than the wall, but no ball is small enough to tell."""
    left, top, width, height = FIELD
    return canvas.box(left - grow, top - grow, width + 2 * grow, height + 2 * grow, 7 + grow)


def board(canvas):
    canvas.box(0, 0, canvas.width, canvas.height).fill(LACQUER)
    for width in range(4, 64, 2):  # the water lights the table round it
        field(canvas).line(BLUE, width, 0.022 * (1 - width / 72))
    field(canvas, 1.6).line(PIT, 5)
    field(canvas, 1.2).line(TRIM, 2.4).line(WHITE, 0.7, 0.7)
    with field(canvas).inside():
        canvas.pen.set_operator(cairo.OPERATOR_CLEAR)  # bubbles rise behind the glass
        canvas.pen.paint()
        canvas.pen.set_operator(cairo.OPERATOR_OVER)
        glass(canvas)


def glass(canvas):
    """A pool of light in the middle, deeper water towards the walls."""
    left, top, width, height = FIELD
    with canvas.at(left + width / 2, top + height / 2, size=(width / height, 1)):
        canvas.box(-height, -height, 2 * height, 2 * height)
        canvas.glow(0, 0, height * 0.7, (0, WHITE, 0.55), (0.25, SHALLOWS, 0.4), (0.5, LAGOON, 0.55),
                    (0.75, DEEP, 0.66), (1, ABYSS, 0.8))
    for width in range(4, 64, 2):
        field(canvas).line(ABYSS, width, 0.02)
    for width in range(1, 11):
        field(canvas).line(SHADOW, width, 0.07)


PICTURES = {"img_board": (380, 570, board)}
