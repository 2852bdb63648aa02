"""The weapons as Wren holds them, each in all its forms.

A weapon keeps its outline while it grows: longer, more barrels, richer metal. The metals of SKINS
mean the same on every weapon, so a player sees at a glance how far one has come.

Sizes are in half game pixels from the point that the game puts at Wren's hands, which hold the grip. The
tables of `HeldGun` in game/weapons/guns/ say where that is, and where the muzzle flashes.
"""
from types import SimpleNamespace

from art import sprite
from shapes import Forms, bar, disc, feather, flat, gem, line, path, shape, solid, star

HALF = .5  # game pixels per drawing unit

SKINS = [
    SimpleNamespace(metal=metal, trim=trim, grip=grip, glow=glow) for metal, trim, grip, glow in (
        ('steel', 'leather', 'leather', None),
        ('steel', 'brass', 'leather', None),
        ('indigo', 'steel', 'leather', 'gel'),
        ('brass', 'indigo', 'leather', 'gel'),
        ('plum', 'brass', 'indigo', 'hazard'),
        ('fur', 'coat', 'leather', 'crystal'),
        ('white', 'brass', 'coat', 'lichen'))
]


def grip(colour, x, y, length=10, slant=3):
    return path(
        colour, f'M{x - 3},{y} L{x + 4},{y} L{x + 3 - slant * .4},{y + length * .5} '
        f'L{x + 2.4 - slant},{y + length} L{x - 4 - slant},{y + length - .6} '
        f'L{x - 3.6},{y + length * .4}Z')


def guard(colour, x, y):
    return line(colour, 1.3, f'M{x},{y} Q{x + 1},{y + 5} {x + 5},{y + 4} L{x + 6.4},{y}')


def wing(colour, x, y, size):
    """The crest on the last form of every weapon: a wren's wing, swept back."""
    return ''.join(
        feather(colour, x, y, angle, size * length, size * .2)
        for angle, length in ((-176, 1.02), (-158, 1.16), (-140, 1.2), (-120, 1.06)))


# ---- the weapons; each takes the number of its form, from 0, and returns solids, back to front ----


def pistol(n, skin):
    muzzle, axis = [(4, 0), (10, 2), (8, 0), (18, 0), (10, -2), (12, -2), (20, -2)][n]
    thick = (2.6, 3, 2, 2.6, 2, 2, 3.8)[n]
    rows = ((0, ), (0, ), (-2.4, 2.4), (0, ), (-3.6, 0, 3.6), (-5.4, -1.8, 1.8, 5.4), (0, ))[n]
    gun = [
        solid(grip(skin.grip, -16.5, axis + 1, 11 + .4 * n, 3 + .3 * n),
              guard(skin.trim, -12, axis + 3))
    ]
    gun += [
        solid(
            bar(skin.metal + ('' if n < 3 else '_d'), -12, axis + row - thick, muzzle,
                axis + row + thick),
            bar(skin.trim, muzzle - 2.6, axis + row - thick - .5, muzzle, axis + row + thick + .5,
                .6), bevel=2.4) for row in rows
    ]
    high = thick + max(rows)
    slim = min(high, 3.4)
    gun += [
        solid(
            shape(skin.metal, (-21, axis - slim - .8), (-7, axis - high - 1.4),
                  (-2, axis - high - 1.4), (-1, axis + high), (-6, axis + high + 1),
                  (-20, axis + slim + 2)))
    ]
    if n == 0:
        gun += [solid(path(skin.trim, 'M-21,-3 Q-22,-8 -17,-8 L-16,-3Z'), bevel=1.5)]
    if n in (1, 6):
        gun += [
            solid(
                path(
                    skin.trim, f'M{muzzle - 7},{axis - thick - 1} Q{muzzle + 1},{axis - thick - 3} '
                    f'{muzzle + 1.6},{axis + 1} L{muzzle - 6},{axis - thick + 1.6}Z'), bevel=1.5)
        ]
    if n == 3:
        gun += [
            solid(bar(skin.trim, -12, axis - 5.4, -2, axis + 5.4, 3), bevel=4),
            flat(*(line(skin.trim + '_dd', .9, f'M-10.5,{axis + y} h7') for y in (-2.4, 0, 2.4)))
        ]
    if n in (4, 5):
        gun += [
            solid(
                shape(skin.trim, (-18, axis - high - 1), (-12, axis - high - 6),
                      (-8, axis - high - 1.4)),
                shape(skin.trim, (-10, axis - high - 1), (-4, axis - high - 5),
                      (0, axis - high - .6)), bevel=2)
        ]
    if n == 6:
        missile = axis + 7.4
        gun = [
            solid(wing(skin.trim, -8, axis - 3, 14), bevel=2.5),
            solid(
                bar(skin.trim, -8, missile - 2.6, 8, missile + 2.6, 1),
                path(
                    'coat', f'M8,{missile - 2.8} Q15,{missile - 2} 17,{missile} '
                    f'Q15,{missile + 2} 8,{missile + 2.8}Z'), bevel=2.4)
        ] + gun
        gun += [
            solid(*(bar('coat', x, axis - 4.4, x + 2.2, axis + 4.4, .6) for x in (3, 8)), bevel=2)
        ]
    return gun + gem(skin.glow, -13, axis - .4, 2 + .12 * n)


