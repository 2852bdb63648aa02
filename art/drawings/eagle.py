"""The eagle: sits, throws fire, sweeps, dives. Middle of the body at 0,0."""
from math import pi, sin

from art import Volume, at, face, parts, sprite, turned
from outlines import Sketch, outline

PARTS = parts('eagle')


def wing(sketch, x, y, raised, open_, dark=0):
    """raised: degrees above level, backwards; open_: 0 folded .. 1 spread. Every feather burns at its tip."""
    feathers, tips = [], []
    elbow = (x + turned(-26 * (.5 + .5 * open_), 0, raised)[0], y + turned(-26 * (.5 + .5 * open_), 0, raised)[1])
    count = 7
    for k in range(count):
        t = k / (count - 1)
        root = (x + (elbow[0] - x) * (.25 + .75 * t), y + (elbow[1] - y) * (.25 + .75 * t))
        angle = raised * (.4 + .6 * t) - (1 - t) * (52 * open_ + 14) + 10 * open_ * t
        length = (30 + 26 * t) * (.72 + .28 * open_)
        dx, dy = turned(-length, 0, angle)
        sx, sy = turned(0, 5.4, angle)
        end = (root[0] + dx, root[1] + dy)
        feathers.append(('bear' if k % 2 else 'bear_d', outline([(root[0] + sx, root[1] + sy), (root[0] + dx * .8 + sx, root[1] + dy * .8 + sy), (*end, 0),
                                                                 (root[0] + dx * .8 - sx, root[1] + dy * .8 - sy), (root[0] - sx, root[1] - sy)])))
        tips.append(('fire' if k % 2 else 'fire_d', outline([(root[0] + dx * .76 + sx, root[1] + dy * .76 + sy, 0), (root[0] + dx * .66, root[1] + dy * .66, 0),
                                                             (root[0] + dx * .76 - sx, root[1] + dy * .76 - sy, 0), (*end, 0)])))
    arm = ('bear_l', outline([(x + 5, y - 6), (x + 7, y + 5), (elbow[0] + (x - elbow[0]) * .4, elbow[1] + (y - elbow[1]) * .4 + 9),
                              (elbow[0] - 3, elbow[1] + 4), (elbow[0] - 3, elbow[1] - 5)]))
    pairs = [piece for pair in zip(feathers, tips) for piece in pair]
    return Volume((sketch.add(*pairs, arm), at(0, 0)), bevel=5, dark=dark)


def scarf(sketch, x, y, wave, drop):
    """Streams from the neck; drop: how much it hangs."""
    line = [(x, y)]
    for k in range(1, 5):
        dx, dy = turned(-14, 0, -drop + 22 * sin(wave - k))
        line.append((line[-1][0] + dx, line[-1][1] + dy))
    upper = [(px, py - 4 - .5 * k) for k, (px, py) in enumerate(line)]
    lower = [(px, py + 3 + .7 * k) for k, (px, py) in enumerate(line)]
    points = [(*upper[0], 0), *upper[1:4], (*upper[4], 0), (line[4][0] + 4, line[4][1], 0), (*lower[4], 0), *lower[3:0:-1], (*lower[0], 0)]
    return Volume((sketch.add(('indigo_l', outline(points))), at(0, 0)), bevel=3)


def eagle(sketch, tilt=-52, head=(20, -30, 0), wings=(-62, 0), far=None, legs=((-4, 24, 0), (8, 25, 0)), beak=0, wave=0, drop=60,
          tail=0):
    """tilt: of the trunk; head: x, y, angle; wings: raised, open; legs: x, y, angle."""
    hx, hy, turn = head
    place = at(hx, hy, turn)
    neck = sketch.add(('white', outline([(hx - 13, hy + 2), (hx + 9, hy + 7), (hx * .55 + 12, hy * .45 + 4), (hx * .2 - 8, hy * .4 - 3)])))
    sx, sy = turned(-22, 10, tilt)
    wx, wy = turned(4, -12, tilt)
    jaw = f'{place} rotate({beak},10,4)'
    return [wing(sketch, wx + 9, wy - 1, *(far or wings), dark=1), Volume(('ea_leg', at(*legs[1])), dark=1, bevel=3),
            Volume(('ea_tail', at(sx, sy, tilt + 36 + tail)), bevel=5), Volume(('ea_leg', at(*legs[0])), bevel=3),
            Volume(('ea_body', at(0, 0, tilt + 22)), bevel=12), Volume((neck, at(0, 0)), bevel=7), scarf(sketch, hx * .75 - 3, hy * .7, wave, drop),
            Volume(('ea_crest', place), bevel=3), Volume(('ea_beak_low', jaw), bevel=2), Volume(('ea_head', place), bevel=8),
            face(('ea_eye', place)), Volume(('ea_beak', place), bevel=3), Volume(('ea_goggles', place), bevel=2), face(('ea_glasses', place)),
            wing(sketch, wx, wy, *wings)]


def rest(sketch):
    frames = []
    for i in range(10):
        breath = sin(2 * pi * i / 10)
        frames.append(eagle(sketch, head=(20, -31 + breath, 4 * (i in (6, 7, 8))), wings=(-64 + 2 * breath, .02), wave=2 * pi * i / 10))
    return frames


def throw(sketch):
    """Spits and beats forward with half-open wings."""
    frames = []
    for i in range(8):
        beat = sin(2 * pi * i / 8)
        frames.append(eagle(sketch, tilt=-46, head=(24 + 3 * beat, -29, -4 + 6 * beat), wings=(18 + 26 * beat, .8), beak=16 + 8 * beat,
                            wave=2 * pi * i / 8, drop=40))
    return frames


def fly(sketch):
    frames = []
    for i in range(8):
        beat = 2 * pi * i / 8
        lift = -4 * sin(beat + .6)
        frames.append([*eagle(sketch, tilt=-12, head=(31, -13 + lift * .3, 2), wings=(6 + 46 * sin(beat), .75 + .25 * sin(beat + 1.4)),
                              legs=((-12, 17, 62), (-2, 18, 56)), wave=beat, drop=6, tail=6 * sin(beat))])
    return frames


def dive(sketch):
    """Level here; the game turns it straight down."""
    return [eagle(sketch, tilt=-6, head=(34, -8, 6), wings=(4 + 2 * sway, .3), legs=((-10, 14, 74), (0, 14, 70)), beak=10,
                  wave=1.6 * i, drop=-2, tail=2 * sway) for i, sway in enumerate((0, 1, 0, -1))]


if __name__ == '__main__':
    for name, pose, speed in (('spr_eagleidle', rest, .12), ('spr_eaglethrow', throw, .3), ('spr_eaglefly', fly, .3),
                              ('spr_eagledive', dive, .5)):
        sketch = Sketch(PARTS)
        frames = pose(sketch)
        sprite('bosses', name, sketch.defs, frames, box=(-28, -34, 28, 44), speed=speed, scale=1)
