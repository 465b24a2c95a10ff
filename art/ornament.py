"""The swirls laid over the table: one quarter, mirrored to all four."""

import math

from kit import WHITE

WATER = (60, 170, 240)


def vine(canvas, x, y, heading, length, bend, curl, thickness, *shoots):
    """A stroke from (x, y) that swells and thins out, turning `bend` degrees a unit at first and `curl` at last.

    A shoot leaves it at a share of its length, in its direction: (share, length, bend, curl, thickness).
    """
    left, right = [], []
    shoots = list(shoots)
    steps = 100
    step_length = length / steps
    for step in range(steps + 1):
        part = step / steps
        if shoots and part >= shoots[0][0]:
            vine(canvas, x, y, heading, *shoots.pop(0)[1:])
        across, down = math.cos(math.radians(heading)), math.sin(math.radians(heading))
        half = thickness / 2 * math.sin(math.pi * part ** 0.8)
        left.append((x + half * down, y - half * across))
        right.append((x - half * down, y + half * across))
        x += step_length * across
        y += step_length * down
        heading += step_length * (bend + (curl - bend) * part ** 4)
    canvas.shape(left + right[::-1]).line(WATER, 2.4).line(WHITE, 1).fill(WHITE)


def quarter(canvas):
    vine(canvas, 0, 196, 4, 308, -0.4, -5.8, 10,
         (0.12, 110, -1.3, -7, 7), (0.33, 114, -1.7, -7, 8), (0.68, 66, 1.0, 8, 6))
    vine(canvas, 0, 104, -78, 119, 0.9, 6.5, 9, (0.22, 76, -0.3, -8, 6), (0.5, 60, -0.8, -9, 6))


def ornament(canvas):
    with canvas.faded(0.42):
        for across in (1, -1):
            for down in (1, -1):
                with canvas.at(180, 229.5, size=(across, down)):
                    quarter(canvas)


PICTURES = {"img_swirly": (360, 460, ornament)}
