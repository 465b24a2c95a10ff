"""The thrusters in the walls and in the corners, their fire, and the waves of their push."""

import math

from kit import NAVY, ORANGE, STEEL, WHITE, YELLOW, darker, lighter, mix

NOSE = ((75, 0), (97, 43), (97, 57), (75, 100))
SHIELD = ((51, 0), (46, 33), (42, 42), (33, 46), (0, 51))
WINDOW = (40, 12, 25, 76, 3)  # left, top, width, height, corner
SOOT = (14, 20, 44)
FIRE = ((ORANGE, 1), (mix(ORANGE, YELLOW, 0.55), 0.82), (YELLOW, 0.64), (lighter(YELLOW, 0.8), 0.42))  # and how long
WALL = -9  # where both walls are, seen from the origin of a corner's fire
RIM = -2.5  # and the back of its hearth


def housing(canvas):
    """Dark between the rails. Its window lies over the wall at rest, and over the fire when the thruster is out."""
    canvas.box(0, 5, 76, 90).shade(5, 95, (0, SOOT, 1), (0.5, darker(STEEL, 0.62), 1), (1, SOOT, 1))
    canvas.box(*WINDOW).line(darker(STEEL, 0.3), 2.4)
    with canvas.erasing():
        canvas.fill(WHITE)
    for y in range(18, 90, 16):
        canvas.circle(70.4, y, 1.5).fill(STEEL)


def side_thruster(canvas):
    """Nose to the right."""
    with canvas.faded_across((0.12, 0), (0.38, 1)):  # sinks into the table
        housing(canvas)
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
        back = 35 if lit else 0
        for edge in ((back, 0), (51, 0)), ((0, back), (0, 51)):
            canvas.shape(edge, closed=False).line(NAVY, 3)


def corner_thruster_at_rest(canvas):
    corner_thruster(canvas, lit=False)


def side_fire(canvas, number):
    """Tongues that lick to the left, over soot that hides the floor."""
    canvas.box(-13, -40, 27, 80).fill(SOOT)
    tips = [(-10 - 3 * number + 4 * ((tongue + number) % 2), 15 * tongue) for tongue in range(-2, 3)]
    flames(canvas, 9, 10, tips)


def corner_fire(canvas, number):
    """A hearth that fits the small frame; in the large one the tongues lick over its rim, up to both walls."""
    def hearth(back):
        return canvas.shape(((back + 3, back), (48, back), (48, 8), (40, 40), (8, 48), (back, 48), (back, back + 3)))

    with hearth(RIM).inside():
        canvas.glow(30, 30, 56, (0.3, ORANGE, 1), (1, darker(ORANGE, 0.7), 1))
    hearth(RIM).line(NAVY, 1.6)
    reach = RIM if number == 1 else WALL
    with hearth(WALL).inside(), canvas.at(0, 0, turn=45):
        tips = [(reach * math.sqrt(2) + 1 + abs(y) + 4 * ((y // 12 + number) % 2), y) for y in range(-36, 37, 12)]
        flames(canvas, 42, 10, tips)


def flames(canvas, root, half, tips):
    """Fire from the upright line at `root`: a tongue, twice `half` wide, to each tip at its left."""
    pen = canvas.pen
    for colour, share in FIRE:
        for x, y in tips:
            with canvas.at(root, y, size=((x - root) * share, half * (0.4 + 0.6 * share))):
                pen.new_path()
                pen.move_to(0, -1)
                pen.curve_to(0.6, -1.1, 0.65, -0.1, 1, -0.15)
                pen.curve_to(0.8, 0.6, 0.5, 1.1, 0, 1)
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
