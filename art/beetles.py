"""The beetles: one character in three colours, seen from above with its head up."""

from kit import BLUE, GREEN, NAVY, PINK, WHITE, centred, darker, lighter

SHELL = 10  # radius of the round shell; the legs reach out to 14


def beetle(canvas, colour, size=28, detail=False):
    """A BLUE, PINK or GREEN beetle around (0, 0), `size` across its legs. Detail is for the large ones."""
    with canvas.at(0, 0, size=size / 28):
        draw_legs(canvas)
        if detail:
            draw_feelers(canvas)
        draw_shell(canvas, colour)
        draw_face(canvas, colour, detail)
        canvas.circle(0, 0, SHELL - 0.7).line(NAVY, 1.4)


def draw_legs(canvas):
    for _ in canvas.both_sides():
        for angle in (-38, 0, 38):
            with canvas.at(0, 1, turn=angle):
                canvas.shape([(8, 0), (12.7, 0)], closed=False).line(NAVY, 2.4)


def draw_feelers(canvas):
    for _ in canvas.both_sides():
        canvas.pen.new_path()
        canvas.pen.move_to(3, -8)
        canvas.pen.curve_to(4, -11, 5, -12, 7.4, -12)
        canvas.line(NAVY, 1.2)
        canvas.circle(7.6, -12, 1.4).fill(NAVY)


def draw_shell(canvas, colour):
    canvas.circle(0, 0, SHELL - 0.7).glow(
        0, 2, 11, (0, lighter(colour, 0.35), 1), (0.55, colour, 1), (1, darker(colour, 0.3), 1))
    with canvas.inside():
        MARKS[colour](canvas, colour)
        for _ in canvas.both_sides():
            canvas.oval(3, 2.4, 2.2, 4.2).fill(WHITE, 0.55)
        canvas.shape([(0, -2), (0.9, 10), (-0.9, 10)]).fill(NAVY).line(NAVY, 0.7)


def draw_face(canvas, colour, detail):
    canvas.circle(0, 0, SHELL - 0.7)
    with canvas.inside():
        canvas.circle(0, -10.5, 10).fill(darker(colour, 0.55)).line(NAVY, 0.8)
    for side in canvas.both_sides():
        canvas.circle(3.3, -4.6, 2.9).fill(WHITE)
        canvas.circle(2.9, -4.8, 1.5).fill(NAVY)
        if detail:
            canvas.circle(2.9 + 0.5 * side, -5.4, 0.5).fill(WHITE)


def plain(canvas, colour):
    pass


def dots(canvas, colour):
    for x, y in ((-5.6, 4.6), (5.6, 4.6), (0, 7.6)):
        canvas.circle(x, y, 1.8).fill(WHITE)


def stripe(canvas, colour):
    canvas.box(-10, 2, 20, 3).fill(lighter(colour, 0.7))


MARKS = {BLUE: plain, PINK: dots, GREEN: stripe}

PICTURES = {
    "ball1": (30, 30, centred(beetle, BLUE)),
    "ball2": (30, 30, centred(beetle, GREEN)),
    "redBall": (30, 30, centred(beetle, PINK)),
    "beetleBl": (120, 120, centred(beetle, BLUE, 118, detail=True)),
    "beetlePink": (120, 120, centred(beetle, PINK, 118, detail=True)),
    "beetleGr": (60, 60, centred(beetle, GREEN, 59, detail=True)),
}
