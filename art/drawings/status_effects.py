"""What weapon mods leave on an enemy: sparks, poison bubbles, blocks of ice."""
import random
from math import cos, pi, sin

from art import Volume, at, parts, sprite
from outlines import Sketch, outline


def bolt(dice, start, end, width, jag, steps=6):
    """A zigzag that tapers towards its end."""
    (ax, ay), (bx, by) = start, end
    left, right = [], []
    for i in range(steps + 1):
        t = i / steps
        off = 0 if i in (0, steps) else jag * dice.uniform(.5, 1) * (-1) ** i
        length = ((bx - ax) ** 2 + (by - ay) ** 2) ** .5
        nx, ny = -(by - ay) / length, (bx - ax) / length
        x, y = ax + (bx - ax) * t + nx * off, ay + (by - ay) * t + ny * off
        half = width * (1 - .75 * t) / 2
        left.append((x + nx * half, y + ny * half, 0))
        right.append((x - nx * half, y - ny * half, 0))
    return outline(left + right[::-1])


def shock(sketch):
    """Four pictures, each with different bolts around the same body."""
    frames = []
    for i in range(4):
        dice = random.Random(i)
        wide, thin = [], []
        for k in range(5):
            a = 2 * pi * (k + .22 * i) / 5
            b = a + dice.uniform(.9, 1.3)
            start, end = (21 * cos(a), 17 * sin(a)), (19 * cos(b), 15 * sin(b))
            state = dice.getstate()
            wide.append(('spark', bolt(dice, start, end, 4.4, 3.4)))
            dice.setstate(state)
            thin.append(('spark_ll', bolt(dice, start, end, 1.8, 3.4)))
        frames.append([Volume((sketch.add(*wide), at(0, 0)), flat=True),
                       Volume((sketch.add(*thin), at(0, 0)), flat=True, line=False, shadow=False)])
    return frames


def poison(sketch, count=8):
    """Bubbles that rise, swell and burst, and now and then a small skull."""
    dice = random.Random(3)
    bubbles = [(4.4 * k - 18 + dice.uniform(-1, 1), (.618 * k) % 1, dice.uniform(1.7, 3.6)) for k in range(9)]
    frames = []
    for i in range(count):
        balls, shines = [], []
        for x, start, size in bubbles:
            t = (start + i / count) % 1
            radius = size * min(1, .4 + 1.4 * t) * (0 if t > .93 else 1)
            if radius:
                place = x + 1.6 * sin(2 * pi * t + 9 * start), 15 - 34 * t
                balls.append(('st_bubble', at(*place, 0, radius, radius)))
                shines.append(('st_bubble_shine', at(*place, 0, radius, radius)))
        y = 6 - 24 * ((i / count) % 1)
        skull = [Volume(('st_skull', at(3, y, 8 * sin(2 * pi * i / count))), flat=True)] if i < 7 else []
        frames.append([Volume(*balls, bevel=2.4), Volume(*shines, flat=True, line=False, shadow=False),
                       *skull])
    return frames


def ice(sketch, wide, high, seed):
    """A rough block, lighter where it faces up and left; the body inside shows through."""
    dice = random.Random(seed)
    w, h = wide / 2, high / 2
    rim = []
    for x, y in ((-.8, -1), (-.1, -.97), (.72, -1), (1, -.8), (.96, -.1), (1, .84), (.86, 1), (.1, .97),
                 (-.84, 1), (-1, .8), (-.96, .2), (-1, -.74)):
        rim.append((x * w, y * h))
    face = [(x * dice.uniform(.62, .78), y * dice.uniform(.66, .82)) for x, y in rim]

    def sharp(*points):
        return outline([(*point, 0) for point in points])

    edges = []
    for i, (x, y) in enumerate(rim):
        j = (i + 1) % len(rim)
        middle = x + rim[j][0], y + rim[j][1]
        up = -(middle[0] / w * .6 + middle[1] / h)
        tone = 'ice_ll' if up > 1.2 else 'ice_l' if up > .3 else 'ice' if up > -1 else 'ice_d'
        edges.append((tone, sharp((x, y), rim[j], face[j], face[i])))
    shine = [('ice_ll', sharp((-w * .5, h * .1), (-w * .1, -h * .6), (w * .12, -h * .6), (-w * .5, h * .42))),
             ('ice_ll', sharp((-w * .5, h * .56), (w * .24, -h * .6), (w * .32, -h * .6), (-w * .5, h * .68)))]
    return [[Volume((sketch.add(('ice', sharp(*rim))), at(0, 0)), flat=True, see_through=.45),
             Volume((sketch.add(*edges), at(0, 0)), flat=True, see_through=.2),
             Volume((sketch.add(*shine), at(0, 0)), flat=True, see_through=.35),
             Volume((sketch.add(('ice_dd_s .8', sharp(*rim))), at(0, 0)), flat=True)]]


if __name__ == '__main__':
    for name, make, speed in (
            ('spr_modshock', shock, .3), ('spr_modpoison', poison, .2),
            ('spr_modice', lambda sketch: ice(sketch, 46, 38, 1), 1),
            ('spr_modicemedium', lambda sketch: ice(sketch, 43, 56, 2), 1),
            ('spr_modicebig', lambda sketch: ice(sketch, 60, 66, 3), 1)):
        sketch = Sketch(parts('status_effects'))
        frames = make(sketch)
        sprite('effects', name, sketch.defs, frames, speed=speed, scale=1,
               up=0 if 'ice' in name else 4, outline='ice' not in name)
