"""The body that all wolves share: a spine that bends between rump and chest, and four legs."""
from math import cos, pi, sin
from types import SimpleNamespace

from art import Volume, at, turned
from rigs import two_bones
from outlines import curve, outline, tube

BUILD = dict(
    # The trunk's outline: back and throat from the chest's joint, rump and waist from the rump's.
    back=[(-10, -8.4), (-2, -10.6)], throat=[(9, -7.4), (12.6, 1), (6, 10.4), (-5, 8.4)],
    rump=[(-6, 4.6), (-11, 2), (-9.6, -5), (-1, -7.4)], waist=[(6, 4.4)],
    shoulder=(3, 1), hip=(-3.4, -.6), fore=(10.4, 9.4), hind=(10.6, 9.6), pastern=6, hock=8.4,
    thick=1, far=3)


def place(joint, angle, points):
    return [(joint[0] + turned(*p[:2], angle)[0], joint[1] + turned(*p[:2], angle)[1], *p[2:])
            for p in points]


def spikes(line, length, lean):
    """Tufts on a line from head to tail, the longest in front; the fur lies back towards the tail."""
    points = [(*line[0], 0)]
    for i, ((x, y), (next_x, next_y)) in enumerate(zip(line, line[1:])):
        dx, dy = next_x - x, next_y - y
        span = (dx * dx + dy * dy) ** .5
        size = length * (1 - .5 * i / len(line)) / span
        points += [(next_x - dy * size + dx / span * lean, next_y + dx * size + dy / span * lean, 0),
                   (next_x, next_y, 0)]
    return points


def body(sketch, chest, rump, feet, colour='fur', belly='furpale', build=None, paw='wolf_paw'):
    """chest, rump: x, y, angle (positive: nose down). feet: far fore, near fore, far hind, near hind,
    each x, y, angle, from the ground below its own joint."""
    size = {**BUILD, **(build or {})}
    thick = size['thick']
    beast = SimpleNamespace(chest=chest, rump=rump)
    on_chest = beast.on_chest = lambda *points: place(chest, chest[2], points)
    on_rump = beast.on_rump = lambda *points: place(rump, rump[2], points)

    trunk = (on_chest(*size['back']) + on_chest(*size['throat']) + on_rump(*size['waist'])
             + on_rump(*size['rump']))
    under = on_chest(*size['throat'][1:]) + on_rump(*size['waist'])
    inner = on_rump((3, 2.4)) + on_chest((-6, 4.4), (4, 4), (9, 0))
    beast.trunk = Volume((sketch.add((colour, outline(trunk)), (belly, outline(under + inner))),
                          at(0, 0)), bevel=6.5 * thick)

    def fore(shift, foot, dark):
        (x, y), = on_chest(size['shoulder'])
        x += shift
        paw_x, paw_y = x + foot[0], foot[1] - 2 * thick
        dx, dy = turned(-.5, -size['pastern'], foot[2] * .8)
        wrist = paw_x + dx, paw_y + dy
        _, elbow, _, end = two_bones((x, y), wrist, *size['fore'], -1)
        limb = sketch.add((colour, tube((x, y - 2, 5.6 * thick), (*elbow, 3.5 * thick),
                                        (*end, 2.3 * thick),
                                        (end[0] - dx, end[1] - dy, 2.1 * thick))))
        return Volume((limb, at(0, 0)),
                      (paw, at(end[0] - dx, end[1] - dy, foot[2], thick, thick)), dark=dark,
                      bevel=4.5 * thick)

    def hind(shift, foot, dark):
        (x, y), = on_rump(size['hip'])
        x += shift
        paw_x, paw_y = x + foot[0], foot[1] - 2 * thick
        dx, dy = turned(-3, -size['hock'], foot[2] * .7)
        hock = paw_x + dx, paw_y + dy
        _, knee, _, end = two_bones((x, y), hock, *size['hind'], 1)
        limb = sketch.add((colour, tube((x, y, 6.6 * thick), (*knee, 4.4 * thick),
                                        (*end, 2.5 * thick),
                                        (end[0] - dx, end[1] - dy, 2.1 * thick))))
        return Volume((limb, at(0, 0)),
                      (paw, at(end[0] - dx, end[1] - dy, foot[2], thick, thick)), dark=dark,
                      bevel=5 * thick)

    beast.far_fore, beast.near_fore = fore(size['far'], feet[0], 1), fore(0, feet[1], 0)
    beast.far_hind, beast.near_hind = hind(size['far'], feet[2], 1), hind(0, feet[3], 0)
    return beast


def tail(sketch, beast, angles, colour='fur', tip='furpale', length=6.8, thick=1):
    """angles: of each piece, from straight back; positive is upwards."""
    (x, y), = beast.on_rump((-8, -4))
    points = [(x, y, 2.2 * thick)]
    for angle, half in zip(angles, (4, 5, 2.4)):
        dx, dy = turned(-length, 0, angle)
        x, y = x + dx, y + dy
        points.append((x, y, half * thick))
    line = curve(points)
    end, before = line[-1], line[-4]
    dx, dy = (end[0] - before[0]) * .5, (end[1] - before[1]) * .5
    tufts = [(line[k][0] + a * dy * 2 + dx * b, line[k][1] - a * dx * 2 + dy * b, 0)
             for k, a, b in ((9, .55, 0), (10, 1.3, 2.2), (11, .4, 1), (13, .7, 3.6), (14, .1, 1.6),
                             (15, -.2, 4.2), (13, -.5, 1.4), (12, -1.2, 2.6), (9, -.6, 0))]
    return Volume((sketch.add((colour, tube(*points)), (tip, outline(tufts))), at(0, 0)),
                  bevel=4.5 * thick)


def gallop(phase, stride, lift, planted=.25):
    """One foot: x, y, angle. Lands in front at phase 0, pushes off behind."""
    phase %= 1
    if phase < planted:
        return stride - 2 * stride * phase / planted, 0, 8 * (phase / planted) ** 2
    swing = (phase - planted) / (1 - planted)
    return (-stride * cos(pi * swing), -lift * sin(pi * swing) ** .8,
            58 * sin(pi * min(1, swing * 1.5)) * (1 - swing) - 14 * swing * sin(pi * swing))
