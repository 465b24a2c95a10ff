"""Makes the pictures of one source: make.py SOURCE FOLDER [STAMP]

A source is a module beside this file. Its PICTURES name each picture with its width and height in units
and the function that draws it on a canvas; they are written to FOLDER/PNG in 1, 2 and 4 pixels a unit.
Its SHEETS, if any, name the function that draws a frame of an animation, given the canvas and the number
of the frame; the textures and their records go to FOLDER/sheets.
STAMP is touched at the end, and STAMP.d lists what the source was made from, for the build.
"""

import importlib
import json
import pathlib
import sys

from kit import Canvas
from sheets import SETS

SCALES = {1: "", 2: "@2x", 4: "@4x"}
SHEET_SCALES = {1: "", 2: "@2", 4: "@4"}


def make_pictures(source, folder):
    for name, (width, height, draw) in source.PICTURES.items():
        for scale, suffix in SCALES.items():
            canvas = Canvas(width, height, scale)
            draw(canvas)
            canvas.surface.write_to_png(str(folder / f"{name}{suffix}.png"))


def make_sheets(source, folder):
    for name, draw in source.SHEETS.items():
        for scale, suffix in SHEET_SCALES.items():
            texture = SETS[name].textures[scale]
            file = folder / f"sheet_{name}{suffix}"
            draw_texture(texture, draw, scale).write_to_png(f"{file}.png")
            pathlib.Path(f"{file}.json").write_text(json.dumps(record(name, texture), indent=1) + "\n")


def draw_texture(texture, draw, scale):
    size, corners = texture.spread()
    whole = Canvas(*size, 1)
    for number, (x, y, width, height) in enumerate(texture.places(), start=1):
        frame = Canvas(width / scale, height / scale, scale)
        origin_x, origin_y = texture.origin()
        with frame.at((origin_x - x) / scale, (origin_y - y) / scale):
            draw(frame, number)
        whole.pen.set_source_surface(frame.surface, *corners[number])
        whole.pen.paint()
    return whole.surface


def record(name, texture):
    """What the game must know of a texture."""
    _, corners = texture.spread()
    places = texture.places()
    return {
        "set": name,
        "frameCount": len(places),
        "rate": SETS[name].rate,
        "loopCount": SETS[name].loops,
        "box": texture.box,
        "reference": texture.reference,
        "unscaledRect": texture.unscaled or places[0],
        "frames": [{"name": f"{name}-{number}",
                    "texture": [*corners[number], width, height],
                    "offset": [x, y],
                    "trimmed": texture.trimmed(number)}
                   for number, (x, y, width, height) in enumerate(places, start=1)],
    }


def note_sources(stamp):
    here = pathlib.Path(__file__).parent.resolve()
    files = {module.__file__ for module in sys.modules.values() if getattr(module, "__file__", None)}
    own = sorted(file for file in files if pathlib.Path(file).resolve().parent == here)
    stamp.with_name(stamp.name + ".d").write_text(f"{stamp}: {' '.join(own)}\n")
    stamp.touch()


def main(source_name, folder, stamp=None):
    source = importlib.import_module(source_name)
    for kind, subfolder, make in (("PICTURES", "PNG", make_pictures), ("SHEETS", "sheets", make_sheets)):
        if hasattr(source, kind):
            target = pathlib.Path(folder) / subfolder
            target.mkdir(parents=True, exist_ok=True)
            make(source, target)
    if stamp:
        note_sources(pathlib.Path(stamp).resolve())


if __name__ == "__main__":
    main(*sys.argv[1:])
