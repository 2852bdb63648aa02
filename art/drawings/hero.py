"""Wren, the hero, in all her poses.

A gun is drawn at her hands by the game, at fixed offsets from her origin: in every pose in which she
can hold one, her fists stay at READY.
"""
from math import cos, pi, sin

from art import Volume, at, face, parts, sprite
from rigs import biped, cycle, planted, spun

PARTS = parts('hero')
BUILD = dict(neck=(.6, -14.4), near_shoulder=(-3, -11.4), far_shoulder=(4, -11.8), near_hip=-2,
             far_hip=2.4, thigh=8.2, shin=7.8, upper_arm=8.4, forearm=8.8, ankle=3)
READY = dict(near_hand=(11.4, -16.6), far_hand=(16, -17))
BOX = (-10, 2, 10, 32)


def wren(cape=8, tail=0, skirt=0, sheath=58, look='eyes', brows='brows', mouth='smile', armed=True,
         build=None, **pose):
    """cape, tail of hair, skirt, sheath: degrees; what hangs from her swings on its own."""
    body = biped(build={**BUILD, **(build or {})}, **pose)
    hung = at(*body.on_torso(-6, .4), (sheath or 0) + body.lean)
    return [
        body.far_arm, body.far_leg,
        Volume(('tuft', at(*body.on_head(-10.6, -21), tail - 14))),
        Volume(('hairback', body.head), dark=.5),
        Volume(('wing', at(*body.on_torso(-3, -12.4), cape))), *([Volume(
            ('scabbard', hung))] if sheath is not None else []), body.near_leg,
        Volume(('skirt', at(*body.hip, skirt + body.lean * .6))),
        Volume(('torso', body.torso)),
        Volume(('collar', body.torso), bevel=2.5), *([Volume(
            ('hilt', hung), bevel=2)] if armed and sheath is not None else []),
        Volume(('head', body.head), bevel=6, gain=.5, dark=-.25),
        face(('blush', body.head), (mouth, body.head)),
        Volume(('hair', body.head), bevel=6.5, gain=.8, dark=-.1),
        Volume(('band', body.head), gain=.6, shadow=False),
        face((brows, body.head), (look, body.head)), body.near_arm
    ]


def stand(count=16):
    frames = []
    for i in range(count):
        breath = .5 - .5 * cos(2 * pi * i / count)
        late = sin(2 * pi * i / count - 1)
        frames.append(
            wren(hip=(-.5, -18.2 + breath * .4), nod=(0, breath * .7), lean=-1,
                 near_foot=(-6, 0, 0), far_foot=(5.4, 0, 0), **READY, cape=8 + 2.5 * late,
                 tail=-4 * late, sheath=58 + late, look='blink' if i == count - 3 else 'eyes',
                 brows='brows_set', mouth='firm'))
    return frames


RUN_FOOT = cycle((0, *planted(8.5, -14)), (.087, *planted(0)), (.174, *planted(-8.5, 34)),
                 (.32, -17, -10, 78), (.5, -10, -14, 82), (.68, 5, -12, 26), (.86, 13.5, -6, -18))


def run(count=12):
    frames = []
    for i in range(count):
        phase = i / count
        bounce = cos(4 * pi * (phase - .09))  # 1 when her weight is on a foot
        late = sin(4 * pi * phase - .6)
        frames.append(
            wren(hip=(-2, -18.4 + 1.5 * bounce), lean=12, head=4, nod=(0, .5 * late),
                 near_foot=RUN_FOOT(phase), far_foot=RUN_FOOT(phase + .5),
                 near_hand=(11.4, -16.8 + .7 * bounce), far_hand=(16, -17.2 + .7 * bounce),
                 cape=46 + 9 * late, tail=-18 - 10 * late, skirt=8 + 6 * late, sheath=60 + 5 * late,
                 brows='brows_keen'))
    return frames


def jump():
    """From take-off to the highest point; the game chooses by her speed."""
    steps = [
        dict(hip=(1, -22.4), lean=13, head=-12, near_foot=(-11, -1.5, 62), far_foot=(-1, -1, 50), cape=-16,
             tail=36, skirt=-10),
        dict(hip=(0, -21.6), lean=9, head=-8, near_foot=(-11, -4.5, 58), far_foot=(7, -7.5, 24), cape=-10,
             tail=30, skirt=-6),
        dict(hip=(-1, -21), lean=5, head=-6, near_foot=(-9, -7, 48), far_foot=(9, -11, 4), cape=6,
             tail=16, skirt=-2),
        dict(hip=(-1.5, -20.4), lean=3, head=-2, near_foot=(-7, -9.5, 38), far_foot=(9.4, -12.6, -4), cape=28,
             tail=0, skirt=6)
    ]
    return [wren(**READY, sheath=50, brows='brows_keen', mouth='shout', **step) for step in steps]


