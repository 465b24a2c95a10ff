"""The thrusters in the walls and in the corners, their fire, and the waves of their push."""

import math

from kit import NAVY, ORANGE, STEEL, WHITE, YELLOW, darker, lighter, mix

NOSE = ((75, 0), (97, 43), (97, 57), (75, 100))
SHIELD = ((51, 0), (46, 33), (42, 42), (33, 46), (0, 51))


def side_thruster(canvas):
    """Nose to the right; between the rails it is open, for the fire."""
    for y in (0.75, 92.75):
        canvas.box(-2, y, 78, 6.5).shade(y, y + 6.5, (0, STEEL, 1), (0.5, WHITE, 1), (1, STEEL, 1)).line(NAVY)
    canvas.shape(NOSE)
    with canvas.inside():
        canvas.shade(0, 100, (0, darker(STEEL), 1), (0.5, lighter(STEEL, 0.7), 1), (1, darker(STEEL), 1))
        for width, colour in (9, NAVY), (6.5, ORANGE), (2, YELLOW):
            canvas.shape([(x - 9, y) for x, y in NOSE], closed=False).line(colour, width)
        canvas.shape(NOSE).line(NAVY, 3)


def corner_thruster(canvas, lit=True):
    """Facing down and right. At rest it is a plain block, at work a shell round its fire."""
    steel, strip, core = (STEEL, ORANGE, YELLOW) if lit else (darker(STEEL, share) for share in (0.2, 0.6, 0.6))
    canvas.shape([(0, 0), *SHIELD])
    with canvas.inside():
        if not lit:
            canvas.fill(darker(STEEL))
        canvas.shape(SHIELD, closed=False)
        for width, colour in ((35, NAVY), (32, steel), (22, NAVY), (19, strip), (15, core), (13, strip), (10, NAVY),
                              (7.5, lighter(steel)), (3, NAVY)):
            canvas.line(colour, width)


def corner_thruster_at_rest(canvas):
    corner_thruster(canvas, lit=False)


def side_fire(canvas, number):
    """Fixed at its right edge, with tongues that lick to the left."""
    x, _, width, height = canvas.room()
    left, right = x - width / 2 + 1, x + width / 2
    tips = [(left + 10 * ((tongue + number) % 2), height * (tongue - 2) / 5) for tongue in range(5)]
    flames(canvas, right, height / 2 - 2, tips)


def corner_fire(canvas, number):
    """Fixed at its lower right, with tongues that lick up and left."""
    x, _, width, _ = canvas.room()
    corner = (x - width / 2) * math.sqrt(2)
    with canvas.at(0, 0, turn=45):
        flames(canvas, 40, 27, [(corner + 3 + abs(y), y) for y in (-22, -11, 0, 11, 22)])


def flames(canvas, root, reach, tips):
    """Fire from the upright line at `root`, as long as twice `reach`, to the tips at its left."""
    for colour, size in ((ORANGE, 1), (YELLOW, 0.72), (lighter(YELLOW, 0.8), 0.42)):
        with canvas.at(root, 0, size=size):
            canvas.pen.new_path()
            canvas.pen.move_to(0, -reach)
            valleys = [(y + next_y) / 2 for (_, y), (_, next_y) in zip(tips, tips[1:])] + [reach]
            for (x, y), valley in zip(tips, valleys):
                x -= root
                canvas.pen.curve_to(x / 3, y - 5, x / 2, y - 1, x, y)
                canvas.pen.curve_to(x / 2, y + 2, x / 2, valley, x / 3 if valley < reach else 0, valley)
            canvas.fill(colour)


def side_push(canvas, number):
    """Waves that run out to the right."""
    x, _, width, height = canvas.room()
    radius = height / 2 - 1
    with canvas.at(x + width / 2 - 1 - radius, 0):
        waves(canvas, radius, 84, 0.1)


def corner_push(canvas, number):
    """Waves that run down and right."""
    x, _, width, _ = canvas.room()
    with canvas.at(0, 0, turn=45):
        waves(canvas, x + width / 2 - 2, 33, 0.3)


def waves(canvas, radius, spread, start):
    """Three crescents around (0, 0), `spread` degrees to both sides of the right.

    They run out from a point at the share `start` of the radius.
    """
    for colour, size in ((ORANGE, 1), (mix(ORANGE, YELLOW, 0.6), 0.86), (lighter(YELLOW, 0.6), 0.74)):
        angles = [math.radians(spread * step / 20) for step in range(-20, 21)]
        outer = [(radius, angle) for angle in angles]
        inner = [(radius * (1 - 0.1 * math.cos(angle / angles[-1] * math.pi / 2)), angle)
                 for angle in reversed(angles)]
        with canvas.at(start * radius * (1 - size), 0, size=size):
            canvas.shape([(reach * math.cos(angle), reach * math.sin(angle)) for reach, angle in outer + inner])
            canvas.fill(colour)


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
