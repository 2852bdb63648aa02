"""Flat pictures without ink, for what lies behind the figures: earth and back walls.

A Mural repeats without a seam in both directions, so that the game can cover any number of cells with it.
Sizes are in game pixels. Colours are a ramp's tones, from 0 (line) to 4 (glint), and anything in between.
"""
import random
from math import cos, hypot, pi, sin

import numpy as np
from PIL import Image

from art import RAMP, rasterise

WIDE, HIGH = 512, 384       # larger than the screen: nothing is seen twice at once


def tone(ramp, step, other=None, part=0.):
    """other: a second ramp, of which this part is mixed in."""
    at = lambda name: np.array([np.interp(step, range(5), channel) for channel in zip(*RAMP[name])])
    return '#%02x%02x%02x' % tuple(round(v) for v in at(ramp) * (1 - part) + at(other or ramp) * part)


def trace(points):
    return 'M' + ' '.join(f'{x:.1f},{y:.1f}' for x, y in points)


def shifted(points, dx, dy):
    return [(x + dx, y + dy) for x, y in points]


def box(x, y, wide, high):
    return [(x, y), (x + wide, y), (x + wide, y + high), (x, y + high)]


def oval(x, y, wide, high, corners=28):
    return [(x + wide * cos(2 * pi * k / corners), y + high * sin(2 * pi * k / corners)) for k in range(corners)]


def blunt(points, cut):
    """The same with its corners cut off."""
    done = []
    for (ax, ay), (bx, by) in zip(points, points[1:] + points[:1]):
        part = min(.3, cut / max(hypot(bx - ax, by - ay), .01))
        done += [(ax + (bx - ax) * part, ay + (by - ay) * part), (bx + (ax - bx) * part, by + (ay - by) * part)]
    return done


class Painting:
    def __init__(self, seed):
        self.dice, self.svg = random.Random(seed), []

    def fill(self, points, colour, alpha=1, hole=()):
        self.svg.append(f'<path d="{trace(points)}Z{trace(hole) + "Z" if hole else ""}" fill="{colour}" '
                        f'fill-opacity="{alpha}" fill-rule="evenodd"/>')

    def line(self, points, colour, width, alpha=1):
        self.svg.append(f'<path d="{trace(points)}" fill="none" stroke="{colour}" stroke-width="{width:.2f}" '
                        f'stroke-opacity="{alpha}" stroke-linecap="round" stroke-linejoin="round"/>')

    def stone(self, points, paint, step, relief=.45, rim=1.1):
        """Lit from the top left. paint: a step -> its colour."""
        xs, ys = zip(*points)
        x, y, wide, high = min(xs), min(ys), max(xs) - min(xs), max(ys) - min(ys)

        def within(before, after):
            return [(x + before + (a - x) * max(.1, 1 - (before + after) / wide),
                     y + before + (b - y) * max(.1, 1 - (before + after) / high)) for a, b in points]

        self.fill(points, paint(step - relief))
        self.fill(within(0, rim * 1.3), paint(step + relief))
        self.fill(within(rim, rim * 1.3), paint(step))

    def lump(self, x, y, wide, high):
        """A rough stone's outline."""
        corners, turn, between = self.dice.choice((5, 6, 7)), self.dice.uniform(0, 6), self.dice.uniform
        return blunt([(x + wide * between(.8, 1.15) * cos(turn + 2 * pi * k / corners),
                       y + high * between(.8, 1.15) * sin(turn + 2 * pi * k / corners)) for k in range(corners)], wide / 4)

    def wander(self, x, y, heading, long, bend=.35, steps=10):
        points, turn = [(x, y)], 0
        for _ in range(steps):
            turn = turn * .5 + self.dice.uniform(-bend, bend)
            heading += turn
            x, y = x + cos(heading) * long / steps, y + sin(heading) * long / steps
            points.append((x, y))
        return points

    def root(self, x, y, long, thick, paint, step, heading=pi / 2, bend=.3, swells=False):
        """swells: it comes out of the ground behind, and so begins thin."""
        way = self.wander(x, y, heading, long, bend, 14)
        for k in (3, 6, 9) if thick > 1.5 else ():
            self.root(*way[k], long * .42, thick * .45, paint, step, heading + (.8 if k % 2 else -.8), bend)
        for part, aside, lighter in ((1.15, .2, -1.2), (1, 0, 0), (.35, -.22, .5)):
            for k in range(14):
                width = (thick * (1 - k / 14) + .3) * (min(1, .4 + k * .25) if swells else 1)
                self.line(shifted(way[k:k + 2], width * aside, width * aside), paint(step + lighter), width * part)

    def picture(self, left, top, wide, high, density=4, body=None):
        return Image.fromarray(rasterise(
            f'<svg xmlns="http://www.w3.org/2000/svg" width="{wide * density}" height="{high * density}" '
            f'viewBox="{left} {top} {wide} {high}">{body or "".join(self.svg)}</svg>'))


