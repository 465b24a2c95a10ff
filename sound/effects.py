"""The effects of the game. All that have a pitch keep to C major, so they sound well together and with the theme.

A phone's speaker gives nothing below 450 Hz, so even the low ones have most of their strength above that.
"""

import numpy as np

from synth import RATE, band, bell, buzz, clock, ended, hertz, hump, levelled, marimba, noise, phase, slide
from synth import struck, swell, together, vowel


def balls_collide():
    return struck(hertz("E7"), 0.06, [(1, 1, 0.022), (0.53, 0.5, 0.03), (1.62, 0.2, 0.012)], rise=0.0005)


def cue_shot():
    thump = np.tanh(2 * np.sin(phase(slide(180, 90, 0.25, haste=2))) * swell(0.25, 0.004, 0.3))
    knock = struck(hertz("E5"), 0.25, [(1, 1, 0.2), (1.59, 0.8, 0.15), (2.38, 0.55, 0.11), (3.7, 0.3, 0.07)])
    whoosh = band(noise(0.25, 1), 600, 2500) * hump(0.25, lean=0.6)
    return 0.35 * thump + np.tanh(1.3 * knock) + 0.8 * whoosh


def hollow(pitch, gains, fall):
    """A cork or a drop of water: a gliding tone and its overtones, each with its gain.

    The overtones are out of step, or their crests would add up to a high peak.
    """
    tone = sum(gain * np.sin(n * phase(pitch) + n * n) for n, gain in enumerate(gains, 1))
    return tone * swell(len(pitch) / RATE, 0.002, fall)


def pop():
    cork = hollow(slide(300, 600, 0.15, haste=3), (0.8, 1, 0.45, 0.15), fall=0.26)
    return cork + 0.8 * band(noise(0.15, 2), 700, 3000) * swell(0.15, 0.0005, 0.015)


def siz():
    fizz = noise(0.5, 3)
    sparks = fizz * (0.3 + 5 * (np.random.default_rng(4).random(len(fizz)) < 0.02))
    snap = band(noise(0.5, 5), 1500, 6000) * swell(0.5, 0.0005, 0.025)
    return band(sparks, 4000, 8000) * swell(0.5, 0.003, 0.9) + snap


def wip():
    whip = phase(slide(400, 1600, 0.25, haste=0.7))
    return (np.sin(whip) + 0.15 * np.sin(2 * whip) + 0.3 * band(noise(0.25, 6), 1500, 5000)) * hump(0.25, lean=0.4)


def bwee():
    wobble = 1 + 0.035 * np.sin(2 * np.pi * 15 * clock(0.35))
    return buzz(slide(300, 900, 0.35, haste=1.3) * wobble, vowel((800, 300, 1), (1700, 300, 0.3))) * hump(0.35, 0.5)


def brass(notes, length, bright):
    """Horns that blow together, each a little below its note at first; bright is where their tone gives out."""
    lip = 1 - 0.04 * np.exp(-clock(length) / 0.02)
    return sum(buzz(hertz(note) * lip, lambda f: 1 / (1 + (f / bright) ** 4)) for note in notes)


def ppwa():
    return brass(("C4", "G4"), 0.6, bright=slide(350, 1600, 0.6, haste=3)) * swell(0.6, 0.02, 1.5)


def ha(note, seed):
    """One syllable of a beetle's laugh."""
    mouth = vowel((950, 200, 1), (1500, 250, 0.6), (3300, 400, 0.1))
    voice = buzz(slide(hertz(note) * 1.05, hertz(note) * 0.94, 0.14), mouth) * hump(0.14)
    breath = band(noise(0.14, seed), 1000, 3000) * hump(0.14, lean=0.5)
    return together(0.17, (0, 0.3 * breath), (0.03, voice))


def priring_haha():
    run = [(0.09 * step, marimba(hertz(note))) for step, note in enumerate(("C5", "E5", "G5", "C6"))]
    return together(1.0, *run, (0.52, 0.35 * ha("G5", 7)), (0.68, 0.3 * ha("E5", 8)))


def twang():
    time = clock(0.6)
    turn = phase(hertz("G3") * (1 + 0.05 * np.sin(2 * np.pi * 11 * time) * np.exp(-time / 0.2)))
    gains = {n: np.sin(0.6 * n) / max(n, 4) for n in range(1, 16)}
    return sum(gain * np.sin(n * turn + n * n) * swell(0.6, 0.001, 1.2 / n**0.6) for n, gain in gains.items())