def fall(count=4):
    """Down from the highest point, until her feet reach for the ground."""
    first = [
        dict(hip=(-1.5, -20.2), lean=2, head=2, near_foot=(-8, -8.5, 36), far_foot=(9, -10, 4), cape=52, tail=-12),
        dict(hip=(-1, -19.6), lean=2, head=5, near_foot=(-10, -6.5, 28), far_foot=(8.4, -6, 12), cape=72, tail=-26)
    ]
    waves = [sin(2 * pi * i / count) for i in range(count)]
    reaching = [
        dict(hip=(-1, -20.4), lean=0, head=9, near_foot=(-8, -2.4, 30), far_foot=(6.6, -.8, 22), cape=90 + 9 * wave,
             tail=-42 - 8 * wave) for wave in waves
    ]
    return [wren(**READY, skirt=14, sheath=78, mouth='shout', **step) for step in first + reaching]


def land():
    """Her knees absorb the landing."""
    steps = [
        dict(hip=(-2, -11.6), lean=20, head=-8, cape=70, tail=-30),
        dict(hip=(-2.4, -12.4), lean=18, head=-8, cape=34, tail=16),
        dict(hip=(-1.6, -15.4), lean=8, head=-3, cape=16, tail=10)
    ]
    return [wren(near_foot=(-9, 0, 0), far_foot=(8.4, 0, 0), **READY, brows='brows_keen', **step) for step in steps]


def slash():
    """Nine pictures for the nine frames of a swing; in the first five the sword turns in her hand."""
    grip = (7.6, -21.3)
    spread = dict(brows='brows_keen', mouth='shout', armed=False)
    steps = [
        dict(hip=(-2, -17.6), lean=-8, near_hand=grip, far_hand=(10, -30), near_foot=(-9, 0, 0),
             far_foot=(7, 0, 0), cape=0, tail=10),
        dict(hip=(0, -17.2), lean=0, near_hand=grip, far_hand=(8, -26), near_foot=(-10, 0, 0),
             far_foot=(9, 0, 0), cape=16, tail=-4),
        dict(hip=(1.5, -16.6), lean=10, near_hand=grip, far_hand=(2, -21),
             near_foot=planted(-11, 10), far_foot=(11, 0, 0), cape=40, tail=-20),
        dict(hip=(2.5, -16), lean=16, near_hand=grip, far_hand=(-2, -19),
             near_foot=planted(-12, 16), far_foot=(12, 0, 0), cape=56, tail=-32),
        dict(hip=(3, -15.8), lean=19, near_hand=grip, far_hand=(-4, -18),
             near_foot=planted(-12, 18), far_foot=(12, 0, 0), cape=62, tail=-38),
        dict(hip=(3, -15.8), lean=19, near_hand=(10, -15), far_hand=(-4, -18),
             near_foot=planted(-12, 18), far_foot=(12, 0, 0), cape=58, tail=-34),
        dict(hip=(2.5, -16), lean=16, near_hand=(9, -13.5), far_hand=(-3, -18),
             near_foot=planted(-11, 14), far_foot=(11.5, 0, 0), cape=48, tail=-24),
        dict(hip=(1.5, -16.6), lean=10, near_hand=(9.5, -14), far_hand=(4, -18),
             near_foot=planted(-10, 8), far_foot=(10, 0, 0), cape=32, tail=-12),
        dict(hip=(.5, -17.4), lean=4, near_hand=(11, -15.6), far_hand=(11, -17.5),
             near_foot=(-8, 0, 0), far_foot=(7.5, 0, 0), cape=18, tail=-4)
    ]
    return [wren(**step, **spread) for step in steps]


def hurt(count=3):
    frames = []
    for i in range(count):
        shake = (0, 1.4, -.8)[i]
        frames.append(
            wren(hip=(2 + shake, -18), lean=-20 + 2 * shake, head=14, near_foot=planted(-4, -6),
                 far_foot=planted(11, -26), near_hand=(-3 + shake, -15.5), far_hand=(18, -27),
                 far_elbow=1, cape=-20 + 6 * shake, tail=34 - 8 * shake, skirt=-12, look='wince',
                 mouth='grit', brows='brows_keen'))
    return frames


def throw():
    """Four pictures for four frames: the bomb has left her hand in the first."""
    steps = [
        dict(hip=(0, -17.6), lean=4, near_hand=(13, -36), cape=10, tail=-4),
        dict(hip=(1.5, -17), lean=12, near_hand=(18.5, -29), cape=34, tail=-16),
        dict(hip=(2.5, -16.6), lean=16, near_hand=(18, -21), cape=46, tail=-26),
        dict(hip=(2, -16.8), lean=13, near_hand=(13, -15.5), cape=38, tail=-18)
    ]
    return [
        wren(near_foot=planted(-10, 12), far_foot=(10, 0, 0), far_hand=(-3, -20), near_elbow=1,
             brows='brows_keen', mouth='shout', **step) for step in steps
    ]


