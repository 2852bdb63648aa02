"""The old wolf, first boss: drawn twice, whole and wounded. Wounded and smaller he is the wolf prototype."""
from math import pi, sin

from art import Volume, at, face, parts, sprite, turned
from canine import body, spikes, tail
from rigs import walking_foot
from outlines import Sketch, outline, tube

BOX = (-50, -26, 50, 40)
BITE_BOX = (-50, -26, 74, 40)  # his jaws reach into the corners, though he turns before them
BUILD = dict(
    back=[(-17, -16), (-5, -22.4)], throat=[(15, -17), (23, 0), (14, 18), (-9, 16)],
    rump=[(-11, 9), (-19, 4), (-17, -8), (-3, -13)], waist=[(8, 9)],
    shoulder=(5, 4), hip=(-5, 0), fore=(17, 14), hind=(17, 15), pastern=9, hock=13, thick=1.6, far=7)


def chain(x, y, swing, links=4):
    pieces = []
    for k in range(links):
        angle = swing * (1 - .1 * k) if y < -8 else 84      # what reaches the ground lies on it
        pieces.append(('old_link_side' if k % 2 else 'old_link', at(x, y, angle)))
        dx, dy = turned(0, 4.6, angle)
        x, y = x + dx, y + dy
    return Volume(*pieces, bevel=1, gain=.6)


def wolf(sketch, hurt, chest, rump, feet, head, jaw=0, ears=0, tail_angles=(-30, -20, 10), swing=0,
         hackles=9):
    beast = body(sketch, chest, rump, feet, 'ash', 'ash_l', BUILD, 'old_paw')
    (hx, hy), = beast.on_chest(head[:2])
    angle = head[2]
    neck = sketch.add(('ash', tube((*beast.on_chest((-2, -2))[0], 18), (hx - 4, hy + 2, 11.5))))
    crest = [(hx + 2, hy - 13), (hx - 8, hy - 13),
             *beast.on_chest((0, -21), (-8, -20), (-16, -16), (-24, -13))]
    under = [(x, y, 0) for x, y in
             [*beast.on_chest((-18, -9), (-20, -2), (-12, -3), (-14, 8), (-5, 4), (-5, 16), (3, 10),
                              (7, 20), (11, 12)),
              (hx - 4, hy + 16), (hx + 2, hy + 6)]]
    strands = [outline([start, end], closed=False) for start, end in
               zip(beast.on_chest((2, -16), (-6, -15), (-13, -11), (4, -7), (-5, -5), (6, 3), (-2, 6)),
                   beast.on_chest((-4, -11), (-12, -8), (-18, -5), (-2, -1), (-10, 3), (2, 10), (-5, 13)))]
    mane = sketch.add(('furpale_d', outline(spikes(crest, hackles, 9) + under)),
                      *(('furpale_dd_s 1.1', strand) for strand in strands))
    skull = at(hx, hy, angle)
    dx, dy = turned(7, 9, angle)
    jx, jy = hx + dx, hy + dy
    cx, cy = hx - 8, hy + 6
    (ax, ay), (bx, by), (sx, sy) = beast.on_chest((-12, -15), (-22, -9), (-23, 1))
    lean = chest[2]
    shafts = [('old_arrow', at(ax, ay, lean - 56))]
    if hurt:
        shafts.append(('old_arrow', at(bx, by, lean - 38)))
    return [beast.far_fore, beast.far_hind,
            tail(sketch, beast, tail_angles, 'ash', 'furpale_d', 11, 1.7), beast.trunk,
            face(('old_wounds' if hurt else 'old_scars', at(sx, sy, lean))),
            beast.near_hind, Volume(*shafts, bevel=1.2),
            Volume(('old_ear', at(hx + 5, hy - 12, angle + ears + 16)), dark=1, bevel=4),
            Volume((neck, at(0, 0)), bevel=11), Volume((mane, at(0, 0)), bevel=4), beast.near_fore,
            Volume(('old_collar', at(cx, cy, angle * .5 + 14)), bevel=3),
            chain(cx - 4, cy + 14, swing),
            Volume(('old_throat', at(jx, jy, angle + jaw * .5)), flat=True, line=False),
            Volume(('old_jaw', at(jx, jy, angle + jaw)), bevel=4),
            Volume(('old_skull', skull), bevel=8), face(('old_eye_hurt' if hurt else 'old_eye', skull)),
            Volume(('old_torn_ear', at(hx - 4, hy - 11, angle + ears)), bevel=4)]


