"""Balor, the fire hulk: a walking furnace. And what he spits."""
from math import cos, pi, sin

from art import Volume, at, face, parts, sprite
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
    """Burns behind and around him, in step with his own pictures."""
    frames = []
    for i in range(count):
        tongues, hearts = [], []
        for k, (x, y, size) in enumerate(((-20, 4, 1.2), (-12, -10, 1.5), (-2, -18, 1.3), (9, -16, 1.4), (19, -8, 1.2), (23, 6, 1),
                                          (-23, 18, 1), (25, 19, .9), (-8, -22, .9), (14, -20, .9))):
            lick = 1 + .3 * sin(2 * pi * (i / count + .37 * k))
            place = at(x, y, 12 * sin(2 * pi * (i / count + .21 * k)) + x * .5, size, size * lick)
            tongues.append(('f_flame', place))
            hearts.append(('f_flame_hot', place))
        frames.append([Volume(*tongues, bevel=3, gain=.5), face(*hearts)])
    return frames


def ball(count=6):
    frames = []
    for i in range(count):
        tongues = []
        for k in range(7):
            angle = 2 * pi * (k / 7 + i / count / 7)
            size = .34 + .1 * sin(2 * pi * (i / count + .43 * k))
            tongues.append(('f_flame', at(6 * cos(angle), 6 * sin(angle), angle * 180 / pi + 90, size, size)))
        frames.append([Volume(*tongues, ('f_ball', at(0, 0)), bevel=3, gain=.5), face(('f_ball_hot', at(0, 0)))])
    return frames


if __name__ == '__main__':
    box = (-20, -24, 20, UP)
    for name, frames, speed in (
            ('spr_firehulk', [balor(i / 8) for i in range(8)], .4),
            ('spr_firehulkattack', [balor(i / 8, 'f_face_roar', roar) for i, roar in enumerate((.5, 1, .9, .4))], .5),
            ('spr_firehulkhurt', [balor(0, 'f_face_hurt', stun=stun) for stun in (.9, 1, 1.1, 1)], .25)):
        sprite('enemies', name, PARTS, frames, up=UP, box=box, speed=speed, scale=1)
    sprite('enemies', 'spr_magicfire', PARTS, fire(), box=box, speed=.4, scale=1)
    sprite('enemies', 'spr_firehulkflame', PARTS, ball(), box=(-7, -7, 7, 7), speed=.3, scale=1)
