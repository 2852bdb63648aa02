"""Slimes: the green one that hops, the red one that burns, and Zave, who ate a household."""
from math import pi, sin

from art import Volume, at, face, parts, sprite
from outlines import Sketch, outline

PARTS = parts('slime')


def jelly(wide, high, lean=0, wobble=0):
    """A lump that stands on 0,0; lean moves its top, wobble dents its sides."""
    w, h = wide / 2, high
    return outline([(-w * .86, 0), (-w, -h * .16), (-w * (.88 + wobble), -h * .46), (-w * .6 + lean * .5, -h * .82),
                    (-w * .14 + lean, -h), (w * .26 + lean, -h * .95), (w * .56 + lean * .6, -h * .76),
                    (w * (.88 - wobble), -h * .46), (w, -h * .15), (w * .86, 0), (0, h * .02)])


# How wide, how high, how far off the ground, how far the top leans
REST = [(1 + .045 * sin(2 * pi * i / 8), 1 - .05 * sin(2 * pi * i / 8), 0, 1.2 * sin(2 * pi * i / 8 - 1)) for i in range(8)]
HOP = [(1.22, .74, 0, 0), (.9, 1.16, 0, -2), (.84, 1.24, 0, -3), (.94, 1.08, 0, 0), (1.02, .98, 0, 2), (1.14, .86, 0, 1)]
HURT = [(1.1, .84, 0, -5), (1.06, .9, 0, 3), (1.1, .84, 0, 5), (1.06, .9, 0, -3)]


def slime(sketch, shape, dye, look, mouth, inside, t=0):
    wide, high, up, lean = shape
    w, h = 37 * wide, 25 * high
    body = sketch.add((dye, jelly(w, h, lean)))
    shine = sketch.add((dye + '_ll', outline([(-w * .34, -h * .5), (-w * .2 + lean * .6, -h * .82), (-w * .08 + lean * .6, -h * .84),
                                             (-w * .22, -h * .48)])))
    eyes = at(lean * .45 - 2.6, -up - h * .56)
    flames = []
    if dye == 'venom':
        # The bone that he couldn't swallow sticks out of his head.
        flames = [Volume(('sl_bone', at(-3 + lean * 1.3, -up - h * .98, -58 + lean * 5)), bevel=1.6)]
    else:
        for k, (x, y, size) in enumerate(((-11, .62, .8), (-2, .9, 1.15), (7, .82, .8))):
            lick = 1 + .22 * sin(2 * pi * (t + .37 * k))
            place = at(x * wide + lean, -up - h * y, 8 * sin(2 * pi * (t + .2 * k)), size, size * lick)
            flames += [Volume(('sl_flame', place), bevel=2.5), face(('sl_flame_hot', place))]
    return [*flames, Volume((body, at(0, -up)), bevel=7), *([face((inside, at(-6 + lean * .3, -up - h * .36, 20 + lean * 3)))] if inside else []),
            face((shine, at(0, -up))), face((look, eyes), (mouth, eyes), *([] if 'hurt' in look else [('sl_brows', eyes)]))]


def zave(sketch, wide=1, high=1, lean=0, mouth='zv_mouth', gape=1, hat=0, face_on=True, sink=0, t=0):
    """The boss, in game pixels. sink: 0 whole .. 1 a puddle."""
    wide, high = wide * (1 + .22 * sink), max(.1, high * (1 - .93 * sink))
    w, h = 124 * wide, 88 * high
    drips = .03 * sin(2 * pi * t)
    body = sketch.add(('venom', jelly(w, h, lean, drips)))
    frame = [Volume((body, at(0, 0)), bevel=20 * max(.3, 1 - sink))]
    left = 1 - sink * 1.25
    if left > .15:
        frame.append(face(('zv_chair', at(-32 * wide, -h * .38, -16 + lean, 1.1 * left, 1.1 * left)),
                          ('zv_clock', at(-20, -h * .72, lean * 2, left, left)),
                          ('zv_fork', at(46 * wide, -h * .3, 34 + lean, left, left))))
        shine = outline([(-w * .36, -h * .52), (-w * .24 + lean * .6, -h * .8), (-w * .12 + lean * .6, -h * .88),
                         (-w * .2 + lean * .5, -h * .66)])
        frame.append(face((sketch.add(('venom_ll', shine)), at(0, 0))))
        if face_on:
            eyes = at(4 + lean * .6, -h * .62, 0, left, left)
            frame.append(face((mouth, at(4 + lean * .5, -h * .34, 0, left, left * gape))))
            frame.append(face(('zv_eyes', eyes)))
            frame.append(Volume(('zv_moustache', at(4 + lean * .55, -h * .42, lean * .6, left, left)), bevel=3))
    frame.append(Volume(('zv_hat', at(-2 + lean * 1.1, -h * .97 - hat + 3, -7 + lean * 1.2)), bevel=5))
    return frame