def prowl(sketch, hurt):
    """Head low, shoulders rolling; the wounded one limps on a fore leg."""
    frames = []
    for i in range(8):
        p = i / 8
        sway = sin(4 * pi * p)
        dip = 3 * max(0, sin(2 * pi * p)) if hurt else 0
        feet = [walking_foot(p + late, 20, 9) for late in (.55, .05, 0, .5)]
        frames.append(wolf(
            sketch, hurt, (16, -46 + 1.3 * sway + dip, 2 + dip), (-22, -40 - 1.2 * sway, -2), feet,
            (17, -2 + sway + dip, 6 + 2 * sway + dip), jaw=16 if hurt else 5, ears=-16 - 3 * sway,
            tail_angles=(-34, -30 - 8 * sway, 8 - 14 * sway), swing=26 * sin(2 * pi * p - 1)))
    return frames


STAND = [(8, 0, 0), (4, 0, 0), (-2, 0, 0), (-4, 0, 0)]


def howl(sketch, hurt):
    """A breath with the head low, then up it goes; it repeats while he howls."""
    frames = []
    for i in range(13):
        up = [0, -.2, .3, .85, 1.05, 1, 1, 1, 1, 1, 1, .9, .5][i]
        shake = .8 * (-1) ** i if 4 <= i <= 10 else 0
        frames.append(wolf(
            sketch, hurt, (15 - 2 * up, -46 - 2 * up, 2 - 12 * up), (-22, -39 + 3 * up, -2 + 6 * up),
            STAND, (17 - 3 * up, -2 - 12 * up + shake * .5, 8 - 66 * up + shake),
            jaw=4 + 24 * max(0, up) + shake, ears=-10 - 44 * max(0, up),
            tail_angles=(-34 - 16 * up, -40 - 10 * up, 8 + 3 * shake), swing=10 * sin(i) + 12 * up))
    return frames


def growl(sketch, hurt):
    """Sinks down with its hackles up, then draws back: the leap comes next."""
    frames = []
    for i in range(10):
        low, coil = min(1, i / 3), max(0, (i - 6) / 3)
        shake = .7 * (-1) ** i
        frames.append(wolf(
            sketch, hurt, (16 + 3 * low - 13 * coil, -46 + 9 * low + 2 * coil, 2 + 6 * low),
            (-22 - 9 * coil, -40 + 1 * low + 7 * coil, -2 - 4 * low),
            [(9 + 13 * coil, 0, 0), (5 + 13 * coil, 0, 0), (-2 + 9 * coil, 0, 0), (-4 + 9 * coil, 0, 0)],
            (17 + 2 * low - 2 * coil, -2 + 6 * low - 3 * coil + shake, 6 + 4 * low - 14 * coil + shake),
            jaw=6 + 10 * low + 12 * coil + shake, ears=-16 - 34 * low, hackles=9 + 6 * low,
            tail_angles=(-34 + 44 * low, -30 + 34 * low, 8 + 6 * shake), swing=8 * shake - 12 * coil))
    return frames


def bite(sketch, hurt):
    frames = []
    for reach, high, tilt, jaw, feet in (
            (.5, 1, -16, 44, [(14, -14, 30), (10, -9, 34), (-8, -1, 10), (-12, -1, 14)]),
            (1, 1.4, -10, 52, [(22, -12, -8), (18, -8, -4), (-16, -6, 34), (-20, -7, 40)]),
            (1.1, .6, 10, 4, [(20, -3, -6), (15, 0, 0), (-14, -11, 52), (-18, -10, 50)]),
            (.8, 0, 16, 0, [(12, 0, 0), (8, 0, 0), (-2, -7, 30), (-6, -5, 34)]),
            (.4, 0, 10, 6, [(8, 0, 0), (4, 0, 0), (2, 0, 0), (-1, -3, 10)])):
        frames.append(wolf(
            sketch, hurt, (14 + 8 * reach, -42 - 5 * high, 4 - 8 * high), (-24 + 6 * reach, -40 - high, 4),
            feet, (17 + 5 * reach, -4 + tilt * .25, tilt), jaw=jaw, ears=-52, hackles=14,
            tail_angles=(14, 6, -6), swing=50 - 40 * high))
    return frames


if __name__ == '__main__':
    for pose, speed, whole, wounded in ((prowl, .38, 'spr_mallatohn', 'spr_wolfhurtidle'),
                                        (howl, .5, 'spr_wolfhowl', 'spr_wolfhurthowl'),
                                        (growl, .25, 'spr_calmgrowl', 'spr_hurtgrowl'),
                                        (bite, 5 / 12, 'spr_wolfbite', 'spr_wolfhurtbite')):
        for name, hurt in ((whole, False), (wounded, True)):
            sketch = Sketch(parts('old_wolf'))
            frames = pose(sketch, hurt)
            sprite('bosses', name, sketch.defs, frames, up=40, box=BITE_BOX if pose is bite else BOX,
                   speed=speed, scale=1)
