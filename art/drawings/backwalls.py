"""Walls behind the play area: nine pieces of a frame, calm and without ink, so that they stay behind."""
import random

import numpy as np

import strip
from art import FINE, Volume, shade
from terrain import AROUND, CELL, FINE_PIXELS, X, Y, Sheet, block, courses, keep

# Which sides of each piece end in the open: left, above, right, below.
PIECES = {1: (0, 0, 0, 1), 2: (0, 0, 1, 1), 3: (1, 0, 0, 1), 4: (0, 0, 1, 0), 5: (1, 0, 0, 0), 6: (0, 1, 1, 0),
          7: (1, 1, 0, 0), 8: (0, 1, 0, 0), 9: (0, 0, 0, 0)}


def piece(open_sides, seed, ramp, wide, high, ivy=None):
    """Plain plaster with a few stones to be seen in it; whole stones only round the edge."""
    left, above, right, below = open_sides
    dice = random.Random(seed)
    plaster, hints, stones, leaves = (Sheet() for _ in range(4))
    plaster.fill(np.ones_like(X, bool), ramp)
    for x, y, seam in courses(wide, high):
        # Every second stone at a side stands out, so that the wall ends like masonry.
        at_side = left and x < wide / 2 or right and x + wide > CELL - wide / 2
        if at_side or above and y < high or below and y + high == CELL:
            roll = random.Random(x % CELL + y * 7) if seam else dice
            tone = roll.choice((0, 0, .45, .45, 1))
            for shift in (-CELL, 0, CELL) if not at_side else (0,):
                stones.shape(block(x + shift, y, wide, high, .3), ramp, tone)
        elif not seam and dice.random() < .2:
            hints.shape(block(x, y, wide, high, .5), ramp, dice.choice((.45, -.45, -.45)))
    if ivy and above:
        x = dice.uniform(4, 9)
        while x < 27:
            long = dice.uniform(5, 25)
            wave = lambda drop: x + 1.5 * np.sin(drop * .3 + seed)
            stem = [(wave(drop), drop) for drop in np.arange(-1, long, 2)]
            leaves.shape([(a - .5, b) for a, b in stem] + [(a + .5, b) for a, b in stem[::-1]], ivy)
            for k, drop in enumerate(np.arange(0, long, 2.6)):
                a, size = wave(drop) + (1.6 if k % 2 else -1.6), 2.9 * (1 - drop / long * .45)
                leaves.shape([(a - size, drop - .4), (a, drop - size * .5), (a + size, drop - .4), (a + size * .5, drop + size * .7),
                              (a, drop + size * 1.2), (a - size * .5, drop + size * .7)], ivy, dice.choice((0, 0, -1)))
            x += dice.uniform(6, 13)
    inside = np.ones_like(X, bool)
    for open_side, edge in ((left, X > .4), (right, X < CELL - .4), (above, Y > .4), (below, Y < CELL - .4)):
        if open_side:
            inside &= edge
    layers = [(Volume(flat=True), plaster), (Volume(flat=True, line=False, shadow=False), hints),
              (Volume(bevel=1.2, gain=.45, shadow=False), stones), (Volume(bevel=1.4, gain=.6, line=False), leaves)]
    layers = [layer for layer in layers if layer[1].image.getbbox()]
    volumes, sheets = zip(*((volume, sheet.pixels()) for volume, sheet in layers))
    drawn = shade(list(volumes), list(sheets), FINE_PIXELS, FINE_PIXELS, False, FINE)
    return keep(drawn, inside & (X > 0) & (X < CELL) & (Y > 0) & (Y < CELL))


STYLES = {
    1: dict(ramp='wallgreen', wide=16, high=8, ivy='bdark'),
    2: dict(ramp='wallmauve', wide=16, high=8),
    10: dict(ramp='wallviolet', wide=16, high=16),
    12: dict(ramp='wallrust', wide=32, high=16),
}

if __name__ == '__main__':
    for number, style in STYLES.items():
        for k, open_sides in PIECES.items():
            frames = [piece(open_sides, k * 10 + seed, **style) for seed in range(4)]
            strip.save(f'set{number}', f'spr_set{number}bg{k}', frames, (AROUND, AROUND), (0, 0, CELL, CELL), speed=0,
                       colours=None)
        print(f'set{number}: back wall', flush=True)
