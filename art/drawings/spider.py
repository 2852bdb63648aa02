"""Jumping spider: sits and watches with lamp eyes, then comes flying, all legs spread."""
from math import pi, sin

from art import Volume, at, face, parts, sprite, turned
from rigs import two_bones
from outlines import Sketch, curve, tube

BOX = (-15, -5, 15, 14)
HIPS = (8, 3, -4, -8)                   # from the head's middle, front leg first
STAND = (33, 21, -17, -33)              # where those legs stand


def leg(sketch, hip, foot, lift, dark, thick=1):
    _, knee, _, end = two_bones(hip, foot, 15, 20, 1 if foot[0] > hip[0] else -1)
    x, y = knee
    line = [(*hip, 2.6 * thick), (x, y - lift, 2.5 * thick),
            ((x + end[0]) / 2, (y + end[1]) / 2, 1.9 * thick), (*end, .9 * thick)]
    points = curve(line)
    ring = [tube(*points[a:b]) for a, b in ((4, 7), (10, 13))]
    limb = sketch.add(('plum_d', tube(*line)), *(('gel_d', path) for path in ring))
    return Volume((limb, at(0, 0)), dark=dark * .8, bevel=2.4)


def spider(sketch, head=(6, -15), tilt=0, abdomen=0, feet=None, far=None, fangs=0, eyes='sp_eyes', lift=2):
    """feet, far: x, y of the near and the far legs, front leg first."""
    feet = feet or [(x, 0) for x in STAND]
    far = far or [(x + 4, y - 1) for x, y in feet]
    hips = [(head[0] + turned(x, 2, tilt)[0], head[1] + turned(x, 2, tilt)[1]) for x in HIPS]
    place = at(*head, tilt)
    bx, by = turned(-6, 0, tilt)
    (fx, fy), (gx, gy) = turned(5, 6, tilt), turned(10, 5.4, tilt)
    near = [leg(sketch, hip, foot, lift, 0) for hip, foot in zip(hips, feet)]
    return [*(leg(sketch, (x + 2, y - 2), foot, lift, 1) for (x, y), foot in zip(hips, far)),
            Volume(('sp_abdomen', at(head[0] + bx, head[1] + by, tilt + abdomen)), bevel=8),
            *near[:2], Volume(('sp_fang', at(head[0] + gx, head[1] + gy, tilt - fangs)), bevel=2, dark=.6),
            Volume(('sp_head', place), bevel=6), face((eyes, place)),
            Volume(('sp_fang', at(head[0] + fx, head[1] + fy, tilt + fangs)), bevel=2),
            *reversed(near[2:])]


def watch(sketch):
    frames = []
    for i in range(8):
        breath = sin(2 * pi * i / 8)
        tap = max(0, sin(2 * pi * i / 4)) if i > 3 else 0
        feet = [(STAND[0] + tap, -5 * tap), *((x, 0) for x in STAND[1:])]
        frames.append(spider(sketch, (6, -15 + breath), 0, -3 * breath, feet,
                             [(x + 4, -1) for x in STAND], fangs=4 + 5 * breath,
                             eyes='sp_eyes_blink' if i == 2 else 'sp_eyes'))
    return frames


def leap(sketch):
    """Off the ground: pushed out long, then every leg reaches for the hero."""
    frames = []
    for tilt, reach, wave in ((-30, 0, 0), (-16, .7, 1), (-6, 1, -1), (-2, 1, 1)):
        feet = [(28 + 11 * reach, -8 - 18 * reach + wave), (20 + 12 * reach, -1 - 8 * reach - wave),
                (-13 + 2 * reach, 2 - 3 * reach + wave), (-30 - 3 * reach, 3 - 8 * reach - wave)]
        frames.append(spider(sketch, (7, -17), tilt, 14 * reach, feet, fangs=16 + 20 * reach, lift=0))
    return frames


def reel(sketch):
    frames = []
    for sway in (-1, 0, 1, 0):
        feet = [(19 + sway, -9 + 2 * sway), (13, 0), (-9, 0), (-17 - sway, -6 - 2 * sway)]
        frames.append(spider(sketch, (3 + sway, -12), 12 + 5 * sway, -14, feet, fangs=-6,
                             eyes='sp_eyes_shut', lift=3))
    return frames


if __name__ == '__main__':
    for name, pose, speed in (('spr_enemy2', watch, .12), ('spr_spiderattack', leap, .28),
                              ('spr_spiderhurt', reel, .2)):
        sketch = Sketch(parts('spider'))
        frames = pose(sketch)
        sprite('enemies', name, sketch.defs, frames, up=14, box=BOX, speed=speed)
