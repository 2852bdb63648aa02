"""Who Wren meets on her way: Zudav with his advice, Dadoza with his store; and herself, at the end."""
from math import cos, pi, sin

import hero
from art import Volume, at, face, parts, sprite
from rigs import biped


def limbs(coat, legs, gloves, cuffs):
    """Wren's limbs in other colours."""
    worn = parts('hero')
    for old, new in (('coat', coat), ('indigo', legs), ('leather', gloves), ('cream', cuffs)):
        worn = worn.replace(f'class="{old}', f'class="new_{new}')
    return worn.replace('class="new_', 'class="')


# ---- Zudav ---------------------------------------------------------------------------------------

def zudav(count=12):
    frames = []
    for i in range(count):
        breath, late = .5 - .5 * cos(2 * pi * i / count), sin(2 * pi * i / count - 1)
        body = biped(build=hero.BUILD, hip=(-1, -16.4 + .4 * breath), nod=(-1, .6 * breath), near_foot=(-6, 0, 0),
                     far_foot=(5, 0, 0), near_hand=(4, -17 + breath), far_hand=(17, -22))
        x, y = body.far_hand
        frames.append([Volume(('z_staff', at(x, y)), bevel=2), Volume(('z_lamp', at(x + 11, y - 42, 5 * late)), bevel=2),
                       body.far_arm, body.far_leg, body.near_leg,
                       Volume(('z_scroll', at(*body.on_torso(-9, -10), -24))),
                       Volume(('z_coat', body.torso), bevel=6),
                       Volume(('z_head', body.head), bevel=6, gain=.6),
                       Volume(('z_beard', body.head), bevel=3, gain=.6),
                       face(('z_blink' if i == count - 3 else 'z_face', body.head)),
                       Volume(('z_feather', at(*body.on_head(-5, -24), 4 * late))),
                       Volume(('z_hat', body.head), bevel=5), Volume(('z_brim', body.head), bevel=3),
                       body.near_arm])
    return frames


# ---- Dadoza --------------------------------------------------------------------------------------

def dadoza(look='d_eyes', mouth='d_grin', pack=0, pot=0, **pose):
    body = biped(build=hero.BUILD, **pose)
    load = [Volume(('d_roll', at(*body.on_torso(0, 4), body.lean + pack)), bevel=3),
            Volume(('d_pack', at(*body.on_torso(0, 0), body.lean + pack)), bevel=6),
            Volume(('d_pot', at(*body.on_torso(-17, 2), pot)), bevel=2.5)] if pack is not None else []
    return [body.far_arm, body.far_leg, *load, body.near_leg, Volume(('d_vest', body.torso)),
            Volume(('d_head', body.head), bevel=6, gain=.5, dark=-.25), face((mouth, body.head)),
            Volume(('d_hair', body.head), bevel=5, gain=.9), face((look, body.head)), body.near_arm]


def dadoza_stands(count=12):
    frames = []
    for i in range(count):
        breath, late = .5 - .5 * cos(2 * pi * i / count), sin(2 * pi * i / count - 1)
        frames.append(dadoza(hip=(0, -18 + .4 * breath), nod=(0, .6 * breath), near_foot=(-5, 0, 0), far_foot=(5.4, 0, 0),
                             near_hand=(3 + late, -20), far_hand=(17, -29 + breath), far_elbow=1, pack=late, pot=7 * late))
    return frames


def dadoza_runs(count=12):
    frames = []
    for i in range(count):
        phase = i / count
        bounce, swing = cos(4 * pi * (phase - .09)), cos(2 * pi * phase)
        frames.append(dadoza(hip=(-1, -18.2 + 1.4 * bounce), lean=11, near_foot=hero.RUN_FOOT(phase),
                             far_foot=hero.RUN_FOOT(phase + .5), near_hand=(3 - 10 * swing, -22 - 2 * abs(swing)),
                             far_hand=(7 + 10 * swing, -22 - 2 * abs(swing)), pack=3 * bounce, pot=20 * bounce))
    return frames


def dadoza_sits(count=8):
    frames = []
    for i in range(count):
        sigh = .5 - .5 * cos(2 * pi * i / count)
        frames.append(dadoza('d_sad', 'd_flat', None, hip=(-7, -5.4), lean=8, head=6, nod=(0, sigh), near_foot=(8, 0, 0),
                             far_foot=(11, 0, 0), near_hand=(5, -12), far_hand=(9, -12)))
    return frames


# ---- the end -------------------------------------------------------------------------------------

def to_school(count=12):
    frames = []
    for i in range(count):
        phase = i / count
        bounce, swing, late = cos(4 * pi * (phase - .09)), cos(2 * pi * phase), sin(4 * pi * phase - .6)
        frame = hero.wren(hip=(-2, -18.4 + 1.5 * bounce), lean=8, near_foot=hero.RUN_FOOT(phase),
                          far_foot=hero.RUN_FOOT(phase + .5), near_hand=(1 - 11 * swing, -22 - 3 * abs(swing)),
                          far_hand=(6 + 10 * swing, -22 - 3 * abs(swing)), cape=40 + 9 * late, tail=-14 - 10 * late,
                          skirt=8 + 6 * late, sheath=None, mouth='shout')
        frame.insert(-1, Volume(('satchel', at(-7, -17 + 1.5 * bounce, 14 + 9 * late)), bevel=3))
        frames.append(frame)
    return frames


if __name__ == '__main__':
    box = (-10, -5, 10, 27)
    sprite('friends', 'spr_zudav', limbs('gel', 'leather', 'fur', 'cream') + parts('friends'), zudav(), up=27, box=box,
           speed=.14, large=3)
    store = limbs('cream', 'plum', 'skin', 'hazard') + parts('friends')
    sprite('friends', 'spr_dadoza', store, dadoza_stands(), up=30, box=(-10, 0, 10, 30), speed=.14, large=3)
    sprite('friends', 'spr_dadozarun', store, dadoza_runs(), up=30, box=(-10, 0, 10, 30), speed=.5)
    sprite('friends', 'spr_dadozasit', store, dadoza_sits(), up=30, box=(-10, 0, 10, 30), speed=.1)
    sprite('friends', 'spr_wrenschool', parts('hero', 'friends'), to_school(), up=30, box=(-10, 0, 10, 30), speed=.5)
