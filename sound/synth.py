"""A small kit that makes sounds from nothing: tones, noise, filters, and a few instruments.

A sound is an array of samples between -1 and 1, RATE of them a second. Lengths are in seconds,
pitches in hertz; a pitch may also be an array that changes with every sample.
"""

import numpy as np

RATE = 44100


def clock(length):
    return np.arange(round(length * RATE)) / RATE


def hertz(note):
    """hertz("A4") is 440, hertz("Bb4") and hertz("A#4") are the key above it."""
    key = {"C": -9, "D": -7, "E": -5, "F": -4, "G": -2, "A": 0, "B": 2}[note[0]]
    key += note.count("#") - note.count("b")
    return 440 * 2 ** (key / 12 + int(note[-1]) - 4)


def slide(start, end, length, haste=1):
    """A pitch on its way from start to end; the more haste, the earlier it gets there."""
    way = 1 - (1 - clock(length) / length) ** haste
    return start * (end / start) ** way


def swell(length, rise, fall):
    """A loudness that rises within `rise` seconds and has lost 60 dB after `fall` more."""
    time = clock(length)
    return np.minimum(time / rise, 1) * 10 ** (-3 * np.maximum(time - rise, 0) / fall)


def hump(length, lean=1.0):
    """A loudness that comes and goes smoothly; the smaller lean is, the sooner it comes."""
    return np.sin(np.pi * (clock(length) / length) ** lean) ** 2


def phase(pitch):
    return 2 * np.pi * (np.cumsum(pitch) - pitch[0]) / RATE


def noise(length, seed):
    return np.random.default_rng(seed).normal(0, 0.3, round(length * RATE))


def passed(sound, response):
    """The sound after a filter; response gives the gain of each frequency."""
    samples = np.shape(sound)[-1]
    size = 1 << (samples + RATE // 10).bit_length()
    spectrum = np.fft.rfft(sound, size) * response(np.fft.rfftfreq(size, 1 / RATE))
    return np.fft.irfft(spectrum, size)[..., :samples]


def band(sound, low, high):
    """Keeps what lies between two frequencies, with soft edges."""
    return passed(sound, lambda f: 1 / (1 + 1j * f / high) ** 2 * (1j * f / low / (1 + 1j * f / low)) ** 2)


def together(length, *parts):
    """Mixes parts, each a start time and a sound."""
    mix = np.zeros(round(length * RATE))
    for start, sound in parts:
        at = round(start * RATE)
        sound = sound[: len(mix) - at]
        mix[at : at + len(sound)] += sound
    return mix


def buzz(pitch, colour):
    """A voice or a horn: every overtone as loud as its colour says for that frequency."""
    turn = phase(pitch)
    sound = sum(colour(n * pitch) * np.sin(n * turn) for n in range(1, int(9000 / np.min(pitch)) + 1))
    return sound / np.max(np.abs(sound))


def vowel(*formants):
    """The colour of a mouth or a mute: peaks, each with its frequency, width and gain."""
    return lambda f: sum(gain / (1 + ((f - centre) / width) ** 2) for centre, width, gain in formants)


def struck(pitch, length, partials, rise=0.001):
    """A struck bar or bell: partials, each with its ratio to the pitch, gain and time to die away."""
    time = clock(length)
    return sum(
        gain * np.sin(2 * np.pi * pitch * ratio * time) * swell(length, rise, fall)
        for ratio, gain, fall in partials
        if pitch * ratio < 16000
    )


def marimba(pitch, length=1.2, force=0.7):
    """A rosewood bar over its tube, tuned to two octaves and then a third above. Hard mallets ring brighter."""
    bright = 10 ** (-pitch / (2500 + 3500 * force))
    ring = 1.5 * (523 / pitch) ** 0.8
    bar = struck(pitch, length, [(1, 0.5, ring), (3.98, bright**4, 0.4), (9.9, bright**10, 0.2)])
    tube = struck(pitch, length, [(1, 0.5, ring)], rise=0.02)
    mallet = band(noise(0.08, round(pitch)), 300, 2500) * swell(0.08, 0.001, 0.05)
    return force * ended(together(length, (0, bar + tube), (0, 0.5 * mallet)), length / 4)


def bell(pitch, length, ring=1.5):
    """A small bell, tuned so that several of them make a clean chord."""
    partials = [(1, 1, 1), (1.003, 0.35, 0.9), (2, 0.4, 0.7), (3, 0.22, 0.45), (4.16, 0.16, 0.3), (5.43, 0.12, 0.18)]
    return struck(pitch, length, [(ratio, gain, ring * fall) for ratio, gain, fall in partials])


def wood(length, low, high, seed):
    """How the body of an instrument answers a knock."""
    knock = band(noise(length, seed), low, high) * swell(length, 0.0005, length)
    return knock / np.sqrt(np.sum(knock**2))


def string(pitch, length, body, ring=1.5, bright=3000, spot=0.2, seed=0):
    """A plucked string: the pluck runs round and round a loop as long as one wave, and loses its highs first.

    spot is where the finger plucks, as a part of the string's length; body is the wood under the string.
    """
    size = 1 << round(max(length, ring) * RATE).bit_length()
    f = np.fft.rfftfreq(size, 1 / RATE)
    lap = 10 ** (-3 / pitch * (1 / ring + (f / bright) ** 2)) * np.exp(-2j * np.pi * f / pitch)
    finger = 1 + np.fft.rfft(noise(0.003, seed) / 3, size)
    pluck = finger * (1 - np.exp(-2j * np.pi * f * spot / pitch)) / (1 + 1j * f / pitch) / (1 + 1j * f / bright) ** 2
    sound = np.fft.irfft(pluck / (1 - lap) * np.fft.rfft(body, size), size)[: round(length * RATE)]
    return sound / np.max(np.abs(sound))


def ended(sound, fade):
    """Fades the last part out, so that the sound ends without a click."""
    size = round(fade * RATE)
    sound = sound.copy()
    sound[-size:] *= np.cos(np.linspace(0, np.pi / 2, size)) ** 2
    return sound


def weighted(f):
    """How much the ear makes of each frequency: the K curve of broadcast loudness."""
    z = np.exp(-2j * np.pi * f / 48000)
    shelf = (1.53512486 - 2.69169619 * z + 1.19839281 * z**2) / (1 - 1.69065929 * z + 0.73248077 * z**2)
    rumble = (1 - 2 * z + z**2) / (1 - 1.99004745 * z + 0.99007225 * z**2)
    return shelf * rumble


def loudness(sound, window=0.2):
    """Decibels of the loudest stretch, as long as the ear takes to judge a short sound."""
    size = round(window * RATE)
    power = np.atleast_2d(passed(sound, weighted) ** 2).sum(0)
    total = np.cumsum(np.pad(power, (size, size)))
    return 10 * np.log10(np.max(total[size:] - total[:-size]) / size + 1e-12)


def levelled(sound, target):
    return sound * 10 ** ((target - loudness(sound)) / 20)
