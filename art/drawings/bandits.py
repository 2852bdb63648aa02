"""The Magpies. They all wear a beak and a mask; their hats and weapons tell them apart."""
from math import pi, sin

from art import Volume, at, face, parts, sprite, turned
from rigs import biped, running, walking
from outlines import Sketch, outline

UP = 28                                 # from the soles to the origin
BOX = (-10, -10, 10, UP)


HATS = dict(knife=[('b_hood', 5), ('b_beak', 3)], pistol=[('b_hood', 5), ('b_beak', 3), ('b_plume', 2), ('b_captain', 3)],
            shield=[('b_hood', 5), ('b_beak', 3), ('b_pot', 5)])


def bandit(sketch, kind, eyes='b_eyes', flutter=0, near=(), far=(), shield=None, **pose):
    """near, far: (part, angle, x, y) of what the hands hold; x, y from the hand. shield: its x, y, angle."""
    body = biped(prefix='b_', build=dict(neck=(.5, -16)), **pose)
    x, y = body.on_torso(-4, -15.6)
    ends = []
    for k, wave in enumerate((flutter, flutter + 1.6)):
        lean = -18 + 26 * k
        (ax, ay), (bx, by), (cx, cy) = (turned(-d, 0, lean + 16 * sin(wave - d / 6)) for d in (6, 13, 20))
        ends.append(outline([(x, y - 1.6, 0), (x + ax, y + ay - 2.4), (x + bx, y + by - 2),
                             (x + cx, y + cy - 1.8, 0), (x + cx + 2, y + cy + .6, 0),
                             (x + cx - 1, y + cy + 3, 0), (x + bx, y + by + 2.6), (x + ax, y + ay + 2),
                             (x, y + 2.4, 0)]))

    def held(hand, things):
        return [Volume((part, at(hand[0] + dx, hand[1] + dy, angle)), bevel=2)
                for part, angle, dx, dy in things]

    scarf = Volume((sketch.add(('gel_dd', ends[1]), ('gel_d', ends[0])), at(0, 0)), bevel=2.5)
    return [*held(body.far_hand, far), body.far_arm, body.far_leg, scarf, body.near_leg,
            Volume(('b_torso', body.torso)), Volume(('b_head', body.head), gain=.6, dark=-.1),
            face((eyes, body.head)), *(Volume((part, body.head), bevel=bevel, gain=.85) for part, bevel in HATS[kind]),
            Volume(('b_scarf', at(*body.on_torso(.4, -15.4), body.lean)), bevel=2.5),
            *held(body.near_hand, near), body.near_arm,
            *([Volume(('b_platter', at(*shield)), bevel=4), face(('b_platter_face', at(*shield)))] if shield else [])]


def knife_run(sketch):
    """Bent low, the knife held back until it is needed."""
    frames = []
    for i in range(12):
        phase = i / 12
        pose = running(phase)
        x, y = pose['hip']
        swing = sin(2 * pi * phase)
        pose.update(hip=(x - 1, y + 1), lean=24, head=-2, near_hand=(-13 + 2 * swing, y - 9 - swing),
                    near_elbow=1)
        frames.append(bandit(sketch, 'knife', flutter=-4 * pi * phase,
                             near=[('b_knife', -112 + 8 * swing, 0, 0)], **pose))
    return frames


def knife_stab(sketch):
    """It may start with any picture, so the blade is on its way in all of them."""
    frames = []
    for i, (reach, lean, angle) in enumerate(((-1, 2, 70), (.6, 20, 84), (1, 26, 90), (.9, 25, 92),
                                              (.2, 16, 84))):
        feet = dict(near_foot=(-15 + 2 * reach, -1, 24), far_foot=(13 + 2 * reach, 0, -4))
        frames.append(bandit(sketch, 'knife', flutter=-1.4 * i, hip=(1 + 3 * reach, -19.6), lean=lean,
                             head=-lean * .4, near_hand=(9 + 12 * reach, -33 + 2 * reach),
                             far_hand=(-2 - 4 * reach, -26), near_elbow=-1,
                             near=[('b_knife', angle, 0, 0)], **feet))
    return frames


