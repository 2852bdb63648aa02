"""Wren's swords, and everything that her weapons fire: bullets, bombs, mines, blades, flames, webs.

Sizes are in half game pixels. What the game turns in flight points right and looks the same upside down;
what it tints is nearly white. Azure means that a shot is hers.
"""
import random
from math import cos, pi, radians, sin

from art import at, sprite
from guns import HALF, SKINS, boomerang
from shapes import Forms, bar, disc, feather, flat, gem, line, path, shape, solid, star


def save(name, pictures, speed=0.0, place=at(0, 0), **more):
    forms = Forms()
    for solids in pictures:
        forms.picture(solids, place)
    sprite('weapons', 'spr_' + name, forms.svg, forms.frames, scale=HALF, speed=speed, **more)


# ---- the sword -----------------------------------------------------------------------------------

SWORD_LENGTHS = (60, 62, 65, 68, 72)


def sword(tier):
    """Points up from the hand; the same on both sides, as the game turns it either way."""
    tip, wide = -SWORD_LENGTHS[tier], (4, 4.8, 5, 5.4, 5.8)[tier]
    steel = ('steel', 'steel', 'gel', 'brass', 'white')[tier]
    trim = ('brass', 'brass', 'indigo', 'plum', 'brass')[tier]
    belly = (.5, .62, .3, .4, .55)[tier]
    blade = []
    for side, tone in ((-1, '_l'), (1, '')):
        edge = f'{side * wide * 1.15},{tip * belly} {side * wide},{tip + 12}'
        if tier == 3:
            edge = ' '.join(
                f'{side * wide * (1.3 if k % 2 else .75)},{-12 + (tip + 20) * k / 6:.1f}'
                for k in range(7))
            blade.append(path(steel + tone, f'M0,-8 L{edge} L0,{tip}Z'))
        else:
            blade.append(
                path(steel + tone,
                     f'M0,-8 L{side * wide * .8},-8 C{side * wide * .8},-14 {edge} L0,{tip}Z'))
    solids = [solid(*blade, bevel=2.4, gain=.7)]
    if tier == 4:
        solids = [
            solid(
                *(feather('white', 0, -10 - 3 * k, -90 + side * (66 - 13 * k), 20 - 2 * k, 3.4)
                  for side in (-1, 1) for k in range(3)), bevel=2)
        ] + solids
    if tier in (1, 2, 4):
        solids += [
            flat(line({
                1: 'steel_dd',
                2: 'white',
                4: 'lichen'
            }[tier], 1.3, f'M0,-14 L0,{tip + 15}'))
        ]
    wing_span = (7.6, 9, 9.6, 10.6, 11)[tier]
    solids += [
        solid(bar('leather', -1.9, -5, 1.9, 6, 1), disc(trim, 0, 7.4, 2.8), bevel=2),
        solid(
            path(
                trim,
                f'M{-wing_span},-9.6 Q{-wing_span * .5},-6 0,-7.6 Q{wing_span * .5},-6 '
                f'{wing_span},-9.6 '
                f'L{wing_span * .86},-4.4 Q0,-2 {-wing_span * .86},-4.4Z'), bevel=2)
    ]
    return solids + gem((None, None, 'hazard', 'crystal', 'lichen')[tier], 0, -5.8, 2.3)


def arc(tier, age):
    """The air that a sword has just cut, when it has turned by 30 degrees `age` + 1 times."""
    radius = SWORD_LENGTHS[tier] * .99
    glow = ('white', 'hazard', 'gel', 'brass', 'lichen')[tier]
    head = 30 * (age + 1)

    def crescent(colour, tail, inner, outer):
        angles = [radians(head - tail + tail * k / 24 - 90) for k in range(25)]
        depth = [inner + (outer - inner) * (1 - k / 24)**1.3 for k in range(25)]
        return shape(
            colour, *((radius * outer * cos(a), radius * outer * sin(a)) for a in angles),
            *((radius * d * cos(a), radius * d * sin(a))
              for a, d in reversed(list(zip(angles, depth)))))

    swept = min(head + 25, 120)
    return [
        flat(crescent(glow + '_l', swept, .42, 1), see_through=.62),
        flat(crescent(glow + '_ll', swept * .8, .58, .985), see_through=.4),
        flat(crescent('white', swept * .55, .76, .97), see_through=.15)
    ]


# ---- bullets, rockets, arrows --------------------------------------------------------------------

