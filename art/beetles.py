"""The beetles: one character in three colours, seen from above with its head up."""

from kit import BLUE, GREEN, NAVY, PINK, WHITE, centred, darker, lighter

SHELL = 10  # radius of the round shell; the legs reach out to 14


def beetle(canvas, colour, size=28, detail=False):
    """A BLUE, PINK or GREEN beetle around (0, 0), `size` across its legs. Detail is for the large ones."""
    with canvas.at(0, 0, size=size / 28):
        draw_legs(canvas)
        if detail:
            draw_feelers(canvas, colour)
        draw_shell(canvas, colour)
        draw_head(canvas, colour)
        if detail:
            draw_gloss(canvas)
            draw_smile(canvas)
        canvas.circle(0, 0, SHELL - 0.7).line(NAVY, 1.4)


def portrait(canvas, colour, size):
    """A large beetle moved down a little, so that it fills a square with its feelers."""
    with canvas.at(0, size * 0.066):
        beetle(canvas, colour, size, detail=True)


def draw_legs(canvas):
    for _ in canvas.both_sides():
        for angle in (-38, 0, 38):
            with canvas.at(0, 1, turn=angle):
                canvas.shape([(8, 0), (12.7, 0)], closed=False).line(NAVY, 2.4)


def draw_feelers(canvas, colour):
    for _ in canvas.both_sides():
        canvas.pen.new_path()
        canvas.pen.move_to(2.5, -8)
        canvas.pen.curve_to(3.5, -11, 5, -12.2, 7, -12)
        canvas.line(NAVY, 1.2)
        canvas.circle(7.6, -12, 1.3).fill(colour).line(NAVY, 0.9)


def draw_shell(canvas, colour):
    canvas.circle(0, 0, SHELL - 0.7).glow(
        0, 2, 11, (0, lighter(colour, 0.45), 1), (0.5, colour, 1), (1, darker(colour, 0.35), 1))
    with canvas.inside():
        MARKS[colour](canvas, colour)
        canvas.shape([(0, -2), (0.8, 10), (-0.8, 10)]).fill(NAVY).line(NAVY, 0.7)


def draw_head(canvas, colour):
    canvas.circle(0, 0, SHELL - 0.7)
    with canvas.inside():
        canvas.circle(0, -10.5, 10).fill(darker(colour, 0.55)).line(NAVY, 0.8)
    for _ in canvas.both_sides():
        canvas.circle(3.3, -4.6, 2.9).fill(WHITE)
        canvas.circle(2.9, -4.8, 1.6).fill(NAVY)


def draw_gloss(canvas):
    """A thin light along the rim of each wing case."""
    for _ in canvas.both_sides():
        canvas.pen.new_path()
        canvas.pen.arc(0, 0, 8, 0.1, 1.15)
        canvas.line(WHITE, 0.7, 0.45)


def draw_smile(canvas):
    for side in canvas.both_sides():
        canvas.circle(2.9 + 0.5 * side, -5.4, 0.6).fill(WHITE)
        canvas.circle(2.5, -4, 0.3).fill(WHITE, 0.8)
    canvas.pen.new_path()
    canvas.pen.arc(0, -2.7, 1.4, 0.3, 2.84)
    canvas.line(WHITE, 0.6)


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
