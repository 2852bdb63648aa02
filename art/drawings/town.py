"""The street of the home town: three houses, the middle one open, with lamps, fences and washing.

It stands behind the play area, so it has no ink round it. The origin is its top left corner; its box
is the inside of the open house.
"""
import random

import strip
from art import Volume, at, draw

WIDTH, HEIGHT = 700, 160


def box(colour, x, y, wide, high, round_off=0.):
    return f'<rect class="{colour}" x="{x:.1f}" y="{y:.1f}" width="{wide:.1f}" height="{high:.1f}" rx="{round_off}"/>'


def path(colour, d):
    return f'<path class="{colour}" d="{d}Z"/>'


def roof(dice, x, wide, eaves, ridge, ramp):
    """Rows of shingles, lower rows wider."""
    body = path(ramp, f'M{x - 9},{eaves} L{x + 14},{ridge} H{x + wide - 14} L{x + wide + 9},{eaves}')
    rows, marks = 5, ''
    for k in range(rows):
        y = ridge + (eaves - ridge) * (k + .75) / rows
        shrink = 23 * (1 - (k + .75) / rows)
        a, b = x - 9 + shrink, x + wide + 9 - shrink
        while a < b - 6:
            step = dice.uniform(8, 13)
            end = min(a + step, b)
            marks += path(ramp + dice.choice(('', '', '_l', '_d')), f'M{a:.1f},{y - 6:.1f} H{end - 1:.1f} V{y:.1f} q{-(end - a) / 2:.1f},3.4 {-(end - a - 1):.1f},0')
            a = end
    return body, marks


def window(x, y, wide=20, high=22, lit=False):
    """-> frame, glass, flowers, sill."""
    glass = 'amber_l' if lit else 'slate_l'
    frame = box('beam', x - wide / 2 - 2, y - 2, wide + 4, high + 4, 1)
    panes = box(glass, x - wide / 2, y, wide, high) + box('beam', x - .8, y, 1.6, high) + box('beam', x - wide / 2, y + high / 2 - .8, wide, 1.6)
    shutters = ''.join(box('slate_d', a, y - 1, 8, high + 2, 1) for a in (x - wide / 2 - 11, x + wide / 2 + 3))
    sill = box('beam_l', x - wide / 2 - 4, y + high + 2, wide + 8, 4, 1)
    flowers = ''.join(f'<circle class="{("grass_d", "plum_l", "grass_d", "amber_l")[k % 4]}" cx="{x - wide / 2 + k * 3.4:.1f}" cy="{y + high + 1 - k % 2:.1f}" r="2.5"/>'
                      for k in range(int(wide / 3.4) + 1))
    return shutters + frame, panes, flowers, sill


