"""Everything that enemies shoot and throw, in the one hostile colour; and the leaf that heals the ent."""
from math import cos, pi, sin

from art import FIGURE, Volume, at, face, parts, sprite

PARTS = parts('missiles')


def show(family, name, frames, box, speed=1.0, **more):
    sprite(family, name, PARTS, frames, box=box, speed=speed, **{'scale': 1, **more})


def goo():
    """What Zave spits: slime with a teacup in it."""
    frames = []
    for i in range(4):
        wave = .08 * sin(2 * pi * i / 4)
        place = at(0, 0, 0, 1 + wave, 1 - wave)
        frames.append([Volume(('mi_goo', place), bevel=6), face(('mi_cup', at(1, 1, 90 * i)), ('mi_goo_marks', place))])
    return frames


def bolt():
    """The last picture is the burst on impact."""
    flying = [[Volume(('mi_bolt', place), flat=True), face(('mi_bolt_hot', place))]
              for place in (at(0, 0), at(0, 0, 0, 1.12, .86), at(0, 0, 0, .94, 1.1))]
    return flying + [[Volume(('mi_burst', at(0, 0)), flat=True), face(('mi_burst_hot', at(0, 0)))]]


def seeker():
    return [[face(('mi_fire', at(-8, 0, 0, 1 + .4 * (i % 2), 1))), Volume(('mi_seeker_fins', at(0, 0)), bevel=2),
             Volume(('mi_seeker', at(0, 0)), bevel=4), face(('mi_seeker_eye', at(0, 0)))] for i in range(2)]


def beam():
    return [[Volume(('mi_beam', at(0, 0)), flat=True, see_through=.05), Volume(('mi_beam_core', at(0, 0)), flat=True, see_through=.05),
             Volume(('mi_beam_hot', at(0, 0)), flat=True, see_through=.05)]]


def rocket(fire, tail, fins, body, bevel):
    return [[face((fire, at(tail, 0, 0, long, 1))), Volume((fins, at(0, 0)), bevel=bevel * .6), Volume((body, at(0, 0)), bevel=bevel)]
            for long in (1, 1.4)]


def fireball(count=6):
    frames = []
    for i in range(count):
        tongues = []
        for k in range(7):
            angle = 2 * pi * (k / 7 + i / count / 7)
            size = .34 + .1 * sin(2 * pi * (i / count + .43 * k))
            tongues.append(('mi_flame', at(6 * cos(angle), 6 * sin(angle), angle * 180 / pi + 90, size, size)))
        frames.append([Volume(*tongues, ('mi_ball', at(0, 0)), bevel=3, gain=.5), face(('mi_ball_hot', at(0, 0)))])
    return frames


def comet():
    return [[Volume(('mi_comet', place), bevel=4, gain=.5), face(('mi_comet_hot', place))]
            for place in (at(0, 0), at(0, 0, 0, 1.1, .88)) * 2]


if __name__ == '__main__':
    bullet = [[Volume(('mi_bullet', at(0, 0)), bevel=1.6, gain=.4), face(('mi_bullet_hot', at(0, 0)))]]
    for name in ('spr_enemybullet', 'spr_enemybullet2', 'spr_enemybullet3', 'spr_shieldshooterbullet'):
        show('enemies', name, bullet, (-4, -2, 4, 2))
    small = rocket('mi_rocket_fire', -8, 'mi_rocket_fins', 'mi_rocket_body', 2.5)
    show('enemies', 'spr_robowarriorbullet', small, (-6, -2, 8, 2), .3, scale=.8)
    show('enemies', 'spr_enemyrocket', small, (-8, -3, 10, 3), .3)
    large = rocket('mi_missile_fire', -10, 'mi_missile_fins', 'mi_missile', 3.4)
    show('enemies', 'spr_minicolossusmissile', large, (-6, -2, 8, 2), .3, scale=.62)
    show('bosses', 'spr_colossusmissile', large, (-10, -4, 13, 4), .3)
    show('enemies', 'spr_bomberbomb', [[Volume(('mi_bomb', at(0, 0)), bevel=4), face(('mi_bomb_mark', at(0, 0)))]], (-5, -5, 5, 5))
    show('enemies', 'spr_firehulkflame', fireball(), (-7, -7, 7, 7), .3)
    show('enemies', 'spr_bone', [[Volume(('mi_bone', at(0, 0)), bevel=1.6)]], (-5, -3, 5, 3), scale=FIGURE)
    show('enemies', 'spr_trident', [[Volume(('mi_trident', at(-3, 0)), bevel=1.2, gain=.6)]], (-10, -2, 12, 2), scale=.7)
    show('bosses', 'spr_fireprojectile', comet(), (-8, -5, 8, 5), .3, scale=.9)
    # Its origin is at the blunt end. Otherwise the topmost ones would break on the lid of the hive.
    show('bosses', 'spr_boss5projectile', [[Volume(('mi_sting', at(1.5, 0)), bevel=1.6)]], (-13, -3, 3, 3), scale=1.3)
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
