"""Short effects: a shot hits a wall, a blow is parried, something is about to happen."""
from math import cos, pi, sin

from art import Volume, at, face, parts, sprite
from outlines import Sketch

PARTS = parts('sparks')


def rays(part, count, turn, near, length, thick):
    """Rays around a point, every second one shorter."""
    return [(part, at(near * cos(a), near * sin(a), a * 180 / pi, length * (1 if k % 2 else .62), thick))
            for k in range(count) for a in [turn + 2 * pi * k / count]]


def wall_spark():
    frames = []
    for i in range(7):
        t = i / 6
        out, length, thick = 7 * t, 7.6 * (1 - .75 * t), 4 * (1 - t * .8)
        frame = [Volume(*rays('sp_ray', 8, .3, out, length, thick), bevel=1.4, gain=.5),
                 face(*rays('sp_ray_hot', 8, .3, out, length, thick))]
        if t < .5:
            size = 3.4 * (1 - 1.8 * t)
            frame.append(face(('sp_core', at(0, 0, 0, size, size))))
        frames.append(frame)
    return frames


def parry():
    """Two blades meet: a cold cross that opens into a ring. The game shows it at half this size."""
    sketch, frames = Sketch(PARTS), []
    for i in range(10):
        t = i / 9
        long, thick = 34 * min(1, .5 + 3 * t) * (1 - .5 * t), 13 * (1 - t) ** .7 + 1
        beams = [('sp_beam', at(6 * t * cos(a), 6 * t * sin(a), a * 180 / pi, long * size, thick * size))
                 for a, size in ((-.5, 1), (pi - .5, 1), (-.5 + pi / 2, .7), (-.5 - pi / 2, .7),
                                 (.3, .45), (pi + .3, .45))]
        frame = []
        if t > .15:
            radius, band = 34 * t ** .6, 6 * (1 - t) + .6
            ring = ''.join(f'M{-r:.2f},0 A{r:.2f},{r:.2f} 0 1 {sweep} {r:.2f},0 A{r:.2f},{r:.2f} 0 1 {sweep} {-r:.2f},0Z'
                           for r, sweep in ((radius, 1), (radius - band, 0)))
            frame.append(Volume((sketch.add(('spark_l', ring)), at(0, 0)), flat=True, see_through=.3 + .5 * t))
        frame += [Volume(*beams, flat=True), face(*((part + '_hot', place) for part, place in beams))]
        if t < .45:
            size = 9 * (1 - 2 * t)
            frame.append(face(('sp_light', at(0, 0, 0, size, size))))
        frames.append(frame)
    return sketch.defs, frames


def warning():
    """Springs up, then beats three times."""
    frames = []
    for i in range(16):
        size = [.4, .9, 1.18, 1.05][i] if i < 4 else 1 + .12 * max(0, cos(2 * pi * (i - 4) / 4))
        place = at(0, 0, 0, size, size)
        frames.append([Volume(('warning', place), bevel=3, gain=.7), face(('warning_sign', place))])
    return frames


def flare():
    """Must not give away what is coming, only where."""
    frames = []
    for i in range(8):
        size = 6.4 + 1.4 * cos(2 * pi * i / 8)
        small = 3.6 - 1.4 * cos(2 * pi * i / 8)
        frames.append([Volume(('flare_halo', at(0, 0, 0, size, size)), ('flare_halo', at(0, 0, 45, small, small)),
                              flat=True),
                       face(('flare', at(0, 0, 0, size * .8, size * .8)), ('flare', at(0, 0, 45, small * .8, small * .8)))])
    return frames


if __name__ == '__main__':
    sprite('effects', 'spr_bulletspark', PARTS, wall_spark(), scale=1)
    defs, frames = parry()
    sprite('effects', 'spr_parryspark', defs, frames, scale=1, lines=2)
    sprite('effects', 'spr_warning', PARTS, warning(), speed=.4, scale=1)
    sprite('effects', 'spr_pickupflare', PARTS, flare(), speed=.2, scale=1, lines=.5, density=8)
