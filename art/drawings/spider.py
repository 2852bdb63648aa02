"""Jumping spider: sits and watches with lamp eyes, then leaps with all legs spread. And Buzz, who is
what becomes of one that is never beaten: the third boss and, smaller, the spider prototype."""
from math import cos, pi, sin

from art import Volume, at, face, parts, sprite, turned
from rigs import two_bones
from outlines import Sketch, curve, tube

BOX = (-15, -5, 15, 14)
HIPS = (8, 3, -4, -8)                   # from the head's middle, front leg first
STAND = (33, 21, -17, -33)              # where those legs stand


def leg(sketch, hip, foot, lift, dark, colours, thick=1):
    _, knee, _, end = two_bones(hip, foot, 18, 22, 1 if foot[0] > hip[0] else -1)
    x, y = knee
    line = [(*hip, 2.6 * thick), (x, y - lift, 2.5 * thick),
            ((x + end[0]) / 2, (y + end[1]) / 2, 1.9 * thick), (*end, .9 * thick)]
    points = curve(line)
    ring = [tube(*points[a:b]) for a, b in ((4, 7), (10, 13))]
    limb = sketch.add((colours[0], tube(*line)), *((colours[1], path) for path in ring))
    return Volume((limb, at(0, 0)), dark=dark * .8, bevel=2.4)


def spider(sketch, head=(6, -15), tilt=0, abdomen=0, feet=None, far=None, fangs=0, eyes='sp_eyes', lift=2, buzz=False):
    """feet, far: x, y of the near and the far legs, front leg first."""
    feet = feet or [(x, 0) for x in STAND]
    far = far or [(x + 7, y - 1) for x, y in feet]
    hips = [(head[0] + turned(x, 2, tilt)[0], head[1] + turned(x, 2, tilt)[1]) for x in HIPS]
    place = at(*head, tilt)
    bx, by = turned(-6, 0, tilt)
    (fx, fy), (gx, gy) = turned(5, 6, tilt), turned(10, 5.4, tilt)
    colours = ('ash_d', 'amber_d') if buzz else ('plum_d', 'gel_d')
    prefix = 'bz_' if buzz else 'sp_'
    near = [leg(sketch, hip, foot, lift, 0, colours) for hip, foot in zip(hips, feet)]
    behind = at(head[0] + bx, head[1] + by, tilt + abdomen)
    comb = [Volume(('bz_comb', behind), bevel=2)] if buzz else []
    return [*(leg(sketch, (x + 2, y - 2), foot, lift, 1, colours) for (x, y), foot in zip(hips, far)),
            *comb, Volume((prefix + 'abdomen', behind), bevel=8),
            *near[:2], Volume((prefix + 'fang', at(head[0] + gx, head[1] + gy, tilt - fangs)), bevel=2, dark=.6),
            Volume((prefix + 'head', place), bevel=6), face((eyes, place)),
            Volume((prefix + 'fang', at(head[0] + fx, head[1] + fy, tilt + fangs)), bevel=2),
            *reversed(near[2:])]


def watch(sketch):
    frames = []
    for i in range(8):
        breath = sin(2 * pi * i / 8)
        tap = max(0, sin(2 * pi * i / 4)) if i > 3 else 0
        feet = [(STAND[0] + tap, -5 * tap), *((x, 0) for x in STAND[1:])]
        frames.append(spider(sketch, (6, -15 + breath), 0, -3 * breath, feet,
                             [(x + 7, -1) for x in STAND], fangs=4 + 5 * breath,
                             eyes='sp_eyes_blink' if i == 2 else 'sp_eyes'))
    return frames


def leap(sketch):
    """In the air: stretched out at first, then every leg reaches for the hero."""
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


def lurk(sketch):
    frames = []
    for i in range(8):
        breath = sin(2 * pi * i / 8)
        feet = [(36 + 2 * max(0, breath), -6 * max(0, breath)), (23, 0), (-18, 0), (-35, 0)]
        frames.append(spider(sketch, (7, -18 + breath), 0, -4 * breath, feet, [(x + 5, -1) for x in (36, 23, -18, -35)],
                             fangs=6 + 8 * breath, eyes='bz_eyes', buzz=True))
    return frames


