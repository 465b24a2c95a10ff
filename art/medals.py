"""The medals in their three sizes, with a cup on each."""

from kit import BLUE, NAVY, WHITE, centred, darker, lighter

BRONZE = (255, 100, 100)
SILVER = (100, 255, 255)
GOLD = (255, 200, 0)
PLATINUM = (200, 0, 255)
GREY = (150, 160, 180)
GRADES = (BRONZE, SILVER, GOLD, PLATINUM)


def cup_path(canvas):
    pen = canvas.pen
    pen.new_path()
    pen.move_to(-7, -9)
    pen.line_to(7, -9)
    pen.curve_to(7, -1, 5, 3, 1.6, 4.4)
    pen.line_to(1.6, 7)
    pen.line_to(5, 8)
    pen.line_to(5, 10.5)
    pen.line_to(-5, 10.5)
    pen.line_to(-5, 8)
    pen.line_to(-1.6, 7)
    pen.line_to(-1.6, 4.4)
    pen.curve_to(-5, 3, -7, -1, -7, -9)
    pen.close_path()
    return canvas


def handles(canvas):
    pen = canvas.pen
    pen.new_path()
    for side in (1, -1):
        pen.move_to(side * 7, -6.5)
        pen.curve_to(side * 13, -7.5, side * 11.5, 0.5, side * 5, 0.8)
    return canvas


def cup(canvas, colour):
    """A white cup around (0, 0), 24 across, with a seam in the colour of the medal's shadow."""
    for draw in handles, cup_path:
        draw(canvas).line(darker(colour, 0.6), 4.6)
    handles(canvas).line(WHITE, 2)
    cup_path(canvas).line(WHITE, 1).shade(-9, 11, (0, WHITE, 1), (1, lighter(colour, 0.65), 1))


def coin(canvas, colour, radius, rim):
    """The metal: light from the top, a raised rim and a sunken face."""
    canvas.shade(-radius, radius, (0, lighter(colour, 0.85), 1), (0.5, colour, 1), (1, darker(colour, 0.35), 1))
    canvas.circle(0, 0, radius - rim).fill(darker(colour, 0.45))
    canvas.circle(0, 0.5, radius - rim - 0.6).shade(
        -radius, radius, (0, darker(colour, 0.12), 1), (0.5, colour, 1), (1, lighter(colour, 0.45), 1))


def sheen(canvas, radius):
    with canvas.circle(0, 0, radius).inside(), canvas.at(0, 0, turn=35):
        canvas.box(-9, -radius, 9, 2 * radius).fill(WHITE, 0.28)
        canvas.box(3, -radius, 2.5, 2 * radius).fill(WHITE, 0.28)


def laurel(canvas, colour):
    for _ in canvas.both_sides():
        for leaf in range(7):
            with canvas.at(0, 0, turn=158 - 17 * leaf):
                canvas.oval(0, -16.8, 5.4, 2.5).fill(darker(colour, 0.42))


def ribbon(canvas):
    for _ in canvas.both_sides():
        with canvas.at(0, 0, turn=-22):
            canvas.shape([(-6, 15), (6, 15), (6, 32), (0, 28.5), (-6, 32)]).line(NAVY, 3).fill(lighter(BLUE, 0.15))


def medal(canvas, colour, star=False):
    with canvas.at(0, -3.5):
        ribbon(canvas)
        canvas.scallops(23.6, 16, 0.9).line(NAVY, 3)
        coin(canvas, colour, 24.5, 4.2)
        sheen(canvas, 19.7)
        laurel(canvas, colour)
        with canvas.at(0, -1):
            cup(canvas, colour)
            if star:
                canvas.star(0, -3.2, 4.2, 2).fill(PLATINUM)


def no_medal(canvas):
    with canvas.at(0, -3.5):
        canvas.scallops(23.6, 16, 0.9).line(NAVY, 3)
        coin(canvas, GREY, 24.5, 4.2)
        canvas.pen.set_dash([2.4, 2.8])
        handles(canvas).line(WHITE, 1.4, 0.8)
        cup_path(canvas).line(WHITE, 1.4, 0.8)
        canvas.pen.set_dash([])


def tile_medal(canvas, colour):
    canvas.circle(0, 0, 18.2).line(NAVY, 3).fill(WHITE)
    canvas.circle(0, 0, 15.6)
    coin(canvas, colour, 15.6, 2.4)
    sheen(canvas, 12.6)
    with canvas.at(0, 0, size=0.74):
        cup(canvas, colour)


def mini_medal(canvas, colour, rays=False):
    if rays:
        canvas.star(0, 0, 13.4, 8.5, tips=8).fill(lighter(colour, 0.45)).line(WHITE, 0.8)
    canvas.circle(0, 0, 8.4).line(NAVY, 1.2)
    canvas.shade(-8, 8, (0, lighter(colour, 0.8), 1), (0.6, colour, 1), (1, darker(colour, 0.2), 1))
    with canvas.at(0, 0, size=0.46):
        handles(canvas).line(NAVY, 2.6)
        cup_path(canvas).fill(NAVY).line(NAVY, 1)


PICTURES = {"medal0": (60, 60, centred(no_medal))}
for grade, colour in enumerate(GRADES, 1):
    best = colour == PLATINUM
    PICTURES[f"medal{grade}"] = (60, 60, centred(medal, colour, star=best))
    PICTURES[f"medalLv{grade}"] = (40, 40, centred(tile_medal, colour))
    PICTURES[f"medalMini{grade}"] = (30 if best else 20, 30 if best else 20, centred(mini_medal, colour, rays=best))
