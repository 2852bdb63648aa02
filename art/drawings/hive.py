"""The queen bee's hive: coils of straw with four holes, and a throne of comb. 0,0 is the top left corner of its lid."""
from math import cos, pi, sin

from art import Volume, at, face, sprite
from outlines import Sketch, outline, tube

sketch = Sketch()
HOLES = (32, 64, 96, 128)  # where the stingers come out


def drawn(*shapes):
    return sketch.add(*shapes), at(0, 0)


def oval(x, y, wide, high):
    return outline([(x + wide * cos(k * pi / 4), y + high * sin(k * pi / 4)) for k in range(8)])


def cell(x, y, size):
    return outline([(x + size * sin(k * pi / 3), y + size * cos(k * pi / 3), 0) for k in range(6)])


def throne():
    rows = ((2, 6), (2, 6), (3, 6), (2, 6), (3, 6), (3, 6), (4, 6), (4, 5))
    cells = [(col * 15.6 + 7.8 * (row % 2) + 2, -4 - row * 13.5) for row, ends in enumerate(rows) for col in range(*ends)]
    return [Volume(drawn(*(('resin_l', cell(x, y, 10)) for x, y in cells)), bevel=4),
            face(drawn(*(('amber' if k % 3 == 0 else 'resin_d', cell(x, y, 6.4)) for k, (x, y) in enumerate(cells))))]


def coils():
    volumes = []
    for y in range(154, 0, -16):
        bulge = 17 * sin(pi * (y + 4) / 190) ** .8
        left, right = 13 - bulge, 86 + bulge * .5
        middle = (left + right) / 2
        stitches = [('straw_d_s 1.2', f'M{x + 2},{y - 4} Q{x - 2},{y + 2} {x + 1},{y + 8}') for x in range(24 + y % 32 // 2, 90, 17)]
        volumes.append(Volume(drawn(('straw', tube((left, y - 1, 9), (middle, y + 2, 10), (right, y - 1, 9))), *stitches), bevel=7))
    return volumes


def honey():
    drips = [('amber', tube((x, 2, 4), (x, long * .6, 2.2), (x, long, 3.6))) for x, long in ((20, 17), (39, 34), (52, 15), (70, 48), (85, 23))]
    return Volume(drawn(('amber', tube((8, 2, 7), (30, -4, 11), (60, -2, 10), (90, 1, 8))), *drips), bevel=4, gain=1.3)


def holes():
    return [volume for y in HOLES for volume in (Volume(drawn(('resin', oval(4, y, 11, 12)), ('resin', tube((3, y + 8, 3), (2, y + 15, 2.2)))), bevel=3),
                                                 face(drawn(('ink', oval(2, y, 6.4, 8)))))]


if __name__ == '__main__':
    picture = [*throne(), *coils(), honey(), *holes()]
    sprite('bosses', 'spr_hive', sketch.defs, [picture], box=(0, 0, 96, 160), scale=1)
