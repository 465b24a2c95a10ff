"""What every picture shares: the colours, the outline, and a canvas measured in the game's own units."""

import math
from contextlib import contextmanager

import cairo

NAVY = (20, 40, 80)
BLUE = (0, 130, 255)
PINK = (255, 90, 170)
GREEN = (80, 205, 60)
YELLOW = (255, 200, 0)
ORANGE = (255, 60, 0)
VIOLET = (150, 80, 230)
IVORY = (255, 248, 225)
WHITE = (255, 255, 255)
STEEL = (150, 165, 185)

OUTLINE = 1.5  # width of the navy line round every piece


def mix(colour, other, share):
    """The colour, moved towards the other one by a share from 0 to 1."""
    return tuple(a + (b - a) * share for a, b in zip(colour, other))


def lighter(colour, share=0.4):
    return mix(colour, WHITE, share)


def darker(colour, share=0.35):
    return mix(colour, (0, 0, 25), share)


def centred(draw, *details, **more):
    """The picture of something that is drawn around (0, 0)."""
    def picture(canvas):
        with canvas.at(canvas.width / 2, canvas.height / 2):
            draw(canvas, *details, **more)
    return picture


class Canvas:
    """A picture in the making. All measures are units; `scale` is the number of pixels in one."""

    def __init__(self, width, height, scale):
        self.width, self.height, self.scale = width, height, scale
        self.surface = cairo.ImageSurface(
            cairo.FORMAT_ARGB32, round(width * scale), round(height * scale))
        self.pen = cairo.Context(self.surface)
        self.pen.scale(scale, scale)
        self.pen.set_line_join(cairo.LINE_JOIN_ROUND)
        self.pen.set_line_cap(cairo.LINE_CAP_ROUND)

    @contextmanager
    def at(self, x, y, turn=0, size=1):
        """Draws what follows around (x, y), turned by degrees clockwise and scaled."""
        self.pen.save()
        self.pen.translate(x, y)
        self.pen.rotate(math.radians(turn))
        self.pen.scale(*(size if isinstance(size, tuple) else (size, size)))
        yield self
        self.pen.restore()

    def both_sides(self):
        """For a loop that draws the right half of something: its second turn is mirrored."""
        for side in (1, -1):
            with self.at(0, 0, size=(side, 1)):
                yield side

    def room(self):
        """The middle and the size of what can be drawn on: x, y, width, height."""
        left, top, right, bottom = self.pen.clip_extents()
        return (left + right) / 2, (top + bottom) / 2, right - left, bottom - top

    # Paths: each starts a new one, to be filled, outlined or clipped to.

    def circle(self, x, y, radius):
        self.pen.new_path()
        self.pen.arc(x, y, radius, 0, 2 * math.pi)
        return self

    def oval(self, x, y, across, down):
        self.pen.new_path()
        self.pen.save()
        self.pen.translate(x, y)
        self.pen.scale(across / 2, down / 2)
        self.pen.arc(0, 0, 1, 0, 2 * math.pi)
        self.pen.restore()
        return self

    def box(self, x, y, width, height, corner=0):
        pen = self.pen
        pen.new_path()
        if not corner:
            pen.rectangle(x, y, width, height)
            return self
        for centre_x, centre_y, start in ((x + width - corner, y + corner, -90),
                                          (x + width - corner, y + height - corner, 0),
                                          (x + corner, y + height - corner, 90),
                                          (x + corner, y + corner, 180)):
            pen.arc(centre_x, centre_y, corner, math.radians(start), math.radians(start + 90))
        pen.close_path()
        return self

    def shape(self, points, closed=True):
        self.pen.new_path()
        for point in points:
            self.pen.line_to(*point)
        if closed:
            self.pen.close_path()
        return self

    def star(self, x, y, outer, inner, tips=5, turn=0):
        return self.shape([(x + radius * math.sin(angle), y - radius * math.cos(angle))
                           for step in range(2 * tips)
                           for radius in [inner if step % 2 else outer]
                           for angle in [math.pi * step / tips + math.radians(turn)]])

    def scallops(self, radius, waves, depth):
        """A round shape whose edge swings in and out around the radius."""
        angles = [math.pi * step / 120 for step in range(240)]
        return self.shape([(reach * math.sin(angle), -reach * math.cos(angle))
                           for angle in angles for reach in [radius + depth * math.cos(waves * angle)]])

    # Paint: works on the path just made, and keeps it.

    def fill(self, colour, alpha=1.0):
        self.pen.set_source_rgba(*(part / 255 for part in colour), alpha)
        self.pen.fill_preserve()
        return self

    def line(self, colour=NAVY, width=OUTLINE, alpha=1.0):
        self.pen.set_source_rgba(*(part / 255 for part in colour), alpha)
        self.pen.set_line_width(width)
        self.pen.stroke_preserve()
        return self

    def glow(self, x, y, radius, *stops):
        """Fills with light that spreads from (x, y); a stop is (share of the radius, colour, alpha)."""
        return self._blend(cairo.RadialGradient(x, y, 0, x, y, radius), stops)

    def shade(self, top, bottom, *stops):
        """Fills with bands from the height `top` down to `bottom`; stops as for glow."""
        return self._blend(cairo.LinearGradient(0, top, 0, bottom), stops)

    def _blend(self, gradient, stops):
        for place, colour, alpha in stops:
            gradient.add_color_stop_rgba(place, *(part / 255 for part in colour), alpha)
        self.pen.set_source(gradient)
        self.pen.fill_preserve()
        return self

    def wipe(self, radius):
        """Clears the picture around (0, 0), softly towards the radius."""
        with self.erasing():
            self.circle(0, 0, radius).glow(0, 0, radius, (0.8, WHITE, 1), (1, WHITE, 0))

    @contextmanager
    def inside(self):
        """Keeps what follows within the path just made."""
        self.pen.save()
        self.pen.clip_preserve()
        yield self
        self.pen.restore()

    @contextmanager
    def faded(self, alpha):
        """Draws what follows as one layer, see-through as a whole."""
        self.pen.push_group()
        yield self
        self.pen.pop_group_to_source()
        self.pen.paint_with_alpha(alpha)

    @contextmanager
    def faded_across(self, *stops):
        """As faded, but changing from left to right; a stop is (share of the width, alpha)."""
        self.pen.push_group()
        yield self
        self.pen.pop_group_to_source()
        mask = cairo.LinearGradient(0, 0, self.width, 0)
        for place, alpha in stops:
            mask.add_color_stop_rgba(place, 0, 0, 0, alpha)
        self.pen.mask(mask)

    @contextmanager
    def erasing(self):
        """What follows takes paint away."""
        self.pen.set_operator(cairo.OPERATOR_DEST_OUT)
        yield self
        self.pen.set_operator(cairo.OPERATOR_OVER)
