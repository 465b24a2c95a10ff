"""The pictures that advertise the game: two cards shown between levels and one that goes with a posted score."""

from backdrop import LAGOON, NIGHT, SEA, sunbeams
from balls import bouncer, disc, giant, green_star, spinner
from beetles import beetle
from holes import hole
from kit import BLUE, GREEN, ORANGE, PINK, VIOLET, WHITE, YELLOW, darker, lighter

AQUA = (40, 195, 255)
ORCHID = (225, 120, 255)


def ground(canvas, top, middle, bottom, light, x, y):
    canvas.box(0, 0, canvas.width, canvas.height)
    canvas.shade(0, canvas.height, (0, top, 1), (0.5, middle, 1), (1, bottom, 1))
    sunbeams(canvas, x, y)
    reach = canvas.width * 0.72
    canvas.circle(x, y, reach).glow(x, y, reach, (0, lighter(light, 0.75), 1), (0.4, light, 0.85), (1, light, 0))


def put(canvas, piece, x, y, turn, *details, **more):
    with canvas.at(x, y, turn):
        piece(canvas, *details, **more)


def shot(canvas, x, y, turn, size):
    """The disc in flight, its trail behind it."""
    with canvas.at(x, y, turn):
        for width, colour, alpha in (0.46, ORANGE, 0.9), (0.32, YELLOW, 0.9), (0.14, WHITE, 0.9):
            canvas.shape([(-size * width, 0), (size * width, 0), (0, size * 2.6)])
            canvas.shade(0, size * 2.6, (0, colour, alpha), (1, WHITE, 0))
        disc(canvas, size)


def round_the_hole(canvas):
    """Keeps the top free for a headline, and the lower left for the button."""
    ground(canvas, NIGHT, SEA, LAGOON, AQUA, 180, 240)
    with canvas.at(180, 250, size=3):
        hole(canvas, turn=20)
    for x, y, turn, colour, size in ((180, 250, 200, PINK, 54), (78, 180, -50, BLUE, 92), (272, 158, 35, BLUE, 84),
                                     (70, 312, -115, PINK, 80), (290, 262, 95, GREEN, 78), (182, 372, 185, BLUE, 76)):
        put(canvas, beetle, x, y, turn, colour, size, detail=True)
    shot(canvas, 262, 366, -35, 50)


def helpers(canvas):
    ground(canvas, darker(VIOLET, 0.65), VIOLET, darker(PINK, 0.3), ORCHID, 180, 240)
    for x, y, turn, colour, size in ((70, 176, -48, BLUE, 80), (290, 170, 52, PINK, 84), (292, 304, 108, BLUE, 78),
                                     (64, 290, -105, GREEN, 72)):
        put(canvas, beetle, x, y, turn, colour, size, detail=True)
    put(canvas, giant, 180, 236, -6, 176)
    put(canvas, bouncer, 116, 358, 10, 84)
    put(canvas, spinner, 238, 372, 0, 92)
    for x, y, size in (120, 128, 26), (244, 122, 20), (302, 410, 28):
        put(canvas, green_star, x, y, x, size)


def post(canvas):
    ground(canvas, NIGHT, SEA, LAGOON, AQUA, 64, 60)
    with canvas.at(64, 58, size=1.35):
        hole(canvas)
    for x, y, turn, colour, size in (28, 30, -45, BLUE, 44), (101, 31, 45, PINK, 44), (26, 92, -130, GREEN, 38):
        put(canvas, beetle, x, y, turn, colour, size, detail=True)
    shot(canvas, 88, 84, -40, 26)


PICTURES = {
    "card1": (360, 480, round_the_hole),
    "card2": (360, 480, helpers),
    "postPicture": (128, 128, post),
}