def shotgun(n, skin):
    muzzle, axis = [(26, -4), (36, -4), (34, -4), (40, -6), (36, -8), (40, -6), (42, -8)][n]
    rows = ((-1.8, 1.8), (-2.2, 2.2), (-2.2, 2.2), (-2.6, 2.6), (-4, 0, 4), (-4.4, 0, 4.4),
            (-4.4, 0, 4.4))[n]
    thick = (1.8, 2.2, 2.2, 2.6, 2.1, 2.3, 2.3)[n]
    low = axis + max(rows) + thick
    gun = [
        solid(
            path(
                skin.grip,
                f'M-4,{axis - 3} L-8,{axis - 3} L-20,{axis + 2} L-21,{low + 7} L-15,{low + 7.6} '
                f'L-8,{low + 2} L-2,{low + 1.4}Z'), guard(skin.trim, -6, low))
    ]
    gun += [
        solid(
            bar(skin.metal, -4, axis + row - thick, muzzle, axis + row + thick, .8),
            bar(skin.trim, muzzle - 2.4, axis + row - thick - .4, muzzle, axis + row + thick + .4,
                .5), bevel=2.2) for row in reversed(rows)
    ]
    gun += [
        solid(bar(skin.grip, 6, low - 2.2, 17 + n, low + 3.2, 2.4), bevel=2.6),
        flat(*(line(skin.grip + '_dd', .8, f'M{x},{low - 1} v3.4') for x in (9, 12, 15)))
    ]
    gun += [
        solid(
            shape(skin.metal, (-8, axis - 5 - .2 * n), (5, axis - 5 - .2 * n), (7, low),
                  (3, low + 2), (-7, low + 2)),
            bar(skin.trim, 3.4, axis - 5.4 - .2 * n, 6, low + 1, .6))
    ]
    if n >= 4:
        gun += [
            solid(
                *(shape('cream' if n == 4 else skin.trim, (x, axis - 6),
                        (x + 2, axis - 11 - .3 * n), (x + 5, axis - 6))
                  for x in (9, 16, 23)), bevel=1.6)
        ]
    if n == 6:
        gun = [solid(wing(skin.trim, 0, axis - 3, 13), bevel=2.5)] + gun
    return gun + gem(skin.glow, -1.5, axis + .4, 2.3 + .15 * n)


