"""What bosses throw, and the leaf that heals the ent."""
from math import pi, sin

from art import Volume, at, face, parts, sprite

PARTS = parts('missiles')


def show(family, name, frames, box, speed=1.0, **more):
    sprite(family, name, PARTS, frames, box=box, speed=speed, **{'scale': 1, **more})


def goo():
    """Zave returns the tea service."""
    frames = []
    for i in range(4):
        wave = .08 * sin(2 * pi * i / 4)
        place = at(0, 0, 0, 1 + wave, 1 - wave)
        frames.append([Volume(('mi_goo', place), bevel=6), face(('mi_cup', at(1, 1, 90 * i)), ('mi_goo_marks', place))])
    return frames


def bolt():
    """The last picture is the burst that a hit leaves."""
    flying = [[Volume(('mi_bolt', place), flat=True), face(('mi_bolt_hot', place))]
              for place in (at(0, 0), at(0, 0, 0, 1.12, .86), at(0, 0, 0, .94, 1.1))]
    return flying + [[Volume(('mi_burst', at(0, 0)), flat=True), face(('mi_burst_hot', at(0, 0)))]]


def seeker():
    return [[face(('mi_fire', at(-8, 0, 0, 1 + .4 * (i % 2), 1))), Volume(('mi_seeker_fins', at(0, 0)), bevel=2),
             Volume(('mi_seeker', at(0, 0)), bevel=4), face(('mi_seeker_eye', at(0, 0)))] for i in range(2)]


def beam():
    return [[Volume(('mi_beam', at(0, 0)), flat=True, see_through=.55), Volume(('mi_beam_core', at(0, 0)), flat=True, see_through=.3),
             Volume(('mi_beam_hot', at(0, 0)), flat=True, see_through=.05)]]


if __name__ == '__main__':
    show('bosses', 'spr_bigcarlprojectile', goo(), (-10, -8, 12, 8), .2)
    show('bosses', 'spr_smallcarlprojectile', goo(), (-10, -8, 12, 8), .2, lines=1.6)
    show('bosses', 'spr_boss3projectile', [[Volume(('mi_web', at(0, 0, 0, 1, high)), bevel=3), face(('mi_web_lines', at(0, 0)))]
                                           for high in (1, .92, 1, 1.08)], (-7, -6, 8, 6), .25)
    show('bosses', 'spr_finalbosslaser', bolt(), (-8, -2, 8, 2), .3, density=8, lines=.5)
    show('bosses', 'spr_finalbossplatformmissile', [[Volume(('mi_spike', at(0, 0)), bevel=1.2)]], (-5, -2, 7, 2), density=8, lines=.4)
    show('bosses', 'spr_finalbossprojectile', seeker(), (-8, -5, 11, 5), .3)
    show('bosses', 'spr_boss7missile', beam(), (0, -1, 17, 1), density=8, outline=False)
    show('enemies', 'spr_minihovershipmissile', beam(), (0, -1, 4, 1), density=16, outline=False, scale=.23)
    show('effects', 'spr_enthealth', [[Volume(('mi_leaf', at(0, 0)), bevel=4), face(('mi_plus', at(-.4, -.4)))]], (-10, -10, 10, 10), lines=2)