def bullet(colour):
    return [
        solid(path(colour, 'M-20,0 Q-9,-4.4 0,-4.4 Q9,-4.4 20,0 Q9,4.4 0,4.4 Q-9,4.4 -20,0Z'),
              bevel=3, gain=.5),
        flat(path('white', 'M-12,0 Q0,-3.2 12,0 Q0,3.2 -12,0Z'))
    ]


SNIPER_BULLET = [
    flat(path('azure', 'M-32,0 L0,-3.2 L0,3.2Z'), path('white', 'M-22,0 L0,-1.6 L0,1.6Z')),
    solid(path('azure_l', 'M-6,-3.6 L8,-3.6 Q15,-2.6 18,0 Q15,2.6 8,3.6 L-6,3.6Z'),
          bar('azure_d', -8, -4, -2, 4, .6), bevel=2.4)
]

CASING = [
    solid(bar('brass_l', -5, -2.8, 4, 2.8, 1), bar('brass_d', -6, -3.2, -3.4, 3.2, .6), bevel=2)
]


def rocket(flicker):
    long = (10, 14, 11, 16)[flicker]
    return [
        flat(path('hazard', f'M-13,-4.6 Q{-16 - long},0 -13,4.6Z'),
             path('amber_ll', f'M-13,-2.8 Q{-13 - long * .7},0 -13,2.8Z')),
        solid(
            *(shape('azure', (-6, side * 3), (-16, side * 9.4), (-14, side * 2))
              for side in (-1, 1)), bevel=2),
        solid(bar('white', -14, -4.4, 10, 4.4, 1.4),
              path('azure', 'M8,-4.6 Q17,-3.8 21,0 Q17,3.8 8,4.6Z'),
              bar('indigo', -4, -4.6, -1, 4.6, .4), bevel=3.6)
    ]


ARROW = [
    solid(bar('leather_l', -17, -1, 14, 1, .4), bevel=1),
    solid(
        *(path('azure', f'M-20,{side * 5} L-10,{side * 4.4} L-6,{side * .4} L-17,{side * .4}Z')
          for side in (-1, 1)), bevel=1.6),
    solid(shape('azure_l', (10, -4.4), (21, 0), (10, 4.4), (13, 0)), bevel=2)
]

# ---- bombs and mines -----------------------------------------------------------------------------

HEAT = (('fur_d', 'hazard'), ('plum', 'hazard'), ('coat_d', 'amber'), ('coat_l', 'white'))


def bomb(form, step):
    """Four forms. In four steps, each gets hotter and its fuse gets shorter."""
    radius = 11 + 1.3 * form
    shell, spark = HEAT[step]
    trim = ('leather', 'steel', 'brass', 'white')[form]
    fuse = 9 - 2.4 * step
    top = -radius + 1
    solids = [
        flat(
            line('cream', 1.7,
                 f'M3,{top - 3} Q5,{top - 4 - fuse * .6} {3 + fuse * .8},{top - 3 - fuse}')),
        flat(star(spark, 3 + fuse * .8, top - 3 - fuse, 6, 4.6 + step, 2),
             disc('white', 3 + fuse * .8, top - 3 - fuse, 1.5))
    ]
    if form >= 2:
        solids += [solid(*(star(trim, 0, 0, 8, radius + 4.4, radius * .8, pi / 8), ), bevel=2)]
    if form == 3:
        solids = [
            solid(feather('white', 0, -4, -20, 24, 4.6), feather('white', 0, -4, -44, 22, 4.6),
                  feather('white', 0, -4, -160, 24, 4.6), feather('white', 0, -4, -136, 22, 4.6),
                  bevel=2)
        ] + solids
    solids += [
        solid(bar(trim, -4, top - 4, 5, top + 3, 1), bevel=1.6),
        solid(disc(shell, 0, 0, radius), bevel=8)
    ]
    if form:
        solids += [
            solid(
                path(
                    trim,
                    f'M{-radius},{-2} Q0,{4} {radius},{-2} L{radius * .98},{2.4} Q0,{8.4} '
                    f'{-radius * .98},{2.4}Z'
                ), bevel=1.6, shadow=False)
        ]
    eyes = 'amber_ll' if step < 3 else 'ink'
    return solids + [
        flat(
            disc('white', -radius * .42, -radius * .5, radius * .2, .8),
            *(shape(eyes, (x, -1.6), (x + turn * 5, -.4 - 1.4), (x + turn * 4, 2.4),
                    (x + turn * .6, 1.8)) for x, turn in ((-1.4, -1), (3.4, 1))))
    ]