def place():
    """Four pictures for four frames: she sets a mine down in front of her."""
    steps = [
        dict(hip=(2, -12.4), lean=34, near_hand=(24, -13), cape=30, tail=-10),
        dict(hip=(4, -11.2), lean=42, near_hand=(27, -8), cape=42, tail=-20),
        dict(hip=(4, -11.2), lean=42, near_hand=(26, -8.6), cape=46, tail=-24),
        dict(hip=(2, -12.8), lean=30, near_hand=(21, -13), cape=36, tail=-14)
    ]
    return [
        wren(near_foot=planted(-10, 34), far_foot=(13, 0, 0), far_hand=(17, -14), head=-18,
             near_elbow=1, **step) for step in steps
    ]


SWIM_HAND = cycle((0, 18, -28), (.25, 10, -18), (.5, -2, -16), (.75, 8, -29))


def swim(count=8):
    frames = []
    for i in range(count):
        phase = i / count
        kick = sin(4 * pi * phase)
        frames.append(
            wren(hip=(-6, -17 + .8 * kick), lean=34, head=-22, near_foot=(-17, -3.5 + 3 * kick, 50),
                 far_foot=(-13, -3.5 - 3 * kick, 50), near_hand=SWIM_HAND(phase),
                 far_hand=SWIM_HAND(phase + .5), cape=62 + 5 * kick, tail=-6 + 5 * kick, skirt=16,
                 sheath=46))
    return frames


def roll(count=8):
    frames = []
    for i in range(count):
        ball = wren(hip=(-8, -11), lean=58, head=30, nod=(-3, 3), near_foot=(5, -5, 8),
                    far_foot=(8, -4, 8), near_hand=(8, -10), far_hand=(11, -9), cape=88, tail=-74,
                    skirt=10, sheath=None, look='blink', brows='brows_keen')
        head_down = .5 - .5 * cos(2 * pi * i / count)
        frames.append(spun(ball, 360 * i / count, (0, -18), lift=11 * head_down))
    return frames


def dash(count=4):
    frames = []
    for i in range(count):
        wave = sin(2 * pi * i / count)
        frames.append(
            wren(hip=(-3, -14.4), lean=32, head=-14, near_foot=(-18, -2.5, 56),
                 far_foot=(12, -1, -8), **READY, cape=84 + 7 * wave, tail=-50 - 7 * wave,
                 skirt=26 + 4 * wave, sheath=52, brows='brows_keen', mouth='grit'))
    return frames


def find(count=8):
    """Leans back and thrusts up what she found; the game draws it on her fist."""
    frames = []
    for i in range(count):
        lift = .5 - .5 * cos(2 * pi * i / count)
        pose = dict(hip=(-3, -16.4 - .4 * lift), lean=-13, head=-16, near_foot=(-9, 0, 0), far_foot=(6, 0, 0),
                    near_hand=(-13, -21 - lift), far_hand=(0, 0), cape=22 + 3 * lift,
                    tail=-12 - 5 * lift, mouth='shout')
        frame = wren(**pose)
        # Her arm has to reach past that big head, so the sleeve is stretched up to the fist.
        frame[0] = Volume(('upper_arm', at(3, -31, -158, 1, 1.7)), ('upper_arm', at(8.6, -45, -165, 1, 1.1)),
                          ('forearm', at(11.4, -55, -171)), dark=.3)
        frames.append(frame)
    return frames


def stunned(count=4):
    """Lies on her back."""
    frames = []
    for i in range(count):
        breath = .5 - .5 * cos(2 * pi * i / count)
        flat = wren(hip=(0, -18), near_foot=planted(-5, 12), far_foot=(5, -2, 20),
                    near_hand=(-7, -17 + breath), far_hand=(13, -27), cape=4, tail=50, look='blink',
                    mouth='grit', head=-6)
        frames.append(spun(flat, -90, (0, -18), lift=5))
    return frames


if __name__ == '__main__':

    def hero(name, frames, speed, large=1):
        sprite('hero', name, PARTS, frames, up=32, box=BOX, speed=speed, large=large)

    hero('spr_player', stand(), .12, large=3)
    hero('spr_playerrun', run(), .75)
    hero('spr_playerjump', jump(), 0)
    hero('spr_playerfall', fall(), 0)
    hero('spr_playerland', land(), 0)
    hero('spr_playerslash', slash(), 1)
    hero('spr_playerhit', hurt(), .25)
    hero('spr_playerthrow', throw(), 1)
    hero('spr_playerplace', place(), 1)
    hero('spr_playerswim', swim(), .2)
    hero('spr_playerroll', roll(), .5)
    hero('spr_playerdash', dash(), .5)
    hero('spr_playerfindobject', find(), .15, large=3)
    hero('spr_stunnedwren', stunned(), .08)