def house(seed, x, wide, eaves, ridge, tiles, open_front=False):
    """-> volumes from back to front, as (drawing, bevel, flat)."""
    dice = random.Random(seed)
    shingles, marks = roof(dice, x, wide, eaves, ridge, tiles)
    chimney = x + wide * dice.choice((.22, .7))
    layers = [(box('slate', chimney, ridge - 12, 14, 30) + box('slate_l', chimney - 2, ridge - 15, 18, 5, 1), 2, False),
              (box('plaster', x, eaves - 4, wide, HEIGHT - eaves + 8), 3, False)]
    storey = eaves + 46 if HEIGHT - eaves > 90 else eaves
    posts = [x, x + wide - 6] + ([x + wide / 2 - 3] if not open_front else [])
    beams = ''.join(box('beam', a, eaves, 6, HEIGHT - eaves) for a in posts)
    beams += box('beam', x - 2, storey - 3, wide + 4, 6)
    for a, side in ((x + 6, 1), (x + wide - 6, -1)):
        beams += path('beam', f'M{a},{storey + 20} l{side * 17},-17 h{side * 6} l{-side * 23},23')
    layers.append((beams, 1.6, False))
    holes = []
    if open_front:
        middle, half = x + wide / 2, wide * .33
        layers.append((path('beam_l', f'M{middle - half - 5},{HEIGHT} V{storey + 30} q0,-20 20,-20 H{middle + half - 15} q20,0 20,20 V{HEIGHT}'), 2, False))
        inside = path('thatch_d', f'M{middle - half},{HEIGHT} V{storey + 30} q0,-15 15,-15 H{middle + half - 15} q15,0 15,15 V{HEIGHT}')
        inside += path('thatch', f'M{middle - half * .6},{HEIGHT} V{storey + 34} q0,-11 11,-11 H{middle + half * .6 - 11} q11,0 11,11 V{HEIGHT}')
        layers.append((inside, 2, True))
        shelf = box('beam_l', middle - half + 3, HEIGHT - 34, half * .8, 3) + box('beam_l', middle + half * .2 - 3, HEIGHT - 40, half * .8, 3)
        for k in range(4):
            shelf += f'<circle class="{("bear_l", "slate_l", "straw", "plum_l")[k]}" cx="{middle - half + 8 + k * 9}" cy="{HEIGHT - 38}" r="3.6"/>'
            shelf += box(('slate', 'bear', 'moss_l', 'cream_d')[k], middle + half * .2 + k * 9, HEIGHT - 48, 6, 8, 1.4)
        layers.append((shelf, 1.4, False))
        holes = [(x + wide * .25, eaves + 12), (x + wide * .75, eaves + 12)] if storey > eaves else []
    else:
        door = x + wide * dice.choice((.26, .74))
        layers.append((path('beam_l', f'M{door - 16},{HEIGHT} V{HEIGHT - 38} q0,-14 16,-14 q16,0 16,14 V{HEIGHT}'), 2, False))
        layers.append((path('slate', f'M{door - 12},{HEIGHT} V{HEIGHT - 37} q0,-11 12,-11 q12,0 12,11 V{HEIGHT}')
                       + f'<circle class="brass" cx="{door + 7}" cy="{HEIGHT - 20}" r="1.6"/>', 2, False))
        holes = [(2 * x + wide - door, HEIGHT - 44)]
        if storey > eaves:
            holes += [(x + wide * .25, eaves + 12), (x + wide * .75, eaves + 12)]
    windows = [''.join(parts) for parts in zip(*(window(a, b, lit=dice.random() < .4) for a, b in holes))]
    layers += zip(windows, (1.4, 1, 1.2, 1.6), (False, True, False, False))
    return layers + [(shingles, 4, False), (marks, 1.2, True)]


def lamp(x):
    post = box('slate_d', x - 1.5, HEIGHT - 62, 3, 62) + box('slate_d', x - 5, HEIGHT - 4, 10, 4, 1) + path('slate_d', f'M{x - 7},{HEIGHT - 76} h14 l-3,-6 h-8')
    return [(post, 1.2, False), (path('amber_l', f'M{x - 6},{HEIGHT - 75} h12 l-2,13 h-8'), 2, False)]


def fence(start, end):
    drawn = box('beam', start, HEIGHT - 20, end - start, 3) + box('beam', start, HEIGHT - 9, end - start, 3)
    return [(drawn + ''.join(path('beam_l', f'M{x},{HEIGHT} V{HEIGHT - 25} l3,-4 3,4 V{HEIGHT}') for x in range(start, end - 5, 9)), 1.2, False)]


def washing(x, y, end, low):
    drawn = f'<path class="beam_s" stroke-width="1" d="M{x},{y} Q{(x + end) / 2},{low + 10} {end},{y + 4}"/>'
    for k, colour in enumerate(('cream', 'slate_l', 'straw', 'plum_l', 'cream')):
        t = (k + .8) / 5.6
        a, b = x + (end - x) * t, y + 4 * t + (low + 6 - y) * 2 * t * (1 - t)
        drawn += path(colour, f'M{a - 5:.1f},{b:.1f} h10 l1,14 q-6,2 -12,0')
    return [(drawn, 1.4, False)]


def picture(layers):
    defs = ''.join(f'<g id="s{k}">{drawn}</g>' for k, (drawn, _, _) in enumerate(layers))
    frame = [Volume((f's{k}', at(0, 0)), bevel=bevel, flat=flat, gain=.7) for k, (_, bevel, flat) in enumerate(layers)]
    (drawn,), _ = draw(defs, [frame], (0, -4, WIDTH, HEIGHT + 4), 1, outline=False)
    return drawn


def street():
    """House by house, or there would be too many layers for one drawing."""
    drawn = picture(fence(0, 26) + fence(214, 262) + fence(440, 486) + fence(676, 700) + washing(212, 66, 264, 84))
    for part in (house(3, 26, 188, 62, 20, 'rosetile'), house(5, 262, 178, 54, 14, 'slate', open_front=True),
                 house(8, 486, 190, 76, 30, 'thatch'), lamp(238) + lamp(463)):
        drawn.alpha_composite(picture(part))
    return drawn


if __name__ == '__main__':
    strip.save('level', 'spr_house', [street()], (0, 4), (292, 60, 410, HEIGHT))
    print('level/spr_house', flush=True)
