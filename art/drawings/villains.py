"""Veziviv, who stole Wren's parents, in his flying wing chair; and Zorudi, the moth king behind a mask."""
from math import pi, sin

from art import Volume, at, face, parts, sprite
from rigs import biped, spun

PARTS = parts('villains')
BUILD = dict(neck=(.6, -14.4), near_shoulder=(-3.6, -11.8), far_shoulder=(4, -12), near_hip=-2,
             far_hip=2.4, thigh=8.6, shin=8.4, upper_arm=8.4, forearm=8.8, ankle=3)
SIZE = .6  # game pixels per drawing unit: man and chair take up the space of one figure


def veziviv(look='glasses', mouth='grin', brows='brows', held=None, head=0, **pose):
    body = biped(build=BUILD, head=head, **pose)
    tool = [Volume((held, at(*body.far_hand, 12)), bevel=2)] if held else []
    return dict(
        far=[*tool, body.far_arm, body.far_leg], near=[
            body.near_leg,
            Volume(('coat', body.torso)),
            Volume(('collar', body.torso), bevel=2.5),
            Volume(('head', body.head), bevel=6, gain=.5, dark=-.15),
            face((mouth, body.head)),
            Volume(('hair', body.head), bevel=5),
            Volume(('nose', body.head), bevel=2.5, gain=.6),
            face(*([(brows, body.head)] if brows else []), (look, body.head)), body.near_arm
        ])


def flying(count=8, jet=True, smoke=False, **pose):
    """In his chair; 0,0 is where he sits."""
    frames = []
    for i in range(count):
        wave = sin(2 * pi * i / count)
        sway = at(0, wave * 1.2)
        man = veziviv(
            **{
                **dict(hip=(-1, -1 + wave * 1.2), lean=-4, near_foot=(14, 9 + wave * 1.2, 8), far_foot=(17, 8 + wave * 1.2, 4), near_hand=(9, -9 + wave * 1.2), far_hand=(15, -11 + wave * 1.2)),
                **pose
            })
        flame = [
            Volume(('jet', at(0, 20 + wave * 1.2, 0, 1, (1, 1.35, .9, 1.5)[i % 4])), flat=True)
        ] if jet else []
        fumes = [
            Volume(
                ('puff', at(-16 - 3 * k, -36 - 7 * k - 6 *
                            (i / count), 0, 1 - .22 * k, 1 - .22 * k)), see_through=.25 + .2 * k)
            for k in range(3)
        ] if smoke else []
        frames.append([
            *flame,
            Volume(('chair_fin', sway), bevel=3),
            Volume(('chair_back', sway), bevel=5), *man['far'],
            Volume(('stick', at(15, -1 + wave * 1.2, 8 * wave)), bevel=2),
            Volume(('chair_keel', sway), bevel=4),
            Volume(('chair_seat', sway), bevel=4), *man['near'],
            Volume(('chair_arm', at(-1, 4 + wave * 1.2)), bevel=3), *fumes
        ])
    return frames


def attack(count=6):
    frames = flying(count, far_hand=(23, -23), far_elbow=1, held='remote', lean=2)
    for i, frame in enumerate(frames):
        frame.append(
            Volume(('spark', at(26, -38, 15 * i, *[(1, 1.4, 1.1)[i % 3]] * 2)), flat=True,
                   see_through=.1))
    return frames


def falling(look, count=6):
    frames = []
    for i in range(count):
        wave = sin(2 * pi * i / count)
        man = veziviv(look, 'groan', hip=(0, 0), lean=-12 + 5 * wave,
                      near_foot=(-9 + 4 * wave, 15, 30), far_foot=(12, 12 - 4 * wave, -10),
                      near_hand=(-17, -26 + 6 * wave), far_hand=(17, -28 - 6 * wave), far_elbow=1)
        frames.append(spun(man['far'] + man['near'], -16, (0, 0)))
    return frames


def landed(count=8):
    """On his own feet, and not sure what to do with his hands."""
    frames = []
    for i in range(count):
        breath = sin(2 * pi * i / count)
        man = veziviv('teary', 'shy', 'brows_sad', head=5, hip=(0, -19 + .3 * breath), lean=4,
                      near_foot=(-4, 0, 0), far_foot=(5, 0, 0), near_hand=(8, -23 + .5 * breath),
                      far_hand=(11, -24 + .5 * breath))
        frames.append(man['far'] + man['near'])
    return frames


def zorudi(count=10):
    frames = []
    for i in range(count):
        wave, late = sin(2 * pi * i / count), sin(2 * pi * i / count - .9)
        y = 2 * wave
        flap = .88 + .16 * late
        frames.append([
            Volume(('z_wing', at(3, y - 6, 0, -flap * .82, .95)), dark=1, bevel=4),
            Volume(('z_wing', at(-3, y - 6, 0, flap, 1)), bevel=4),
            Volume(('z_hand', at(24, y - 10 + 2 * late, -10)), dark=.5, bevel=3),
            Volume(('z_robe', at(0, y)), bevel=7),
            Volume(('z_ruff', at(0, y)), bevel=3),
            Volume(('z_horn', at(9, y - 58, 62 + 3 * late)), bevel=2),
            Volume(('z_horn', at(-5, y - 58, 8 - 3 * late)), bevel=2),
            Volume(('z_hood', at(0, y - 24)), bevel=7),
            Volume(('z_mask', at(0, y - 24)), bevel=5, gain=.6),
            face(('z_eyes', at(0, y - 24))),
            Volume(('z_hand', at(-19, y + 3 - 2 * late, 14)), bevel=3),
            Volume(('z_glow', at(33, y - 20 + 2 * late, 0, 1 + .12 * wave, 1 + .12 * wave)),
                   flat=True, see_through=.1)
        ])
    return frames


if __name__ == '__main__':

    def villain(name, frames, speed, large=1, box=(-12, -16, 12, 10)):
        sprite('villains', name, PARTS, frames, scale=SIZE, speed=speed, large=large, box=box)

    villain('spr_vezivivhovershipfly', flying(), .15, 3)
    villain('spr_vezivivhovership', flying(jet=False), .12, 3)
    villain('spr_vezivivattack', attack(), .2)
    villain(
        'spr_vezivivhurt',
        flying(look='crossed', mouth='groan', brows=None, jet=False, smoke=True, head=10,
               lean=-12), .15, 3)
    villain('spr_vezivivquiet',
            flying(look='teary', mouth='quiet', brows='brows_sad', jet=False, head=9, lean=3), .08, 3)
    villain('spr_vezivivlanded', landed(), .08, 3)
    villain('spr_vezivivdeath', flying(mouth='groan', smoke=True), .2)
    villain('spr_vezivivfallglasses', falling('glasses'), .2)
    villain('spr_vezivivfallnoglasses', falling('crossed'), .2)
    sprite('villains', 'spr_glasses', PARTS, [[Volume(('glasses', at(-6, 13)), flat=True)]],
           scale=SIZE, speed=0)
    sprite('villains', 'spr_zorudisolo', PARTS, zorudi(), up=-8, speed=.12, large=3,
           box=(-14, -30, 14, 24))
