"""The band that plays the theme: it reads the parts, and plays them as people do, a little early or late."""

from functools import lru_cache

import numpy as np

from synth import RATE, band, bell, clock, ended, hertz, marimba, noise, passed, phase, string, swell, wood

BEAT = 60 / 112
LENGTH = 80  # in seconds
SLOWING = 4 * 34  # the beat from which the end slows down

# Where the fingers stop the strings G C E A.
FRETS = {
    "C": "0003", "C7": "0001", "F": "2010", "Fmaj7": "2413", "Fm": "1013", "G7": "0212", "G7sus": "0213", "Am": "2000",
    "A7": "0100", "Dm7": "2213", "D7": "2223", "Em7": "0202", "E7": "1202",
}  # fmt: skip
STRINGS = [hertz("G4"), hertz("C4"), hertz("E4"), hertz("A4")]
UKULELE = wood(0.1, 250, 6000, seed=1)
BASS = wood(0.1, 60, 900, seed=2)


def seconds(beat):
    """When a beat sounds. The second half of each beat comes late, which is the swing; the last bars slow down."""
    whole, part = divmod(beat, 1)
    swung = part * 1.14 if part < 0.5 else 1 - (1 - part) * 0.86
    return (whole + swung) * BEAT + 0.006 * max(0, beat - SLOWING) ** 2


def read(part):
    """The notes of a part, each with its start and length in beats."""
    notes = []
    for bar, signs in enumerate(part.split("|")[:-1]):
        signs = signs.split()
        for place, sign in enumerate(signs):
            if sign == ".":
                notes[-1][1] += 4 / len(signs)
            else:
                notes.append([4 * (bar + place / len(signs)), 4 / len(signs), sign])
    return [note for note in notes if note[2] != "-"]


class Track:
    """What one player recorded: two channels, and a hand that is never quite the same twice."""

    def __init__(self, seed):
        self.sound = np.zeros((2, LENGTH * RATE), np.float32)
        self.luck = np.random.default_rng(seed)

    def add(self, when, sound, pan=0.0, late=0.004):
        at = max(0, round((when + self.luck.normal(0, late)) * RATE))
        sound = sound[: self.sound.shape[1] - at]
        for channel, side in enumerate((1 - pan, 1 + pan)):
            self.sound[channel, at : at + len(sound)] += np.sqrt(side / 2) * sound


def accent(beat):
    return 1.0 if beat % 2 == 0 else 0.9 if beat % 1 == 0 else 0.78


@lru_cache(None)
def bar_of_marimba(pitch, force):
    return marimba(pitch, 1.5, force)


def play_marimba(part, seed, below=0.0):
    """below is how hard the left hand plays along an octave lower."""
    track = Track(seed)
    for beat, _, note in read(part):
        force = round(accent(beat) * track.luck.uniform(0.75, 0.95), 1)
        for pitch, hand in ((hertz(note), 1), (hertz(note) / 2, below)):
            if hand:
                track.add(seconds(beat), hand * bar_of_marimba(pitch, force), pan=(pitch - 700) / 2000)
    return track.sound


def play_bells(part, seed):
    track = Track(seed)
    for beat, _, note in read(part):
        track.add(seconds(beat), bell(hertz(note), 2.5, ring=2.5))
    return track.sound


@lru_cache(None)
def string_of_ukulele(pitch, take):
    luck = np.random.default_rng([round(pitch), take])
    return string(
        pitch * luck.normal(1, 0.0008), 2, UKULELE, 1.6, luck.uniform(6000, 8000), luck.uniform(0.15, 0.3), take
    )


def play_ukulele(part, chords, seed):
    track = Track(seed)
    chords = read(chords)
    for beat, length, sign in read(part):
        chord, change = next((name, start + span) for start, span, name in chords if start <= beat < start + span)
        order = {"D": (0, 1, 2, 3), "U": (3, 2, 1)}.get(sign) or (4 - int(sign),)
        gap = track.luck.uniform(0.007, 0.013)
        ring = (length if sign in "DU" else change - beat) * BEAT + 0.05
        for place, number in enumerate(order):
            pitch = STRINGS[number] * 2 ** (int(FRETS[chord][number]) / 12)
            sound = string_of_ukulele(pitch, track.luck.integers(3))[: round(ring * RATE)]
            force = accent(beat) * (0.7 if sign == "U" else 1) * track.luck.uniform(0.8, 1)
            track.add(seconds(beat) + place * gap, force * ended(sound, 0.04), late=0.001)
    return track.sound


@lru_cache(None)
def string_of_bass(note):
    return string(hertz(note), 2.5, BASS, 2.2, 900, 0.3)


def play_bass(part, seed):
    track = Track(seed)
    for beat, length, note in read(part):
        sound = string_of_bass(note)[: round((length * BEAT - 0.03) * RATE)]
        track.add(seconds(beat), accent(beat) * ended(sound, 0.06))
    return track.sound


