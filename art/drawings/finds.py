"""Pickups, chests and collectibles."""
from math import cos, pi, sin

from art import Volume, at, face, parts, sprite

PARTS = parts('finds')


def show(name, frames, box, speed=1.0, up=0):
    sprite('pickups', name, PARTS, frames, up=up, box=box, speed=speed, scale=1)


def lying(bevels, marks=(), x=0, y=0, turn=0):
    """bevels: part -> how round it is."""
    place = at(x, y, turn)
    return [Volume((part, place), bevel=bevel) for part, bevel in bevels.items()] + \
           [face((part, place)) for part in marks]


def silvercoin(count=8):
    frames = []
    for i in range(count):
        wide = abs(cos(pi * i / count))
        edge = max(.16, wide)
        frame = [Volume(('silver_rim', at(0, 0, 0, edge, 1)), bevel=1.4)]
        if wide > .3:
            frame += [Volume(('silver_face', at(0, 0, 0, edge, 1)), bevel=.8, shadow=False),
                      face(('silver_feather', at(0, 0, 0, edge, 1)))]
        frames.append(frame)
    return frames


def twinkle(still, places, count):
    """A glint that wanders over something that is otherwise still."""
    frames = []
    for i in range(count):
        frame = still(i)
        if i < len(places):
            x, y, size = places[i]
            frame.append(face(('glint', at(x, y, 18 * i, size, size))))
        frames.append(frame)
    return frames


def orb(count=8):
    frames = []
    for i in range(count):
        swell = 1 + .08 * sin(2 * pi * i / count)
        frames.append([Volume(('xp', at(0, 0, 0, swell, swell)), bevel=3, gain=.7),
                       face(('xp_star', at(0, 0, 90 * i / count, swell, swell)))])
    return frames


def hovering(draw, count=12, marks=()):
    """Collectibles float, so that players notice them from afar."""
    return twinkle(lambda i: draw(i / count, 1.6 * sin(2 * pi * i / count)), marks, count)


def record(t, y):
    return [Volume(('record', at(0, y)), bevel=2), face(('record_face', at(0, y))),
            face(('record_shine', at(0, y, 40 * sin(2 * pi * t)))), face(('record_note', at(.6, y + .4)))]


def diary(t, y):
    return [*lying({'diary_pages': 1, 'diary': 2}, ['diary_marks'], y=y, turn=-8),
            Volume(('quill', at(4, 3 + y, 12 + 6 * sin(2 * pi * t - 1))), bevel=2)]


def collectorb(t, y):
    return [Volume(('orb_claw', at(0, -2 + y)), bevel=2), Volume(('orb', at(0, -2 + y)), bevel=6, gain=.8),
            face(('orb_swirl', at(0, -2 + y, 30 * sin(2 * pi * t))))]


def memento(t, y):
    turn = 7 * sin(2 * pi * t)
    return [face(('locket_chain', at(0, y + 1))),
            *lying({'locket': 3}, ['locket_face'], y=y + 2, turn=turn)]


def chest(i=0):
    return [*lying({'chest_box': 3, 'chest_bands': 1.2}, y=1),
            Volume(('chest_lid', at(0, 1)), bevel=5), Volume(('chest_lid_bands', at(0, 1)), bevel=1.4),
            Volume(('chest_lock', at(0, 1)), bevel=1.2)]


def open_chest():
    """The lid flies up, jerks and lets the light out."""
    frames = []
    for high, ray in ((.5, 0), (1.15, .5), (1, .9), (1.05, 1), (1, .8)):
        beams = [Volume(('chest_ray', at(x, -4, turn, ray, ray)), flat=True, see_through=.45)
                 for x, turn in ((-6, -22), (0, 2), (6, 24))] if ray else []
        frames.append([Volume(('chest_open_lid', at(0, -5, 0, 1, high)), bevel=2),
                       Volume(('chest_inside', at(0, 1)), bevel=2, gain=.6),
                       *lying({'chest_box': 3, 'chest_bands': 1.2}, y=1),
                       Volume(('chest_lock', at(0, 4)), bevel=1.2), *beams])
    return frames


if __name__ == '__main__':
    small = (-6, -6, 6, 6)
    show('spr_silvercoin', silvercoin(), (-5, -5, 5, 5), .2)
    gem = {'gem': 2}
    show('spr_gem', twinkle(lambda i: lying(gem, ['gem_cut']),
                            [(-3, -4, .5), (-3, -4, 1), (-2, -3, .7), (3, -1, .5), (3, -1, .9)], 16), small, .2)
    show('spr_XP', orb(), (-5, -5, 5, 5), .2)

    box = (-15, -11, 15, 16)
    show('spr_treasurechest', twinkle(chest, [(-9, -6, .6), (-9, -6, 1.1), (-8, -6, .7), (1, 1, .5), (1, 1, .9)],
                                      24), box, .15, up=2)
    show('spr_treasurechestopen', open_chest(), box, .25, up=2)

    touch = (-12, -12, 12, 12)
    for name, draw in (('spr_collectrecord', record), ('spr_collectfeather', diary),
                       ('spr_collectorb', collectorb), ('spr_collectfenn', memento)):
        show(name, hovering(draw, marks=[(6, -6, .6), (6, -6, 1.2), (6, -6, .8)]), touch, .15)
