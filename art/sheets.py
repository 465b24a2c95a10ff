"""Where the frames of every animation lie: the numbers behind sheet_NAME.png and its two finer versions.

All measures are pixels of the texture. A frame stands in a box that is the same for the whole set; the
origin, around which the game places and turns the picture, lies `reference` away from the box's centre.
"""

import math
from typing import NamedTuple


class Texture(NamedTuple):
    """One of the three pictures that hold all frames of a set."""

    box: tuple
    reference: tuple
    frames: list  # (width, height) centred on the origin, or (width, height, x, y) in the box
    order: object  # "3 2 / 1": rows from the top, "3 2+1": 2 stands on 1; or how many frames to a row
    unscaled: tuple = None
    whole: tuple = ()  # frames that count as untrimmed though they leave a part of the box empty

    def origin(self):
        return tuple(side / 2 + shift for side, shift in zip(self.box, self.reference))

    def places(self):
        """The rectangle of each frame in the box: x, y, width, height."""
        return [self.place(*frame) for frame in self.frames]

    def place(self, width, height, x=None, y=None):
        if x is None:
            x, y = (max(0, math.ceil(middle - side / 2))
                    for middle, side in zip(self.origin(), (width, height)))
        return x, y, width, height

    def trimmed(self, number):
        return number not in self.whole and self.frames[number - 1][:2] != self.box

    def rows(self):
        """The frame numbers in rows of piles."""
        if isinstance(self.order, str):
            return [[[int(number) for number in pile.split("+")] for pile in row.split()]
                    for row in self.order.split("/")]
        tallest_first = sorted(range(1, len(self.frames) + 1), key=lambda number: -self.frames[number - 1][1])
        return [[[number] for number in tallest_first[start:start + self.order]]
                for start in range(0, len(tallest_first), self.order)]

    def spread(self):
        """Lays the frames out edge to edge: the texture's size, and the corner of each frame by number."""
        corners, width, top = {}, 0, 0
        for row in self.rows():
            left, bottom = 0, top
            for pile in row:
                down = top
                for number in pile:
                    corners[number] = (left, down)
                    down += self.frames[number - 1][1]
                left += max(self.frames[number - 1][0] for number in pile)
                bottom = max(bottom, down)
            width, top = max(width, left), bottom
        return (width, top), corners


class Sheet(NamedTuple):
    """A set of frames that plays in order, each frame for 500 / rate milliseconds."""

    rate: int
    textures: dict  # by pixels in a unit: 1, 2 and 4
    loops: int = 0  # 0 plays for ever


def squares(first, step, count):
    return [(first + step * number,) * 2 for number in range(count)]


def finer(frames, scale, less):
    """The frames at more pixels a unit; the glow round the piece is drawn a little tighter there."""
    return [(width * scale - less, height * scale - less) for width, height in frames]


def between(*keys):
    """Frames that glide from key to key; a key is (frame number, middle x, middle y, width, height) in units."""
    glide = []
    for (start, *old), (end, *new) in zip(keys, keys[1:]):
        glide += [[a + (b - a) * step / (end - start) for a, b in zip(old, new)] for step in range(end - start)]
    return glide + [list(keys[-1][1:])]


def moving(glide, scale, box, reference):
    """The frames of a light that moves about: each as large as the light, and kept in the box."""
    frames = []
    for x, y, width, height in glide:
        frame = []
        for middle, size, side, shift in ((x, width, box[0], reference[0]), (y, height, box[1], reference[1])):
            start = max(0, round(side / 2 + shift + (middle - size / 2) * scale))
            frame.append((min(round(size * scale), side - start), start))
        (wide, left), (high, top) = frame
        frames.append((wide, high, left, top))
    return frames


RIPPLE = squares(38, 4, 7)
FLASH = squares(38, 6, 3) + [(56, 55), (62, 61)] + 3 * [(68, 67)]
TRAP_GLOW = [(108, 110), (104, 106), (108, 109)]
YELLOW_FLASH = [(103, 105), (102, 102), (103, 103)]
GLINT = between((1, -21, -11, 14, 14), (5, -19, -10, 35, 34), (6, -17, -10, 42, 38), (13, -3, -2, 104, 91),
                (19, 8, 0, 88, 88), (20, 14, 0, 79, 111), (23, 19, 0, 65, 104), (24, 18, 19, 63, 63),
                (27, 18, 19, 81, 81), (30, 18, 19, 60, 58))
SPARKLE = between((1, -10, -10, 14, 14), (7, -10, -10, 67, 67), (15, 1.5, 1, 89, 88), (16, 15, 15, 60, 60),
                  (21, 15, 15, 57, 57))
NOTHING = 3 * [(1, 1, 0, 0)]
TALLER = {2: 1, 6: 1, 9: 1, 11: 0, 13: 1, 18: 1}  # turns of the hole that need one more line, and where it starts
HOLE = [(64, 67, 0, TALLER[number]) if number in TALLER else (64, 66, 0, 1) for number in range(1, 19)]
EIGHT = range(1, 9)