def smoke(phase, x, y):
    """Rises from the muzzle all the time."""
    balls = []
    for k in range(3):
        age = (phase + k / 3) % 1
        size = (1.3 + 2.7 * age) * (1 - age ** 4)
        balls.append(('b_smoke', at(x - 4 * age + 2 * sin(7 * age), y - 20 * age, 0, size, size)))
    return [Volume(*balls, bevel=2)]


def pistol_walk(sketch):
    """Smokey struts with his chest out, the pistol up."""
    frames = []
    for i in range(12):
        phase = i / 12
        pose = running(phase)
        x, y = pose['hip']
        swing = sin(2 * pi * phase)
        pose.update(lean=4, head=-2, near_hand=(12, y - 5 + swing), near_elbow=-1)
        frames.append(smoke(phase, 29, y - 16) +
                      bandit(sketch, 'pistol', flutter=-4 * pi * phase,
                             near=[('b_flintlock', -24 + 6 * swing, 0, 0)], **pose))
    return frames


def pistol_fire(sketch):
    """Two shots, ten frames apart, each of which kicks the arm up. From the hip, as that is where his bullets start."""
    frames = []
    for i in range(10):
        kick = [0, 1, .7, .3, 0][i % 5]
        things = [('b_flintlock', -26 * kick, 0, 0)]
        if i % 5 == 0:
            things.append(('b_flash', 0, 15, -3))
        frames.append(bandit(sketch, 'pistol', flutter=-i, hip=(-2 - 2 * kick, -18), lean=12 - 8 * kick,
                             head=-8 + 4 * kick, near_foot=(-13, 0, 0), far_foot=(11, 0, 0),
                             near_hand=(12 - 4 * kick, -20.5 - 3 * kick), far_hand=(-8, -24), near=things))
    return frames


def shield_run(sketch):
    frames = []
    for i in range(12):
        phase = i / 12
        pose = running(phase)
        x, y = pose['hip']
        bounce = sin(4 * pi * phase)
        pose.update(hip=(x - 3, y + 2), lean=16, head=-6, near_hand=(13, y - 8), far_hand=(15, y - 9))
        frames.append(bandit(sketch, 'shield', flutter=-4 * pi * phase, shield=(18, y - 9 + bounce, 4 + 3 * bounce),
                             **pose))
    return frames


def shield_stand(sketch):
    """Crouched behind the platter, with only the beak and the muzzle showing."""
    frames = []
    for i in range(6):
        breath = sin(2 * pi * i / 6)
        frames.append(bandit(sketch, 'shield', flutter=breath, hip=(-3, -19 + .6 * breath), lean=14, head=-8,
                             near_foot=(-12, 0, 0), far_foot=(8, 0, 0), near_hand=(11, -24 + breath),
                             far_hand=(14, -31 + breath), far=[('b_flintlock', -4, 0, 0)],
                             shield=(15, -21 + breath, 3)))
    return frames


def shield_fire(sketch):
    frames = []
    for i, kick in enumerate((1, .8, .5, .2, 0)):
        things = [('b_flintlock', -22 * kick, 0, 0)]
        if i == 0:
            things.append(('b_flash', -6, 14, -4))
        frames.append(bandit(sketch, 'shield', flutter=-i, hip=(-2 - 2 * kick, -21), lean=4 - 8 * kick, head=-2,
                             near_foot=(-12, 0, 0), far_foot=(9, 0, 0), near_hand=(-9, -19),
                             far_hand=(17 - 4 * kick, -32 - 3 * kick), far=things, shield=(-12, -15, 24)))
    return frames


HULK = dict(neck=(9, -26), near_shoulder=(-11, -22), far_shoulder=(13, -21), near_hip=-5, far_hip=6,
            thigh=12, shin=11, upper_arm=13, forearm=13)
HULK_UP = 32