def bwin():
    spring = phase(slide(250, 500, 0.25, haste=1.5) * (1 + 0.03 * np.sin(2 * np.pi * 28 * clock(0.25))))
    metal = 1.5 * np.sin(2.76 * spring) * swell(0.25, 0.001, 0.6)
    return (0.5 * np.sin(spring + metal) + np.sin(3 * spring + 0.5 * metal)) * swell(0.25, 0.002, 0.45)


def boip():
    bounce = phase(slide(150, 300, 0.2, haste=1.5))
    rubber = np.sin(4 * bounce + 1.4 * np.sin(bounce))
    return (0.6 * np.sin(bounce) + rubber) * swell(0.2, 0.003, 0.35)


def plop():
    return hollow(slide(600, 300, 0.15, haste=2), (1, 0.6, 0.3), fall=0.2)


def tico_poa_haha():
    stab = brass(("C4", "G4", "C5", "E5"), 0.5, bright=700 + 2500 * swell(0.5, 0.03, 0.8)) * swell(0.5, 0.015, 1)
    laugh = [(0.95 + 0.17 * step, 0.5 * ha(note, step)) for step, note in enumerate(("G5", "G5", "E5", "C5"))]
    return together(
        1.8, (0, marimba(hertz("G4"))), (0.16, marimba(hertz("C5"))), (0.36, 0.4 * ended(stab, 0.15)), *laugh
    )


def pip():
    return np.sin(2 * np.pi * hertz("A5") * clock(0.08)) * hump(0.08, lean=0.6)


def tic():
    return struck(1800, 0.1, [(1, 1, 0.03), (0.6, 0.4, 0.025), (2.3, 0.15, 0.01)], rise=0.0005)


def ting():
    return struck(hertz("E6"), 0.8, [(1, 1, 1.4), (2.01, 0.3, 1), (2.99, 0.3, 0.9), (5.04, 0.15, 0.6), (7.1, 0.1, 0.4)])


def uhoh():
    def horn(note, length, droop):
        mute = vowel((450, 250, 1), (1100, 300, 0.2))
        pitch = slide(hertz(note), hertz(note) * droop, length, haste=0.5)
        return ended(buzz(pitch, mute) * swell(length, 0.02, 3), 0.06)

    return together(0.8, (0, horn("G4", 0.22, droop=1)), (0.28, horn("Eb4", 0.5, droop=0.97)))


def medal(length, *notes):
    return together(length, *[(0.11 * step, bell(hertz(note), length)) for step, note in enumerate(notes)])


def platinum():
    glitter = [(0.5 + 0.07 * step, 0.12 * bell(hertz(note), 1.5)) for step, note in enumerate(3 * ("G6", "C7", "E7"))]
    return medal(2.0, "C5", "E5", "G5", "C6", "E6") + together(2.0, *glitter)


# Each with its loudness in decibels. What is heard most often is softest; tally and result must carry over the theme.
EFFECTS = {
    "BallsCollide": (balls_collide, -30),
    "CueShot": (cue_shot, -22),
    "Pop": (pop, -23),
    "Siz": (siz, -27),
    "Wip": (wip, -23),
    "Bwee": (bwee, -23),
    "Ppwa": (ppwa, -22),
    "PriringHaha": (priring_haha, -21),
    "Twang": (twang, -22),
    "Bwin": (bwin, -24),
    "Boip": (boip, -24),
    "Plop": (plop, -24),
    "TicoPoaHaha": (tico_poa_haha, -20),
    "Bell": (lambda: bell(hertz("C6"), 1.0), -20),
    "Pip": (pip, -24),
    "Tic": (tic, -30),
    "Ting": (ting, -18),
    "Uhoh": (uhoh, -18),
    "BellBron": (lambda: medal(0.9, "C5", "E5"), -16),
    "BellSilver": (lambda: medal(1.1, "C5", "E5", "G5"), -16),
    "BellGold": (lambda: medal(1.4, "C5", "E5", "G5", "C6"), -16),
    "BellPlat": (platinum, -16),
}


def finished(play, loudness):
    def effect():
        sound = play()
        return levelled(ended(sound, len(sound) / RATE / 4), loudness)

    return effect


SOUNDS = {name: finished(play, loudness) for name, (play, loudness) in EFFECTS.items()}
