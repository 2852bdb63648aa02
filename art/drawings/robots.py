"""Veziviv's machines."""
from math import cos, pi, sin

from art import Volume, at, face, parts, sprite, turned
from outlines import Sketch, outline
from rigs import biped, walking

PARTS = parts('robots')


def lamp(x, y, look='ro_lamp', size=1, turn=0):
    return [Volume(('ro_lamp_rim', at(x, y, 0, size, size)), bevel=2), face((look, at(x, y, turn, size, size)))]


def turret(look, kick=0, flash=0, shake=0):
    barrel = at(7 - 5 * kick, -24, 0)
    return [Volume(('tu_feet', at(0, 0)), bevel=1.5), Volume(('tu_barrel', barrel), bevel=2.5),
            Volume(('tu_dome', at(shake, 0)), bevel=7), Volume(('tu_pot', at(0, 0)), bevel=5),
            *lamp(4 + shake, -21, look, .95), *([face(('ro_flash', at(18 - 5 * kick, -24, 0, flash, flash)))] if flash else [])]


def hop(sketch, high, tilt=0, look='ro_lamp', squash=1, ears=0):
    """high: length of the spring; the foot stands on 0,0."""
    bx, by = turned(0, -high, tilt)
    coils = [(turned((8.4 if k % 2 else -8.4) if 0 < k < 8 else 0, -3 - (high - 9) * k / 8, tilt)) for k in range(9)]
    spring = sketch.add(('steel_l_s 2.2', outline(coils, closed=False)))
    body = at(bx, by, tilt, 1 / squash, squash)
    ex, ey = turned(5, -6, tilt)
    return [Volume((spring, at(0, 0)), bevel=1.2), Volume(('ho_foot', at(0, 0, tilt)), bevel=2),
            Volume(('ho_ear', at(bx + turned(-8, -14, tilt)[0], by + turned(-8, -14, tilt)[1], tilt - 18 + ears)),
                   ('ho_ear', at(bx + turned(8, -14, tilt)[0], by + turned(8, -14, tilt)[1], tilt + 18 - ears)), bevel=1.5),
            Volume(('ho_body', body), bevel=8), *lamp(bx + ex, by + ey, look, 1.15, tilt)]


def circlebot():
    sketch, frames, teeth = Sketch(PARTS), [], []
    for k in range(12):
        a = 2 * pi * k / 12
        teeth += [(10.6 * cos(a), 10.6 * sin(a), 0), (15.6 * cos(a + .18), 15.6 * sin(a + .18), 0)]
    blade = sketch.add(('steel_l', outline(teeth)))
    for i in range(8):
        look = at(1.5 * cos(2 * pi * i / 8), 1.5 * sin(2 * pi * i / 8))
        frames.append([Volume((blade, at(0, 0)), bevel=2), Volume(('ci_face', at(0, 0)), bevel=4),
                       Volume(('ro_lamp_rim', at(0, 0)), bevel=2), face(('ro_lamp', look))])
    return sketch.defs, frames


def bomber(i, count=6, look='ro_lamp_angry', tilt=0):
    """The lid rattles under its rotor, the spout steams astern, and the next bomb hangs in the tongs."""
    turn = 2 * pi * i / count
    y = .9 * sin(turn)
    body = at(0, y, tilt)
    on_body = lambda x, down, *more: body + ' ' + at(x, down, *more)
    steam = [('r_smoke', on_body(-22.4 - 1.2 * age, -11 - 5 * age, 0, *[1.2 + 1.2 * sin(pi * age)] * 2))
             for age in ((i / count + k / 2) % 1 for k in range(2))]
    lid = on_body(0, -.5 * (i % 2), 2.5 * sin(2 * turn))
    sweep = cos(turn / 2 + .3)
    return [Volume(*steam, bevel=1.5), Volume(('bo_spout', body), bevel=2.5), Volume(('bo_bomb', on_body(1, 7)), bevel=3),
            Volume(('bo_tongs', body), bevel=1.2), Volume(('bo_mast', lid), bevel=1), Volume(('bo_body', body), bevel=7),
            face(('bo_teeth', body)), Volume(('bo_lid', lid), bevel=2.5),
            Volume(('bo_blade', lid + ' ' + at(0, -17.4, 0, sweep + (.25 if sweep > 0 else -.25), 1)), bevel=1.2, gain=.7),
            Volume(('bo_hub', lid), bevel=1.5), *lamp(*turned(9.5, -4.6 + y, tilt), look, 1.05, tilt),
            face(('bo_whirl', lid), see_through=.6)]


