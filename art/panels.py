"""The plates under white text. The game stretches them, so the border is even and the middle quiet."""

from boards import TRIM
from kit import NAVY, WHITE


def panel(rim, thickness, top, bottom, corner=14):
    def draw(canvas):
        def layer(inset):
            return canvas.box(inset, inset, canvas.width - 2 * inset, canvas.height - 2 * inset, corner - inset)
        layer(0.5).fill(NAVY)
        layer(1.5).fill(rim)
        layer(1.5 + thickness).shade(0, canvas.height, (0, top, 1), (1, bottom, 1))
        with canvas.inside():
            for width in (2, 4, 6):
                layer(1.5 + thickness).line(NAVY, width, 0.2)
            layer(4.2 + thickness).line(WHITE, 1, 0.12)
    return draw


PICTURES = {
    "imgBigPopUp": (320, 430, panel(TRIM, 2.4, (18, 46, 120), (8, 28, 84))),
    "popUp": (280, 220, panel(WHITE, 3, (12, 32, 92), (4, 16, 60))),
    "popUpLite": (270, 260, panel(WHITE, 3, (30, 104, 205), (14, 70, 160))),
}
