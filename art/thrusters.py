"""The thrusters in the walls and in the corners, their fire, and the waves of their push."""

import math

from kit import NAVY, ORANGE, STEEL, WHITE, YELLOW, centred, darker, lighter, mix

NOSE = ((75, 0), (97, 43), (97, 57), (75, 100))
SHIELD = ((51, 0), (46, 33), (42, 42), (33, 46), (0, 51))


def side_thruster(canvas):
    """Nose to the right; between the rails it is open, for the fire."""
    for y in (0.75, 92.75):
        canvas.box(-2, y, 78, 6.5).fill(STEEL).line(NAVY)
    canvas.shape(NOSE)
    with canvas.inside():
        canvas.fill(STEEL)
        for x, colour in ((0, lighter(STEEL, 0.5)), (-8, ORANGE)):
            canvas.shape([(75 + x, 0), (97 + x, 43), (97 + x, 57), (75 + x, 100)], closed=False).line(colour, 8)
        canvas.shape(NOSE).line(NAVY, 3)


def corner_thruster(canvas, lit=True):
    """Facing down and right. At rest it is a plain block, at work a shell round its fire."""
    canvas.shape([(0, 0), *SHIELD])
    with canvas.inside():
        if not lit:
            canvas.fill(darker(STEEL))
        canvas.shape(SHIELD, closed=False)
        canvas.line(NAVY, 35).line(STEEL if lit else darker(STEEL, 0.2), 32)
        canvas.line(NAVY, 20).line(ORANGE if lit else darker(STEEL, 0.6), 17)
        canvas.line(STEEL if lit else darker(STEEL, 0.2), 9).line(NAVY, 3)


def corner_thruster_at_rest(canvas):
    corner_thruster(canvas, lit=False)


def side_fire(canvas, number):
    """Fixed at its right edge, with tongues to the left."""
    x, _, width, height = canvas.room()
    tongues(canvas, 16, x - width / 2, height, ORANGE, number)
    tongues(canvas, 16, x - width / 2 + 7, height - 14, YELLOW, number)
    tongues(canvas, 16, x - width / 2 + 14, height - 28, WHITE, number)


def tongues(canvas, root, tip, height, colour, number):
    points = [(root, -height / 2)]
    for tongue in range(5):
        top = -height / 2 + height * tongue / 5
        reach = 1 if (tongue + number) % 2 else 0.75
        points += [(root + (tip - root) * reach, top + height / 10), (root + (tip - root) * 0.5, top + height / 5)]
    canvas.shape(points + [(root, height / 2)]).fill(colour)


def corner_fire(canvas, number):
    with canvas.at(20, 20, turn=45):
        tongues(canvas, 20, -40, 50, ORANGE, number)


def side_push(canvas, number):
    x, _, width, height = canvas.room()
    for wave in range(3):
        crescent(canvas, x - width / 2, x + width / 2 - wave * width / 5, height * (1 - wave * 0.2), mix(ORANGE, WHITE, wave / 3))


def crescent(canvas, tail, front, height, colour):
    canvas.pen.new_path()
    canvas.pen.move_to(tail, -height / 2)
    canvas.pen.curve_to(front * 1.3, -height / 4, front * 1.3, height / 4, tail, height / 2)
    canvas.pen.curve_to(front, height / 4, front, -height / 4, tail, -height / 2)
    canvas.fill(colour)


def corner_push(canvas, number):
    reach = (86, 117, 171)[number - 1]
    for wave in range(3):
        canvas.pen.new_path()
        canvas.pen.arc(0, 0, reach - 6 - wave * 12, math.radians(12), math.radians(78))
        canvas.line(mix(ORANGE, WHITE, wave / 3), 8)


PICTURES = {
    "thruster": (100, 100, side_thruster),
    "thruster2": (60, 60, corner_thruster),
    "thruster2Off": (60, 60, corner_thruster_at_rest),
}

SHEETS = {
    "thrusterFire": side_fire,
    "thrusterFire2": corner_fire,
    "thrusterEffect": side_push,
    "thrusterEffect2": corner_push,
}
