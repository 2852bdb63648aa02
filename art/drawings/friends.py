"""Everyone Wren meets on her way: Zudav with his advice, Dadoza with his store, Robin, Vodo's mother, the
fish in the pool, her parents; and herself, at the end."""
import re
from math import cos, pi, sin

import hero
import vodo
from art import Volume, at, face, parts, sprite
from rigs import biped, mirrored


def limbs(coat, legs, hands, boots, cuffs):
    """Wren's parts, with her limbs in other colours."""

    def recoloured(part):
        name, text = part[1], part[0]
        if name not in ('upper_arm', 'forearm', 'thigh', 'shin', 'foot'):
            return text
        new = dict(coat=coat, indigo=legs, leather=hands if name == 'forearm' else boots, cream=cuffs)
        return re.sub(r'class="([a-z]+)', lambda colour: f'class="{new[colour[1]]}', text)

    return re.sub(r'<g id="(\w+)">.*?</g>', recoloured, parts('hero'), flags=re.DOTALL)


# ---- Zudav ---------------------------------------------------------------------------------------


def zudav(count=12):
    frames = []
    for i in range(count):
        breath, late = .5 - .5 * cos(2 * pi * i / count), sin(2 * pi * i / count - 1)
        body = biped(build=hero.BUILD, hip=(-1, -16.4 + .4 * breath), nod=(-1, .6 * breath),
                     near_foot=(-6, 0, 0), far_foot=(5, 0, 0), near_hand=(4, -17 + breath),
                     far_hand=(17, -22))
        x, y = body.far_hand
        frames.append([
            Volume(('z_staff', at(x, y)), bevel=2),
            Volume(('z_lamp', at(x + 11, y - 42, 5 * late)), bevel=2), body.far_arm, body.far_leg,
            body.near_leg,
            Volume(('z_scroll', at(*body.on_torso(-9, -10), -24))),
            Volume(('z_coat', body.torso), bevel=6),
            Volume(('z_head', body.head), bevel=6, gain=.6),
            Volume(('z_beard', body.head), bevel=3, gain=.6),
            face(('z_blink' if i == count - 3 else 'z_face', body.head)),
            Volume(('z_feather', at(*body.on_head(-5, -24), 4 * late))),
            Volume(('z_hat', body.head), bevel=5),
            Volume(('z_brim', body.head), bevel=3), body.near_arm
        ])
    return frames


# ---- Dadoza --------------------------------------------------------------------------------------


def dadoza(look='d_eyes', mouth='d_grin', pack=0, pot=0, **pose):
    body = biped(build=hero.BUILD, **pose)
    load = [
        Volume(('d_roll', at(*body.on_torso(0, 4), body.lean + pack)), bevel=3),
        Volume(('d_pack', at(*body.on_torso(0, 0), body.lean + pack)), bevel=6),
        Volume(('d_pot', at(*body.on_torso(-17, 2), pot)), bevel=2.5)
    ] if pack is not None else []
    return [
        body.far_arm, body.far_leg, *load, body.near_leg,
        Volume(('d_vest', body.torso)),
        Volume(('d_head', body.head), bevel=6, gain=.5, dark=-.25),
        face((mouth, body.head)),
        Volume(('d_hair', body.head), bevel=5, gain=.9),
        face((look, body.head)), body.near_arm
    ]


def dadoza_stands(count=12):
    frames = []
    for i in range(count):
        breath, late = .5 - .5 * cos(2 * pi * i / count), sin(2 * pi * i / count - 1)
        frames.append(
            dadoza(hip=(0, -18 + .4 * breath), nod=(0, .6 * breath), near_foot=(-5, 0, 0),
                   far_foot=(5.4, 0, 0), near_hand=(3 + late, -20), far_hand=(17, -29 + breath),
                   far_elbow=1, pack=late, pot=7 * late))
    return frames


def dadoza_runs(count=12):
    frames = []
    for i in range(count):
        phase = i / count
        bounce, swing = cos(4 * pi * (phase - .09)), cos(2 * pi * phase)
        frames.append(
            dadoza(hip=(-1, -18.2 + 1.4 * bounce), lean=11, near_foot=hero.RUN_FOOT(phase),
                   far_foot=hero.RUN_FOOT(phase + .5),
                   near_hand=(3 - 10 * swing, -22 - 2 * abs(swing)),
                   far_hand=(7 + 10 * swing, -22 - 2 * abs(swing)), pack=3 * bounce,
                   pot=20 * bounce))
    return frames


