"""Puffs of smoke, explosions, sparks: balls that swell, come apart and vanish."""
import random
from math import cos, sin, sqrt

from art import Volume, at, parts, sprite

PARTS = parts('blasts')


def ball(part, x, y, radius):
    return part, at(x, y, 0, radius, radius)


def burst(count, seed, near=.25, far=1.):
    """Pieces strewn over a disc: x, y, size, and how much earlier than the others each vanishes."""
    dice, pieces = random.Random(seed), []
    for k in range(count):
        angle = 2.4 * k + dice.uniform(-.4, .4)         # the golden angle leaves neither gaps nor rows
        out = near + (far - near) * sqrt((k + .5) / count)
        pieces.append((cos(angle) * out, sin(angle) * out, dice.uniform(.7, 1.25), dice.uniform(0, .3) if k % 3 else 0))
    return pieces


def cloud(part, pieces, t, reach, radius, rise=0):
    """Balls on their way out, lit as one soft body; each vanishes at its own time."""
    balls = []
    for x, y, size, early in pieces:
        left = 1 - max(0, t - .35 + early) / (.65 - early * .6)
        if left > .04:
            out = reach * (.45 + .6 * sqrt(t))
            balls.append(ball(part, x * out, y * out - rise * t, radius * size * left ** .7))
    return [Volume(*balls, bevel=max(2, radius * .9), gain=.8)] if balls else []


def flying(part, pieces, t, reach, size, fall):
    out = reach * (.5 + .7 * sqrt(t))
    return Volume(*((part, at(x * out, y * out + fall * t * t, (300 * t + 50 * k) * (-1) ** k, size, size))
                    for k, (x, y, _, _) in enumerate(pieces)), bevel=1.2, gain=.5)


def puff(size, count=9, pieces=11, seed=1):
    """Smoke only: quickly out, slowly thinner."""
    spread = burst(pieces, seed)
    return [cloud('bl_puff', spread, (i + .5) / count, size * .42, size * .17 * min(1, .75 + i * .15), size * .16)
            for i in range(count)]


def blast(size, count=12, pieces=12, seed=2, smoke='bl_soot', shards=6, gems=0):
    """A white flash, fire that swells and breaks, smoke that remains for a moment."""
    outer, middle, inner = burst(pieces, seed), burst(pieces - 2, seed + 1), burst(pieces - 5, seed + 2)
    sparks = burst(shards, seed + 3, .8)
    treasure = burst(gems, seed + 4, .8) if gems else []
    frames = [[Volume(('bl_star', at(0, 0, 0, size * .4, size * .4)), bevel=4, gain=.4),
               Volume(('bl_star_white', at(0, 0, 16, size * .24, size * .24)), flat=True, line=False)]]
    for i in range(1, count):
        t = i / count
        layers = cloud(smoke, outer, t, size * .36, size * .17, size * .1)
        if t < .75:
            layers += cloud('bl_fire', middle, t * 1.3, size * .3, size * .15, size * .06)
        if t < .5:
            layers += cloud('bl_glow', inner, t * 1.9, size * .2, size * .12, size * .04)
        if t < .2:
            layers.append(Volume(ball('bl_white', 0, 0, size * .16 * (1 - 3 * t)), flat=True, line=False))
        if t < .8:
            layers.append(flying('bl_shard', sparks, t, size * .46, size * .045 * (1.1 - t), size * .1))
            if treasure:
                layers.append(flying('bl_gem', treasure, t, size * .42, size * .05, size * .2))
        frames.append(layers)
    return frames


def flash(size, count=7):
    """Only the first instant: a star that bursts."""
    return [[Volume(('bl_star', at(0, 0, 23 * i, size * (.3 + .03 * i), size * (.3 + .03 * i))), bevel=4,
                    gain=.4),
             Volume(('bl_star_white', at(0, 0, 23 * i + 16, size * (.22 - .025 * i), size * (.22 - .025 * i))),
                    flat=True, line=False)] for i in range(count)]


if __name__ == '__main__':
    for name, frames, speed, reach in (
            ('spr_smallpuff', puff(38), .5, 10),
            ('spr_bigpuff', blast(46, 12, smoke='bl_smoke'), 1, 20),
            ('spr_minibosspuff', blast(92, 12, 16, 5, 'bl_smoke'), .5, 40),
            ('spr_bosspuff', blast(124, 14, 18, 6, 'bl_smoke', 9), .4, 52),
            ('spr_bosspuffwithgems', blast(124, 14, 18, 6, 'bl_smoke', 5, 8), .4, 52),
            ('spr_bigexplosion', blast(64, 13, 14, 7), 1, 28),
            ('spr_explosionmine', blast(44, 13, 12, 8), 1, 20),
            ('spr_explosionfirehulk', blast(34, 12, 12, 9, 'bl_ember', 9), 1, 14),
            ('spr_explosion', flash(44), 1, 20)):
        sprite('effects', name, PARTS, frames, box=(-reach, -reach, reach, reach), speed=speed, scale=1)