def assault_rifle(n, skin):
    muzzle, axis = [(50, 0), (54, 0), (56, 0), (62, -4), (62, 0), (64, -8), (64, -10)][n]
    rows = ((0, ), (0, ), (0, ), (-2, 2), (0, ), (-4, 4), (-4, 0, 4))[n]
    middle = min(axis, 0) * .5
    gun = [
        solid(
            path(
                skin.grip, f'M10,{middle - 4} L2,{middle - 3} L0,{middle - 4} L-1,{middle + 7} '
                f'L3,{middle + 7.4} '
                f'L6,{middle + 3} L12,{middle + 3}Z')),
        solid(grip(skin.grip, 14, 2, 9, 3), bevel=2.4),
        solid(
            path(
                skin.trim, f'M20,2 L27,2 Q27.6,{9 + n * .5} 31,{13 + n * .6} L25,{15.4 + n * .6} '
                f'Q20.4,{10 + n * .4} 20,2Z'), bevel=2.4)
    ]
    if n >= 4:
        gun += [solid(disc(skin.trim, 25, 8 + .3 * n, 6.4), bevel=4)]
    gun += [
        solid(bar(skin.metal, 30, axis + row - 1.7, muzzle, axis + row + 1.7, .8),
              bar(skin.trim, muzzle - 5, axis + row - 2.4, muzzle, axis + row + 2.4, .8), bevel=1.8)
        for row in rows
    ]
    high = axis + min(rows) - 3
    if n < 5:
        gun += [
            solid(
                shape(skin.metal, (7, middle - 4.4), (12, high - 1), (36, high - 1), (39, axis + 1),
                      (37, 3), (8, 3.4)))
        ]
    else:
        gun += [
            solid(bar(skin.metal + '_d', 14, axis, 20, 0, .6),
                  bar(skin.metal + '_d', 29, axis, 34, 0, .6), bevel=2),
            solid(shape(skin.metal, (5, -3), (10, -5.4), (34, -5.4), (38, -2), (36, 3), (8, 3.4))),
            solid(
                shape(skin.metal, (10, high + 1), (16, high - 1), (37, high - 1),
                      (37, axis + max(rows) + 2.4), (14, axis + max(rows) + 2.4)))
        ]
    gun += [
        solid(bar(skin.trim, 33, high + .6, 45 + n * .4, axis + max(rows) + 3, 2), bevel=2.4),
        flat(*(line(skin.trim + '_dd', .9, f'M{x},{high + 2.4} v{max(rows) - min(rows) + 2.4}')
               for x in (36, 39, 42)))
    ]
    gun += [
        solid(
            path(
                skin.metal + '_d',
                f'M15,{high} L17,{high - 4.6} L29,{high - 4.6} L31,{high} L28,{high} '
                f'L27,{high - 2.2} '
                f'L19,{high - 2.2} L18,{high}Z'), bevel=1.4)
    ]
    if n >= 5:
        gun += [solid(shape(skin.trim, (38, high), (46, high - 6), (51, high + .4)), bevel=2)]
    if n == 6:
        gun = [solid(wing(skin.trim, 13, high + 2, 13), bevel=2.5)] + gun
    return gun + gem(skin.glow, 23, axis if n >= 5 else middle - 1, 2.4 + .15 * n)


def sniper_rifle(n, skin):
    muzzle, axis, high = 44 + 2.6 * n, 4 if n < 5 else 1, 4 + .3 * n
    gun = [
        solid(
            path(
                skin.grip,
                f'M6,{axis - 3} L-5,{axis - 2} L-7,{axis + 9} L-2,{axis + 9.4} L3,{axis + 4} '
                f'L10,{axis + 4}Z')),
        solid(grip(skin.grip, 7, axis + 2, 9, 3), guard(skin.trim, 10, axis + 3), bevel=2.4),
        solid(bar(skin.metal, 18, axis - 1.5, muzzle, axis + 1.5, .7),
              bar(skin.trim, muzzle - 5 - .4 * n, axis - 2.8, muzzle, axis + 2.8, 1), bevel=1.8)
    ]
    if n >= 3:
        gun += [solid(bar(skin.metal + '_d', 22, axis + 2, 40 + n, axis + 4.4, 1), bevel=1.4)]
    gun += [
        solid(
            shape(skin.metal, (2, axis - 3.6), (22, axis - 3.6), (30, axis - 1), (28, axis + 3.4),
                  (4, axis + 4.4)))
    ]
    if n >= 2:
        gun += [
            solid(
                line(skin.trim, 1.5,
                     f'M30,{axis + 2} L26,{axis + 11} M31,{axis + 2} L36,{axis + 11}'), bevel=1)
        ]
    top = axis - 3.6 - high
    gun += [
        solid(bar(skin.metal + '_d', 10, top + 1.4, 12, axis - 3, .3),
              bar(skin.metal + '_d', 18, top + 1.4, 20, axis - 3, .3), bevel=1),
        solid(bar(skin.trim, 5, top - 1.6, 23, top + 2.2, 1.6),
              shape(skin.trim, (20, top - 1.6), (27, top - 3.4), (27, top + 4), (20, top + 2.2)),
              bevel=2.2),
        flat(bar((skin.glow or 'gel') + '_l', 25.6, top - 2.6, 27.2, top + 3.2, .6))
    ]
    if n >= 4:
        gun += [
            solid(shape(skin.trim, (34, axis - 1.6), (38, axis - 7), (44, axis - 1.6)), bevel=1.8)
        ]
    if n == 6:
        gun = [solid(wing(skin.trim, 5, axis, 14), bevel=2.5)] + gun
    return gun + gem(skin.glow, 10, axis + .2, 2 + .12 * n)