def idle(sketch):
    return [zave(sketch, 1 + .03 * sin(2 * pi * i / 10), 1 - .04 * sin(2 * pi * i / 10), 3 * sin(2 * pi * i / 10 - 1),
                 hat=max(0, 2 * sin(2 * pi * i / 10 - .6)), t=i / 10) for i in range(10)]


def barf(sketch):
    """Swells with his mouth shut, and spits on the tenth frame."""
    frames = []
    for wide, high, lean, mouth, gape in ((1.04, .94, -2, 'zv_mouth', .6), (1.1, .9, -6, 'zv_mouth', .4), (1.04, 1.02, -11, 'zv_mouth', .3),
                                          (.98, 1.1, -15, 'zv_mouth', .3), (.96, 1.12, -13, 'zv_mouth_wide', .5),
                                          (1.08, .92, 12, 'zv_mouth_wide', 1), (1.12, .88, 15, 'zv_mouth_wide', 1.1),
                                          (1.1, .9, 13, 'zv_mouth_wide', 1), (1.06, .95, 8, 'zv_mouth_wide', .7),
                                          (1.02, 1, 3, 'zv_mouth_wide', .4), (1, 1.02, 0, 'zv_mouth', 1)):
        frames.append(zave(sketch, wide, high, lean, mouth, gape, hat=max(0, -lean * .3)))
    return frames


def melt(sketch, count=12):
    return [zave(sketch, sink=(i / (count - 1)) ** 1.2, lean=3 * sin(i)) for i in range(count)]


def gather(sketch, count=16):
    frames = []
    for i in range(count):
        t = min(1, i / 11)
        spring = .1 * sin(pi * (i - 9) / 3) if i > 9 else 0
        frames.append(zave(sketch, 1 - spring, 1 + spring, sink=1 - t ** .8, hat=9 * max(0, spring) * 5, lean=3 * sin(i)))
    return frames


if __name__ == '__main__':
    rest, hurt = (-15, -14, 15, 10), 'sl_eyes_hurt'
    for name, shapes, dye, look, mouth, inside, speed in (
            ('spr_blobidle', REST, 'venom', 'sl_eyes', 'sl_mouth', None, .14),
            ('spr_blobjump', HOP, 'venom', 'sl_eyes', 'sl_mouth_open', None, .25),
            ('spr_blobhurt', HURT, 'venom', hurt, 'sl_mouth', None, .25),
            ('spr_fireblobidle', REST, 'fire', 'sl_eyes', 'sl_mouth', 'sl_coal', .14),
            ('spr_fireblobjump', HOP, 'fire', 'sl_eyes', 'sl_mouth_fire', 'sl_coal', .25),
            ('spr_fireblobhurt', HURT, 'fire', hurt, 'sl_mouth_fire', 'sl_coal', .25)):
        sketch = Sketch(PARTS)
        frames = [slime(sketch, shape, dye, look, mouth, inside, i / len(shapes)) for i, shape in enumerate(shapes)]
        sprite('enemies', name, sketch.defs, frames, up=10, box=rest, speed=speed, scale=.88)
    for name, pose, speed in (('spr_blobboss', idle, .15), ('spr_blobbossattack', barf, .5), ('spr_blobdissolve', melt, .5),
                              ('spr_blobreform', gather, .5)):
        sketch = Sketch(PARTS)
        frames = pose(sketch)
        sprite('bosses', name, sketch.defs, frames, up=64, box=(-52, -18, 52, 64), speed=speed, scale=1)
