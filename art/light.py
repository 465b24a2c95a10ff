"""Light in all its forms: what flashes, glows and sparkles."""

from kit import BLUE, GREEN, VIOLET, WHITE, YELLOW, lighter


def ring(canvas, radius, width, colour, alpha=1.0):
    """A soft ring around (0, 0), strongest at the radius and gone at half the width to both sides."""
    outer = radius + width / 2
    canvas.circle(0, 0, outer).glow(
        0, 0, outer, ((radius - width / 2) / outer, colour, 0), (radius / outer, colour, alpha), (1, colour, 0))


def burst(canvas, radius, tips, colour, alpha=1.0, turn=0, hollow=0, waist=0.6, end=0.2):
    """Rays around (0, 0) that fade to the share `end` at their tips, with a clear middle `hollow` in radius."""
    canvas.star(0, 0, radius, radius * waist, tips, turn).glow(
        0, 0, radius, (hollow / radius, colour, 0), (min(0.95, hollow / radius + 0.02), colour, alpha),
        (1, colour, alpha * end))


def trap_glow(canvas, number):
    radius = canvas.width / 2 - 0.5
    canvas.circle(0, 0, radius).glow(0, 0, radius, (0.4, VIOLET, 0.9), (0.65, VIOLET, 0.45), (1, VIOLET, 0))
    burst(canvas, radius, 10, lighter(VIOLET, 0.5), 0.8, turn=12 * number, hollow=20)


def yellow_flash(canvas, number):
    radius = canvas.width / 2 - 0.5
    canvas.circle(0, 0, radius).glow(0, 0, radius, (0, YELLOW, 0.6), (1, YELLOW, 0))
    burst(canvas, radius, 12, YELLOW, 0.7, turn=10 * number, waist=0.5)
    burst(canvas, radius * 0.7, 12, WHITE, 0.6, turn=10 * number + 15, waist=0.5)


def blue_flash(canvas, number):
    radius = canvas.width / 2 - 0.5
    ring(canvas, radius * 0.82, radius * 0.36, BLUE, 0.7)
    ring(canvas, radius * 0.82, radius * 0.12, WHITE, 0.7)
    ring(canvas, radius * 0.45, radius * 0.3, BLUE, 0.5)


def switch_glow(canvas, number):
    radius = canvas.width / 2 - 0.5
    canvas.circle(0, 0, radius).glow(0, 0, radius, (0.4, GREEN, 0.9), (0.6, GREEN, 0.5), (1, GREEN, 0))
    for spark in range(6):
        with canvas.at(0, 0, turn=60 * spark + 20 * number):
            canvas.star(0, -radius * 0.78, 5, 2).fill(WHITE, 0.9)


def glint(canvas, number):
    shine(canvas, WHITE)


def sparkle(canvas, number):
    if number < 22:
        shine(canvas, lighter((0, 200, 255), 0.5))


def shine(canvas, colour):
    """A four-pointed star as large as there is room."""
    x, y, width, height = canvas.room()
    with canvas.at(x, y, size=(width / 100, height / 100)):
        canvas.circle(0, 0, 30).glow(0, 0, 30, (0, WHITE, 0.9), (1, colour, 0))
        burst(canvas, 49, 4, colour, waist=0.16)
        burst(canvas, 32, 4, WHITE, turn=45, waist=0.2)


def busy(canvas, number):
    """Three dots, one after the other larger."""
    for dot in (1, 2, 3):
        canvas.circle(8.8 * (dot - 2), 0, 3.2 if dot == number else 2).fill(WHITE)


SHEETS = {
    "effect2": trap_glow,
    "effect3": yellow_flash,
    "effect4": blue_flash,
    "effect5": switch_glow,
    "bigMedalEffect": glint,
    "sparkle": sparkle,
    "btnBuyLoading": busy,
}
