"""The game's name, in the title face and the colours of the Spiky Giants. One of them stands in for the o."""

from balls import AMBER, giant
from kit import IVORY, NAVY, ORANGE, WHITE, YELLOW, centred, lighter

# Each letter dances a little: the middle of its foot, its turn and its size.
LETTERS = (("Q", -96, 23, -7, 80), ("u", -49, 23, 3, 68), ("r", 46, 22, -3, 68), ("l", 71, 22, -2, 68),
           ("i", 89, 23, 3, 68), ("n", 115, 24, 6, 68))
GIANT = (0, 5, 10, 64)  # x, y, turn, size
FAT = 2.4  # how much bolder than the face the letters are
DEPTH = 4.5  # of the letters' sides, which show below their faces


def letter(canvas, sign, x, y, turn, size):
    pen = canvas.pen
    pen.new_path()
    with canvas.at(x, y, turn):
        pen.select_font_face("Cherry Bomb")
        pen.set_font_size(size)
        extents = pen.text_extents(sign)
        pen.move_to(-extents.x_bearing - extents.width / 2, 0)
        pen.text_path(sign)
    return canvas


def block(canvas, place, colour, width):
    """A letter with its sides, as one shape that is `width` fatter."""
    for step in range(10):
        with canvas.at(0, DEPTH * step / 9):
            letter(canvas, *place).fill(colour).line(colour, width)


def face(canvas, place):
    """Lit along its upper edges."""
    letter(canvas, *place).fill(IVORY).line(IVORY, FAT)
    with canvas.at(0, 0.9):
        letter(canvas, *place).shade(-38, 26, (0, lighter(YELLOW, 0.6), 1), (0.55, YELLOW, 1), (1, AMBER, 1))
        canvas.pen.set_line_width(FAT - 1)
        canvas.pen.stroke()


def spikes(canvas):
    x, y, turn, size = GIANT
    return canvas.star(x, y, size / 2, size * 0.34, tips=12, turn=turn)


def logo(canvas):
    for colour, width in (WHITE, 12), (NAVY, 7.5):
        for place in LETTERS:
            block(canvas, place, colour, FAT + width)
        spikes(canvas).line(colour, width - 2)
    canvas.box(-50, -2, 100, 22).fill(NAVY)  # or specks of white would show between the spikes
    for place in LETTERS:
        block(canvas, place, NAVY, FAT + 3)
        block(canvas, place, ORANGE, FAT)
        face(canvas, place)
    x, y, turn, size = GIANT
    spikes(canvas).line(NAVY, 3).glow(x, y, size / 2, (0.6, ORANGE, 1), (1, AMBER, 1))
    with canvas.at(x, y, turn), canvas.circle(0, 0, size * 0.345).inside():  # its own spikes are too small for a logo
        giant(canvas, size * 0.9)
    canvas.circle(x, y, size * 0.345).line(NAVY, 2)


PICTURES = {"logo": (280, 96, centred(logo))}