def rocket_launcher(n, skin):
    muzzle, axis = [(56, -20), (62, -20), (64, -20), (64, -22), (64, -22), (64, -26), (64, -26)][n]
    hand = (17, 11, 11, 11, 5, 5, 5)[n]
    thick = 5 + .45 * n
    gun = [
        solid(grip(skin.grip, hand, axis + thick - 1, 10, 1),
              grip(skin.grip, hand + 9, axis + thick - 1, 8, 1), bevel=2.4)
    ]
    if n >= 4:
        gun += [
            solid(
                bar(skin.metal + '_d', 10, axis - thick - 5, 52, axis - thick + 2, 2.6),
                path(skin.trim,
                     f'M50,{axis - thick - 5} L59,{axis - thick - 1.5} L50,{axis - thick + 2}Z'),
                bevel=3)
        ]
    gun += [
        solid(
            path(
                'coat' if n not in (5, 6) else 'hazard',
                f'M{muzzle - 14},{axis - thick + 1} L{muzzle - 6},{axis - thick + 1} '
                f'Q{muzzle},{axis - 2} {muzzle + 3},{axis} Q{muzzle},{axis + 2} '
                f'{muzzle - 6},{axis + thick - 1} '
                f'L{muzzle - 14},{axis + thick - 1}Z'), bevel=4),
        solid(
            bar(skin.metal, 6, axis - thick, muzzle - 9, axis + thick, 1.4),
            shape(skin.metal, (8, axis - thick), (0, axis - thick - 3), (0, axis + thick + 3),
                  (8, axis + thick)),
            bar(skin.trim, muzzle - 13, axis - thick - 1, muzzle - 8, axis + thick + 1, 1),
            bar(skin.trim, 20, axis - thick - .6, 24, axis + thick + .6, .8), bevel=5)
    ]
    gun += [
        solid(bar(skin.trim, 29, axis - thick - 5, 38, axis - thick - 1, 1.2),
              bar(skin.trim, 32, axis - thick - 2, 35, axis - thick + 1, .4), bevel=1.8)
    ]
    if n >= 2:
        gun += [
            solid(
                shape(skin.trim, (0, axis - thick - 3), (-7, axis - thick - 8), (8, axis - thick)),
                shape(skin.trim, (0, axis + thick + 3), (-7, axis + thick + 7), (8, axis + thick)),
                bevel=2)
        ]
    if n == 6:
        gun = [solid(wing(skin.trim, 20, axis - 6, 17), bevel=2.5)] + gun
    return gun + gem(skin.glow, 43, axis, 2.8 + .2 * n)


def laser(n, skin):
    muzzle = (18, 22, 34, 42, 42, 44, 42)[n]
    second = (None, None, None, None, -12, -12, -18)[n]
    light = skin.glow or ('hazard' if n else 'gel')
    rear = -13 + n * .5
    hand = (-3, -5, 1, 1, 1, 1, 1)[n]
    gun = [solid(grip(skin.grip, hand, 2, 10, 3), guard(skin.trim, hand + 4, 3), bevel=2.4)]
    for axis in [0] + ([second] if second else []):
        gun += [
            solid(bar(skin.metal + '_d', 0, axis - 1.4, muzzle - 2, axis + 1.4, .5), bevel=1.4),
            flat(*(bar(light + '_l', x, axis - 2.6, x + 1.6, axis + 2.6, .8)
                   for x in range(10, muzzle - 4, 5))),
            solid(
                *(bar(skin.trim, x, axis - 3.4, x + 2, axis + 3.4, 1)
                  for x in range(7, muzzle - 4, 5)), bevel=1.4),
            solid(disc(light + '_l', muzzle - 1.4, axis, 2.6), bevel=2)
        ]
    low = min(second or 0, 0)
    gun += [
        solid(
            path(
                skin.metal, f'M{rear},{low * .6 - 3} Q{rear + 5},{low - 7} {rear + 16},{low - 5} '
                f'L{rear + 22},{low - 2} '
                f'L{rear + 22},3 L{rear + 14},5 L{rear + 3},4.4Z'), bevel=4),
        solid(
            path(
                skin.trim, f'M{rear + 2},{low * .6 - 3} L{rear - 5},{low * .6 - 8} '
                f'L{rear - 3},{low * .3 + 3} L{rear + 3},4Z'), bevel=2)
    ]
    if n >= 3:
        gun += [
            solid(
                shape(skin.trim, (rear + 14, low - 5), (rear + 12, low - 13), (rear + 21, low - 3)),
                bevel=2)
        ]
    if n == 6:
        gun = [solid(wing(skin.trim, rear + 8, -10, 14), bevel=2.5)] + gun
    return gun + gem(light, rear + 10, low * .5 - .8, 3.4 + .2 * n)


