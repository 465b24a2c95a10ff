"""Light in all its forms: what flashes, glows and sparkles."""

from kit import BLUE, GREEN, VIOLET, WHITE, YELLOW, lighter

EMBER = (255, 140, 0)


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
    """White-hot rays round a clear middle, in which the disc stays in sight."""
    radius = canvas.width / 2 - 0.5
    ring(canvas, radius * 0.58, radius * 0.36, EMBER, 0.5)
    with canvas.faded(0.85):
        for step in range(24):
            length, width = (0.8, 2.8) if step % 2 else (1, 4.2)
            flicker = 0.07 * ((step // 2 + number) % 3)
            with canvas.at(0, 0, turn=15 * step):
                ray(canvas, radius * 0.47, radius * (length - flicker), width)
        canvas.circle(0, 0, radius * 0.52).line(YELLOW, 4.4, 0.8).line(WHITE, 2.4)


def ray(canvas, start, end, width):
    """A needle of white light with a yellow seam, pointing down."""
    waist = start + (end - start) * 0.2
    for colour, half, short in (EMBER, 1, 0), (YELLOW, 0.8, 0.06), (WHITE, 0.56, 0.14):
        tip = end - (end - start) * short
        canvas.shape([(0, start), (width * half, waist), (0, tip), (-width * half, waist)]).fill(colour)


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
