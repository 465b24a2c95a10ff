"""The backdrop behind menus, tips and results: deep water with light falling in.

In a larger window the game carries the colours of its edges on, in rays from the middle. So the beams start there,
and nothing else touches an edge.
"""

import math

from kit import WHITE, mix

NIGHT = (66, 36, 170)
SEA = (0, 92, 214)
DEPTH = (10, 16, 96)
LAGOON = (0, 150, 180)
GLINT = (110, 225, 255)


def sunbeams(canvas, x, y):
    for beam in range(12):
        angle = math.radians(30 * beam + 15)
        canvas.shape([(x, y)] + [(x + 700 * math.sin(angle + side), y - 700 * math.cos(angle + side))
                                 for side in (-0.13, 0.13)])
        canvas.glow(x, y, 420, (0.12, GLINT, 0), (0.6, GLINT, 0.14), (1, GLINT, 0.18))


def bubble(canvas, x, y, radius):
    """Soft enough to bear a squeeze."""
    canvas.circle(x, y, radius).glow(x, y, radius,
        (0, GLINT, 0.03), (0.7, GLINT, 0.12), (0.9, GLINT, 0.3), (1, GLINT, 0))
    canvas.circle(x - radius * 0.38, y - radius * 0.42, radius * 0.3).glow(
        x - radius * 0.38, y - radius * 0.42, radius * 0.3, (0, GLINT, 0.6), (1, GLINT, 0))


def motes(canvas):
    """Dust that glitters in the light, spread evenly by steps of the golden ratio."""
    for number in range(70):
        x, y = 5 + number * 0.618 % 1 * (canvas.width - 10), 5 + number / 70 * (canvas.height - 10)
        size = 1.5 + number * 0.37 % 1 * 2.5
        canvas.circle(x, y, size).glow(x, y, size, (0, WHITE, 0.55), (0.4, GLINT, 0.25), (1, GLINT, 0))


def wave(canvas, height, swell, shift, top, bottom, alpha):
    """A soft hill of water from one side to the other, down to the lower edge."""
    canvas.shape([(x, height + swell * math.sin((x + shift) / canvas.width * 2 * math.pi))
                  for x in range(0, canvas.width + 5, 5)] + [(canvas.width, canvas.height), (0, canvas.height)])
    canvas.shade(height - swell, canvas.height, (0, top, alpha), (1, bottom, 0))


def eased(colour, alpha):
    """Stops that fade out without a visible end."""
    return [(step / 16, colour, alpha * (1 - (step / 16) ** 2) ** 2) for step in range(17)]


def backdrop(canvas):
    width, height = canvas.width, canvas.height
    canvas.box(0, 0, width, height)
    canvas.shade(0, height, (0, NIGHT, 1), (0.5, mix(SEA, DEPTH, 0.36), 1), (1, LAGOON, 1))
    sunbeams(canvas, width / 2, height / 2)
    for x, y, radius in ((62, 130, 46), (318, 88, 34), (328, 318, 48), (44, 372, 40), (96, 470, 26),
                         (290, 500, 44), (130, 52, 20)):
        bubble(canvas, x, y, radius)
    motes(canvas)
    with canvas.at(width / 2, height / 2, size=(width / 2, height / 2)):
        canvas.circle(0, 0, 1).glow(0, 0, 1, *eased(DEPTH, 0.6))
    with canvas.faded_across(*((step / 40, (1 - (step / 20 - 1) ** 6) ** 2) for step in range(41))):
        wave(canvas, height * 0.74, 16, 60, (60, 200, 255), LAGOON, 0.2)
        wave(canvas, height * 0.82, 13, 230, (60, 230, 240), LAGOON, 0.24)
        wave(canvas, height * 0.90, 10, 20, (90, 250, 230), LAGOON, 0.34)


PICTURES = {"img_Menu": (380, 570, backdrop)}