def play_whistle(part, seed):
    """One breath of air whose pitch and strength glide from note to note."""
    size = LENGTH * RATE
    pitch, strength, shake = np.zeros(size), np.zeros(size), np.zeros(size)
    end = 0
    for beat, length, note in read(part):
        start, rest = round(seconds(beat) * RATE), end
        end = round(seconds(beat + length) * RATE)
        pitch[(rest + start) // 2 :] = np.log(hertz(note))
        strength[start : end - RATE // 50] = np.sqrt(hertz("A5") / hertz(note))
        shake[start:end] = np.clip((np.arange(end - start) / RATE - 0.2) * 3, 0, 1)
    pitch = smooth(pitch, 0.05) + 0.009 * smooth(shake, 0.05) * np.sin(2 * np.pi * 5.3 * np.arange(size) / RATE)
    turn = phase(np.exp(pitch))
    breath = passed(noise(LENGTH, seed), lambda f: 1 / (1 + 1j * f / 120) ** 2)
    sound = smooth(strength, 0.05) * (np.sin(turn) * (1 + 4 * breath) + 0.05 * np.sin(2 * turn))
    return np.stack([sound, sound]).astype(np.float32)


def smooth(curve, length):
    """The running mean, taken twice."""
    size = round(length * RATE / 2)
    for _ in range(2):
        total = np.cumsum(np.pad(curve, (size // 2, size - size // 2), "edge"))
        curve = (total[size:] - total[:-size]) / size
    return curve


@lru_cache(None)
def stroke(kind, take):
    """One hand, shaker or drum."""
    luck = np.random.default_rng(take)
    hiss = noise(0.3, take)
    if kind == "clap":
        palm = luck.uniform(900, 1500)
        return band(hiss, palm * 0.8, palm * 1.3) * (swell(0.3, 0.0008, 0.05) + 0.1 * swell(0.3, 0.002, 0.2))
    if kind == "snap":
        return band(hiss, 1800, 2600) * swell(0.3, 0.001, 0.05)
    if kind == "shaker":
        return band(hiss, 5000, 9000) * swell(0.3, 0.02, 0.07)
    return np.sin(phase(60 + 60 * np.exp(-clock(0.3) / 0.03))) * swell(0.3, 0.002, 0.25)


def play_percussion(part, kind, people, seed):
    track = Track(seed)
    for beat, _, sign in read(part):
        for person in range(people):
            force = (1 if sign == "X" else 0.6) * track.luck.uniform(0.8, 1)
            pan = 0.7 * (2 * person / (people - 1) - 1) if people > 1 else 0
            track.add(seconds(beat), force * stroke(kind, track.luck.integers(8)), pan, late=0.002 * people)
    return track.sound


def room(sound):
    """What a small bright room with a wooden floor gives back."""
    time = clock(1.2)
    size = 1 << (sound.shape[1] + len(time)).bit_length()
    wet = []
    for channel in (0, 1):
        echo = band(noise(1.2, 100 + channel), 250, 5000) * 10 ** (-3 * time / 0.9) * np.minimum(time / 0.012, 1)
        spectrum = np.fft.rfft(sound[channel], size) * np.fft.rfft(echo / np.sqrt(np.sum(echo**2)), size)
        wet.append(np.fft.irfft(spectrum, size)[: sound.shape[1]])
    return np.stack(wet)


def tracks(song):
    """What each player recorded, with its gain, its place between left and right, and its share of the room."""
    bars = [section["chords"].count("|") for section in song]

    def part(name):
        return "".join(section.get(name, count * "- |") for section, count in zip(song, bars))

    return {
        "marimba": (0.2, 0.1, 0.25, play_marimba(part("marimba"), 1, below=0.4)),
        "second marimba": (0.09, -0.3, 0.25, play_marimba(part("second marimba"), 2)),
        "whistle": (0.026, 0, 0.35, play_whistle(part("whistle"), 3)),
        "bells": (0.04, 0.2, 0.3, play_bells(part("bells"), 11)),
        "left ukulele": (0.07, -0.6, 0.15, play_ukulele(part("ukulele"), part("chords"), 4)),
        "right ukulele": (0.07, 0.6, 0.15, play_ukulele(part("ukulele"), part("chords"), 5)),
        "bass": (0.18, 0, 0.03, play_bass(part("bass"), 6)),
        "clap": (3.4, 0, 0.3, play_percussion(part("clap"), "clap", 5, 7)),
        "snap": (3.5, 0.2, 0.4, play_percussion(part("snap"), "snap", 2, 8)),
        "shaker": (0.7, 0.4, 0.1, play_percussion(part("shaker"), "shaker", 1, 9)),
        "drum": (0.15, 0, 0.1, play_percussion(part("drum"), "drum", 1, 10)),
    }


def play(song):
    dry, wet = np.zeros((2, 2, LENGTH * RATE))
    for gain, pan, echo, sound in tracks(song).values():
        sound = gain * np.sqrt([[1 - pan], [1 + pan]]) * sound
        dry += sound
        wet += echo * sound
    return dry + room(wet)