def dadoza_sits(count=8):
    frames = []
    for i in range(count):
        sigh = .5 - .5 * cos(2 * pi * i / count)
        frames.append(
            dadoza('d_sad', 'd_flat', None, hip=(-7, -5.4), lean=8, head=6, nod=(0, sigh),
                   near_foot=(8, 0, 0), far_foot=(11, 0, 0), near_hand=(5, -12), far_hand=(9, -12)))
    return frames


# ---- Robin, the parents --------------------------------------------------------------------------


def robin(count=12):
    frames = []
    for i in range(count):
        breath, late = .5 - .5 * cos(2 * pi * i / count), sin(2 * pi * i / count - 1)
        body = biped(build=hero.BUILD, hip=(0, -18 + .4 * breath), nod=(0, .6 * breath),
                     near_foot=(-6, 0, 0), far_foot=(6, 0, 0), near_hand=(-9, -19 + breath),
                     far_hand=(14, -20 + breath), near_elbow=-1)
        frames.append([
            body.far_arm, body.far_leg,
            Volume(('r_tails', at(*body.on_torso(-5, -12), 8 * late))), body.near_leg,
            Volume(('d_vest', body.torso)),
            Volume(('d_head', body.head), bevel=6, gain=.5, dark=-.25),
            face(('r_freckles', body.head), ('smile', body.head)),
            Volume(('r_hair', body.head), bevel=5),
            face(('brows', body.head), ('blink' if i == count - 3 else 'eyes', body.head)),
            Volume(('r_cap', body.head), bevel=5),
            Volume(('r_scarf', body.torso), bevel=3), body.near_arm
        ])
    return frames


def father(count=12, **pose):
    frames = []
    for i in range(count):
        breath = .5 - .5 * cos(2 * pi * i / count)
        body = biped(
            build=hero.BUILD, **{
                **dict(hip=(0, -18 + .4 * breath), nod=(0, .6 * breath), near_foot=(-7, 0, 0), far_foot=(7, 0, 0), near_hand=(-8, -15 + breath), far_hand=(15, -26 + breath), far_elbow=1),
                **pose
            })
        frames.append([
            body.far_arm, body.far_leg, body.near_leg,
            Volume(('d_vest', body.torso)),
            Volume(('f_head', body.head), bevel=6, gain=.5, dark=-.25),
            Volume(('f_hair', body.head), bevel=5),
            face(('f_dots', body.head)),
            Volume(('f_beard', body.head), bevel=5), body.near_arm
        ])
    return frames


def mother(count=12, **pose):
    frames = []
    for i in range(count):
        breath, late = .5 - .5 * cos(2 * pi * i / count), sin(2 * pi * i / count - 1)
        body = biped(
            build=hero.BUILD, **{
                **dict(hip=(0, -17.6 + .4 * breath), nod=(0, .6 * breath), near_foot=(-4, 0, 0), far_foot=(5, 0, 0), near_hand=(6, -19 + breath), far_hand=(10, -19 + breath)),
                **pose
            })
        frames.append([
            body.far_arm, body.far_leg, body.near_leg,
            Volume(('m_bun', at(*body.on_head(-9, -27), 3 * late)), bevel=5),
            Volume(('hairback', at(*body.neck, 0, .8, .9)), dark=.5),
            Volume(('m_dress', body.torso), bevel=6),
            Volume(('m_apron', body.torso), bevel=3),
            Volume(('head', body.head), bevel=6, gain=.5, dark=-.25),
            face(('blush', body.head), ('smile', body.head)),
            Volume(('m_hair', body.head), bevel=6),
            face(('brows', body.head), ('blink' if i == count - 4 else 'eyes', body.head)),
            body.near_arm
        ])
    return frames


COILS = (-12.5, 2), (-18, -2), (-23.5, 1)  # height and tilt


def captives(count=8):
    """Wren's parents, tied together face to face."""
    bound = dict(near_hand=(3, -16), far_hand=(5, -15))
    pairs = zip(father(count, **bound), mother(count, **bound))
    rope = [Volume(('rope_coil', at(0, y, tilt)), bevel=2) for y, tilt in COILS]
    rope.append(Volume(('rope_knot', at(0, -19)), bevel=2))
    return [moved(man, -16) + moved(mirrored(woman), 16) + rope for man, woman in pairs]