def flamethrower(n, skin):
    nozzle = 22 + 2 * n
    rear = -24 - .8 * n
    big = 1 + .09 * n
    scale = 'coat' if n in (2, 4) else 'gel' if n == 5 else 'hazard'
    gun = [
        solid(bar('coat', rear, 1.5, rear + 16 * big, 1.5 + 8 * big, 3.6),
              bar('brass', rear + 3, 1.2, rear + 5, 1.8 + 8 * big, .4),
              bar('brass', rear + 11 * big, 1.2, rear + 11 * big + 2, 1.8 + 8 * big, .4), bevel=4),
        solid(grip(skin.grip, -15, 3, 9, 3), bevel=2.4),
        solid(line(skin.trim, 1.8, f'M{rear + 14 * big},8 Q2,12 4,3'), bevel=1),
        solid(bar(skin.metal, rear + 4, -4.4 * big, 7, 3.2, 2),
              bar(skin.trim, -6, -5 * big, -3, 3.6, .6), bevel=3.4)
    ]
    if n < 2:
        gun += [
            solid(
                bar(skin.metal + '_d', 5, -2, nozzle - 3, 2, .6),
                shape(skin.trim, (nozzle - 6, -2.4), (nozzle, -4.4), (nozzle, 4.4),
                      (nozzle - 6, 2.4)), bevel=2),
            flat(
                path(
                    'hazard_l',
                    f'M{nozzle},2 Q{nozzle + 4},0 {nozzle + 3},-5 Q{nozzle + 8},0 {nozzle + 3},3.4Z'
                ))
        ]
        return gun
    # From the third form on the nozzle is a dragon's head.
    x, long = nozzle - 17 * big, 17 * big
    gun += [
        solid(
            path(
                scale,
                f'M{x - 6},{-4 * big} L{x + long * .3},{-8 * big} L{x + long * .62},{-5.6 * big} '
                f'L{x + long},{-4 * big} '
                f'L{x + long * 1.02},{-1.4 * big} L{x + long * .5},{.4 * big} '
                f'L{x + long * .46},{2 * big} '
                f'L{x + long * .92},{3 * big} L{x + long * .84},{5.4 * big} '
                f'L{x + long * .2},{6.4 * big} L{x - 6},4Z'), bevel=3.6),
        solid(
            *(shape('cream', (x + long * .1 - k * 5, -5.6 * big), (x - 7 - k * 6, -10.5 * big),
                    (x + long * .26 - k * 5, -7 * big))
              for k in range(1 if n < 4 else 2)), bevel=1.6),
        flat(
            path('amber_l',
                 f'M{x + long * .3},{-4.8 * big} l{3.4 * big},{1.2 * big} l{-3 * big},{.8 * big}Z'),
            shape('white', (x + long * .7, -.6 * big), (x + long * .78, 2 * big),
                  (x + long * .86, -1.1 * big)),
            path(
                'hazard_l',
                f'M{x + long * .52},{1.4 * big} Q{nozzle + 2},{-1 * big} {nozzle + 5},{.8 * big} '
                f'Q{nozzle},{2.6 * big} {x + long * .52},{1.4 * big}Z'))
    ]
    if n >= 4:
        gun = [solid(wing(scale if n < 6 else skin.trim, -3, -3, 10 + 1.6 * n), bevel=2.5)] + gun
    return gun + gem(skin.glow, -14, -1, 2 + .15 * n)


