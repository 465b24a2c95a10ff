"""The backdrop behind menus, tips and results: deep water with light falling in."""

import math

NIGHT = (24, 52, 150)
SEA = (0, 96, 200)
DEPTH = (8, 20, 92)
LAGOON = (0, 146, 178)
GLINT = (110, 225, 255)


def sunbeams(canvas, x, y):
    for beam in range(12):
        angle = math.radians(30 * beam + 15)
        canvas.shape([(x, y)] + [(x + 700 * math.sin(angle + side), y - 700 * math.cos(angle + side))
                                 for side in (-0.13, 0.13)])
        canvas.glow(x, y, 420, (0.12, GLINT, 0), (0.5, GLINT, 0.06), (1, GLINT, 0.1))


def bubble(canvas, x, y, radius):
    """Soft enough to bear a squeeze."""
    canvas.circle(x, y, radius).glow(x, y, radius,
        (0, GLINT, 0.02), (0.7, GLINT, 0.07), (0.9, GLINT, 0.13), (1, GLINT, 0))


def wave(canvas, height, swell, shift, top, bottom, alpha):
    """A soft hill of water from one side to the other, down to the lower edge."""
    canvas.shape([(x, height + swell * math.sin((x + shift) / canvas.width * 2 * math.pi))
                  for x in range(0, canvas.width + 5, 5)] + [(canvas.width, canvas.height), (0, canvas.height)])
    canvas.shade(height - swell, canvas.height, (0, top, alpha), (1, bottom, 0))


def backdrop(canvas):
    width, height = canvas.width, canvas.height
    canvas.box(0, 0, width, height)
    canvas.shade(0, height, (0, NIGHT, 1), (0.5, SEA, 1), (1, LAGOON, 1))
    sunbeams(canvas, width / 2, height * 0.42)
    for x, y, radius in ((62, 130, 46), (318, 88, 34), (350, 318, 52), (34, 372, 40), (96, 470, 26),
                         (290, 500, 44), (130, 52, 20)):
        bubble(canvas, x, y, radius)
    wave(canvas, height * 0.70, 16, 60, (60, 220, 255), LAGOON, 0.16)
    wave(canvas, height * 0.80, 13, 230, (60, 230, 240), LAGOON, 0.18)
    wave(canvas, height * 0.90, 10, 20, (90, 250, 230), LAGOON, 0.22)
    canvas.box(0, 0, width, height)
    canvas.glow(width / 2, height / 2, height * 0.52, (0, DEPTH, 0.72), (0.5, DEPTH, 0.5), (1, DEPTH, 0))


PICTURES = {"img_Menu": (380, 570, backdrop)}