def moved(frame, x):
    for volume in frame:
        volume.uses = [(part, f'translate({x},0) ' + place) for part, place in volume.uses]
    return frame


# ---- Vodo's mother, the fish ---------------------------------------------------------------------


def mother_bear(mood, count=10):
    """She faces left, as she does wherever she speaks."""
    frames = []
    for frame in vodo.idle(count):
        if mood == 'sad':
            for volume in frame:
                volume.uses = [({
                    'face': 'face_sad',
                    'mouth': 'mouth_sad'
                }.get(part, part), place) for part, place in volume.uses]
        frames.append(mirrored(frame, 1.2))
    return frames


def fish(count=8):
    frames = []
    for i in range(count):
        swing = sin(2 * pi * i / count)
        frames.append([
            Volume(('fish_fin', at(-13, 0, 0, 1 - .25 * abs(swing), 1 + .05 * swing)), bevel=3),
            Volume(('fish_top', at(0, 0)), bevel=3),
            Volume(('fish_body', at(0, 0)), bevel=7),
            Volume(('fish_side', at(0, 2, 14 * swing)), bevel=2.5),
            face(('fish_face', at(0, 0)))
        ])
    return frames


# ---- the end -------------------------------------------------------------------------------------


def to_school(count=12):
    frames = []
    for i in range(count):
        phase = i / count
        bounce, swing, late = cos(4 * pi * (phase - .09)), cos(
            2 * pi * phase), sin(4 * pi * phase - .6)
        frame = hero.wren(hip=(-2, -18.4 + 1.5 * bounce), lean=8, near_foot=hero.RUN_FOOT(phase),
                          far_foot=hero.RUN_FOOT(phase + .5),
                          near_hand=(1 - 11 * swing, -22 - 3 * abs(swing)),
                          far_hand=(6 + 10 * swing, -22 - 3 * abs(swing)), cape=40 + 9 * late,
                          tail=-14 - 10 * late, skirt=8 + 6 * late, sheath=None, mouth='shout')
        frame.insert(-1, Volume(('satchel', at(-7, -17 + 1.5 * bounce, 14 + 9 * late)), bevel=3))
        frames.append(frame)
    return frames


if __name__ == '__main__':
    box = (-10, -5, 10, 27)
    sprite('friends', 'spr_zudav',
           limbs('gel', 'leather', 'fur', 'leather', 'cream') + parts('friends'), zudav(), up=27,
           box=box, speed=.14, large=3)
    store = limbs('cream', 'plum', 'skin', 'leather', 'hazard') + parts('friends')
    sprite('friends', 'spr_dadoza', store, dadoza_stands(), up=30, box=(-10, 0, 10, 30), speed=.14,
           large=3)
    sprite('friends', 'spr_dadozarun', store, dadoza_runs(), up=30, box=(-10, 0, 10, 30), speed=.5)
    sprite('friends', 'spr_dadozasit', store, dadoza_sits(), up=30, box=(-10, 0, 10, 30), speed=.1)
    sprite('friends', 'spr_wrenschool', parts('hero', 'friends'), to_school(), up=30,
           box=(-10, 0, 10, 30), speed=.5)
    family = dict(box=(-10, 0, 10, 30), speed=.14, up=30, large=3)
    sprite('friends', 'spr_robinidle',
           limbs('moss', 'indigo', 'skin', 'leather', 'hazard') + parts('friends'), robin(),
           **family)
    home = limbs('cream', 'indigo', 'skin', 'leather', 'moss') + parts('friends')
    sprite('friends', 'spr_bruceidle', home, father(), **family)
    sprite('friends', 'spr_dollyidle', home, mother(), **family)
    sprite('friends', 'spr_parentsboss', home, captives(), box=(-26, 0, 26, 30), speed=.1, up=30)
    she = vodo.PARTS.replace('class="gel', 'class="crystal').replace('class="bear',
                                                                     'class="leather')
    for name, mood in ('spr_mamabear', 'sad'), ('spr_mamabearhappy', 'happy'):
        sprite('friends', name, she, mother_bear(mood), up=24, box=(-14, -14, 14, 24), speed=.12,
               large=3)
    sprite('friends', 'spr_fish', parts('friends'), fish(), speed=.12, large=3)