def pounce(sketch):
    """Shown for half a second: crouches a moment, then flies with open fangs."""
    frames = []
    for tilt, reach, high in ((12, -.4, -13), (-26, .2, -18), (-16, .8, -20), (-10, 1, -20), (-4, 1, -19), (2, 1, -18)):
        feet = [(30 + 12 * reach, -6 - 18 * max(0, reach)), (21 + 12 * reach, -7 * max(0, reach)),
                (-15 - 2 * reach, -2 * max(0, reach)), (-32 - 4 * reach, -7 * max(0, reach))]
        frames.append(spider(sketch, (8, high), tilt, 14 * reach, feet, fangs=14 + 22 * max(0, reach), eyes='bz_eyes',
                             lift=0, buzz=True))
    return frames


def crawl(sketch):
    """Up and down his web, moving every second leg at a time."""
    frames = []
    for i in range(8):
        a, b = 2 * pi * i / 8, 2 * pi * i / 8 + pi
        feet = [(x + 5 * cos(p), -4 * max(0, sin(p))) for x, p in zip((35, 22, -17, -34), (a, b, a, b))]
        far = [(x + 5 + 5 * cos(p), -1 - 4 * max(0, sin(p))) for x, p in zip((35, 22, -17, -34), (b, a, b, a))]
        frames.append(spider(sketch, (7, -18 + sin(2 * a)), 3 * sin(a), 5 * sin(a), feet, far, fangs=6, eyes='bz_eyes', buzz=True))
    return frames


def burrow(sketch):
    """Eleven frames: earth flies, and he is gone."""
    frames = []
    for i in range(11):
        t = i / 10
        size = 1 - t ** 1.6
        frame = []
        if size > .15:
            feet = [(x * (1 - .4 * t), -9 * abs(sin(2.2 * i + k))) for k, x in enumerate((34, 22, -17, -34))]
            frame = spider(sketch, (7, -17 + 4 * t), 36 * t, -20 * t, feet, fangs=20, eyes='bz_eyes', buzz=True)
            for volume in frame:
                volume.uses = [(part, f'translate(0,{-7 * t:.2f}) scale({.35 + .65 * size:.3f},{size:.3f}) {place}')
                               for part, place in volume.uses]
        heap = 34 * min(1, .3 + 1.6 * t)
        frame.append(Volume(('bz_mound', at(0, 1, 0, heap, 14 * min(1, .3 + t) * (1 - .5 * max(0, t - .6)))), bevel=4))
        clods = []
        for k in range(9):
            life = (t * 1.3 + .13 * k) % 1
            x = (k - 4) * 5 + (k - 4) * 7 * life
            clods.append(('bz_dirt', at(x, -34 * life * (1.25 - life) * 1.6, 90 * k * life, 3.2 - 1.4 * life, 3.2 - 1.4 * life)))
        frame.append(Volume(*clods, bevel=1.4))
        frames.append(frame)
    return frames


if __name__ == '__main__':
    for name, pose, speed in (('spr_enemy2', watch, .12), ('spr_spiderattack', leap, .28),
                              ('spr_spiderhurt', reel, .2)):
        sketch = Sketch(parts('spider'))
        frames = pose(sketch)
        sprite('enemies', name, sketch.defs, frames, up=14, box=BOX, speed=speed)
    for name, pose, speed in (('spr_boss3idle', lurk, .14), ('spr_boss3attack', pounce, .2), ('spr_boss3climb', crawl, .3),
                              ('spr_boss3burrow', burrow, 1)):
        sketch = Sketch(parts('spider'))
        frames = pose(sketch)
        sprite('bosses', name, sketch.defs, frames, up=30, box=(-28, -12, 28, 30), speed=speed, scale=1.35)