SETS = {
    "cueAnim": Sheet(12, {
        1: Texture((66, 65), (0, -0.5), RIPPLE + [(66, 65), (38, 37)], "8 7 6 5 / 4 3 2 1 9"),
        2: Texture((123, 121), (0.5, -0.5), finer(RIPPLE, 2, 8) + [(122, 120), (68, 66)],
                   "8 7 6 5 1 / 4 3 2 9", (14, 13, 38, 38)),
        4: Texture((237, 233), (1.5, -0.5), finer(RIPPLE, 4, 24) + [(234, 232), (128, 124)],
                   "8 7 6 5 3 / 4 2 1 9", (11, 10, 44, 44)),
    }),
    "pocketSpin": Sheet(30, {
        1: Texture((64, 68), (0, 0), HOLE, 5),
        2: Texture((126, 132), (1, 0), 18 * [(114, 116)], 5, (1, 1, 64, 66)),
        4: Texture((356, 380), (0, 0), 18 * [(223, 228, 66, 76)], 5, (0, 0, 92, 98),
                   whole=set(range(1, 19)) - {8, 16}),
    }),
    "effect1": Sheet(18, {
        1: Texture((68, 67), (0, -0.5), FLASH, "6 8 7 3 / 5 4 2 1"),
        2: Texture((131, 129), (0.5, -0.5), finer(FLASH, 2, 6), "6 8 7 5 / 4 3 2 1", (15, 14, 38, 38)),
        4: Texture((258, 254), (1, -1), finer(FLASH, 4, 18), "6 8 7 5 / 4 3 2 1", (15, 14, 38, 38)),
    }),
    "effect2": Sheet(30, {
        1: Texture((108, 110), (0, 0), TRAP_GLOW, "1 2 / 3"),
        2: Texture((244, 254), (0, -1), finer(TRAP_GLOW, 2, 4), "1 / 3 2", (0, 0, 124, 129), whole={1}),
        4: Texture((576, 624), (-2, -2), finer(TRAP_GLOW, 4, 12), "1 / 3 2", (0, 0, 147, 159), whole={1}),
    }),
    "effect3": Sheet(30, {
        1: Texture((103, 105), (-0.5, -0.5), YELLOW_FLASH, "1 2 / 3"),
        2: Texture((232, 240), (0, 0), finer(YELLOW_FLASH, 2, 4), "1 3 / 2", (3, 0, 112, 122)),
        4: Texture((572, 604), (0, 0), finer(YELLOW_FLASH, 4, 12), "1 3 / 2", (3, 0, 140, 154)),
    }),
    "effect4": Sheet(30, {
        1: Texture((101, 101), (-0.5, -0.5), [(85, 85), (101, 101), (85, 85)], "2 / 1 3"),
        2: Texture((198, 198), (-1, -1), [(163, 163), (195, 195), (163, 163)], "2 / 1 3",
                   (8, 8, 85, 85), whole={2}),
        4: Texture((392, 392), (-2, -2), [(325, 325), (389, 389), (325, 325)], "2 / 1 3",
                   (8, 8, 85, 85), whole={2}),
    }),
    "effect5": Sheet(30, {
        1: Texture((122, 124), (0, 0), [(94, 94), (95, 106, 13, 9), (122, 124)], "3 / 2 1"),
        2: Texture((260, 272), (0, 0), [(184, 184), (186, 206), (241, 242, 9, 15)], "3 / 2 1",
                   (16, 14, 100, 111), whole={3}),
        4: Texture((612, 684), (0, 0), [(364, 364), (368, 408), (477, 481, 67, 101)], "3 / 2 1",
                   (14, 14, 128, 146), whole={3}),
    }),
    "bumper1ball": Sheet(18, {
        1: Texture((75, 80), (-0.5, 60), 8 * [(75, 80, 0, 0)], "5 2 3 4 / 1 6 7 8"),
        2: Texture((228, 252), (0, 120), 8 * [(144, 156, 42, 48)], "5 2 3 4 / 1 6 7 8",
                   (0, 0, 116, 128), whole=EIGHT),
        4: Texture((548, 700), (0, 240), 8 * [(286, 308, 131, 196)], "5 2 3 4 / 1 6 7 8",
                   (0, 0, 140, 178), whole=EIGHT),
    }),
    "bumper3balls": Sheet(18, {
        1: Texture((139, 135), (-0.5, 8.5), 8 * [(139, 135, 0, 0)], "5 2 3 / 4 1 6 / 7 8"),
        2: Texture((354, 364), (-1, 18), 8 * [(273, 267, 40, 49)], "5 2 3 / 4 1 6 / 7 8",
                   (0, 0, 179, 184), whole=EIGHT),
        4: Texture((788, 892), (0, 36), 8 * [(541, 530, 125, 182)], "5 2 1 / 3 4 6 / 7 8",
                   (0, 0, 200, 226), whole=EIGHT),
    }),
    "bumper4balls": Sheet(18, {
        1: Texture((150, 156), (0, 0), 8 * [(150, 156, 0, 0)], "5 2 3 4 / 1 6 7 8"),
        2: Texture((376, 404), (0, 0), 8 * [(296, 308, 40, 48)], "5 2 3 4 / 1 6 7 8",
                   (0, 0, 190, 204), whole=EIGHT),
        4: Texture((836, 972), (0, 0), 8 * [(587, 610, 125, 181)], "5 3 7 / 2 4 8 / 1 6",
                   (0, 0, 212, 246), whole=EIGHT),
    }),
    "cameleon_lit": Sheet(18, {
        1: Texture((126, 108), (0, 0), [(69, 52, 30, 28), (95, 77, 17, 15), (126, 108, 0, 0)], "3 2+1"),
        2: Texture((328, 310), (0, -1), [(134, 96, 100, 105), (186, 150, 73, 79), (247, 212, 41, 48)], "3 2+1",
                   (50, 52, 69, 52), whole={3}),
        4: Texture((960, 988), (2, -4), [(262, 188, 356, 394), (369, 296, 302, 341), (490, 421, 239, 279)], "3 2+1",
                   (89, 98, 69, 52), whole={3}),
    }, loops=1),
    "thrusterEffect": Sheet(30, {
        1: Texture((105, 155), (-19.5, -0.5), [(54, 112, 0, 21), (69, 133, 9, 11), (87, 155, 18, 0)], "3 2 1"),
        2: Texture((222, 322), (-37, -1), [(101, 219, 11, 51), (132, 261, 28, 30), (168, 305, 47, 8)], "3 2 1",
                   (0, 22, 63, 119)),
        4: Texture((516, 704), (-72, -2), [(197, 433, 62, 134), (259, 517, 96, 92), (332, 605, 133, 48)], "3 2 1",
                   (0, 22, 82, 135)),
    }),
    "thrusterEffect2": Sheet(30, {
        1: Texture((178, 224), (-85, -61), [(73, 73, 18, 67), (112, 107, 11, 61), (178, 224, 0, 0)], "3 / 2 1"),
        2: Texture((356, 354), (-172, -171), [(142, 141, 36, 39), (218, 210, 24, 28), (347, 338, 1, 9)], "3 2+1",
                   (14, 16, 80, 80)),
        4: Texture((728, 760), (-354, -342), [(279, 278, 72, 106), (431, 416, 48, 84), (692, 676, 1, 43)], "3 2+1",
                   (7, 15, 94, 95)),
    }),
    "thrusterFire": Sheet(30, {
        1: Texture((39, 87), (3.5, -0.5), [(30, 82, 9, 2), (39, 87, 0, 0)], "2 1"),
        2: Texture((74, 170), (7, -1), [(57, 160, 17, 4), (68, 167, 3, 1)], "2 1", (9, 2, 30, 82), whole={2}),
        4: Texture((144, 336), (14, -2), [(109, 315, 34, 8), (137, 333, 3, 0)], "2 1", (9, 2, 30, 82), whole={2}),
    }),
    "thrusterFire2": Sheet(30, {
        1: Texture((64, 63), (-19, -18.5), [(55, 55, 9, 8), (64, 63, 0, 0)], "2 1"),
        2: Texture((124, 122), (-38, -37), [(107, 106, 16, 15), (123, 121, 0, 0)], "2 1",
                   (9, 8, 55, 55), whole={2}),
        4: Texture((244, 240), (-76, -74), [(208, 208, 33, 30), (237, 236, 2, 0)], "2 1",
                   (9, 8, 55, 55), whole={2}),
    }),
    "bigMedalEffect": Sheet(22, {
        1: Texture((121, 125), (1.5, 2.5), moving(GLINT, 1, (121, 125), (1.5, 2.5)), 5),
        2: Texture((237, 245), (3.5, 5.5), moving(GLINT, 2, (237, 245), (3.5, 5.5)), 5, (34, 47, 14, 14)),
        4: Texture((471, 486), (6.5, 11), moving(GLINT, 4, (471, 486), (6.5, 11)), 5, (34, 47, 14, 14)),
    }),
    "sparkle": Sheet(12, {
        1: Texture((108, 107), (8, 8.5), moving(SPARKLE, 1, (108, 107), (8, 8.5)) + NOTHING, 5),
        2: Texture((211, 210), (16.5, 17), moving(SPARKLE, 2, (211, 210), (16.5, 17)) + NOTHING, 5, (45, 45, 14, 14)),
        4: Texture((419, 416), (32.5, 34), moving(SPARKLE, 4, (419, 416), (32.5, 34)) + NOTHING, 5, (45, 45, 14, 14)),
    }),
    "btnBuyLoading": Sheet(6, {
        1: Texture((28, 12), (0, 0), 3 * [(28, 12)], 3),
        2: Texture((52, 20), (0, 0), 3 * [(52, 18)], 3, (0, 0, 28, 12), whole=range(1, 4)),
        4: Texture((100, 36), (0, 0), 3 * [(100, 30)], 3, (0, 0, 28, 12), whole=range(1, 4)),
    }),
}