def hulk(phase, kick=0, flash=0, eyes='b_eyes', stun=0):
    """Drawn in game pixels: half as large again as his comrades."""
    pose = walking(phase, 13)
    x, y = pose['hip']
    pose.update(hip=(x - 6 - 2 * kick, y - .5), lean=6 - 8 * kick - 14 * stun, head=-4 + 10 * stun,
                near_hand=(4 - 5 * kick - 8 * stun, -31 + 12 * stun), far_hand=(22 - 5 * kick, -30 + 10 * stun),
                near_elbow=-1, far_elbow=-1)
    if stun:
        pose.update(near_foot=(-12, 0, 0), far_foot=(12, -1, -14))
    body = biped(prefix='h_', build=HULK, **pose)
    gun = at(11 - 6 * kick, -34 + 12 * stun, -4 * kick + 24 * stun)
    head = at(*body.neck, pose['head'], .95, .95)
    fire = []
    if flash:
        place = at(41 - 6 * kick, -35, -3, flash, flash)
        fire = [Volume(('b_flash', place), bevel=3, gain=.5)]
    return [body.far_arm, body.far_leg, body.near_leg, Volume(('b_head', head), gain=.6, dark=-.1), face((eyes, head)),
            *(Volume((part, head), bevel=bevel, gain=.85) for part, bevel in HATS['knife']),
            Volume(('h_torso', body.torso), bevel=11), Volume(('h_mantle', body.torso), bevel=5), *fire,
            Volume(('h_cannon', gun), bevel=5), Volume(('h_cannon_rings', gun), bevel=1.6), body.near_arm]


def hulk_walk():
    return [hulk(i / 8) for i in range(8)]


def hulk_fire():
    """He keeps walking. It may start with any picture, so the muzzle flashes in all of them."""
    return [hulk(i / 8, kick=(.9, .5)[i % 2], flash=(1.5, 1)[i % 2]) for i in range(8)]


def hulk_reel():
    return [hulk(0, eyes='b_eyes_hurt', stun=stun) for stun in (.9, 1, 1.1, 1)]


def reel(sketch, kind, **things):
    frames = []
    for sway in (0, 1, 0, -1):
        frames.append(bandit(sketch, kind, 'b_eyes_hurt', flutter=sway, hip=(-2, -22), lean=-16 - 3 * sway,
                             head=-8 + 6 * sway, near_foot=(-9, 0, 0), far_foot=(7, -1, -16),
                             near_hand=(-11, -25 + sway), far_hand=(10, -38 - 2 * sway),
                             **things))
    return frames


if __name__ == '__main__':
    for name, pose, speed, box in (
            ('spr_knifebandit', knife_run, .72, BOX),
            ('spr_knifebanditattack', knife_stab, 1 / 3, (-10, -10, 15, UP)),
            ('spr_knifebandithurt', lambda it: reel(it, 'knife', near=[('b_knife', -150, 0, 0)]), .2, BOX),
            ('spr_pistolbandit', pistol_walk, .58, BOX), ('spr_pistolbanditfire', pistol_fire, .5, BOX),
            ('spr_pistolbandithurt', lambda it: reel(it, 'pistol', far=[('b_flintlock', -70, 0, 0)]), .2, BOX),
            ('spr_shieldbandit', shield_run, .72, BOX),
            ('spr_shieldshooter', shield_stand, .12, BOX), ('spr_shieldshooterattack', shield_fire, .5, BOX),
            ('spr_shieldshooterhurt', lambda it: reel(it, 'shield', shield=(-13, -17, 34)), .2, BOX)):
        sketch = Sketch(parts('bandits'))
        frames = pose(sketch)
        sprite('enemies', name, sketch.defs, frames, up=UP, box=box, speed=speed)
    for name, pose, speed in (('spr_hulkingbandit', hulk_walk, .36), ('spr_hulkingbanditfire', hulk_fire, .36),
                              ('spr_hulkingbandithurt', hulk_reel, .2)):
        sprite('enemies', name, parts('bandits'), pose(), up=HULK_UP, box=(-20, -24, 20, HULK_UP), speed=speed,
               scale=1)
