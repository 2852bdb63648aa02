"""Writes finished pictures into assets/sprites: a PNG strip, and its line in the family's sprites.txt.

Sizes are in logical pixels. The origin is the point of the picture that lies at an instance's x and
y; the collision box is measured from that origin. A texture has `density` pixels per logical pixel.
"""
import fcntl
import glob
import os

import numpy as np
from PIL import Image
from scipy.spatial import cKDTree

ASSETS = os.path.join(os.path.dirname(os.path.abspath(__file__)), '../../assets/sprites')
HEAD = """// Written by the programs in art/. Logical pixels; origin from the picture's top left corner,
// collision box (left,top,right,bottom) from the origin; speed in pictures per game frame.
// name                      frames  size      origin    box               speed
"""


def number(value):
    return f'{value:.4g}'


def save(family, name, frames, origin, box=None, speed=1.0, density=4, colours=256, large=1):
    """frames: RGBA images of one size. Without a box, the collision box is the whole picture.

    large: how many times finer the frames are than the strip should be; they are kept as well, for
    where the game shows the sprite enlarged."""
    left, top, right, bottom = bounds(frames, density * large)
    frames = [f.crop((left, top, right, bottom)) for f in frames]
    folder = os.path.join(ASSETS, family)
    os.makedirs(os.path.join(folder, 'large') if large > 1 else folder, exist_ok=True)
    if large > 1:
        write(os.path.join(folder, 'large', name + '.png'), frames, colours)
        frames = [f.convert('RGBa').reduce(large).convert('RGBA') for f in frames]
        left, top = left // large, top // large
    w, h = frames[0].size
    ox, oy = origin[0] - left / density, origin[1] - top / density
    if box is None:
        box = (-ox, -oy, w / density - ox, h / density - oy)
    write(os.path.join(folder, name + '.png'), frames, colours)
    size = ','.join(number(v / density) for v in (w, h))
    line = (f'{name:<28} {len(frames):>6}  {size:<9} {number(ox) + "," + number(oy):<9} '
            f'{",".join(number(v) for v in box):<17} {number(speed)}\n')
    list_sprite(os.path.join(folder, 'sprites.txt'), name, line)


def write(path, frames, colours):
    w, h = frames[0].size
    strip = Image.new('RGBA', (w * len(frames), h))
    for i, f in enumerate(frames):
        strip.paste(f, (i * w, 0))
    if colours:
        strip = quantise(strip, colours)
    strip.save(path, optimize=True)


def quantise(picture, count):
    """The same in a palette. The library's own choice shows banding in soft shades, so k-means improves it."""
    first = picture.quantize(count, method=Image.Quantize.FASTOCTREE, dither=Image.Dither.NONE)
    pixels = np.asarray(picture)
    packed = pixels.view(np.uint32)[..., 0]
    used, place, often = np.unique(packed, return_inverse=True, return_counts=True)
    colours = used.view(np.uint8).reshape(-1, 4).astype(float)
    solid = np.hstack([colours[:, :3] * colours[:, 3:] / 255, colours[:, 3:]])
    if len(used) <= count:
        palette, nearest = colours, np.arange(len(used))
    else:
        centres = np.unique(np.asarray(first.convert('RGBA')).reshape(-1, 4), axis=0).astype(float)
        centres[:, :3] *= centres[:, 3:] / 255
        spare = np.argsort(cKDTree(centres).query(solid)[0] * often**.5)[len(centres) - count:]
        if len(centres) < count:
            centres = np.vstack([centres, solid[spare]])
        weight = often**.5  # small things, such as eyes, count for more than their pixels
        for _ in range(12):
            nearest = cKDTree(centres).query(solid)[1]
            total = np.bincount(nearest, weight, len(centres))
            moved = np.stack(
                [np.bincount(nearest, weight * solid[:, k], len(centres)) for k in range(4)], 1)
            centres[total > 0] = moved[total > 0] / total[total > 0, None]
        nearest = cKDTree(centres).query(solid)[1]
        palette = np.hstack([centres[:, :3] * 255 / np.maximum(centres[:, 3:], 1), centres[:, 3:]])
    palette[palette[:, 3] < 4] = 0  # or a faint box would show round every picture
    done = Image.fromarray(nearest[place].reshape(packed.shape).astype(np.uint8), 'P')
    done.putpalette(np.clip(palette, 0, 255).round().astype(np.uint8).tobytes(), 'RGBA')
    return done


def bounds(frames, density):
    """The area that all frames need together: left, top, right, bottom in texture pixels, cut at logical ones."""
    alpha = np.max([np.asarray(f.convert('RGBA'))[..., 3] for f in frames], axis=0)
    rows, columns = alpha.any(1).nonzero()[0], alpha.any(0).nonzero()[0]
    if not len(rows):
        return 0, 0, density, density
    low = lambda v: int(v) // density * density
    high = lambda v, end: min(end, -(-(int(v) + 1) // density) * density)
    return (low(columns[0]), low(rows[0]), high(columns[-1],
                                                alpha.shape[1]), high(rows[-1], alpha.shape[0]))


def list_sprite(path, name, line):
    """Replaces one sprite's line; several renderers may do so at once."""
    for other in glob.glob(os.path.join(ASSETS, '*', name + '.png')):
        if not os.path.samefile(os.path.dirname(other), os.path.dirname(path)):
            raise SystemExit(f'{name} already exists: {os.path.relpath(other, ASSETS)}')
    with open(path, 'a+', encoding='utf-8') as f:
        fcntl.flock(f, fcntl.LOCK_EX)
        f.seek(0)
        lines = {l.split()[0]: l for l in f if l.strip() and not l.startswith('//')}
        lines[name] = line
        f.seek(0)
        f.truncate()
        f.write(HEAD + ''.join(lines[k] for k in sorted(lines)))
