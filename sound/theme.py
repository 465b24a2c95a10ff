"""The theme: a tune for marimbas, whistle, two ukuleles, bass and clapping hands.

Each part is written bar by bar. A bar ends with "|" and is shared out evenly among its signs: eight signs
are eight quavers. "." holds the note before it, "-" is a rest. Ukuleles strum Down and Up, or pluck one of
the strings 1 to 4; percussion plays X loud and x soft.
"""

from band import play
from synth import levelled

STRUM = "D . D U . U D U |"
SWAY = 3 * STRUM + "D . D U D U D U |"
ROLL = "3 4 2 4 1 4 2 4 |"

# The tune: a call of two notes, a run, and hands and a cuckoo that answer. Players hear these bars with every tally,
# so the whole band is there from the first beat. It stops on the way home ...
REFRAIN = {
    "chords": "C | F C . . | G7 | C | F | C Am | Dm7 | G7 |",
    "marimba": """
        G5 . E5 . - C5 D5 E5 | A5 . G5 . - - - - | F5 . D5 . - B4 C5 D5 | G5 . E5 . - - - - |
        C6 . A5 . - F5 G5 A5 | G5 . . E5 . . C5 . | D5 E5 F5 A5 . G5 . E5 | D5 . . . - - - - |""",
    "second marimba": """
        E5 . C5 . - G4 G4 C5 | F5 . E5 . - - - - | D5 . B4 . - G4 A4 B4 | E5 . C5 . - - - - |
        A5 . F5 . - C5 E5 F5 | E5 . . G4 . . A4 . | A4 C5 D5 F5 . E5 . C5 | B4 . . . - - - - |""",
    "whistle": """
        - | - - - - E6 . C6 . | - | - - - - E6 D6 C6 . |
        - | - | - | - - - - D6 . B5 . |""",
    "ukulele": 2 * SWAY,
    "bass": """
        C3 . . G2 . . C3 . | F2 . C3 . . . G2 . | G2 . . D3 . . G2 . | C3 . . . E3 . . . |
        F3 . . C3 . . F3 . | E3 . . . A2 . . . | D3 . . . A2 . . . | G2 . . . G2 A2 B2 . |""",
    "clap": """
        - | - - - - x x X - | - | - - - - x x X - |
        - | - | - | - - - - x x X - |""",
    "drum": 8 * "X - - - X - - x |",
    "shaker": 8 * "x x X x x x X x |",
}

# ... returns bare, and gets there when the others join in again.
REFRAIN_HOME = {
    "chords": "C | F C . . | G7 | C | F | C A7 | Dm7 G7 | C |",
    "marimba": """
        G5 . E5 . - C5 D5 E5 | A5 . G5 . - - - - | F5 . D5 . - B4 C5 D5 | G5 . E5 . - - - - |
        C6 . A5 . - F5 G5 A5 | G5 . . E5 . . C#5 . | D5 E5 F5 A5 . G5 . D5 | C5 . . . - C5 D5 E5 |""",
    "second marimba": """
        - | - | - | - |
        A5 . F5 . - C5 E5 F5 | E5 . . G4 . . A4 . | A4 C5 D5 F5 . D5 . B4 | G4 . . . - - - - |""",
    "ukulele": 2 * SWAY,
    "bass": """
        C3 . . . G2 . . . | F2 . C3 . . . G2 . | G2 . . . D3 . . . | C3 . . . E3 . . . |
        F3 . . C3 . . F3 . | E3 . . . A2 . . . | D3 . . . G2 . . . | C3 . . G2 C3 . . . |""",
    "clap": """
        - | - - - - x x X - | - | - - - - x x X - |
        - | - | - | - - x - X - - - |""",
    "drum": 4 * "- |" + 4 * "X - - - X - - x |",
    "shaker": 4 * "- |" + 4 * "x x X x x x X x |",
}

