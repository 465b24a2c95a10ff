"""The plates under white text. The game stretches them, so the border is even and the middle quiet."""

from boards import TRIM
from kit import NAVY, WHITE


def panel(rim, thickness, light, top, bottom, corner=14):
    def draw(canvas):
        def layer(inset):
            return canvas.box(inset, inset, canvas.width - 2 * inset, canvas.height - 2 * inset, corner - inset)
        layer(0.5).fill(NAVY)
        layer(1.5).fill(rim)
        layer(1.5 + thickness).shade(0, canvas.height, (0, top, 1), (1, bottom, 1))
        with canvas.inside():
            width, height = canvas.width, canvas.height
            canvas.glow(width / 2, 0, height * 0.8, (0, light, 0.5), (1, light, 0))
            for shadow in (2, 4, 6):
                layer(1.5 + thickness).line(NAVY, shadow, 0.2)
            layer(4.2 + thickness).line(WHITE, 1, 0.2)
    return draw


PICTURES = {
    "imgBigPopUp": (320, 430, panel(TRIM, 2.4, (40, 150, 255), (44, 34, 140), (6, 20, 84))),
    "popUp": (280, 220, panel(WHITE, 3, (30, 110, 220), (20, 22, 96), (4, 14, 62))),
    "popUpLite": (270, 260, panel(WHITE, 3, (70, 190, 255), (40, 84, 215), (22, 48, 165))),
}
