"""The bee, and her queen, who is the fifth boss."""
from math import cos, pi, sin

from art import Volume, at, face, parts, sprite, turned
from outlines import Sketch, outline

PARTS = parts('bee')


def collar(sketch, x, y, size, colour='cream'):
    """Fur around the neck."""
    ring = [(cos(a) * r * .62 + x, sin(a) * r + y, 0) for k in range(20)
            for a, r in [(2 * pi * k / 20, size * (1 if k % 2 else .72))]]
    return Volume((sketch.add((colour, outline(ring))), at(0, 0)), bevel=3)


def bee(sketch, beat, tilt=0, sting=0, droop=0, look='be_face', queen=False, y=0):
    """beat: phase of the wings; sting: -1 drawn in .. 1 out; droop: how far the abdomen hangs."""
    spread = 40 * sin(beat)

    def there(dx, dy, angle=0, wide=1, high=1):
        px, py = turned(dx, dy, tilt)
        return at(px, py + y, tilt + angle, wide, high)

    far = Volume(('be_wing', there(0, -6, -34 - spread * .9)), flat=True, see_through=.3)
    near = Volume(('be_wing', there(-2, -6, -8 + spread)), flat=True, see_through=.22)
    tail = -16 - droop
    bx, by = turned(-16.5 - 2 * sting, 5, tail)
    frame = [Volume(('be_leg', there(5, 6, -12)), ('be_leg', there(-1, 7, 8)), bevel=1),
             Volume(('be_sting', there(bx, by + 2, tail)), bevel=1.6),
             Volume(('be_tail', there(0, 2, tail)), bevel=7), face(('be_stripes', there(0, 2, tail)))]
    cx, cy = turned(3, -1, tilt)
    frame += [collar(sketch, cx, cy + y, 10.6, 'white' if queen else 'cream'),
              Volume(('be_feeler', there(8, -8, -14)), ('be_feeler', there(12, -8, 10)), bevel=1),
              Volume(('be_head', there(10, -2)), bevel=5, gain=.8), face((look, there(10, -2)))]
    if queen:
        frame.append(Volume(('qu_crown', there(10, -11, -6)), bevel=1.6))
        if look == 'be_face':
            frame.append(face(('qu_lashes', there(10, -2)), ('qu_lips', there(10, -2))))
    return frame + [far, near]


def hover(sketch, queen=False, movement=1):
    return [bee(sketch, (pi * i + .4 * i) * movement, -4 + 3 * sin(2 * pi * i / 8), -.3, 6 * sin(2 * pi * i / 8 - 1), queen=queen,
                y=1.4 * sin(2 * pi * i / 8) * movement) for i in range(8)]


def threaten(sketch, queen=False):
    """The abdomen swings forward under her, sting first."""
    return [bee(sketch, pi * i + .5 * i, -14 + 4 * sin(2 * pi * i / 6), .9, 92 - 8 * sin(2 * pi * i / 6), queen=queen)
            for i in range(6)]


def reel(sketch, queen=False):
    return [bee(sketch, .6 * sway, 14 + 9 * sway, -.8, 24, 'be_face_hurt', queen) for sway in (-1, 0, 1, 0)]


def call(sketch, queen=True):
    """Rears up and shouts; the stingers come out of the hive."""
    frames = []
    for i in range(8):
        up = min(1, .4 + i / 3)
        frame = bee(sketch, pi * i + .4 * i, -26 * up + 2 * (-1) ** i, -.3, 40 * up, queen=queen, y=-2 * up)
        x, y = turned(16, 3.4, -26 * up)
        frame.append(face(('qu_shout', at(x, y - 2 * up, -26 * up, .7 + .3 * (i % 2), 1))))
        frames.append(frame)
    return frames


def dive(sketch):
    """Sting first: the attack that the warning sign announced."""
    return [bee(sketch, .3 * (-1) ** i, 4, 1, 96, queen=True) for i in range(4)]


def stunned(sketch):
    """On her back, with stars round her head: only now do shots hurt her."""
    frames = []
    for i in range(8):
        t = i / 8
        frame = bee(sketch, .5 * sin(2 * pi * t), 62 + 4 * sin(2 * pi * t), -.6, 10, 'be_face_hurt', True, -5)
        for k in range(3):
            angle = 2 * pi * (t + k / 3)
            frame.append(Volume(('qu_star', at(16 + 13 * cos(angle), -13 + 4 * sin(angle), 40 * sin(angle))), bevel=1))
        frames.append(frame)
    return frames


if __name__ == '__main__':
    for name, pose, speed in (('spr_ghost', hover, .5), ('spr_ghostattack', threaten, .5), ('spr_ghosthurt', reel, .25)):
        sketch = Sketch(PARTS)
        frames = pose(sketch)
        sprite('enemies', name, sketch.defs, frames, box=(-12, -9, 12, 11), speed=speed, scale=.86)
    for name, pose, speed in (('spr_queenbee', lambda it: hover(it, True, movement=.25), .2), ('spr_queenbeefly', lambda it: hover(it, True), .5),
                              ('spr_queenbeecall', call, .4), ('spr_queenbeesting', dive, .5), ('spr_queenbeehurt', stunned, .2)):
        sketch = Sketch(PARTS)
        frames = pose(sketch)
        sprite('bosses', name, sketch.defs, frames, box=(-30, -24, 30, 34), speed=speed, scale=2.5)
