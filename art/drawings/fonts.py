#!/usr/bin/python3
"""Renders the fonts into assets/fonts: one row of characters and their measures. White with an ink outline,
so that a tint colours the letters alone and every ground carries them."""
import io
import os
import subprocess
import sys

import numpy as np
from PIL import Image
from scipy import ndimage

HERE = os.path.dirname(os.path.abspath(__file__))
sys.path.insert(0, HERE + '/../lib')
import letters  # noqa: E402

FINE, DENSITY = 16, 4                    # pixels a logical pixel: while drawing, and in the texture
INK = (0x12, 0x0e, 0x1c)
CHARACTERS = [chr(c) for c in range(33, 127)]

# capitals' height, weight of a stem, width of the letters, space between them, ink outline, all in logical
# pixels but the width; `top` is where a capital begins below the text's place, `line` the line height
FONTS = {
    'font1': dict(cap=15.6, stem=3.3, wide=1.22, gap=2.2, ink=1.2, top=2, line=20),
    'font2': dict(cap=8.3, stem=1.6, wide=1.0, gap=1.2, ink=.85, top=5.6, line=18),
    'font4': dict(cap=12.4, stem=2.55, wide=1.19, gap=1.9, ink=1, top=3, line=18),
    'font5': dict(cap=7.7, stem=1.4, wide=.93, gap=1.05, ink=.75, top=4, line=15),
}
FLAT = .88                               # weight of a level stroke against a stem: even to the eye


def mask(char, f, pad, height):
    """The character's ink as booleans, and its pen width; its leftmost stroke begins `pad` from the left."""
    k = (f['cap'] - f['stem'] * FLAT) / 100
    low, high = letters.span(char)
    move = lambda x, y: (pad + f['stem'] / 2 + (x - low) * k * f['wide'],
                         (pad + f['top'] + f['stem'] * FLAT / 2 + y * k) / FLAT)
    wide = (high - low) * k * f['wide'] + f['stem']
    w = int(np.ceil((wide + 2 * pad) * DENSITY)) * FINE // DENSITY
    svg = (f'<svg xmlns="http://www.w3.org/2000/svg" width="{w}" height="{height * FINE}"><path transform="scale({FINE},{FINE * FLAT})" '
           f'd="{letters.path(char, move)}" fill="none" stroke="#fff" stroke-width="{f["stem"]}" '
           'stroke-linecap="round" stroke-linejoin="round"/></svg>')
    png = subprocess.run(['rsvg-convert'], input=svg.encode(), stdout=subprocess.PIPE, check=True).stdout
    return np.asarray(Image.open(io.BytesIO(png)).convert('RGBA'))[..., 3] / 255, wide


def inked(alpha, ink):
    """White letter on its outline, brought down to the texture's size."""
    far = ndimage.distance_transform_edt(alpha < .5) / FINE
    cover = np.clip((ink - far) * FINE / 2 + .5, 0, 1)
    small = lambda a: a.reshape(a.shape[0] // 4, 4, a.shape[1] // 4, 4).mean((1, 3))
    white, all_ = small(alpha), small(np.maximum(cover, alpha))
    share = (white / np.maximum(all_, 1e-4))[..., None]
    rgb = np.array(INK) * (1 - share) + 255 * share
    return np.dstack([rgb, all_[..., None] * 255]).round().astype(np.uint8)


def render(name, f):
    pad = 1.25
    height = int(np.ceil(f['top'] + f['cap'] * 1.42 + pad * 2))
    unit = f['cap'] / 100
    figure = max(letters.span(c)[1] - letters.span(c)[0] for c in '0123456789') * unit * f['wide'] * .9
    cells, lines, left = [], [], 0
    for char in CHARACTERS:
        alpha, wide = mask(char, f, pad, height)
        a, b = (v * unit for v in letters.bearing(char))
        step = wide + f['gap'] + a + b
        if char.isdigit():                # figures keep their places while a number counts
            step = figure + f['stem'] + f['gap'] * .5
            a = (step - wide - f['gap']) / 2
        # a cell begins at the pen: what the eye wants on the left is cut from it or added to it
        shift = round((a + f['gap'] / 2) * DENSITY)
        cell = inked(alpha, f['ink'])
        if shift > 0:
            cell = np.pad(cell, ((0, 0), (shift, 0), (0, 0)))
        elif shift < 0:
            cell = cell[:, -shift:]
        cells.append(cell)
        w = cell.shape[1] / DENSITY
        lines.append(f'{char} {left:g} {w:g} {step:.2f}')
        left += w
    picture = np.hstack(cells)
    bottom = int(np.ceil((picture[..., 3].any(1).nonzero()[0][-1] + 1) / DENSITY)) * DENSITY
    folder = HERE + '/../../assets/fonts'
    os.makedirs(folder, exist_ok=True)
    Image.fromarray(picture[:bottom]).save(f'{folder}/{name}.png', optimize=True)
    with open(f'{folder}/{name}.txt', 'w', encoding='utf-8') as out:
        out.write('// logical pixels: line height, then for each character its left edge and width in the picture and\n'
                  '// how far the next one stands\n'
                  f'height {f["line"]}\n' + '\n'.join(lines) + f'\nspace 0 0 {f["cap"] * .3 + f["gap"] * .6:.2f}\n')


if __name__ == '__main__':
    for name in sys.argv[1:] or FONTS:
        render(name, FONTS[name])
