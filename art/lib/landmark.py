"""Landmarks show what a room is a picture of, on the room's own scale. Each is a function that draws round 0,0.

They lie behind the action, so they have no ink, few tones, and half the usual density.
"""
import sys
from math import cos, hypot, pi, sin

import numpy as np

import strip
from mural import Painting, tone
from outlines import curve

CELL = 32
DENSITY = 2
MAX_WIDTH, MAX_HEIGHT = 24, 20    # cells


def ramp(name, other=None, part=0.):
    """Its tones, from 0 (line) to 4 (glint), with a part of another ramp mixed in."""
    return lambda step: tone(name, step, other, part)


def soft(*points):
    """A closed outline without corners."""
    return curve([points[-1], *points, points[0], points[1]], 6)[6:-6]


def angles(count, start=0.):
    """This many angles, once round."""
    return [start + 2 * pi * k / count for k in range(count)]


def rotated(points, angle, out=0.):
    """Points that are drawn upright, turned round the middle."""
    return [(x * cos(angle) - (y - out) * sin(angle), x * sin(angle) + (y - out) * cos(angle)) for x, y in points]


def tapered(*points):
    """A horn along points (x, y, half its thickness there)."""
    way, sides = curve(points, 8), []
    for k, (x, y, half) in enumerate(way):
        (ax, ay, _), (bx, by, _) = way[max(k - 1, 0)], way[min(k + 1, len(way) - 1)]
        long = hypot(bx - ax, by - ay) or 1
        sides.append((x, y, half * (by - ay) / long, half * (ax - bx) / long))
    return [(x + a, y + b) for x, y, a, b in sides] + [(x - a, y - b) for x, y, a, b in sides[::-1]]


def render(*drawings):
    """Into assets/sprites/landmarks, named after the functions."""
    wide, high = MAX_WIDTH * CELL, MAX_HEIGHT * CELL
    for draw in drawings:
        painting = Painting(1)
        draw(painting)
        picture = painting.picture(-wide / 2, -high / 2, wide, high, DENSITY)
        paint = np.asarray(picture)[..., 3]
        if paint[[0, -1]].any() or paint[:, [0, -1]].any():
            sys.exit(f'{draw.__name__} reaches beyond {MAX_WIDTH} x {MAX_HEIGHT} cells')
        strip.save('landmarks', f'spr_{draw.__name__}', [picture], (wide / 2, high / 2), speed=0, density=DENSITY, colours=64)
        print(f'landmarks/spr_{draw.__name__}', flush=True)
