"""The candle bearer and the warrior: both throw bones of their own."""
from math import pi, sin

from art import Volume, at, face, parts, sprite
from rigs import biped, running, walking

PARTS = parts('skeleton')
BUILD = dict(neck=(.6, -16.6), near_shoulder=(-4.4, -14.6), far_shoulder=(5.4, -14.4), near_hip=-3.4, far_hip=3.2)


def skeleton(warrior, jaw=0, look='k_face', t=0, bone=None, cape=0, **pose):
    """bone: its angle in the near hand."""
    body = biped(prefix='k_', build=BUILD, **pose)
    hip = at(*body.hip, pose.get('lean', 0) * .4)
    frame = [body.far_arm, body.far_leg]
    if warrior:
        frame.append(Volume(('k_cape', at(*body.hip, pose.get('lean', 0) + cape)), bevel=3))
    frame += [body.near_leg, Volume(('k_ribs', body.torso), flat=True, line=False), Volume(('k_ribs_bones', body.torso), bevel=1.2),
              Volume(('k_hips', hip), bevel=2), Volume(('k_jaw', at(body.neck[0], body.neck[1] + jaw, pose.get('head', 0) + 3 * jaw)), bevel=2),
              Volume(('k_skull', body.head), bevel=6, gain=.8), face((look, body.head))]
    if warrior:
        frame += [Volume(('k_horn', at(*body.on_head(-6, -20), pose.get('head', 0))), bevel=2),
                  Volume(('k_helm', body.head), bevel=5)]
    else:
        wick = at(*body.on_head(0, -29.4), -pose.get('lean', 0) * 1.2 + 7 * sin(2 * pi * t * 2), 1, 1 + .2 * sin(2 * pi * t * 3))
        frame += [Volume(('k_flame', wick), bevel=2, gain=.5), face(('k_flame_hot', wick)), Volume(('k_candle', body.head), bevel=2.5)]
    if bone is not None:
        frame.append(Volume(('k_bone', at(*body.near_hand, bone)), bevel=1.6))
    return frame + [body.near_arm]


def walk(warrior):
    """He shuffles, arms ahead, jaw clacking; the warrior charges."""
    frames = []
    for i in range(12):
        t = i / 12
        clack = 1.4 * max(0, sin(4 * pi * t))
        if warrior:
            pose = running(t)
            pose['near_hand'] = (pose['near_hand'][0] + 3, pose['near_hand'][1])
            frames.append(skeleton(True, clack, t=t, bone=-40 + 30 * sin(2 * pi * t), cape=14 + 10 * sin(4 * pi * t), **pose))
        else:
            pose = walking(t, 11)
            sway = sin(2 * pi * t)
            pose.update(lean=7, head=-3 + 3 * sway, near_hand=(11 + sway, -33 + 2 * sway), far_hand=(16 - sway, -36 - 2 * sway),
                        near_elbow=-1)
            frames.append(skeleton(False, clack, t=t, **pose))
    return frames


def throw(warrior):
    """Reaches back until the eighth frame, when the bone leaves his hand."""
    frames = []
    for i, (x, y, lean, bone) in enumerate(((-8, -34, -4, 30), (-12, -44, -10, 80), (-11, -50, -13, 120), (-9, -51, -14, 140),
                                            (16, -44, 14, None), (19, -33, 20, None), (16, -27, 18, None), (10, -25, 10, None),
                                            (4, -27, 5, None))):
        frames.append(skeleton(warrior, 2.4 if i == 4 else .6, t=i / 9, bone=bone, hip=(lean * .12, -22.6), lean=lean, head=-lean * .5,
                               near_foot=(-9, 0, 0), far_foot=(9, 0, 0), near_hand=(x, y), far_hand=(11 - lean * .5, -31), cape=lean))
    return frames


def menace(warrior):
    """Keeps running, with the bone over his head."""
    frames = []
    for i in range(12):
        t = i / 12
        pose = running(t)
        wave = sin(4 * pi * t)
        pose.update(near_hand=(-3 + 3 * wave, pose['hip'][1] - 28), near_elbow=-1)
        frames.append(skeleton(True, 2.2, t=t, bone=60 + 30 * wave, cape=20 + 8 * wave, **pose))
    return frames


def reel(warrior):
    return [skeleton(warrior, 3 + sway, 'k_face_hurt', t=i / 4, hip=(-2, -22), lean=-14 - 3 * sway, head=-12 + 9 * sway, cape=-10,
                     near_foot=(-8, 0, 0), far_foot=(8, -1, -14), near_hand=(-12, -32 - 2 * sway), far_hand=(11, -40 + 2 * sway))
            for i, sway in enumerate((0, 1, 0, -1))]


def old_walker():
    """Harmless: he is on his way somewhere, with a cane."""
    frames = []
    for i in range(8):
        pose, swing = walking(i / 8, 7), sin(2 * pi * i / 8)
        x, y = pose['hip']
        pose.update(hip=(x, y + 1), lean=16, head=4 + 3 * swing, near_hand=(-4 - 3 * swing, -21), far_hand=(15 + 3 * swing, -25))
        body = biped(prefix='z_', **pose)
        frames.append([Volume(('z_cane', at(*body.far_hand, 6 * swing)), bevel=1.4), body.far_arm, body.far_leg, body.near_leg,
                       Volume(('z_torso', body.torso)), Volume(('z_head', body.head), bevel=5, gain=.8), face(('z_face', body.head)),
                       body.near_arm])
    return frames


if __name__ == '__main__':
    for name, pose, warrior, speed in (
            ('spr_skeleton', walk, False, .5), ('spr_skeletonthrow', throw, False, .5), ('spr_skeletonhurt', reel, False, .25),
            ('spr_skeletonwarrior', walk, True, .72), ('spr_skeletonwarriorattack', menace, True, .72),
            ('spr_skeletonwarriorhurt', reel, True, .25)):
        sprite('enemies', name, PARTS, pose(warrior), up=30, box=(-10, -9, 10, 30), speed=speed)
    sprite('enemies', 'spr_oldzombie', PARTS, old_walker(), up=30, box=(-10, -9, 10, 30), speed=.3)
