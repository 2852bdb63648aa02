"""The props of every art set, standing in their cell. What burns, blows or sways has a few pictures."""
import re
from math import pi, sin

from art import Volume, at, parts, sprite

PARTS = parts('decorations')


def bent(aside, foot, high=1.):
    """Leans what stands on that height, and stretches it."""
    return f'matrix(1 0 {-aside:.3f} {high:.3f} {foot * aside:.3f} {foot * (1 - high):.3f})'


def swaying(aside):
    return [bent(aside * sin(2 * pi * k / 6 + .4), 33) for k in range(6)]


def burning(foot):
    return [bent(aside, foot, high) for aside, high in ((.1, 1), (-.05, 1.13), (.04, .9), (-.12, 1.05), (.02, 1.16), (-.03, .94))]


def flying(pole):
    waves = [(.16 * sin(2 * pi * k / 6 + .4), 1 - .1 * sin(4 * pi * k / 6 + .4)) for k in range(6)]
    return [f'matrix({long:.3f} {dip:.3f} 0 1 {pole * (1 - long):.3f} {-pole * dip:.3f})' for dip, long in waves]


MOVES = {   # the parts that move, where they are in each picture, and pictures a game frame
    'deco1four': ('1234', swaying(.09), .07),
    'deco4four': ('5', flying(17), .12),
    'deco5two': ('123', swaying(.07), .06),
    'deco6four': ('3', burning(-10), .14),
    'deco8three': ('2', burning(11), .14),
    'deco12four': ('3', [f'rotate({18 * k} 16 17)' for k in range(5)], .2),
}


def volumes(name, defs=PARTS, move=None):
    """The parts called NAME.1, NAME.2 ... as volumes; see the drawing for the letters."""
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
