"""Everything round that rolls besides the beetles: the disc, the three helper balls, and the green star."""

import math

from kit import BLUE, GREEN, IVORY, NAVY, ORANGE, WHITE, YELLOW, centred, darker, lighter
from light import ring

SKY = (40, 190, 255)
AMBER = (255, 150, 0)


def disc(canvas, size=24):
    """The disc that the player shoots, around (0, 0)."""
    with canvas.at(0, 0, size=size / 24):
        canvas.circle(0, 0, 11.1).glow(
            0, 0, 11, (0.3, WHITE, 1), (0.8, IVORY, 1), (1, darker(IVORY, 0.2), 1))
        canvas.line(NAVY, 1.8)
        canvas.circle(0, 0, 6.6).line(ORANGE, 3.4)
        for turn in (0, 120, 240):
            with canvas.at(0, 0, turn=turn):
                canvas.circle(0, -6.6, 1).fill(WHITE)


def giant(canvas, size=50):
    """A Spiky Giant around (0, 0), `size` across its spikes."""
    with canvas.at(0, 0, size=size / 50):
        canvas.star(0, 0, 24, 17.5, tips=12).glow(0, 0, 24, (0.78, ORANGE, 1), (1, YELLOW, 1)).line(NAVY)
        canvas.circle(0, 0, 19.2).glow(
            0, 0, 20, (0, lighter(YELLOW, 0.5), 1), (0.55, YELLOW, 1), (0.9, AMBER, 1), (1, YELLOW, 1))
        canvas.line(NAVY)
        for _ in canvas.both_sides():
            canvas.circle(6, -2.5, 5.4).fill(WHITE).line(NAVY, 1)
            canvas.circle(4.6, -0.8, 2.6).fill(NAVY)
            canvas.circle(5.2, -1.7, 0.8).fill(WHITE)
            canvas.shape([(0.8, -3.4), (12.6, -9.6), (9, -11.4), (2, -8.4)]).fill(NAVY).line(NAVY, 1.6)
        grumble(canvas)


def grumble(canvas):
    """A mouth turned down, with two teeth that stick out of it."""
    pen = canvas.pen
    pen.new_path()
    pen.move_to(-8, 11)
    pen.curve_to(-4, 6.6, 4, 6.6, 8, 11)
    canvas.line(NAVY, 2)
    for _ in canvas.both_sides():
        canvas.shape([(3, 8.6), (6.6, 10), (5.2, 5.4)]).fill(WHITE).line(NAVY, 0.9)


def bouncer(canvas, size=32):
    """A Blue Bouncer around (0, 0), `size` across its star tips."""
    with canvas.at(0, 0, size=size / 32):
        canvas.scallops(13.6, 8, 1.6).fill(lighter(SKY, 0.85)).line(NAVY, 1.3)
        canvas.circle(0, 0, 11.3).glow(
            0, 0, 12, (0, lighter(SKY), 1), (0.6, SKY, 1), (1, BLUE, 1))
        canvas.line(NAVY, 1.4)
        canvas.circle(0, -2.2, 6.4).fill(WHITE).line(NAVY, 1)
        canvas.circle(0, -1.6, 3.5).fill(NAVY)
        canvas.circle(1.1, -2.8, 1.1).fill(WHITE)
        canvas.pen.new_path()
        canvas.pen.arc(0, 4.6, 3.8, 0.15, math.pi - 0.15)
        canvas.pen.close_path()
        canvas.fill(WHITE).line(NAVY, 1)


def spinner(canvas, size=26):
    """A Green Spinner around (0, 0), `size` across its blades."""
    with canvas.at(0, 0, size=size / 26):
        for blade in range(5):
            with canvas.at(0, 0, turn=72 * blade):
                canvas.pen.new_path()
                canvas.pen.move_to(-6, -3)
                canvas.pen.curve_to(-5, -9, 0, -12, 5, -11.6)
                canvas.pen.curve_to(3.5, -9, 4, -7, 6, -4)
                canvas.pen.close_path()
                canvas.fill(lighter(GREEN, 0.45)).line(NAVY, 1.3)
        canvas.circle(0, 0, 7.3).glow(
            0, 0, 8, (0, lighter(GREEN, 0.5), 1), (0.6, GREEN, 1), (1, darker(GREEN), 1))
        canvas.line(NAVY, 1.4)
        for _ in canvas.both_sides():
            canvas.oval(2.6, -1.2, 2.4, 3.6).fill(NAVY)
        canvas.pen.new_path()
        canvas.pen.arc(0, 1.8, 2, 0.3, 2.84)
        canvas.line(NAVY, 1)


def green_star(canvas, size=20):
    """A plain green star around (0, 0)."""
    with canvas.at(0, 0.04 * size, size=size / 20):
        canvas.star(0, 0, 9.2, 4.6).fill(NAVY).line(NAVY, 1.8)
        canvas.fill(GREEN)
        canvas.star(0, 0, 5.5, 2.8).fill(lighter(GREEN, 0.6))


def disc_in_ripple(canvas, number):
    """The disc stays as it is; a ring runs outwards from under it and fades."""
    radius = min(canvas.width, canvas.height) / 2 - 3
    ring(canvas, radius, 4, ORANGE, 1.1 - radius / 32)
    disc(canvas)


PICTURES = {
    "cueBall": (80, 80, centred(disc, 30)),
    "spikeBall": (51, 51, centred(giant, 50)),
    "spikeBall2": (50, 50, centred(bouncer)),
    "starBallGr": (30, 30, centred(spinner)),
    "grStar": (32, 32, centred(green_star, 31)),
}

SHEETS = {"cueAnim": disc_in_ripple}
