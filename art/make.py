"""Makes the pictures of one source: make.py SOURCE FOLDER [STAMP]

A source is a module beside this file whose PICTURES names each picture with its width and height in
units and the function that draws it on a canvas. Every picture is written in 1, 2 and 4 pixels a unit.
STAMP is touched at the end, and STAMP.d lists what the source was made from, for the build.
"""

import importlib
import pathlib
import sys

from kit import Canvas

SCALES = {1: "", 2: "@2x", 4: "@4x"}


def make_pictures(source, folder):
    for name, (width, height, draw) in source.PICTURES.items():
        for scale, suffix in SCALES.items():
            canvas = Canvas(width, height, scale)
            draw(canvas)
            canvas.surface.write_to_png(str(folder / f"{name}{suffix}.png"))


def note_sources(stamp):
    here = pathlib.Path(__file__).parent.resolve()
    files = {module.__file__ for module in sys.modules.values() if getattr(module, "__file__", None)}
    own = sorted(file for file in files if pathlib.Path(file).resolve().parent == here)
    stamp.with_name(stamp.name + ".d").write_text(f"{stamp}: {' '.join(own)}\n")
    stamp.touch()


if __name__ == "__main__":
    folder = pathlib.Path(sys.argv[2])
    folder.mkdir(parents=True, exist_ok=True)
    make_pictures(importlib.import_module(sys.argv[1]), folder)
    if len(sys.argv) > 3:
        note_sources(pathlib.Path(sys.argv[3]).resolve())
