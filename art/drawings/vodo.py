"""Vodo, the bear at Wren's side, who fights for her once."""
from math import cos, pi, sin

from art import Volume, at, face, parts, sprite
from rigs import biped, cycle, planted

PARTS = parts('vodo')
BUILD = dict(neck=(2, -20), near_shoulder=(-8, -14.5), far_shoulder=(10, -15), near_hip=-6,
             far_hip=6, thigh=6, shin=5.4, upper_arm=8.6, forearm=8.4, ankle=3)
BOX = (-10, 2, 10, 28)


def vodo(look='face', mouth='mouth', scarf=0, streak=None, **pose):
    body = biped(build=BUILD, **pose)
    swish = [
        Volume(('streak', at(*body.on_torso(4, -6), streak[0], streak[1], 1)), flat=True,
               line=False, shadow=False, see_through=streak[2])
    ] if streak else []
    return [
        body.far_arm, body.far_leg,
        Volume(('scarf_end', at(*body.on_torso(-9, -17), 24 + scarf))),
        Volume(('bob', at(*body.on_torso(-15.4, 1)))),
        Volume(('body', body.torso), bevel=9), body.near_leg,
        Volume(('ear', at(*body.on_head(9, -25))), dark=1, bevel=3),
        Volume(('head', body.head), bevel=7, gain=.85),
        face((look, body.head), (mouth, body.head), ('nose', body.head)),
        Volume(('ear', at(*body.on_head(-7.4, -24))), bevel=3),
        Volume(('scarf', body.torso), bevel=3), body.near_arm, *swish
    ]


def idle(count=10):
    frames = []
    for i in range(count):
        breath = .5 - .5 * cos(2 * pi * i / count)
        frames.append(
            vodo(hip=(-1, -12.6 + .5 * breath), nod=(0, .9 * breath), near_foot=(-8, 0, 0),
                 far_foot=(6, 0, 0), near_hand=(-8 - .5 * breath, -12 + breath),
                 far_hand=(15, -14 + breath), far_elbow=1, scarf=4 * sin(2 * pi * i / count - 1),
                 look='face_blink' if i == count - 2 else 'face'))
    return frames


FOOT = cycle((0, *planted(10, -12)), (.083, *planted(0)), (.167, *planted(-10, 26)),
             (.34, -15, -7, 62), (.55, -6, -9, 44), (.8, 10, -6, -8))


def run(count=12):
    frames = []
    for i in range(count):
        phase = i / count
        bounce, swing = cos(4 * pi * (phase - .12)), cos(2 * pi * phase)
        frames.append(
            vodo(hip=(-2, -13.4 + 1.6 * bounce), lean=14, head=-4,
                 nod=(0, .8 * sin(4 * pi * phase)), near_foot=FOOT(phase),
                 far_foot=FOOT(phase + .5), near_hand=(-2 - 12 * swing, -17 - 3 * abs(swing)),
                 far_hand=(16 + 9 * swing, -18 - 3 * abs(swing)), near_elbow=-1, far_elbow=-1,
                 scarf=46 + 12 * sin(4 * pi * phase - .8)))
    return frames


def jump(count=4):
    frames = []
    for i in range(count):
        wave = sin(2 * pi * i / count)
        frames.append(
            vodo(hip=(0, -15), lean=4, near_foot=(-11, -4, 34), far_foot=(10, -6, 4),
                 near_hand=(-19, -36 + wave), far_hand=(22, -38 - wave), near_elbow=1, far_elbow=1,
                 scarf=30 + 14 * wave, mouth='roar'))
    return frames


def hurt(count=3):
    frames = []
    for shake in (0, 1.6, -1)[:count]:
        frames.append(
            vodo(hip=(-1 + shake, -12.6), lean=-14 + 2 * shake, head=10, near_foot=(-8, 0, 0),
                 far_foot=(9, -2.5, -20), near_hand=(-16, -16), far_hand=(20, -30), far_elbow=1,
                 scarf=-20, look='face_wince', mouth='roar'))
    return frames


def attack():
    """Nine pictures for the nine frames of a swipe."""
    steps = [
        dict(hip=(-2, -12.6), lean=-8, near_hand=(-2, -44), streak=(-40, .8, .55)),
        dict(hip=(1, -12.2), lean=6, near_hand=(18, -38), streak=(-14, .95, .2)),
        dict(hip=(3, -11.6), lean=16, near_hand=(25, -22), streak=(6, 1, .1)),
        dict(hip=(4, -11.4), lean=20, near_hand=(20, -10), streak=(20, 1, .4)),
        dict(hip=(4, -11.4), lean=20, near_hand=(17, -7), streak=(26, 1, .7)),
        dict(hip=(4, -11.4), lean=20, near_hand=(16, -7)),
        dict(hip=(3, -11.6), lean=16, near_hand=(13, -8)),
        dict(hip=(2, -12), lean=10, near_hand=(6, -9)),
        dict(hip=(0, -12.4), lean=4, near_hand=(-3, -11))
    ]
    return [
        vodo(near_foot=(-11, 0, 0), far_foot=(11, 0, 0), far_hand=(6, -13), near_elbow=1,
             scarf=10 + 6 * k, look='face_keen', mouth='roar', **step)
        for k, step in enumerate(steps)
    ]


def swipe():
    """Claw marks in the air, which the game shows at twice this size."""
    steps = [(-4, .5, .1), (-1, .85, 0), (0, 1, 0), (.5, 1.02, .2), (1, 1.04, .45),
             (1.5, 1.06, .65), (2, 1.08, .85)]
    return [[Volume(('claw', at(0, y, 0, 1, high)), flat=True, see_through=clear or .01)]
            for y, high, clear in steps]


if __name__ == '__main__':

    def bear(name, frames, speed, large=1):
        sprite('hero', name, PARTS, frames, up=28, box=BOX, speed=speed, large=large)

    bear('spr_beraidle', idle(), .14, large=3)
    bear('spr_berarun', run(), .6)
    bear('spr_berajump', jump(), .2)
    bear('spr_berahurt', hurt(), .25)
    bear('spr_beraattack', attack(), 1)
    sprite('hero', 'spr_berahitbox', PARTS, swipe(), box=(-12, -12, 12, 12), speed=1, outline=False)
