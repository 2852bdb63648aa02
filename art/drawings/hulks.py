"""Balor, the fire hulk: a walking furnace."""
from math import pi, sin

from art import Volume, at, face, parts, sprite
from outlines import Sketch, outline
from rigs import biped, walking

PARTS = parts('hulks')
UP = 32
BUILD = dict(neck=(10, -27), near_shoulder=(-13, -21), far_shoulder=(15, -21), near_hip=-5, far_hip=6, thigh=12, shin=11,
             upper_arm=13, forearm=13)


def balor(t, look='f_face', roar=0, stun=0):
    pose = walking(t, 13)
    x, y = pose['hip']
    swing = sin(2 * pi * t)
    pose.update(hip=(x - 5 - 3 * roar, y), lean=8 - 16 * roar - 14 * stun, head=-4 - 4 * roar + 8 * stun,
                near_hand=(-12 + 9 * swing - 4 * roar, -15 - 12 * roar - 6 * stun),
                far_hand=(17 - 9 * swing + 4 * roar, -16 - 14 * roar - 8 * stun))
    if stun:
        pose.update(near_foot=(-12, 0, 0), far_foot=(12, -1, -12))
    body = biped(prefix='f_', build=BUILD, **pose)
    head = at(*body.neck, pose['head'])
    return [body.far_arm, body.far_leg, body.near_leg, Volume(('f_horn', at(*body.on_head(10, -10), 64, -1, 1)), dark=.6, bevel=2),
            Volume(('f_torso', body.torso), bevel=11), face(('f_grate', body.torso), ('f_bars', body.torso)),
            Volume(('f_head', head), bevel=6), face((look, head)),
            Volume(('f_horn', at(*body.on_head(-5, -9), pose['head'])), bevel=2.5), body.near_arm]


def fire(count=8):
    """One blaze behind him, in step with his own pictures: its tongues climb, and sparks fly off."""
    sketch, frames = Sketch(PARTS), []
    roots = ((-23, 16, 20), (-23, -2, 25), (-15, -14, 25), (-3, -17, 25), (9, -16, 26), (20, -7, 25), (25, 10, 22))

    def blaze(colour, size, t):
        shapes = [(colour, outline([(-12 * size, 29), (-25 * size, 17), (-23 * size, -8), (0, -22 * size), (25 * size, -6),
                                    (27 * size, 16), (14 * size, 29)]))]
        for k, (x, y, high) in enumerate(roots):
            late = 2 * pi * (t + .38 * k)
            high *= size * (.86 + .16 * sin(late))
            spine = [(x * size + x * .1 * up + 3.4 * up * sin(5 * up - late), y - high * up, 7.4 * size * (1 - up)**.8)
                     for up in (0, .25, .5, .75)]
            tip = x * size + x * .1 + 3.4 * sin(5 - late), y - high, 0
            shapes.append((colour, outline([(a - half, b) for a, b, half in spine] + [tip]
                                           + [(a + half, b) for a, b, half in spine[::-1]] + [(x * size, y + 8)])))
        return sketch.add(*shapes), at(0, 0)

    for i in range(count):
        sparks = []
        for k, (x, y) in enumerate(((-26, -24), (-10, -34), (27, -26))):
            age = (i / count + .37 * k) % 1
            a, b, size = x + 2 * sin(6 * age + k), y - 9 * age, 1.9 * (1.15 - age)
            sparks.append(('fire_l', outline([(a, b - 2.2 * size, 0), (a + size, b), (a, b + size), (a - size, b)])))
        frames.append([Volume(blaze('fire_d', 1, i / count), (sketch.add(*sparks), at(0, 0)), flat=True),
                       face(blaze('fire', .92, i / count)), face(blaze('fire_l', .79, i / count)),
                       face(blaze('fire_ll', .62, i / count))])
    return sketch.defs, frames


if __name__ == '__main__':
    box = (-20, -24, 20, UP)
    for name, frames, speed in (
            ('spr_firehulk', [balor(i / 8) for i in range(8)], .4),
            ('spr_firehulkattack', [balor(i / 8, 'f_face_roar', roar) for i, roar in enumerate((.5, 1, .9, .4))], .5),
            ('spr_firehulkhurt', [balor(0, 'f_face_hurt', stun=stun) for stun in (.9, 1, 1.1, 1)], .25)):
        sprite('enemies', name, PARTS, frames, up=UP, box=box, speed=speed, scale=1)
    sprite('enemies', 'spr_magicfire', *fire(), box=box, speed=.4, scale=1)
