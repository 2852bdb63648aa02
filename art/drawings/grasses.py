"""Tufts on wild ground, which bend in the wind and where the hero walks. They stand on 0,0."""
import random

from art import Volume, at, sprite

GROWS = {1: ('grass', 'white'), 2: ('straw', None), 3: ('lichen', 'fglow'), 9: ('maple', 'plum')}


def blades(dice, colour, count, high):
    drawn = ''
    for k in range(count):
        foot = (k - (count - 1) / 2) * 1.9
        tip, long = foot * 1.7 + dice.uniform(-1, 1), high * dice.uniform(.7, 1) * (1.1 - .08 * abs(foot))
        shade = ('', '_l', '_d')[k % 3]
        drawn += f'<path class="{colour}{shade}" d="M{foot - 1.1:.1f},1.6 Q{foot - .6:.1f},{-long * .6:.1f} {tip:.1f},{-long:.1f} Q{foot + .9:.1f},{-long * .5:.1f} {foot + 1.1:.1f},1.6Z"/>'
    return drawn


def bloom(colour, x, high):
    petals = ''.join(f'<circle class="{colour}" cx="{x + a}" cy="{b - high}" r="1.1"/>' for a, b in ((0, -1.3), (1.3, -.2), (.8, 1.2), (-.8, 1.2), (-1.3, -.2)))
    return f'{petals}<circle class="amber" cx="{x}" cy="{-high}" r=".8"/>'


if __name__ == '__main__':
    for number, (cover, flower) in GROWS.items():
        dice = random.Random(number)
        defs, frames = '', []
        for variant, (count, high) in enumerate(((4, 8), (6, 9.5), (5, 7))):
            defs += f'<g id="t{variant}">{blades(dice, cover, count, high)}</g>'
            frames.append([Volume((f't{variant}', at(0, 0)), bevel=1.2)])
        if flower:
            defs += f'<g id="flower">{bloom(flower, .6, 7.8)}</g>'
            frames[2].append(Volume(('flower', at(0, 0)), bevel=1, shadow=False))
        sprite(f'set{number}', f'spr_tuft{number}', defs, frames, speed=0, scale=1)
