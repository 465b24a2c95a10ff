"""What is painted on the floor: flat, without the navy line and the shine of the things that roll."""

from kit import BLUE, GREEN, NAVY, ORANGE, PINK, VIOLET, WHITE, YELLOW, centred, darker, lighter, mix


def pad(canvas, colour, size):
    """A round field around (0, 0) that does something when a ball rolls over it."""
    canvas.circle(0, 0, size / 2).fill(darker(colour, 0.25))
    canvas.circle(0, 0, size / 2 - 1.3).fill(WHITE)
    canvas.circle(0, 0, size / 2 - 2.8).fill(colour)


def disc_spot(canvas):
    canvas.circle(0, 0, 19).line(NAVY, 6, 0.35).line(WHITE, 3.4)
    for side in range(4):
        with canvas.at(0, 0, turn=90 * side + 45):
            canvas.shape([(16, -3.5), (16, 3.5), (12, 0)]).fill(NAVY, 0.35)


def yellow_spot(canvas):
    pad(canvas, YELLOW, 36)
    canvas.star(0, 0, 11.5, 8, tips=12).fill(ORANGE)
    canvas.circle(0, 0, 6.6).fill(lighter(YELLOW, 0.7))


def blue_spot(canvas):
    pad(canvas, BLUE, 30)
    canvas.star(0, 0, 9.6, 6.8, tips=8).fill(WHITE)
    canvas.circle(0, 0, 4.4).fill(BLUE)


def green_spot(canvas):
    canvas.circle(0, 0, 20).glow(0, 0, 20, (0.55, GREEN, 0.5), (1, GREEN, 0))
    pad(canvas, GREEN, 24)
    pinwheel(canvas, 8.4)


def pinwheel(canvas, radius):
    for blade in range(5):
        with canvas.at(0, 0, turn=72 * blade, size=radius / 10):
            canvas.pen.new_path()
            canvas.pen.move_to(0, 0)
            canvas.pen.curve_to(-5, -3, -5, -9, 1.5, -10)
            canvas.pen.curve_to(0, -7, 2, -4, 0, 0)
            canvas.fill(WHITE)


def more_green(canvas):
    pad(canvas, GREEN, 49)
    for turn in (0, 120, 240):
        with canvas.at(0, 0, turn=turn):
            canvas.circle(0, -13, 6.6).fill(darker(GREEN, 0.25))
            with canvas.at(0, -13):
                pinwheel(canvas, 5)
    for side in (0, 90):
        with canvas.at(0, 0, turn=side):
            canvas.box(-5, -1.7, 10, 3.4, 1).fill(WHITE)


def thruster_switch(canvas):
    pad(canvas, ORANGE, 34)
    for size, colour in ((1, WHITE), (0.5, YELLOW)):
        with canvas.at(0, 7.5, size=size):
            flame(canvas).fill(colour)


def flame(canvas):
    """A flame that stands on (0, 0), 17 high."""
    canvas.pen.new_path()
    canvas.pen.move_to(0, 0)
    canvas.pen.curve_to(-9, 0, -8, -8, -4.5, -11)
    canvas.pen.curve_to(-4, -8, -2.5, -8, -2.2, -9)
    canvas.pen.curve_to(-2.5, -13, 0, -16, 2, -17)
    canvas.pen.curve_to(1.5, -12, 7, -9, 7, -5)
    canvas.pen.curve_to(7, -1.5, 4, 0, 0, 0)
    return canvas


def trap(canvas):
    """A mouth with teeth all round, so that nobody takes it for a hole."""
    dark = mix(VIOLET, (0, 0, 0), 0.85)
    canvas.star(0, 0, 24.2, 19, tips=10).glow(
        0, 0, 24, (0.75, darker(VIOLET, 0.6), 1), (1, PINK, 1)).line(darker(VIOLET, 0.6), 0.9)
    canvas.circle(0, 0, 19).glow(
        0, 0, 19, (0.75, darker(VIOLET, 0.5), 1), (0.88, lighter(VIOLET, 0.5), 1), (1, darker(VIOLET), 1))
    canvas.circle(0, 0, 15).fill(WHITE)
    canvas.star(0, 0, 16, 9, tips=10, turn=18).glow(
        0, 0, 16, (0.2, (0, 0, 0), 1), (0.55, dark, 1), (1, darker(VIOLET, 0.3), 1)).line(dark, 0.6)


PICTURES = {
    "cueSpot": (50, 50, centred(disc_spot)),
    "pocketCue": (50, 50, centred(yellow_spot)),
    "pocketCue2": (50, 50, centred(blue_spot)),
    "pocketStarGr": (50, 50, centred(green_spot)),
    "moreStarGr": (80, 80, centred(more_green)),
    "thrusterOn": (50, 50, centred(thruster_switch)),
    "pocketTrap": (60, 60, centred(trap)),
}
