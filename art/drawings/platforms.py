"""One-way platforms of every art set: left end, middle, right end, over a back wall, single.

Only the upper half of the cell is solid. What crosses a seam repeats every 32 pixels.
"""
import random

from art import Volume, at, sprite

ENDS = (.8, 47), (-15, 47), (-15, 31.2), (.5, 31.5), (.8, 31.2)


def rect(colour, x, y, wide, high, round_off=1.):
    return f'<rect class="{colour}" x="{x:.1f}" y="{y:.1f}" width="{wide:.1f}" height="{high:.1f}" rx="{round_off}"/>'


def boards(colour, start, end, y, high, joints):
    """Planks or slabs side by side, with a gap between them."""
    cuts = [start, *(x for x in range(-32, 64) if x % 32 in joints and start + 4 < x < end - 4), end]
    return ''.join(rect(colour, a + .25, y, b - a - .5, high, 1.2) for a, b in zip(cuts, cuts[1:]))


def drape(colour, start, end, seed, soft):
    """Moss, snow or leaves that hang over the edge in places."""
    dice = random.Random(seed)
    drawn = ''
    for x, wide in ((dice.uniform(2, 4), dice.uniform(11, 14)), (dice.uniform(20, 22), dice.uniform(6, 8))):
        count = round(wide / (3 if soft else 2))
        tips = [(x + wide * (k + .5) / count, dice.uniform(1.2, 3.6) * (1.3 if 0 < k < count - 1 else .6))
                for k in range(count)]
        for shift in (-32, 0, 32):
            if start - 1 < x + shift and x + wide + shift < end + 1:
                path = f'M{x + shift - .6:.1f},2 Q{x + shift:.1f},-1.4 {x + shift + 2.4:.1f},-1.5 '
                path += f'H{x + wide + shift - 2.4:.1f} Q{x + wide + shift:.1f},-1.4 {x + wide + shift + .6:.1f},2'
                step = wide / count
                for tip, long in tips[::-1]:
                    path += (f'Q{tip + shift + step * .3:.1f},{3 + long:.1f} {tip + shift:.1f},{2.6 + long:.1f} '
                             f'Q{tip + shift - step * .3:.1f},{2.6 + long:.1f} {tip + shift - step / 2:.1f},2.6') if soft else \
                            f'L{tip + shift - .2:.1f},{2.8 + long:.1f} L{tip + shift - step / 2:.1f},2.8'
                drawn += f'<path class="{colour}" d="{path}Z"/>'
    return drawn


def platform(top, below, joints=(10, 25), thick=6, drapery=None, soft=False, nails=None, legs=True):
    """-> parts, and the five pictures."""
    defs, frames = '', []
    for k, (start, end) in enumerate(ENDS):
        under = rect(below, start + 1.5, thick - 1, end - start - 3, 4.6, 1)
        posts = ''
        if legs:
            for x in [5] * (k in (0, 4)) + [27] * (k in (2, 4)):
                lean = 1 if x < 16 else -1
                posts += (f'<path class="{below}" d="M{x - 2},{thick} H{x + 2} L{x + 1.6 - lean},17 L{x - 1.6 - lean},17Z"/>'
                          f'<path class="{below}" d="M{x},14 L{x + lean * 8},{thick + 2} h{lean * 2.6} L{x},17Z"/>')
        if k == 3:      # a shelf on a corbel: it may stand alone or in a row
            posts = f'<path class="{below}" d="M9,{thick} H23 L19,13 Q16,16 13,13Z"/>'
        marks = ''.join(f'<circle class="{nails}" cx="{x}" cy="{thick / 2}" r=".8"/>' for x in range(-32, 64)
                        if nails and start + 2 < x < end - 2 and any((x - j) % 32 in (3, 29) for j in joints))
        layers = (posts, under, boards(top, start, end, 0, thick, joints), marks,
                  drape(drapery, start, end, k if k > 2 else 7, soft) if drapery else '')
        place = at(0, 0)
        frame = []
        for n, drawn in enumerate(layers):
            if drawn:
                defs += f'<g id="p{k}.{n}">{drawn}</g>'
                frame.append(Volume((f'p{k}.{n}', place), bevel=2, flat=n == 3, line=n != 3, shadow=n != 3))
        frames.append(frame)
    return defs, frames


PLATFORMS = {
    1: dict(top='leather_l', below='leather', nails='leather_dd', drapery='grass'),
    2: dict(top='loam_l', below='loam', nails='loam_dd', drapery='straw'),
    3: dict(top='crock_l', below='crock', joints=(17,), drapery='lichen'),
    4: dict(top='leather_l', below='leather_d', drapery='snow', soft=True),
    5: dict(top='sandrock_l', below='sandrock_d', joints=(16,), thick=7, drapery='moss'),
    6: dict(top='flag', below='brick', joints=(8, 24), thick=7),
    7: dict(top='plate_l', below='hazard', joints=(16,), nails='plate_d', legs=False),
    8: dict(top='marble_l', below='brass', joints=(16,), thick=7),
    9: dict(top='umber_l', below='umber', nails='umber_dd', drapery='maple'),
    12: dict(top='rust_l', below='rust_d', joints=(16,), nails='rust_dd', drapery='slime', soft=True),
}

if __name__ == '__main__':
    for number, style in PLATFORMS.items():
        sprite(f'set{number}', f'spr_platform{number if number > 1 else ""}', *platform(**style),
               box=(0, 0, 32, 16), speed=0, area=(0, -4, 32, 24), scale=1)
