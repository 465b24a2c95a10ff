"""Makes the sounds of one source: make.py SOURCE FOLDER [STAMP] [--ios]

A source is a module beside this file whose SOUNDS names each sound with the function that plays it. They are
written to FOLDER/SND, for iOS as AAC (which takes ffmpeg). STAMP is touched at the end, and STAMP.d lists what
the sounds were made from, for the build.
"""

import importlib
import io
import pathlib
import subprocess
import sys
import wave

import numpy as np

from synth import RATE


def file_and_encoder(name, ios):
    if ios:
        encoder = ["ffmpeg", "-v", "error", "-y", "-i", "-", "-c:a", "aac", "-b:a", "160k", "-bitexact"]
        return "aacTheme.aac" if name == "theme" else f"aac{name}.aac", encoder
    if name == "theme":
        return "theme.mp3", ["lame", "--quiet", "-V", "3", "-"]
    return f"ogg{name}.ogg", ["oggenc", "-Q", "-q", "9", "-s", "1", "-", "-o"]


def recorded(sound):
    """The sound as a WAV file, which every encoder reads."""
    file = io.BytesIO()
    with wave.open(file, "wb") as recording:
        recording.setparams((sound.ndim, 2, RATE, 0, "NONE", None))
        recording.writeframes(np.round(sound.T * 32767).astype("<i2").tobytes())
    return file.getvalue()


def make_sounds(source, folder, ios):
    for name, play in source.SOUNDS.items():
        file, encoder = file_and_encoder(name, ios)
        subprocess.run([*encoder, folder / file], input=recorded(play()), check=True)


def note_sources(stamp):
    here = pathlib.Path(__file__).parent.resolve()
    files = {module.__file__ for module in sys.modules.values() if getattr(module, "__file__", None)}
    own = sorted(file for file in files if pathlib.Path(file).resolve().parent == here)
    stamp.with_name(stamp.name + ".d").write_text(f"{stamp}: {' '.join(own)}\n")
    stamp.touch()


if __name__ == "__main__":
    arguments = [argument for argument in sys.argv[1:] if argument != "--ios"]
    folder = pathlib.Path(arguments[1]) / "SND"
    folder.mkdir(parents=True, exist_ok=True)
    make_sounds(importlib.import_module(arguments[0]), folder, "--ios" in sys.argv)
    if len(arguments) > 2:
        note_sources(pathlib.Path(arguments[2]).resolve())
