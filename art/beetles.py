"""The beetles: one character in three colours, seen from above with its head up."""

import math

from kit import BLUE, GREEN, NAVY, PINK, WHITE, centred, darker, lighter

SHELL = 10  # radius of the round shell; the legs reach out to 14


def beetle(canvas, colour, size=28, detail=False):
    """A BLUE, PINK or GREEN beetle around (0, 0), `size` across its legs. Detail is for the large ones."""
    with canvas.at(0, 0, size=size / 28):
        draw_legs(canvas, darker(colour) if detail else NAVY)
        if detail:
            draw_feelers(canvas, colour)
        draw_shell(canvas, colour)
        draw_head(canvas, colour)
        if detail:
            draw_smile(canvas)
        canvas.circle(0, 0, SHELL - 0.7).line(NAVY, 1.4)


def portrait(canvas, colour, size):
    """A large beetle moved down a little, so that it fills a square with its feelers."""
    with canvas.at(0, size * 0.066):
        beetle(canvas, colour, size, detail=True)


def draw_legs(canvas, colour):
    """The front pair reaches forwards, the others back."""
    for _ in canvas.both_sides():
        for angle, bend in (-25, -2.4), (8, 1.2), (42, 2.6):
            with canvas.at(0, 0, turn=angle):
                canvas.shape([(8, 0), (11.3, 0), (12.8, bend)], closed=False).line(NAVY, 2.4)
                if colour != NAVY:
                    canvas.line(colour, 1)


def draw_feelers(canvas, colour):
    for _ in canvas.both_sides():
        canvas.pen.new_path()
        canvas.pen.move_to(2.5, -8)
        canvas.pen.curve_to(3, -11, 4, -12.4, 6, -12.4)
        canvas.line(NAVY, 1.5).line(darker(colour), 0.5)
        canvas.circle(6.6, -12.2, 1.4).fill(lighter(colour, 0.2)).line(NAVY, 0.7)


def draw_shell(canvas, colour):
    canvas.circle(0, 0, SHELL - 0.7).glow(
        0, 2, 11, (0, lighter(colour, 0.4), 1), (0.55, colour, 1), (0.85, darker(colour, 0.4), 1), (1, colour, 1))
    with canvas.inside():
        MARKS[colour](canvas, colour)
        canvas.shape([(0, -2), (0.6, 10), (-0.6, 10)]).fill(NAVY).line(NAVY, 0.5)


def draw_head(canvas, colour):
    canvas.circle(0, 0, SHELL - 0.7)
    with canvas.inside():
        canvas.circle(0, -10.2, 10.8).glow(
            0, -10, 11, (0.3, darker(colour, 0.4), 1), (1, darker(colour, 0.75), 1)).line(NAVY, 0.8)
    for _ in canvas.both_sides():
        canvas.circle(3.3, -4.9, 3).fill(WHITE)
        canvas.circle(2.8, -4.7, 1.7).fill(NAVY)


def draw_smile(canvas):
    for side in canvas.both_sides():
        canvas.circle(2.8 + 0.5 * side, -5.4, 0.65).fill(WHITE)
        canvas.circle(2.5, -3.9, 0.3).fill(WHITE, 0.8)
        canvas.circle(5.8, -1.6, 0.9).fill(PINK, 0.75)
    canvas.pen.new_path()
    canvas.pen.arc(0, -2, 1.9, 0.1, math.pi - 0.1)
    canvas.pen.close_path()
    canvas.fill((255, 120, 120)).line(WHITE, 0.45)


# What tells the three apart without their colour.

def shine(canvas, colour):
    for _ in canvas.both_sides():
        with canvas.at(3.6, 3, turn=-14):
            canvas.oval(0, 0, 2.3, 5).fill(WHITE, 0.6)


def dots(canvas, colour):
    for _ in canvas.both_sides():
        canvas.circle(5.2, 2.6, 2.1).fill(WHITE)
        canvas.circle(3, 7, 1.4).fill(WHITE)


def stripe(canvas, colour):
    canvas.box(-10, 1.6, 20, 3.4).fill(lighter(colour, 0.75))


MARKS = {BLUE: shine, PINK: dots, GREEN: stripe}

PICTURES = {
    "ball1": (30, 30, centred(beetle, BLUE)),
    "ball2": (30, 30, centred(beetle, GREEN)),
    "redBall": (30, 30, centred(beetle, PINK)),
    "beetleBl": (120, 120, centred(portrait, BLUE, 119)),
    "beetlePink": (120, 120, centred(portrait, PINK, 119)),
    "beetleGr": (60, 60, centred(portrait, GREEN, 59)),
}