def saw(x, y, radius, teeth, metal, glow):
    return [
        solid(star(metal + '_l', x, y, teeth, radius, radius * .72, .2), bevel=2),
        solid(disc(metal + '_d', x, y, radius * .42), bevel=1.6),
        *gem(glow or 'hazard', x, y, radius * .24)
    ]


def blade_gun(n, skin):
    radius = (5.6, 6.4, 6.2, 6.2, 7.6, 9, 9.4)[n]
    hubs = ([(3, 0)], [(3, 0)], [(3, -4.4), (3, 5)], [(4, -7), (7, 1), (1, 7)], [(3, 0)], [(3, 0)],
            [(4, -8), (7, 3)])[n]
    steel = ('steel', 'steel', 'steel', 'steel', 'steel', 'white', 'white')[n]
    gun = [solid(grip(skin.grip, -21, 2, 10, 3), guard(skin.trim, -17, 3), bevel=2.4)]
    for x, y in hubs:
        gun += saw(x, y, radius if len(hubs) == 1 else radius * .9, 8 + n // 2 * 2, steel,
                   skin.glow)
    wide = 3.4 + .3 * n
    gun += [
        solid(
            path(
                skin.metal,
                f'M-26,{-wide - 1} L-12,{-wide - 2.4} L3,{-wide * .6} L3,{wide * .5} L-10,{wide} '
                f'L-25,{wide}Z'), bevel=3.4),
        solid(bar(skin.trim, -14, -wide - 2.8, -11, wide + .8, .6),
              shape(skin.trim, (-26, -wide - 1), (-31, -wide - 4), (-30, wide), (-25, wide)),
              bevel=2)
    ]
    if n >= 4:
        gun += [
            solid(shape('cream', (-10, -wide - 2), (-5, -wide - 8), (-2, -wide - 1)),
                  shape('cream', (-9, wide), (-3, wide + 6), (-1, wide)), bevel=2)
        ]
    if n == 6:
        gun = [solid(wing(skin.trim, -14, -3, 14), bevel=2.5)] + gun
    return gun + gem(skin.glow, -18.6, -.8, 2 + .12 * n)