WARRIOR = dict(neck=(2, -31), near_shoulder=(-14, -23), far_shoulder=(17, -22), near_hip=-5, far_hip=6, thigh=12, shin=11,
               upper_arm=12, forearm=11)


def warrior(t, kick=0, flash=0, look='ro_lamp', stun=0):
    pose = walking(t, 12)
    x, y = pose['hip']
    pose.update(hip=(x - 2 - 2 * kick, y), lean=2 - 6 * kick - 12 * stun, head=0, near_hand=(8 - 5 * kick, -26 + 10 * stun),
                far_hand=(26 - 4 * kick, -25 + 8 * stun))
    if stun:
        pose.update(near_foot=(-12, 0, 0), far_foot=(12, 0, 0))
    body = biped(prefix='r_', build=WARRIOR, **pose)
    lean = pose['lean']
    chimney = at(*body.on_torso(-9, -30), lean)
    puffs = []
    for k in range(3):
        age = (t * 2 + k / 3) % 1
        px, py = body.on_torso(-9, -50)
        puffs.append(('r_smoke', at(px - 12 * age, py - 9 * age, 0, (2 + 3 * age) * (1.1 - age), (2 + 3 * age) * (1.1 - age))))
    gun = at(20 - 6 * kick, -34 + 9 * stun, 20 * stun - 4 * kick)
    ex, ey = body.on_torso(15, -38)
    return [Volume(*puffs, bevel=2), body.far_arm, body.far_leg, body.near_leg, Volume(('r_chimney', chimney), bevel=2.5),
            Volume(('r_head', at(*body.neck, lean)), bevel=6), *lamp(ex, ey, look, 1.1, lean), Volume(('r_torso', body.torso), bevel=7),
            Volume(('r_gun', gun), bevel=4), *([face(('ro_flash', at(42 - 6 * kick, -34, 0, flash, flash)))] if flash else []),
            body.near_arm]


def show(name, defs, frames, box, speed=1.0, up=0, scale=1):
    sprite('enemies', name, defs, frames, up=up, box=box, speed=speed, scale=scale)


if __name__ == '__main__':
    pot = (-15, 2, 15, 32)
    show('spr_trap1', PARTS, [turret('ro_lamp_off')] + [turret('ro_lamp_angry' if i % 4 < 3 else 'ro_lamp', shake=.5 * (-1) ** i)
                                                        for i in range(7)], pot, .25, 32)
    show('spr_trap1fire', PARTS, [turret('ro_lamp_angry', kick, flash) for kick, flash in ((1, 1.2), (.8, .8), (.5, 0), (.2, 0))],
         pot, .5, 32)

    spring = (-15, -10, 15, 31)
    for name, poses, speed in (
            ('spr_hopbot', [(24 + 1.6 * sin(2 * pi * i / 8), 0, 'ro_lamp', 1, 6 * sin(2 * pi * i / 8 - 1)) for i in range(8)], .2),
            ('spr_hopbotattack', [(14, 4, 'ro_lamp_angry', .86, 12), (38, 10, 'ro_lamp_angry', 1.1, -10),
                                  (33, 8, 'ro_lamp_angry', 1.05, -6), (28, 5, 'ro_lamp_angry', 1, 2)], .25),
            ('spr_hopbothurt', [(18, 10 * sway, 'ro_lamp_hurt', .94, 20) for sway in (-1, 0, 1, 0)], .25)):
        sketch = Sketch(PARTS)
        frames = [hop(sketch, *pose) for pose in poses]
        show(name, sketch.defs, frames, spring, speed, 31)

    show('spr_circlebot', *circlebot(), (-16, -16, 16, 16), .15)
    craft = (-16, -13, 16, 10)
    show('spr_bomber', PARTS, [bomber(i) for i in range(6)], craft, .4)
    show('spr_bomberhurt', PARTS, [bomber(0, look='ro_lamp_hurt', tilt=tilt) for tilt in (-12, 0, 12, 0)], craft, .25)

    stove = (-20, -26, 20, 31)
    show('spr_robotwarrior', PARTS, [warrior(i / 8) for i in range(8)], stove, .38, 31)
    show('spr_robowarriorattack', PARTS, [warrior(0, kick, flash, 'ro_lamp_angry')
                                          for _ in range(2) for kick, flash in ((1, 1.5), (.7, .9), (.4, 0), (.2, 0), (0, 0))],
         stove, .5, 31)
    show('spr_robowarriorhurt', PARTS, [warrior(0, look='ro_lamp_hurt', stun=stun) for stun in (.8, 1, 1.2, 1)], stove, .25, 31)
