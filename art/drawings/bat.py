"""Rabid bat: sleeps under the ceiling, shrieks, swoops down."""
from math import pi, sin

from art import Volume, at, face, parts, sprite, turned
from outlines import Sketch, outline


def wing(sketch, x, y, lift, fold, side):
    """lift: degrees that the arm rises; fold: 0 spread .. 1 drawn in."""
    arm, hand = 14, 19 - 7 * fold
    ex, ey = turned(arm, 0, -lift)
    angle = -lift * .5 + 30 + 40 * fold
    tip = (ex + turned(hand, 0, angle)[0], ey + turned(hand, 0, angle)[1])
    mid = (ex + turned(hand * .95, 0, angle + 34)[0], ey + turned(hand * .95, 0, angle + 34)[1])
    low = (ex + turned(hand * .9, 0, angle + 72)[0], ey + turned(hand * .9, 0, angle + 72)[1])
    root = (1, 11)

    def hollow(a, b, deep):
        return ((a[0] + b[0]) / 2 * (1 - deep) + ex * deep, (a[1] + b[1]) / 2 * (1 - deep) + ey * deep)

    def put(*points):
        return [(x + side * p[0], y + p[1], *p[2:]) for p in points]

    skin = outline(put((0, -2, 0), (ex, ey - 1.4, 0), (*tip, 0), hollow(tip, mid, .3), (*mid, 0), hollow(mid, low, .3),
                       (*low, 0), hollow(low, root, .2), (*root, 0)))
    bones = [('bat_l_s 1.6', outline(put((0, 0, 0), (ex, ey, 0), (*tip, 0)), closed=False)),
             ('bat_l_s 1', outline(put((ex, ey, 0), (*mid, 0)), closed=False)),
             ('bat_l_s 1', outline(put((ex, ey, 0), (*low, 0)), closed=False))]
    return Volume((sketch.add(('bat_d', skin), *bones), at(0, 0)), bevel=3)


def bat(sketch, lift, fold, y=0, tilt=0, eyes='bat_face', mouth='bat_mouth', ears=0):
    """Head and body hang below 0,0."""
    x, y = 0, y + 22
    return [wing(sketch, x - 5, y + 3, lift, fold, -1), wing(sketch, x + 5, y + 3, lift, fold, 1),
            Volume(('bat_body', at(x, y + 5, tilt)), bevel=5),
            Volume(('bat_ear', at(x - 5, y - 7, tilt - 14 - ears)), bevel=3),
            Volume(('bat_ear', at(x + 5, y - 7, tilt + 14 + ears, -1, 1)), bevel=3),
            Volume(('bat_head', at(x, y, tilt)), bevel=6), face((eyes, at(x, y, tilt)), (mouth, at(x, y, tilt)))]


def fly(sketch):
    frames = []
    for i in range(8):
        beat = 2 * pi * i / 8
        frames.append(bat(sketch, 6 + 46 * sin(beat), .25 + .35 * sin(beat + 2.2), 2.6 * sin(beat + 2.6),
                          3 * sin(beat), ears=5 * sin(beat + 2)))
    return frames


def reel(sketch):
    return [bat(sketch, -30 + 6 * sway, .5, sway, 10 * sway, 'bat_eyes_hurt', ears=24) for sway in (-1, 0, 1, 0)]


def asleep(sketch):
    """Hangs wrapped in its wings; the ceiling is at 0."""
    frames = []
    for i in range(8):
        breath = sin(2 * pi * i / 8)
        wide = 11.6 + .7 * breath
        wrap = outline([(-4, 4), (-wide, 14), (-wide + 1, 26), (-6, 33, 0), (-2, 30), (0, 33.6, 0), (2, 30), (6, 33, 0),
                        (wide - 1, 26), (wide, 14), (4, 4)])
        seam = outline([(0, 6, 0), (1.4, 16), (0, 30, 0)], closed=False)
        head = at(0, 37 + breath * .6, 180)
        frames.append([Volume(('bat_foot', at(-3, 2.6)), ('bat_foot', at(3, 2.6)), bevel=1.5),
                       Volume(('bat_ear', at(-5, 43 + breath * .6, 180 + 16, -1, .8)), bevel=3),
                       Volume(('bat_ear', at(5, 43 + breath * .6, 180 - 16, 1, .8)), bevel=3),
                       Volume(('bat_head', head), bevel=6),
                       face(('bat_eyes_shut', head), ('bat_mouth_shut', head)),
                       Volume((sketch.add(('bat_d', wrap), ('bat_l_s 1.2', seam)), at(0, 0)), bevel=6)])
    return frames


if __name__ == '__main__':
    spread, wrapped = (-11, 4, 11, 26), (-10, 1, 10, 31)
    for name, pose, box, speed in (('spr_batfly', fly, spread, .4), ('spr_batdamage', reel, spread, .25),
                                   ('spr_batawake', lambda sketch: [bat(sketch, 52, 0, ears=10)], spread, 1),
                                   ('spr_bat', asleep, wrapped, .08)):
        sketch = Sketch(parts('bat'))
        frames = pose(sketch)
        sprite('enemies', name, sketch.defs, frames, box=box, speed=speed)
