"""Prints the length, peak and loudness of every sound in a folder, and names those that click: measure.py FOLDER

"on a phone" is the loudness through a phone's speaker.
A sound clicks when it jumps out of silence or back into it; one that plays in a loop, when its end misses its start.
"""

import io
import pathlib
import subprocess
import sys
import wave

import numpy as np

from synth import RATE, loudness, passed

LOOPS = ("oggTic", "aacTic")


def heard(file):
    """The samples of a sound file, one row for each channel."""
    decoder = {
        ".ogg": ["oggdec", "-Q", "-o", "-", file],
        ".mp3": ["lame", "--quiet", "--decode", file, "-"],
        ".aac": ["ffmpeg", "-v", "error", "-i", file, "-f", "wav", "-"],
    }[file.suffix]
    with wave.open(io.BytesIO(subprocess.run(decoder, capture_output=True, check=True).stdout)) as recording:
        frames = recording.readframes(recording.getnframes())
        return np.frombuffer(frames, "<i2").reshape(-1, recording.getnchannels()).T / 32768


def phone(f):
    """What a phone's speaker makes of each frequency: below 450 Hz it loses 24 dB an octave."""
    return (f / 450) ** 4 / np.sqrt(1 + (f / 450) ** 8)


def clicks(sound, loops):
    """Where the sound jumps by more than a hundredth of its peak."""
    first, last = sound[:, 0], sound[:, -1]
    jumps = {"start": first, "end": last, "loop": (first - last) * loops}
    return [place for place, jump in jumps.items() if np.max(np.abs(jump)) > 0.01 * np.max(np.abs(sound))]


if __name__ == "__main__":
    print(f"{'sound':16} {'seconds':>8} {'peak dB':>8} {'loudness':>9} {'on a phone':>11}  clicks at")
    for file in sorted(pathlib.Path(sys.argv[1]).glob("**/*.*")):
        sound = heard(file)
        peak = 20 * np.log10(np.max(np.abs(sound)))
        places = ", ".join(clicks(sound, file.stem in LOOPS)) or "-"
        full, small = loudness(sound), loudness(passed(sound, phone))
        print(f"{file.stem:16} {sound.shape[1] / RATE:8.2f} {peak:8.1f} {full:9.1f} {small:11.1f}  {places}")