# The middle is all whistle and long notes. The marimba remembers the run.
MIDDLE = {
    "chords": "Fmaj7 | Em7 | Dm7 | C | Fmaj7 | E7 | Am D7 | G7sus G7 |",
    "whistle": """
        A5 . . . . . C6 . | B5 . . G5 . . . . | F5 . . . . . A5 . | G5 . . E5 . . . . |
        A5 . . . . . C6 . | B5 . . G#5 . . . . | A5 . C6 . A5 . F#5 . | G5 . . . - - - - |""",
    "marimba": """
        A5 . . . - - - - | - - - - - B4 C5 D5 | F5 . . . - - - - | - - - - - C5 D5 E5 |
        A5 . . . - - - - | - - - - - E5 F#5 G#5 | A5 . C6 . A5 . F#5 . | - G4 A4 B4 C5 D5 E5 F5 |""",
    "ukulele": 4 * ROLL + 3 * STRUM + "D . . . - - - - |",
    "bass": """
        F3 . . . . . F3 . | E3 . . . . . E3 . | D3 . . . . . D3 . | C3 . . . . . E3 . |
        F3 . . . . . F3 . | E3 . . . . . E3 . | A2 . . . D3 . . . | G2 . . . - - - - |""",
    "snap": 4 * "- - x - - - x - |" + 4 * "- |",
    "clap": 4 * "- |" + 3 * "- - x - - - x - |" + "- - x - x - X X |",
    "shaker": 4 * "- |" + 3 * "x x X x x x X x |" + "- |",
}

# The tune once more with turns and a cloud before the sun, whistled on top. It misses its way home ...
VARIATION = {
    "chords": "C | F C . . | G7 | C C7 | F Fm | C A7 | Dm7 G7 | Am |",
    "marimba": """
        G5 A5 G5 E5 - C5 D5 E5 | A5 C6 A5 G5 - - - - | F5 G5 F5 D5 - B4 C5 D5 | G5 A5 G5 E5 - E5 F5 G5 |
        C6 . A5 . - F5 G5 Ab5 | G5 . . E5 . . C#5 . | D5 E5 F5 A5 . G5 . D5 | C5 . . . - E5 F5 G5 |""",
    "second marimba": """
        C4 E4 G4 E4 C4 E4 G4 E4 | F4 . E4 G4 C4 G4 E4 G4 | B3 D4 G4 D4 B3 D4 F4 D4 | C4 E4 G4 E4 Bb3 E4 G4 E4 |
        A3 C4 F4 C4 Ab3 C4 F4 C4 | G3 C4 E4 C4 A3 C#4 E4 C#4 | A3 D4 F4 D4 B3 D4 F4 D4 | A3 C4 E4 C4 A3 . . . |""",
    "whistle": """
        G6 . E6 . - C6 D6 E6 | A6 . G6 . - - - - | F6 . D6 . - B5 C6 D6 | G6 . E6 . . . . . |
        C6 . . . . . . . | E6 . . . C#6 . . . | D6 . . . B5 . . . | C6 . . . . . - - |""",
    "ukulele": 2 * SWAY,
    "bass": """
        C3 . . G2 . . C3 . | F2 . C3 . . . G2 . | G2 . . D3 . . G2 . | C3 . . . Bb2 . . . |
        A2 . . . Ab2 . . . | G2 . . . A2 . . . | D3 . . . G2 . . . | A2 . . E3 . . A2 . |""",
    "clap": """
        - - x - - - x - | - - x - x x X - | - - x - - - x - | - - x - x x X - |
        - - x - - - x - | - - x - - - x - | - - x - - - x - | - - x - x - X - |""",
    "drum": 8 * "X - - - X - - x |",
    "shaker": 8 * "x x X x x x X x |",
}

# ... so it tries again, and the hands have the last word.
ENDING = {
    "chords": "F Fm | C A7 | Dm7 G7 | C | C |",
    "marimba": """
        A5 . . A5 Ab5 . . Ab5 | G5 . . E5 . . C#5 . | D5 E5 F5 A5 . G5 . B5 | C6 . - - - - C6 . | . |""",
    "second marimba": """
        F5 . . F5 F5 . . F5 | E5 . . G4 . . A4 . | A4 C5 D5 F5 . D5 . F5 | E5 . - - - - E5 . | . |""",
    "whistle": "C6 . . . . . . . | E6 . . . C#6 . . . | D6 . . . F6 . . . | E6 . - - - - - - | - |",
    "bells": 3 * "- |" + "- - - - - - - - - - - - C6 E6 G6 C7 | . |",
    "ukulele": 3 * STRUM + "D . - - - - D . | . |",
    "bass": "F2 . . . Ab2 . . . | G2 . . . A2 . . . | D3 . . . G2 . . . | C3 . - - - - C2 . | . |",
    "clap": "- - x - - - x - | - - x - - - x - | - - x - - - x - | - - - - x x X - | - |",
    "drum": 3 * "X - - - X - - x |" + "X - - - - - X - | - |",
    "shaker": 3 * "x x X x x x X x |" + "- | - |",
}


def theme():
    return levelled(play([REFRAIN, REFRAIN_HOME, MIDDLE, VARIATION, ENDING]), -14)


SOUNDS = {"theme": theme}