def grenade(step):
    """The small one that guns fire, with the bomb's countdown."""
    shell = HEAT[step][0] if step else 'moss'
    return [
        solid(bar('steel', -3, -11, 3, -6, .8),
              path('steel_l', 'M0,-11 L7,-10 L9,0 L7,0 L5.4,-8 L0,-8Z'), bevel=1.4),
        solid(path(shell, 'M-5,-7.4 L5,-7.4 Q8.4,-3 8,2 Q7,8.6 0,9 Q-7,8.6 -8,2 Q-8.4,-3 -5,-7.4Z'),
              bevel=5),
        flat(
            *(line('ink', .9, mark)
              for mark in ('M-7.6,-1.6 Q0,.6 7.6,-1.6', 'M-7,4 Q0,6.4 7,4',
                           'M-2.6,-7 Q-3.6,1 -2.4,8.6', 'M2.6,-7 Q3.6,1 2.4,8.6')),
            disc(HEAT[step][1] + '_l', 0, .6, 1.2 + .7 * step))
    ]


def mine(form, lit):
    """Lies flat on the floor: y 0 is its middle, 6 its underside."""
    wide = 15 + 1.6 * form
    metal, trim = ('fur', 'steel', 'brass', 'white')[form], ('leather', 'coat', 'indigo',
                                                             'brass')[form]
    glow = 'coat' if form < 3 else 'lichen'
    solids = [
        solid(
            *(shape('steel_d' if form < 3 else 'brass', (x, -1), (x * 1.25, -7 - form),
                    (x * .78, -3)) for x in (-wide * .82, wide * .82)), bevel=1.4)
    ]
    if form >= 2:
        solids += [
            solid(
                *(shape(trim, (x - 2.4, -3), (x, -10 - form), (x + 2.4, -3))
                  for x in (-wide * .5, wide * .5)), bevel=1.4)
        ]
    solids += [solid(disc(glow + ('_ll' if lit else '_d'), 0, -4, 4.6 + .4 * form, .95), bevel=3.4)]
    if lit:
        solids += [flat(disc('white', -1.2, -6, 1.6))]
    return solids + [
        solid(
            path(
                metal,
                f'M{-wide},4 Q{-wide * .8},-3.4 {-wide * .3},-3.6 L{wide * .3},-3.6 '
                f'Q{wide * .8},-3.4 {wide},4Z'
            ), bevel=4),
        solid(bar(trim, -wide - 1.4, 2, wide + 1.4, 6, 1.6), bevel=2),
        flat(*(disc('hazard_l', x * wide, 4, 1) for x in (-.66, -.22, .22, .66)))
    ]


MINES = [mine(0, 0), mine(0, 1), mine(1, 0), mine(1, 1), mine(2, 0), mine(2, 1), mine(3, 1)]

# ---- blades, spikes, fire, light -----------------------------------------------------------------


def blade(turn):
    angle = turn * pi / 12
    return [
        solid(star('azure_l', 0, 0, 8, 10.4, 6.6, angle), bevel=2),
        solid(disc('azure_d', 0, 0, 4.4), bevel=2),
        flat(
            disc('white', 0, 0, 1.7),
            shape('ink', (0, 0), (3.6 * cos(angle), 3.6 * sin(angle)),
                  (2.6 * cos(angle + .6), 2.6 * sin(angle + .6))))
    ]


SPIKE = [
    solid(shape('azure', (-32, -6), (12, -6), (32, 0), (12, 6), (-32, 6)),
          shape('azure_l', (12, -6), (32, 0), (12, 6), (17, 0)), bevel=4),
    flat(line('azure_ll', 1.4, 'M-27,0 L12,0'))
]


def flame(step, steps=12, radius=17):
    dice = random.Random(7)
    waves = [(k, dice.uniform(0, 2 * pi), dice.choice((-1, 1)), dice.uniform(.05, .12))
             for k in (2, 3, 5, 7)]

    def tongue(colour, size, lift):
        points = []
        for k in range(36):
            angle = 2 * pi * k / 36
            rough = 1 + sum(high * sin(n * angle + start + direction * 2 * pi * step / steps)
                            for n, start, direction, high in waves)
            points.append(
                (radius * size * rough * cos(angle), radius * size * rough * sin(angle) - lift))
        return shape(colour, *points)

    return [
        flat(tongue('fire_d', 1, 0), see_through=.1),
        flat(tongue('hazard', .84, 0), see_through=.08),
        flat(tongue('amber_l', .6, 0), see_through=.01),
        flat(tongue('amber_ll', .34, 0), see_through=.01)
    ]


