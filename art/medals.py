"""The medals in their three sizes, with a cup on each."""

from typing import NamedTuple

from kit import BLUE, NAVY, WHITE, centred, darker, lighter, mix


class Metal(NamedTuple):
    """What makes a metal is the leap from its shadow to its glare."""

    shadow: tuple
    body: tuple
    glare: tuple


BRONZE = Metal((88, 42, 16), (196, 116, 52), (255, 208, 150))
SILVER = Metal((76, 84, 100), (184, 191, 202), (255, 255, 255))
GOLD = Metal((146, 84, 0), (255, 194, 16), (255, 249, 190))
PLATINUM = Metal((92, 62, 150), (212, 200, 242), (255, 255, 255))
LEAD = Metal((44, 54, 80), (98, 110, 138), (136, 148, 174))
GRADES = (BRONZE, SILVER, GOLD, PLATINUM)
AMETHYST = (190, 40, 255)  # tells platinum from silver at a glance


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


def polish(canvas, metal, radius):
    """Fills with the bands of light and dark that polished metal mirrors."""
    shadow, body, glare = metal
    with canvas.at(0, 0, turn=-30):
        canvas.shade(-radius, radius, (0, body, 1), (0.18, glare, 1), (0.42, body, 1),
                     (0.6, mix(body, shadow, 0.55), 1), (0.8, mix(body, glare, 0.5), 1),
                     (1, mix(body, shadow, 0.6), 1))


def cup(canvas, metal, star):
    """A cup around (0, 0), 24 across, raised from the metal."""
    for draw in handles, cup_path:
        draw(canvas).line(metal.shadow, 4.4)
    handles(canvas).line(metal.glare, 2)
    cup_path(canvas).line(metal.glare, 1.4)
    with canvas.at(0, 0, turn=-90):
        canvas.shade(-7, 7, (0, metal.body, 1), (0.3, WHITE, 1), (0.5, metal.glare, 1), (1, metal.body, 1))
    if star:
        canvas.star(0, -3.2, 4.6, 2.1).fill(AMETHYST)


def coin(canvas, metal, radius, rim):
    """A raised rim and a sunken face."""
    polish(canvas, metal, radius)
    canvas.circle(0, 0.4, radius - rim + 0.4).fill(metal.glare, 0.8)
    canvas.circle(0, 0, radius - rim).fill(metal.shadow)
    canvas.circle(0, 0.4, radius - rim - 0.7).shade(
        -radius, radius, (0.1, mix(metal.body, metal.shadow, 0.5), 1), (0.55, metal.body, 1),
        (1, mix(metal.body, metal.glare, 0.5), 1))


def sheen(canvas, radius):
    with canvas.circle(0, 0, radius).inside(), canvas.at(0, 0, turn=35):
        canvas.box(-9, -radius, 9, 2 * radius).fill(WHITE, 0.2)
        canvas.box(3, -radius, 2.5, 2 * radius).fill(WHITE, 0.2)


def laurel(canvas, metal):
    for _ in canvas.both_sides():
        for leaf in range(7):
            with canvas.at(0, 0, turn=158 - 17 * leaf):
                canvas.oval(0, -16.8, 5.4, 2.5).fill(metal.shadow, 0.75)


def ribbon(canvas, colour):
    for _ in canvas.both_sides():
        with canvas.at(0, 0, turn=-22):
            canvas.shape([(-6, 15), (6, 15), (6, 32), (0, 28.5), (-6, 32)]).line(NAVY, 3).fill(colour)


def medal(canvas, metal, star=False):
    with canvas.at(0, -3.5):
        ribbon(canvas, AMETHYST if star else lighter(BLUE, 0.15))
        canvas.scallops(23.6, 16, 0.9).line(NAVY, 3)
        coin(canvas, metal, 24.5, 4.2)
        sheen(canvas, 19.7)
        laurel(canvas, metal)
        with canvas.at(0, -1):
            cup(canvas, metal, star)


def no_medal(canvas):
    with canvas.at(0, -3.5):
        canvas.scallops(23.6, 16, 0.9).line(NAVY, 3)
        coin(canvas, LEAD, 24.5, 4.2)
        canvas.pen.set_dash([2.4, 2.8])
        handles(canvas).line(WHITE, 1.4, 0.8)
        cup_path(canvas).line(WHITE, 1.4, 0.8)
        canvas.pen.set_dash([])


def tile_medal(canvas, metal, star=False):
    canvas.circle(0, 0, 18.2).line(NAVY, 3).fill(AMETHYST if star else WHITE)
    canvas.circle(0, 0, 15.6).line(metal.shadow, 1)
    coin(canvas, metal, 15.6, 2.4)
    sheen(canvas, 12.6)
    with canvas.at(0, 0, size=0.74):
        cup(canvas, metal, star)


def mini_medal(canvas, metal, rays=False):
    if rays:
        canvas.star(0, 0, 13.4, 8.5, tips=8).fill(AMETHYST).line(WHITE, 0.8)
    canvas.circle(0, 0, 8.4).line(NAVY, 1.2)
    polish(canvas, metal, 8.4)
    with canvas.at(0, 0, size=0.46):
        handles(canvas).line(darker(metal.shadow), 2.6)
        cup_path(canvas).fill(darker(metal.shadow)).line(darker(metal.shadow), 1)


PICTURES = {"medal0": (60, 60, centred(no_medal))}
for grade, metal in enumerate(GRADES, 1):
    best = metal == PLATINUM
    PICTURES[f"medal{grade}"] = (60, 60, centred(medal, metal, star=best))
    PICTURES[f"medalLv{grade}"] = (40, 40, centred(tile_medal, metal, star=best))
    PICTURES[f"medalMini{grade}"] = (30 if best else 20, 30 if best else 20, centred(mini_medal, metal, rays=best))
