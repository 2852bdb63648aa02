"""Writes finished pictures into assets/sprites: a PNG strip, and its line in the family's sprites.txt.

Measures are logical pixels. The origin is the point of the picture that stands at an instance's x and
y; the collision box is measured from that origin. A texture has `density` pixels a logical pixel.
"""
import fcntl
import os

import numpy as np
from PIL import Image

ASSETS = os.path.join(os.path.dirname(os.path.abspath(__file__)), '../../assets/sprites')
HEAD = """// Written by the programs in art/. Logical pixels; origin from the picture's top left corner,
// collision box (left,top,right,bottom) from the origin; speed in pictures a game frame.
// name                      frames  size      origin    box               speed
"""


def number(value):
    return f'{value:.4g}'


def save(family, name, frames, origin, box=None, speed=1.0, density=4, colours=256):
    """frames: RGBA images of one size. Without a box, the collision box is the whole picture."""
    left, top, right, bottom = union(frames, density)
    frames = [f.crop((left, top, right, bottom)) for f in frames]
    w, h = frames[0].size
    ox, oy = origin[0] - left / density, origin[1] - top / density
    if box is None:
        box = (-ox, -oy, w / density - ox, h / density - oy)
    strip = Image.new('RGBA', (w * len(frames), h))
    for i, f in enumerate(frames):
        strip.paste(f, (i * w, 0))
    folder = os.path.join(ASSETS, family)
    os.makedirs(folder, exist_ok=True)
    if colours:
        strip = strip.quantize(colours, method=Image.Quantize.FASTOCTREE, dither=Image.Dither.NONE)
    strip.save(os.path.join(folder, name + '.png'), optimize=True)
    size = ','.join(number(v / density) for v in (w, h))
    line = (f'{name:<28} {len(frames):>6}  {size:<9} {number(ox) + "," + number(oy):<9} '
            f'{",".join(number(v) for v in box):<17} {number(speed)}\n')
    note(os.path.join(folder, 'sprites.txt'), name, line)


def union(frames, density):
    """The smallest area, in whole logical pixels, that holds every frame's paint."""
    alpha = np.max([np.asarray(f.convert('RGBA'))[..., 3] for f in frames], axis=0)
    rows, columns = alpha.any(1).nonzero()[0], alpha.any(0).nonzero()[0]
    if not len(rows):
        return 0, 0, density, density
    low = lambda v: int(v) // density * density
    high = lambda v, end: min(end, -(-(int(v) + 1) // density) * density)
    return (low(columns[0]), low(rows[0]), high(columns[-1], alpha.shape[1]),
            high(rows[-1], alpha.shape[0]))


def note(path, name, line):
    """Replaces one sprite's line; several renderers may do so at once."""
    with open(path, 'a+', encoding='utf-8') as f:
        fcntl.flock(f, fcntl.LOCK_EX)
        f.seek(0)
        lines = {l.split()[0]: l for l in f if l.strip() and not l.startswith('//')}
        lines[name] = line
        f.seek(0)
        f.truncate()
        f.write(HEAD + ''.join(lines[k] for k in sorted(lines)))
