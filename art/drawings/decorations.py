"""The props of every art set, standing in their cell. Anything that burns, blows or sways has several pictures."""
import re
from math import pi, sin

from art import Volume, at, parts, sprite

PARTS = parts('decorations')


def bent(aside, foot, high=1.):
    """Leans whatever stands at that height, and stretches it."""
    return f'matrix(1 0 {-aside:.3f} {high:.3f} {foot * aside:.3f} {foot * (1 - high):.3f})'


def swaying(aside, foot=33):
    return [bent(aside * sin(2 * pi * k / 6 + .4), foot) for k in range(6)]


def burning(foot):
    return [bent(aside, foot, high) for aside, high in ((.1, 1), (-.05, 1.13), (.04, .9), (-.12, 1.05), (.02, 1.16), (-.03, .94))]


def flying(pole):
    waves = [(.16 * sin(2 * pi * k / 6 + .4), 1 - .1 * sin(4 * pi * k / 6 + .4)) for k in range(6)]
    return [f'matrix({long:.3f} {dip:.3f} 0 1 {pole * (1 - long):.3f} {-pole * dip:.3f})' for dip, long in waves]


def hanging(x, y, angle):
    return [f'rotate({angle * sin(2 * pi * k / 6 + .4):.2f} {x} {y})' for k in range(6)]


def pulsing(x, y, *sizes):
    return [f'translate({x} {y}) scale({size}) translate({-x} {-y})' for size in sizes]


def rising(*ways):
    return [f'translate({aside} {-up})' for aside, up in ways]


MOVES = {   # the parts that move, where they are in each picture, and pictures per game frame
    'deco1one': ('23', swaying(.05), .05),
    'deco1four': ('1234', swaying(.09), .07),
    'deco2three': ('1', swaying(.16, 19), .06),
    'deco2four': ('345', hanging(25.8, -5, 6), .06),
    'deco3one': ('234', swaying(.06), .05),
    'deco3two': ('3', pulsing(16, 17, 1, .9, 1.04, .96, 1.1, .86), .1),
    'deco3three': ('4', pulsing(16, 13, 1, 1.05, 1.1, 1.12, 1.08, 1.03), .05),
    'deco4three': ('23', swaying(.03), .05),
    'deco4four': ('5', flying(17), .12),
    'deco5two': ('123', swaying(.07), .06),
    'deco5four': ('345', swaying(.07, -10), .05),
    'deco6four': ('3', burning(-10), .14),
    'deco7one': ('4', rising((0, 0), (.8, .6), (1.6, 0), (2.4, -.6)), .12),
    'deco7two': ('3', rising((0, 0), (-.3, .6), (-.6, 1.2), (-.3, 1.6), (0, 1), (.2, .4)), .08),
    'deco7three': ('4', pulsing(16, -4, 1, .8, 1.15, .7, 1.1, .9), .15),
    'deco8three': ('2', burning(11), .14),
    'deco9three': ('23', swaying(.05), .05),
    'deco12one': ('4', [bent(0, 0, high) for high in (1, 1.1, 1.25, 1.4, 1.2, .95)], .06),
    'deco12four': ('3', [f'rotate({18 * k} 16 17)' for k in range(5)], .2),
}


def volumes(name, defs=PARTS, move=None):
    """The parts called NAME.1, NAME.2 ... as volumes; decorations.svg explains the letters."""
    drawn = []
    for part, number, kind in re.findall(rf'id="({name}\.(\d+)([fs]?))"', defs):
        place = move if move and number in MOVES[name][0] else at(0, 0)
        if kind == 'f':
            drawn.append(Volume((part, place), flat=True, line=False, shadow=False))
        else:
            drawn.append(Volume((part, place), bevel=5 if kind == 's' else 2.4))
    return drawn


if __name__ == '__main__':
    for name in dict.fromkeys(re.findall(r'id="(deco\w+)\.', PARTS)):
        set_number = re.search(r'\d+', name)[0]
        _, moves, speed = MOVES.get(name, ('', [None], 1))
        sprite(f'set{set_number}', f'spr_{name}', PARTS, [volumes(name, move=it) for it in moves], box=(0, 0, 32, 32),
               speed=speed, scale=1)
