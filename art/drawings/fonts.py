"""Renders the fonts into assets/fonts: one row of characters and their metrics. White with an ink outline,
so that a tint colours only the letters and they can be read on anything."""
import os

import numpy as np
from PIL import Image
from scipy import ndimage

from art import DENSITY, HERE, INK, rasterise
from letters import Pen

FINE = 16                                # pixels per logical pixel while drawing
FOLDER = os.path.join(HERE, '../../assets/fonts')
CHARACTERS = [chr(code) for code in range(33, 127)]

# The pen, then in logical pixels: ink outline, top of a capital below the text's position, line height
FONTS = {
    'font1': (Pen(15.6, 3.3, 2.2, 1.22), 1.2, 2, 20),
    'font2': (Pen(8.3, 1.6, 1.2, 1), .85, 5.6, 18),
    'font4': (Pen(12.4, 2.55, 1.9, 1.19), 1, 3, 18),
    'font5': (Pen(7.7, 1.4, 1.05, .93), .75, 4, 15),
}
PAD = 1.25                               # room for the outline


def inked(alpha, outline):
    """The letter in white on its outline, scaled down to the texture's size."""
    far = ndimage.distance_transform_edt(alpha < .5) / FINE
    cover = np.clip((outline - far) * FINE / 2 + .5, 0, 1)
    block = FINE // DENSITY
    small = lambda a: a.reshape(a.shape[0] // block, block, a.shape[1] // block, block).mean((1, 3))
    white, whole = small(alpha), small(np.maximum(cover, alpha))
    share = (white / np.maximum(whole, 1e-4))[..., None]
    return np.dstack([INK * (1 - share) + 255 * share, whole[..., None] * 255]).round().astype(np.uint8)


def cell(char, pen, outline, top, height):
    """A character's picture; its left edge is where the text before it ends."""
    columns = int(np.ceil((pen.width(char) + 2 * PAD) * DENSITY)) * FINE // DENSITY
    alpha = rasterise(
        f'<svg xmlns="http://www.w3.org/2000/svg" width="{columns}" height="{height * FINE}"><g transform="scale({FINE})">'
        + pen.stroke(pen.letter(char, PAD, PAD + top), 'fill="none" stroke="#fff"') + '</g></svg>')[..., 3] / 255
    picture = inked(alpha, outline)
    shift = round(pen.start('', char) * DENSITY)
    return np.pad(picture, ((0, 0), (shift, 0), (0, 0))) if shift > 0 else picture[:, -shift:]


def render(name, pen, outline, top, line):
    height = int(np.ceil(top + pen.cap * 1.42 + PAD * 2))
    cells = [cell(char, pen, outline, top, height) for char in CHARACTERS]
    metrics, left = [], 0
    for char, picture in zip(CHARACTERS, cells):
        width = picture.shape[1] / DENSITY
        metrics.append(f'{char} {left:g} {width:g} {pen.advance(char):.2f}\n')
        left += width
    row = np.hstack(cells)
    used = -(-(row[..., 3].any(1).nonzero()[0][-1] + 1) // DENSITY) * DENSITY
    os.makedirs(FOLDER, exist_ok=True)
    Image.fromarray(row[:used]).save(f'{FOLDER}/{name}.png', optimize=True)
    with open(f'{FOLDER}/{name}.txt', 'w', encoding='utf-8') as out:
        out.write('// logical pixels: line height, then for each character its left edge and width in the picture and\n'
                  '// how far on the next one starts\n'
                  f'height {line}\n{"".join(metrics)}space 0 0 {pen.advance(" "):.2f}\n')


if __name__ == '__main__':
    for name, style in FONTS.items():
        render(name, *style)
