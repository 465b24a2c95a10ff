"""What stands on the board and throws balls back. The coloured shape ends where the solid body ends."""

from boards import LACQUER, PIT, TRIM
from kit import BLUE, NAVY, ORANGE, STEEL, WHITE, YELLOW, centred, darker, lighter, mix

EMBER = mix(ORANGE, YELLOW, 0.6)


def knob(canvas, colour, radius):
    """A round solid head around (0, 0)."""
    canvas.circle(0, 0, radius - 0.75).glow(
        0, 0, radius, (0, lighter(colour, 0.75), 1), (0.35, lighter(colour, 0.3), 1), (0.7, colour, 1),
        (1, darker(colour, 0.45), 1))
    canvas.line(NAVY)


def walls_with_bumps(canvas):
    """Four bumps that grow out of the dark line round the playing field."""
    for corners, (back_x, back_y) in ((((82, 55), (180, 85), (278, 55)), (0, -4)),
                                      (((82, 473), (180, 443), (278, 473)), (0, 5)),
                                      (((25, 129), (55, 264), (25, 399)), (-4, 0)),
                                      (((335, 129), (305, 264), (335, 399)), (4, 0))):
        start, _, end = corners
        canvas.shape([(start[0] + back_x, start[1] + back_y), *corners, (end[0] + back_x, end[1] + back_y)])
        canvas.fill(PIT)
        with canvas.inside():
            for colour, width in (LACQUER, 34), (PIT, 19), (LACQUER, 16), (PIT, 8), (TRIM, 4.8):
                canvas.shape(corners, closed=False).line(colour, width)


def ball_on_sticks(canvas):
    for start, end in (((4, 67), (44, 27)), ((108, 67), (68, 27))):
        striped_bar(canvas, start, end)
    with canvas.at(56, 19):
        knob(canvas, STEEL, 16)
        canvas.circle(0, 0, 5).fill(ORANGE).line(NAVY, 1.2)


def striped_bar(canvas, start, end):
    canvas.shape((start, end), closed=False).line(NAVY, 8).line(WHITE, 5.2)
    canvas.pen.set_dash([6, 6], 3)
    canvas.pen.set_line_cap(0)
    canvas.line(ORANGE, 5.2)
    canvas.pen.set_dash([])
    canvas.pen.set_line_cap(1)


def diamond(canvas):
    tips = ((10, 0), (0, 7), (-10, 0), (0, -7))
    canvas.shape(tips).fill(ORANGE)
    with canvas.inside():
        canvas.shape([(x * 0.5, y * 0.5) for x, y in tips]).fill(EMBER).line(lighter(EMBER), 0.7)
        canvas.shape(tips).line(NAVY, 2.2)


def stick(canvas):
    canvas.box(-24.25, -7.25, 48.5, 14.5, 6).shade(
        -7.25, 7.25, (0, ORANGE, 1), (0.5, EMBER, 1), (1, ORANGE, 1)).line(NAVY)
    for _ in canvas.both_sides():
        canvas.circle(15, 0, 3).fill(STEEL).line(NAVY, 1)


def corner(canvas, colour=BLUE, shadow=darker(BLUE, 0.6)):
    """A kicker in the top left corner; its face runs from (40, 6) to (6, 40)."""
    outline = ((0.75, 0.75), (39.25, 0.75), (39.25, 5.7), (5.7, 39.25), (0.75, 39.25))
    canvas.shape(outline)
    with canvas.inside(), canvas.at(0, 0, turn=-45):
        canvas.box(-40, 0, 80, 40).shade(0, 33, (0, shadow, 1), (0.8, colour, 1), (1, lighter(colour), 1))
        for y, width in (27, 4), (19, 1.8), (13, 1.2):
            canvas.shape([(-40, y), (40, y)], closed=False).line(WHITE, width)
    canvas.shape(outline).line(NAVY)


def lit_corner(canvas):
    corner(canvas, YELLOW, ORANGE)


def electric_balls(*places, arm=False):
    """Balls at the places around the pivot, in a halo that turns an eighth with every frame."""
    def frame(canvas, number):
        for x, y in places:
            with canvas.at(x, y):
                halo(canvas, number)
        canvas.wipe(26)
        if arm:
            canvas.shape([(0, places[0][1]), (0, -25)], closed=False).line(NAVY, 5).line(STEEL, 2.4)
        for x, y in places:
            with canvas.at(x, y):
                knob(canvas, ORANGE, 10)
    return frame


def halo(canvas, number):
    canvas.circle(0, 0, 36).glow(0, 0, 36, (0.25, YELLOW, 0.8), (0.5, YELLOW, 0.25), (1, YELLOW, 0))
    for spark in range(5):
        with canvas.at(0, 0, turn=72 * spark + 45 * number):
            canvas.shape([(9, 0), (14, 3), (15, -2), (22, 1)], closed=False).line(ORANGE, 2.2).line(YELLOW, 1.2)


PICTURES = {
    "bumper_fours": (360, 480, walls_with_bumps),
    "bumper_circleStick": (112, 74, ball_on_sticks),
    "bumperDiamond": (30, 26, centred(diamond)),
    "bumperStick1": (60, 25, centred(stick)),
    "corner": (40, 40, corner),
    "cornerFlash": (40, 40, lit_corner),
}

SHEETS = {
    "bumper1ball": electric_balls((0, -60), arm=True),
    "bumper3balls": electric_balls((1, -37), (33, 19.5), (-32, 19.5)),
    "bumper4balls": electric_balls((0, -37.5), (37.5, 0), (0, 37.5), (-37.5, 0)),
}