class Mural(Painting):
    """Whatever sticks out on one side comes in on the other."""

    def __init__(self, seed, ground):
        super().__init__(seed)
        self.ground = ground

    def around(self, paint, points, *rest):
        xs, ys = zip(*points)
        for dx in (-WIDE, 0, WIDE):
            for dy in (-HIGH, 0, HIGH):
                if min(xs) + dx < WIDE + 9 and max(xs) + dx > -9 and min(ys) + dy < HIGH + 9 and max(ys) + dy > -9:
                    paint(shifted(points, dx, dy), *rest)

    def fill(self, points, colour, alpha=1):
        self.around(super().fill, points, colour, alpha)

    def line(self, points, colour, width, alpha=1):
        self.around(super().line, points, colour, width, alpha)

    def wave(self, period, *heights):
        """A smooth random function that repeats after the period."""
        parts = [(k, high, self.dice.uniform(0, 7)) for k, high in zip((1, 2, 5, 11, 23), heights)]
        return lambda at: sum(high * sin(2 * pi * k * at / period + start) for k, high, start in parts)

    def scattered(self, columns, rows):
        """Places that neither line up nor cluster, in random order."""
        between = self.dice.uniform
        places = [((i + j % 2 / 2 + between(.15, .85)) * WIDE / columns % WIDE, (j + between(.15, .85)) * HIGH / rows)
                  for i in range(columns) for j in range(rows)]
        self.dice.shuffle(places)
        return places

    def cuts(self, length, short, long):
        """Pieces of uneven length that add up to `length`: where each begins, and how long it is."""
        pieces = [self.dice.uniform(short, long) for _ in range(round(2 * length / (short + long)))]
        pieces = [piece * length / sum(pieces) for piece in pieces]
        start = self.dice.uniform(-long, 0)
        return [(start + sum(pieces[:k]), piece) for k, piece in enumerate(pieces)]

    def masonry(self, paint, high, short, long, step, spread, rough=.3, relief=.4, shown=lambda x, y: True):
        between, drift, sink = self.dice.uniform, self.wave(WIDE, .5, .5, .3), self.wave(HIGH, .4, .5)
        for y in range(0, HIGH, high):
            for x, wide in self.cuts(WIDE, short, long):
                if shown(x + wide / 2, y + high / 2):
                    corners = [(a + between(-rough, rough), b + between(-rough, rough))
                               for a, b in box(x + .5, y + .5, wide - 1, high - 1)]
                    self.stone(blunt(corners, 1 + rough * 1.5), paint,
                               step + spread * (between(-1, 1) + drift(x + y * WIDE / HIGH) + sink(y)), relief, .9)

    def whole(self):
        return self.picture(0, 0, WIDE, HIGH, 3,
                            f'<rect width="{WIDE}" height="{HIGH}" fill="{self.ground}"/>' + ''.join(self.svg))