def beam(step):
    core = (2.4, 3, 3.6, 3)[step]
    return [
        flat(bar('azure_d', -60, -8, 90, 8, 0), see_through=.15),
        flat(bar('azure', -60, -6, 90, 6, 0), see_through=.05),
        flat(bar('white', -60, -core, 90, core, 0), see_through=.01)
    ]


WAVE = [
    flat(path('azure_d', 'M-16,-44 Q30,-30 30,0 Q30,30 -16,44 Q10,22 10,0 Q10,-22 -16,-44Z'),
         see_through=.1),
    flat(path('azure', 'M-9,-37 Q27,-24 27,0 Q27,24 -9,37 Q14,18 14,0 Q14,-18 -9,-37Z'),
         see_through=.05),
    flat(path('white', 'M2,-27 Q24,-16 24,0 Q24,16 2,27 Q18,12 18,0 Q18,-12 2,-27Z'),
         see_through=.01)
]


def flare(colour, size, step, squash=.7):
    """A burst from the muzzle at 0,0; the game may show any of the seven first."""
    dice = random.Random(31 * step + len(colour))
    long = size * (1, .82, 1.08, .74, .96, .86, 1.04)[step]
    rays = [(-52, .5), (-27, .72), (0, 1.1), (27, .72), (52, .5)]
    spikes = [(angle + dice.uniform(-7, 7), reach * dice.uniform(.85, 1.12))
              for angle, reach in rays]

    def burst(name, part):
        fan = ''.join(
            feather(name, 0, 0, angle * squash, long * reach * part, size * .13 * part + .6)
            for angle, reach in spikes)
        return fan + disc(name, long * .2 * part, 0, long * .27 * part, squash)

    return [
        flat(burst(colour, 1), see_through=.12),
        flat(burst(colour + '_ll', .74), see_through=.01),
        flat(burst('white', .46), see_through=.01)
    ]


# ---- webs ----------------------------------------------------------------------------------------


def web(wide, high, spokes, rings, thick, turn=.2, dense=.78):
    """Spokes from the middle, joined by sagging threads."""
    ends = [(wide * cos(turn + 2 * pi * k / spokes) * (1 - .1 * (k % 3)),
             high * sin(turn + 2 * pi * k / spokes) * (1 - .08 * (k % 2))) for k in range(spokes)]
    threads = [f'M0,0 L{x:.1f},{y:.1f}' for x, y in ends]
    for ring in range(1, rings + 1):
        part = ring / (rings + .35)
        for (ax, ay), (bx, by) in zip(ends, ends[1:] + ends[:1]):
            threads.append(
                f'M{ax * part:.1f},{ay * part:.1f} '
                f'Q{(ax + bx) * part * .38:.1f},{(ay + by) * part * .38:.1f} '
                f'{bx * part:.1f},{by * part:.1f}'
            )
    return [
        flat(shape('white', *ends), see_through=dense),
        solid(line('white', thick, ' '.join(threads)), bevel=thick * .6, gain=.6, shadow=False)
    ]


def web_shot(form):
    size = (9, 10.5, 12, 14)[form]
    tail = (16, 20, 28, 34)[form]
    colour = ('ice', 'ice', 'azure', 'azure')[form]
    threads = ' '.join(
        f'M0,{y} Q{-tail * .5},{y * 1.3} {-tail * (1 - abs(y) * .02):.1f},{y * .5:.1f}'
        for y in (-size * .62, -size * .2, size * .2, size * .62))
    ball = [
        f'M{-size * .8},{y} Q0,{y * 2.1} {size * .86},{y}' for y in (-size * .42, 0, size * .42)
    ]
    return [
        solid(line('azure', 1.7, threads), bevel=1),
        solid(disc(colour + '_l', 0, 0, size, .9), bevel=5),
        flat(
            line(
                'azure_d', 1.1, ' '.join(ball) +
                f' M{-size * .3},{-size * .8} Q{size * .3},0 {-size * .3},{size * .8} '
                f'M{size * .4},{-size * .7} Q{size * .9},0 {size * .4},{size * .7}'))
    ]


