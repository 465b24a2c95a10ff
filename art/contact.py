"""Lays everything in a built folder out to look at: contact.py FOLDER OUT

OUT becomes a folder with pictures.png, every picture by name, and sheets.png, every frame of every animation.
"""

import json
import pathlib
import sys

import cairo

from kit import WHITE, Canvas

GROUND = (95, 150, 185)  # light and dark pieces both show on it
WIDTH, GAP, LABEL = 2400, 12, 16


def picture_tiles(folder):
    for file in sorted(folder.glob("*@2x.png"), key=lambda file: file.name.lower()):
        picture = cairo.ImageSurface.create_from_png(str(file))
        yield file.name.removesuffix("@2x.png"), picture, (0, 0), (picture.get_width(), picture.get_height())


def frame_tiles(folder):
    """Each frame in its box, as the game places it."""
    for file in sorted(folder.glob("*@2.json"), key=lambda file: file.name.lower()):
        sheet = json.loads(file.read_text())
        texture = cairo.ImageSurface.create_from_png(str(file.with_suffix(".png")))
        for frame in sheet["frames"]:
            yield frame["name"], texture.create_for_rectangle(*frame["texture"]), frame["offset"], sheet["box"]


def lay_out(tiles, largest):
    """Places the tiles in rows; those above the largest size are shown smaller."""
    places, x, y, row = [], GAP, GAP, 0
    for name, picture, offset, (width, height) in tiles:
        size = min(1, largest / max(width, height))
        across = max(width * size, 7 * len(name))
        if x + across + GAP > WIDTH:
            x, y, row = GAP, y + row + LABEL + GAP, 0
        places.append((name, picture, offset, x, y, height * size, size))
        x += across + GAP
        row = max(row, height * size)
    return places, y + row + LABEL + GAP


def draw(tiles, largest, out):
    places, height = lay_out(tiles, largest)
    canvas = Canvas(WIDTH, height, 1)
    canvas.box(0, 0, WIDTH, height).fill(GROUND)
    canvas.pen.set_font_size(11)
    for name, picture, offset, x, y, tall, size in places:
        with canvas.at(x, y, size=size):
            canvas.pen.set_source_surface(picture, *offset)
            canvas.pen.paint()
        canvas.pen.set_source_rgb(*WHITE)
        canvas.pen.move_to(x, y + tall + LABEL - 4)
        canvas.pen.show_text(name)
    canvas.surface.write_to_png(str(out))


if __name__ == "__main__":
    folder, out = map(pathlib.Path, sys.argv[1:])
    out.mkdir(parents=True, exist_ok=True)
    draw(picture_tiles(folder / "PNG"), 300, out / "pictures.png")
    draw(frame_tiles(folder / "sheets"), 200, out / "sheets.png")
