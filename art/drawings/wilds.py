"""Ent and merman: the wood and the water strike back."""
from math import pi, sin

from art import Volume, at, face, parts, sprite
from rigs import biped, walking

PARTS = parts('wilds')
TREE = dict(neck=(3, -40), near_shoulder=(-12, -38), far_shoulder=(14, -38), near_hip=-6, far_hip=6, thigh=13, shin=13,
            upper_arm=17, forearm=16, ankle=3)


def ent(t, lean=3, near=None, far=None, look='e_face', feet=None):
    pose = walking(t, 15)
    swing = sin(2 * pi * t)
    x, y = pose['hip'][0], pose['hip'][1] - 3.4
    pose.update(hip=(x - 2, y), lean=lean + 2 * swing, near_hand=near or (-14 + 12 * swing, -34), far_hand=far or (22 - 12 * swing, -34),
                near_elbow=1, far_elbow=1)
    if feet:
        pose.update(feet)
    body = biped(prefix='e_', build=TREE, **pose)
    tilt = pose['lean']

    def there(x, y, turn=0):
        return at(*body.on_torso(x, y), tilt + turn)

    rustle = 3 * sin(2 * pi * t * 2)
    return [body.far_arm, body.far_leg, body.near_leg, Volume(('e_crown', there(2, -50, rustle)), dark=.5, bevel=6),
            Volume(('e_trunk', body.torso), bevel=9), face((look, there(2, -42))), Volume(('e_beard', there(3, -34, -rustle)), bevel=2.5),
            Volume(('e_eggs', there(5, -61)), bevel=1.2), Volume(('e_nest', there(5, -59, -rustle * .5)), bevel=2), body.near_arm]


def swipe():
    """Fourteen frames: the branch goes up for ten, then comes down far ahead."""
    frames = []
    for x, y, lean, ahead in ((-16, -62, -4, -2), (-22, -84, -9, -4), (-18, -94, -12, -6), (-14, -97, -14, -7), (-12, -97, -14, -7),
                              (58, -56, 24, 9), (58, -32, 28, 10)):
        frames.append(ent(0, lean, near=(x, y), feet=dict(hip=(ahead, -27), near_foot=(-12, 0, 0), far_foot=(16, 0, 0))))
    return frames


FISH = dict(neck=(.6, -16.4))


def merman(trident=None, look='m_face', glow=0, **pose):
    """trident: its angle in the near hand."""
    body = biped(prefix='m_', build=FISH, **pose)
    frame = [body.far_arm, body.far_leg, body.near_leg, Volume(('m_torso', body.torso)), Volume(('m_crest', body.head), bevel=2),
             Volume(('m_head', body.head), bevel=6), face((look, body.head)), face(('m_lure', body.head)),
             Volume(('m_light', body.head), bevel=2, dark=-glow)]
    if trident is not None:
        frame.append(Volume(('m_trident', at(*body.near_hand, trident)), bevel=1.2))
    return frame + [body.near_arm]


def stride():
    frames = []
    for i in range(8):
        pose, swing = walking(i / 8, 12), sin(2 * pi * i / 8)
        pose.update(lean=8, head=-4 + 2 * swing, near_hand=(6 + 2 * swing, -26), near_elbow=-1)
        frames.append(merman(-38 + 4 * swing, glow=.5 * swing, **pose))
    return frames


def throw():
    """It may start with any picture, so the arm is on its way forward in all of them."""
    return [merman(turn, hip=(1, -22), lean=lean, head=-lean * .5, near_foot=(-11, 0, 10), far_foot=(11, 0, 0), near_hand=hand,
                   far_hand=(-4, -27))
            for hand, lean, turn in (((-2, -50), 2, -6), ((8, -50), 10, 0), ((17, -42), 16, None), ((19, -36), 19, None),
                                     ((17, -32), 16, None))]


def reel():
    return [merman(-80, 'm_face_hurt', hip=(-2, -22), lean=-14 - 3 * sway, head=-8 + 6 * sway, near_foot=(-8, 0, 0), far_foot=(8, -1, -14),
                   near_hand=(-11, -26), far_hand=(11, -38 + 2 * sway)) for sway in (0, 1, 0, -1)]


if __name__ == '__main__':
    box = (-16, -20, 16, 64)
    for name, frames, reach, speed in (
            ('spr_ent', [ent(i / 8) for i in range(8)], box, .42), ('spr_entattack', swipe(), (-16, -20, 42, 64), .5),
            ('spr_enthurt', [ent(0, -10 + 3 * sway, look='e_face_hurt', near=(-20, -60), far=(26, -62 + 3 * sway),
                                 feet=dict(near_foot=(-12, 0, 0), far_foot=(13, -1, -10))) for sway in (0, 1, 0, -1)], box, .2)):
        sprite('enemies', name, PARTS, frames, up=64, box=reach, speed=speed, scale=1)
    box = (-10, -8, 10, 32)
    for name, frames, speed in (('spr_merman', stride(), .42), ('spr_mermanattack', throw(), .5), ('spr_mermanhurt', reel(), .25)):
        sprite('enemies', name, PARTS, frames, up=32, box=box, speed=speed, scale=.7)
