"""The buttons. The game writes the labels; a pressed picture is its normal one, darker and without gloss."""

import math

from kit import BLUE, GREEN, NAVY, WHITE, YELLOW, darker, lighter

CYAN_BLUE = (20, 152, 245)
AMBER = (255, 140, 0)
DEEP_BLUE = (0, 70, 170)


# Symbols are drawn round (0, 0), 24 units across. `ink` paints the path just made with a soft corner.

def next_arrow(canvas, ink):
    canvas.shape([(-3.5, -7.5), (4.5, 0), (-3.5, 7.5)], closed=False)
    ink(5.5)


def play_again(canvas, ink):
    canvas.pen.new_path()
    canvas.pen.arc(0, 0, 8.2, math.radians(-15), math.radians(270))
    ink(4.2)
    canvas.shape([(0, -12), (6, -8.2), (0, -4.4)])
    ink(1.5, solid=True)


def nine_squares(canvas, ink):
    for x in (-7.6, 0, 7.6):
        for y in (-7.6, 0, 7.6):
            canvas.box(x - 2, y - 2, 4, 4)
            ink(1.8, solid=True)


def house(canvas, ink):
    canvas.shape([(-10, 0), (0, -9), (10, 0)], closed=False)
    ink(4)
    canvas.shape([(-6, 1), (0, -4.5), (6, 1), (6, 8.5), (2.2, 8.5), (2.2, 3), (-2.2, 3), (-2.2, 8.5), (-6, 8.5)])
    ink(2, solid=True)


def lightning(canvas, ink):
    canvas.shape([(2.5, -11.5), (-7, 2), (-0.8, 2), (-2.5, 11.5), (7, -2.5), (0.8, -2.5)])
    ink(1.8, solid=True)


def question(canvas, ink):
    pen = canvas.pen
    pen.new_path()
    pen.arc(0, -4.6, 5.2, math.radians(185), math.radians(50))
    pen.curve_to(1.2, 1, 0, 1.2, 0, 3.6)
    ink(4.2)
    canvas.circle(0, 9.6, 0.4)
    ink(4.4, solid=True)


def stamp(canvas, symbol, colour):
    """The white symbol with a dark seam round it, so that it stands out from the gloss."""
    for tint, seam in ((darker(colour, 0.5), 2.4), (WHITE, 0)):
        def ink(width, solid=False):
            canvas.line(tint, width + seam)
            if solid:
                canvas.fill(tint)
        symbol(canvas, ink)


def knob(size, radius, colour, symbol=None, symbol_size=1.0):
    """A round button. It looks the same upside down: Previous is Next turned round."""
    def draw(canvas, pressed=False):
        middle = size / 2
        face = radius - 3.2
        tone = darker(colour, 0.2) if pressed else colour
        with canvas.at(middle, middle):
            canvas.circle(0, 0, radius).fill(NAVY)
            canvas.circle(0, 0, radius - 1.2).fill(rim_colour(tone, pressed))
            if pressed:
                canvas.circle(0, 0, face).glow(0, 0, face, (0.6, tone, 1), (1, darker(tone, 0.5), 1))
            else:
                canvas.circle(0, 0, face).glow(0, 0, face, (0, lighter(tone, 0.25), 1), (0.8, tone, 1))
                canvas.circle(0, 0, face - 0.5).line(lighter(tone, 0.75), 1, 0.8)
        if symbol:
            with canvas.at(middle, middle, size=symbol_size * (0.95 if pressed else 1)):
                stamp(canvas, symbol, tone)
    return draw


def rim_colour(tone, pressed):
    return lighter(tone, 0.35 if pressed else 0.9)


def plate(width, height, corner, colour, margin=0.5):
    """A button with room for a label: a cushion on a darker foot, into which it sinks when pressed."""
    def draw(canvas, pressed=False):
        def layer(inset, foot=0.0):
            inset += margin
            return canvas.box(inset, inset, width - 2 * inset, height - 2 * inset - foot, corner - inset)

        tone = darker(colour, 0.2) if pressed else colour
        layer(0).fill(NAVY)
        layer(1.2).fill(rim_colour(tone, pressed))
        layer(3.2).fill(darker(tone, 0.45))
        if pressed:
            layer(3.2).shade(0, height, (0, darker(tone), 1), (0.3, tone, 1), (1, tone, 1))
            return
        layer(3.2, foot=height / 15).shade(0, height, (0, lighter(tone, 0.45), 1), (0.55, tone, 1), (1, tone, 1))
        with canvas.inside():
            layer(3.2, foot=height / 15).line(lighter(tone, 0.75), 2, 0.8)
    return draw


def chosen(canvas):
    """Shines round the switch that lies on it."""
    canvas.circle(25, 25, 25).glow(
        25, 25, 25, (0.76, YELLOW, 0), (0.8, YELLOW, 1), (0.88, lighter(YELLOW), 1), (1, YELLOW, 0))


def pair(name, width, height, draw):
    return {name: (width, height, draw),
            name + "Over": (width, height, lambda canvas: draw(canvas, pressed=True))}


def round_button(name, symbol, colour=BLUE):
    return pair(name, 50, 50, knob(50, 23, colour, symbol))


PILL = (80, 36, 17)

PICTURES = {
    **pair("btnBlue", 200, 60, plate(200, 60, 18, BLUE)),
    **pair("btnEndGame", 80, 36, plate(*PILL, BLUE)),
    "btnPopup": (80, 36, plate(*PILL, DEEP_BLUE)),
    "btnPopupLite": (80, 36, plate(*PILL, CYAN_BLUE)),
    **pair("btnBuy", 50, 40, plate(50, 40, 13, GREEN, margin=5)),
    **pair("btnQ", 60, 60, knob(60, 17, CYAN_BLUE, question, 0.75)),
    **round_button("btnQbig", question),
    **round_button("btnPlayAgain", play_again),
    **round_button("btnLvMenu", nine_squares),
    **round_button("btnPowerUp", lightning, AMBER),
    **round_button("btnNext", next_arrow),
    **round_button("btnMenu", house),
    **pair("btnLevels", 80, 80, plate(80, 80, 18, BLUE, margin=3)),
    **pair("btnCircle", 50, 50, knob(50, 20, BLUE)),
    "btnCircleSelected": (50, 50, chosen),
}
