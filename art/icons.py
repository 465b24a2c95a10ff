"""Icons on coloured tiles, the lock, and the badge of the technology page."""

import math

from balls import bouncer, disc, giant, spinner
from beetles import beetle
from kit import BLUE, GREEN, NAVY, ORANGE, PINK, STEEL, VIOLET, WHITE, YELLOW, centred, darker, lighter


def tile(canvas, colour, draw, *details, turn=0, **more):
    """A rounded square with beams behind the piece, 58 across."""
    canvas.box(-29, -29, 58, 58, 13).fill(NAVY)
    canvas.box(-27.6, -27.6, 55.2, 55.2, 11.6).fill(WHITE)
    canvas.box(-25.6, -25.6, 51.2, 51.2, 9.6)
    canvas.glow(0, 0, 36, (0, lighter(colour, 0.55), 1), (0.6, colour, 1), (1, darker(colour, 0.2), 1))
    with canvas.inside():
        for beam in range(10):
            with canvas.at(0, 0, turn=36 * beam + 18):
                canvas.shape([(0, 0), (-6.5, -40), (6.5, -40)]).fill(WHITE, 0.22)
        with canvas.at(0, 0, turn=turn):
            draw(canvas, *details, **more)


def lock(canvas):
    pen = canvas.pen
    pen.new_path()
    pen.move_to(-9.5, 0)
    pen.line_to(-9.5, -10)
    pen.arc(0, -11, 9.5, math.pi, 0)
    pen.line_to(9.5, 0)
    canvas.line(NAVY, 8.6).line(lighter(STEEL, 0.55), 5.4)
    canvas.box(-18.5, -4, 37, 28, 7).line(NAVY, 3.2)
    canvas.shade(-4, 24, (0, lighter(YELLOW, 0.55), 1), (0.45, YELLOW, 1), (1, darker(YELLOW, 0.2), 1))
    canvas.circle(0, 7, 4.2).fill(NAVY)
    canvas.shape([(0, 7), (-2.6, 16), (2.6, 16)]).fill(NAVY).line(NAVY, 1.6)


def gear(canvas, radius, teeth=10):
    share = 2 * math.pi / teeth
    profile = ((radius, -0.3), (radius + 6, -0.2), (radius + 6, 0.2), (radius, 0.3), (radius, 0.5))
    canvas.shape([(reach * math.sin(angle), -reach * math.cos(angle))
                  for tooth in range(teeth) for reach, place in profile
                  for angle in [(tooth + place) * share]])
    canvas.line(NAVY, 4).glow(0, 0, radius + 6, (0.6, lighter(STEEL, 0.8), 1), (1, lighter(STEEL, 0.2), 1))


def shield(canvas):
    pen = canvas.pen
    pen.new_path()
    pen.move_to(0, -62)
    pen.curve_to(15, -54, 31, -54, 44, -55)
    pen.line_to(44, 22)
    pen.curve_to(44, 40, 20, 52, 0, 62)
    pen.curve_to(-20, 52, -44, 40, -44, 22)
    pen.line_to(-44, -55)
    pen.curve_to(-31, -54, -15, -54, 0, -62)
    pen.close_path()
    return canvas


def badge(canvas):
    shield(canvas).line(NAVY, 11).line(WHITE, 8)
    canvas.shade(-62, 62, (0, lighter(BLUE, 0.35), 1), (0.5, BLUE, 1), (1, darker(BLUE, 0.45), 1))
    with canvas.at(0, -8):
        gear(canvas, 32)
        canvas.circle(0, 0, 25).glow(0, 0, 25, (0, lighter(YELLOW, 0.6), 1), (1, YELLOW, 1)).line(NAVY)
        beetle(canvas, BLUE, 44, detail=True)
    canvas.star(0, 45, 7, 3.2).line(NAVY, 2.4).fill(YELLOW)


PICTURES = {
    "icon-qj": (60, 60, centred(tile, YELLOW, beetle, BLUE, 46, turn=-18, detail=True)),
    "imgLocked": (45, 55, centred(lock)),
    "badge": (101, 140, centred(badge)),
    "promo1": (60, 60, centred(tile, BLUE, disc, 36)),
    "promo2": (60, 60, centred(tile, GREEN, beetle, PINK, 46, turn=18, detail=True)),
    "promo3": (60, 60, centred(tile, VIOLET, giant, 47)),
    "promo4": (60, 60, centred(tile, ORANGE, bouncer, 44)),
    "promo5": (60, 60, centred(tile, PINK, spinner, 46)),
}
