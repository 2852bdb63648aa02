"""The colossus, the sixth boss, and its missiles."""
from math import pi, sin

from art import Volume, at, face, parts, sprite
from rigs import biped, walking_foot

PARTS = parts('colossus')
UP = 64
BUILD = dict(neck=(8, -60), near_shoulder=(-31, -50), far_shoulder=(38, -50), near_hip=-14, far_hip=16, thigh=22, shin=22,
             upper_arm=30, forearm=36, ankle=7)


def keep(near_foot=(-16, 0, 0), far_foot=(18, 0, 0), hip=(0, -44), lean=2, near=(-44, -46), far=(56, -46), rack=0, wave=0, dust=0, head=0):
    """rack: whether his forward arm carries the box of missiles."""
    body = biped(prefix='c_', build=BUILD, hip=hip, lean=lean, head=lean + head, near_foot=near_foot, far_foot=far_foot, near_hand=near,
                 far_hand=far, near_elbow=-1, far_elbow=-1)
    tower = at(*body.neck, lean + head)
    frame = [body.far_arm, body.far_leg, body.near_leg, Volume(('c_flag', at(*body.on_head(-18, -24), lean - 6 + 8 * wave, 1 + .1 * wave, 1)), bevel=2),
             Volume(('c_head', tower), bevel=7), face(('c_face', tower)), Volume(('c_torso', body.torso), bevel=12),
             face(('c_torso_marks', body.torso))]
    if rack:
        frame.append(Volume(('c_rack', at(far[0] + 4, far[1] - 2, lean)), bevel=3))
    frame.append(body.near_arm)
    if dust:
        frame.append(Volume(*(('c_dust', at(x * (.6 + dust), -4 - 9 * dust * (k % 3), 0, size, size))
                              for k, x in enumerate((-50, -34, -18, 18, 40, 62, 80, 96))
                              for size in [(9 - 2 * (k % 3)) * (1.15 - dust)]), bevel=4))
    return frame


def walk():
    frames = []
    for i in range(10):
        t = i / 10
        step, swing = sin(4 * pi * t), sin(2 * pi * t)
        near, far = walking_foot(t, 18, 12), walking_foot(t + .5, 18, 12)
        frames.append(keep((near[0] - 12, near[1], near[2] * .5), (far[0] + 14, far[1], far[2] * .5), (0, -44 + 1.6 * step), 2 + 2 * swing,
                           (-40 + 16 * swing, -44), (52 - 16 * swing, -46), wave=swing))
    return frames


def slam():
    """Both fists go up for ten pictures; on the eleventh the ground shakes."""
    frames = []
    for i in range(14):
        if i < 10:
            up = min(1, i / 6)
            shake = 1.2 * (-1) ** i if i > 6 else 0
            frames.append(keep(hip=(-4 * up, -43), lean=-2 - 10 * up, near=(-44 + 40 * up + shake, -46 - 76 * up), far=(56 + 2 * up + shake, -46 - 78 * up),
                               head=4 * up, wave=up))
        else:
            age = (i - 10) / 4
            frames.append(keep((-24, 0, 0), (28, 0, 0), (8, -37 - 4 * age), 24 - 8 * age, (54 - 10 * age, -14 - 8 * age), (78 - 8 * age, -16 - 8 * age),
                               head=-10, wave=-1 + age, dust=.25 + .7 * age))
    return frames


def missiles():
    frames = []
    for i in range(8):
        kick = 1 if i % 4 == 0 else .4 if i % 4 == 1 else 0
        frames.append(keep(hip=(-3 * kick, -44), lean=-4 - 2 * kick, near=(-38, -50), far=(86 - 6 * kick, -112), rack=1, wave=sin(2 * pi * i / 8)))
    return frames


if __name__ == '__main__':
    tower = (-46, -82, 46, UP)
    for name, frames, speed in (('spr_boss4', walk(), .34), ('spr_boss4swing', slam(), .5), ('spr_boss4missile', missiles(), .25)):
        sprite('bosses', name, PARTS, frames, up=UP, box=tower, speed=speed, scale=1)