def spike_gun(n, skin):
    axis, tip = 4, 38 + 2.6 * n
    thick = 2 + .28 * n
    gun = [
        solid(
            path(skin.grip,
                 f'M6,{axis - 3} L0,{axis - 4} L-2,{axis + 6} L2,{axis + 7} L8,{axis + 3}Z')),
        solid(grip(skin.grip, 13, axis + 2, 9, 3), guard(skin.trim, 16, axis + 3), bevel=2.4)
    ]
    reach = 9 + 1.1 * n
    gun += [
        solid(
            line(
                skin.trim, 2 + .12 * n,
                f'M27,{axis} Q25,{axis - reach * .7} 18,{axis - reach} M27,{axis} '
                f'Q25,{axis + reach * .7} 18,{axis + reach}'), bevel=1.4),
        flat(line('cream', .7, f'M18,{axis - reach} L11,{axis} L18,{axis + reach}'))
    ]
    gun += [
        solid(
            shape('steel_l' if n < 5 else 'white', (11, axis - thick * .5),
                  (tip - 12, axis - thick), (tip, axis), (tip - 12, axis + thick),
                  (11, axis + thick * .5)), bevel=2)
    ]
    if n >= 2:
        gun += [
            solid(
                *(shape('steel', (tip - 13 - 7 * k, axis + s * thick * .8),
                        (tip - 20 - 7 * k, axis + s * (thick + 4)),
                        (tip - 18 - 7 * k, axis + s * thick * .6)) for k in range(1 + n // 4)
                  for s in (-1, 1)), bevel=1.4)
        ]
    gun += [
        solid(bar(skin.metal, 4, axis - 3.6 - .2 * n, 24, axis + 3.8 + .2 * n, 2),
              bar(skin.trim, 20, axis - 4.4 - .2 * n, 24, axis + 4.6 + .2 * n, .8), bevel=3)
    ]
    if n >= 4:
        gun += [solid(bar(skin.metal + '_d', 2, axis - 9 - .2 * n, 18, axis - 4, 2.2), bevel=2.4)]
    if n == 6:
        gun = [solid(wing(skin.trim, 12, axis - 5, 14), bevel=2.5)] + gun
    return gun + gem(skin.glow, 12, axis, 2 + .15 * n)


def boomerang(n, skin):
    """Two arms that open to the right; with a blade from the fifth form on, and feathers from the sixth."""
    size = 15 + 1.7 * n
    wood = ('leather', 'bear', 'grass', 'brass', 'steel', 'indigo', 'white')[n]
    mark = ('cream', 'coat', 'cream', 'coat', 'hazard', 'crystal', 'brass')[n]
    ends = (size * .78, -size * .86), (size * .9, size * .66)

    def edge(bend, t):
        """A point on the curve from tip to tip that bends back to x = bend."""
        aside = 2.6 if bend == front else -2.6
        start, end = (ends[0][0] + aside, ends[0][1] + aside * .6), (ends[1][0] + aside,
                                                                     ends[1][1] - aside * .8)
        return tuple(a * (1 - t)**2 + b * 2 * t * (1 - t) + c * t * t
                     for a, b, c in zip(start, (bend, 0), end))

    def crescent(colour, outer, inner, first=0.0, last=1.0, steps=16):
        times = [first + (last - first) * k / steps for k in range(steps + 1)]
        return shape(colour, *(edge(outer, t) for t in times),
                     *(edge(inner, t) for t in reversed(times)))

    back, front = -size * .92, -size * .3
    gun = []
    if n >= 4:
        gun += [solid(crescent('steel_l' if n < 6 else 'lichen_l', back - 9, front), bevel=2)]
    if n >= 5:
        feathers = []
        for k in range(3 + 2 * (n - 5)):
            x, y = edge(back - 4, .2 + .6 * k / (2 + 2 * (n - 5)))
            feathers.append(
                path(
                    'white' if n == 6 else 'plum',
                    f'M{x + 3},{y - 3.4} Q{x - 5},{y - 4} {x - 10},{y} Q{x - 5},{y + 3.6} '
                    f'{x + 3},{y + 3}Z'))
        gun = [solid(*feathers, bevel=2)] + gun
    stripes = (.12, .82) if n < 2 else (.1, .18, .78, .86)
    gun += [
        solid(crescent(wood, back, front), *(disc(wood, x, y, 3.1) for x, y in ends),
              *(crescent(mark, back, front, t, t + .045, 3) for t in stripes), bevel=2.8)
    ]
    x = (edge(back, .5)[0] + edge(front, .5)[0]) / 2
    return gun + gem(skin.glow, x, edge(back, .5)[1], 2.2 + .12 * n)


def bow(n, drawn=False):
    """n counts from 0 to 3 here."""
    high = (21, 23, 25, 27)[n]
    wood = ('leather', 'grass', 'brass', 'white')[n]
    mark = ('cream', 'brass', 'gel', 'coat')[n]
    pull = -13 if drawn else -5
    gun = [flat(line('cream', .8, f'M-5,{-high} L{pull},0 L-5,{high}'))]
    gun += [
        solid(
            bar('leather_l', pull, -.7, 17, .7, .3), shape('steel_l', (16, -2.4), (23, 0),
                                                           (16, 2.4)),
            shape('coat', (pull - 1, -2.6), (pull + 6, -.6), (pull + 6, .6), (pull - 1, 2.6),
                  (pull + 1.6, 0)), bevel=1)
    ]
    gun += [
        solid(
            path(
                wood, f'M-6,{-high - 2} Q-1,{-high - 1} 0,{-high * .72} Q10,{-high * .5} 9.5,0 '
                f'Q10,{high * .5} 0,{high * .72} Q-1,{high + 1} -6,{high + 2} '
                f'Q-4,{high * .8} -2,{high * .6} Q5.6,{high * .4} 5.4,0 Q5.6,{-high * .4} '
                f'-2,{-high * .6} Q-4,{-high * .8} -6,{-high - 2}Z'), bevel=2),
        solid(bar(mark, 4.4, -4.4, 10.4, 4.4, 1.6), bevel=2.4)
    ]
    if n >= 1:
        gun += [
            solid(
                *(path(
                    'grass_l' if n == 1 else mark,
                    f'M{1.5},{s * high * .62} Q{8 + n},{s * high * .8} '
                    f'{9 + 2 * n},{s * (high * .5 + n)} Q{7},{s * high * .48} '
                    f'{4.5},{s * high * .46}Z') for s in (-1, 1)), bevel=1.8)
        ]
    if n == 3:
        gun += [
            solid(
                *(path(
                    'brass', f'M-3,{s * high * .86} Q4,{s * (high + 3)} 10,{s * high * .92} '
                    f'Q4,{s * high * .8} 1,{s * high * .7}Z') for s in (-1, 1)), bevel=1.8)
        ]
    return gun + gem(SKINS[2 * n].glow, 7.4, 0, 2.2)


def slime_gun(n, skin):
    """n counts from 0 to 3 here. The jar shows what it shoots."""
    jar = 7 + 1.3 * n
    rear, muzzle = -34 - n, 4
    goo = ('moss', 'grass', 'gel', 'lichen')[n]
    gun = [solid(grip(skin.grip, -29, 3, 10, 3), guard(skin.trim, -25, 4), bevel=2.4)]
    gun += [
        solid(disc(goo + '_l', -17, -6 - jar * .55, jar), bevel=5),
        flat(
            disc(goo, -15, -3.4 - jar * .4, jar * .62), disc('ink', -18.4, -6 - jar * .6, 1.3),
            disc('ink', -13.8, -6 - jar * .6, 1.3),
            path(
                'white', f'M{-17 - jar * .7:.1f},{-6 - jar * .7:.1f} q1,{-jar * .4:.1f} '
                f'{jar * .5:.1f},{-jar * .5:.1f} l.4,1.6 q-2,.6 -2.6,{jar * .36:.1f}Z')),
        solid(bar(skin.trim, -17 - jar * .62, -6.4, -17 + jar * .62, -3.4, 1), bevel=1.6)
    ]
    gun += [
        solid(
            path(
                skin.metal,
                f'M{rear},-3 Q{rear + 4},-6 {rear + 10},-5 L-7,-4.6 L-4,-2.4 L-4,3 L{rear + 5},5 '
                f'Q{rear - 1},3 {rear},-3Z'), bevel=3.6),
        solid(
            path(
                skin.trim,
                f'M-6,-3 L{muzzle - 4},-{3 + n} L{muzzle},-{4.4 + n} L{muzzle},{4.4 + n} '
                f'L{muzzle - 4},{3 + n} L-6,3Z'), bevel=3),
        flat(
            path(
                goo + '_l',
                f'M{muzzle - 1.4},{-2.4 - n} L{muzzle + .4},{-2.4 - n} L{muzzle + .4},{4 + n} '
                f'Q{muzzle + 2},{9 + n} {muzzle - .4},{10 + n} Q{muzzle - 2.4},{8.4 + n} '
                f'{muzzle - 1.4},{3 + n}Z'))
    ]
    if n >= 2:
        gun += [
            solid(*(bar(skin.metal + '_d', x, -6, x + 2, 5.4, .8) for x in (-30, -26)), bevel=1.4)
        ]
    if n == 3:
        gun = [solid(wing(skin.trim, -24, -3, 13), bevel=2.5)] + gun
    return gun


SEVEN_FORMS = dict(gunpistol=pistol, gunshotgun=shotgun, gunassaultrifle=assault_rifle,
                   sniperrifle=sniper_rifle, gunrocketlauncher=rocket_launcher, gunlaser=laser,
                   flamethrower=flamethrower, gunbladegun=blade_gun, gunboomerang=boomerang,
                   spikegun=spike_gun)


def hold(name, *pictures):
    forms = Forms()
    for solids in pictures:
        forms.picture(solids)
    sprite('weapons', 'spr_' + name, forms.svg, forms.frames, scale=HALF, speed=0, large=3)


if __name__ == '__main__':
    for name, weapon in SEVEN_FORMS.items():
        hold(name, *(weapon(n, SKINS[n]) for n in range(7)))
    for n in range(4):
        rest, shot = bow(n), bow(n, drawn=True)
        hold('bow' + (str(n + 1) if n else ''),
             *(shot if k and k == n else rest for k in range((1, 2, 3, 5)[n])))
        hold(f'slimegun{n + 1}', *(slime_gun(n, SKINS[2 * n]) for _ in range(n + 1)))