def web_shooter(form):
    """The glove with its spool, for finding it and for the weapon grid."""
    skin = SKINS[2 * form]
    spool = 5.4 + .7 * form
    return [
        solid(
            path('leather',
                 'M-3,-5 Q6,-8 11,-5.4 L22,-5 Q24,-3.4 22,-1.8 L12,-.6 Q13,6 8,8 Q2,9.4 -3,7Z'),
            bevel=4),
        flat(line('leather_dd', .9, 'M12,-.6 L6,.4 M11.6,2.4 L6.4,3 M10.6,5.2 L6,5.4')),
        solid(
            path(skin.grip if form else 'coat',
                 'M-24,-9.4 L-3,-7 L-3,8 L-24,10.4 Q-21.4,0 -24,-9.4Z'), bevel=5),
        solid(bar(skin.trim, -21, -10.4, -17.4, 11, 1), bar(skin.trim, -6, -8.6, -2.6, 9.4, 1),
              bevel=2),
        solid(bar(skin.metal, -15, -12.4, -5, -6, 1.6),
              shape(skin.metal, (-6, -12), (4, -11.4), (4, -8.4), (-6, -7)), bevel=2),
        solid(disc('white', -10.4, -12 - spool * .6, spool), bevel=4),
        flat(
            line(
                'white_d', 1,
                f'M{-10.4 - spool:.1f},{-12 - spool * .6:.1f} Q-10.4,{-12 + spool * .2:.1f} '
                f'{-10.4 + spool:.1f},{-12 - spool * .6:.1f} '
                f'M-10.4,{-12 - spool * 1.6:.1f} '
                f'Q{-10.4 + spool * .6:.1f},{-12 - spool * .6:.1f} -10.4,{-12 + spool * .4:.1f}'
            )),
        solid(
            line(
                'white', 1.7,
                f'M4,-10 Q12,{-16 - form} 20,-13 M4,-10 Q14,{-12 - form * .5} 23,-10.4 M14,-14 '
                f'Q16,-12 15,-11'
            ), bevel=1, gain=.4), *gem(skin.glow, -11.6, .6, 3)
    ]


if __name__ == '__main__':
    for tier in range(5):
        save(f'sword{tier + 1}', [sword(tier)], box=(-4, -SWORD_LENGTHS[tier] / 2, 4, 0))
        save(f'swordarc{tier + 1}', [arc(tier, age) for age in range(5)], speed=1, outline=False)
    save('bullet', [bullet('azure')], box=(-10, -2, 10, 2), lines=.8)
    save('palebullet', [bullet('white')], box=(-10, -2, 10, 2), lines=.8, outline=False)
    save('sniperriflebullet', [SNIPER_BULLET], box=(-9, -2, 9, 2))
    save('shellcasing', [CASING], lines=.8)
    save('rocket', [rocket(k) for k in range(4)], speed=.5, box=(-10, -4, 10, 4))
    save('bowarrow', [ARROW], box=(-10, -2, 10, 2))
    save('bomb', [bomb(form, step) for form in range(4) for step in range(4)], box=(-6, -6, 6, 6))
    save('enemygrenade', [grenade(step) for _ in range(4) for step in range(4)],
         box=(-4, -4, 4, 4))
    save('placedmine', MINES, box=(-8, -3, 8, 3))
    save('blade', [blade(turn) for turn in range(3)], speed=.5, box=(-4, -4, 4, 4))
    save('boomerangthrow', [boomerang(n, SKINS[n]) for n in range(7)], place=at(0, 0, 0, .85, .85),
         box=(-7, -7, 7, 7))
    save('spikegunspike', [SPIKE], box=(-16, -3, 16, 3))
    save('flame', [flame(step) for step in range(12)], speed=.5, box=(-7, -7, 7, 7), outline=False)
    save('laserbeam', [beam(step) for step in range(4)], speed=.5, area=(0, -4, 16, 8),
         outline=False)
    save('energywave', [WAVE], box=(-6, -18, 14, 18), outline=False)
    for name, colour, size, squash in (('pistol', 'hazard', 24, .8), ('shotgun', 'hazard', 34, 1),
                                       ('assaultrifle', 'amber', 28, .7), ('rocket', 'coat', 38, 1),
                                       ('laser', 'azure', 22, .42)):
        save(name + 'flare', [flare(colour, size, step, squash) for step in range(7)], speed=1,
             outline=False)
    for form in range(4):
        save('webprojectile' + (str(form + 1) if form else ''), [web_shot(form)],
             box=(-8 - 2 * form, -4 - form, 6 + form, 4 + form))
    save('webtrap', [web(32, 46, 10, 4, 1.7)])
    save('stickied', [web(92, 50, 13, 4, 2)])
    save('pickupfireball', [web_shooter(form) for form in range(4)], large=3)
