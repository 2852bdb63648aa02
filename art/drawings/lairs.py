"""What shows whose arena it is: the puddle under Zave's chimney, Buzz's web, the eagle's nest."""
import random
from math import cos, hypot, pi, sin

from art import sprite
from shapes import Forms, disc, flat, line, path, shape, solid

WEB_WIDE, WEB_HIGH = 224, 96  # from its middle
DRIPS = 16  # pictures


def puddle(picture):
    """As wide as Zave, who lands in it. Drops fall into it from far above."""
    pool = path('venom', 'M-56,2 Q-58,-3 -46,-4 Q-30,-7 -12,-5 Q8,-8 28,-5 Q56,-6 56,1 Q55,5 47,5 '
                       'q-1,9 -4,9 t-4,-9 H14 q-1,5 -4,5 t-4,-5 H-27 q-1,12 -4,12 t-4,-12 Q-54,6 -56,2Z')
    solids = [solid(pool, bevel=3), flat(line('venom_ll', 1.2, 'M-42,-2 q10,-2 20,-1.5 M2,-3.5 h12'))]
    for x, late in ((-40, 0), (-12, .55), (16, .25), (41, .8)):
        age = (picture / DRIPS + late) % 1
        y = -6 - 150 * (1 - age * age)
        size = min(1, .3 + age * 2)
        solids.append(solid(path('venom', f'M{x},{y - 8 * size:.1f} q{5 * size:.1f},{9 * size:.1f} 0,{10 * size:.1f} '
                                        f'q{-5 * size:.1f},-1 0,{-10 * size:.1f}Z'), bevel=2))
        if age < .25:
            solids.append(solid(*(disc('venom', x + side * (3 + 28 * age), -8 - 7 * sin(age * 4 * pi), 1.7)
                                  for side in (-1, 1)), bevel=1))
    return solids


def web():
    """Spokes from the roof to the floor, hung with sagging threads and beads of dew."""
    dice = random.Random(3)
    ends = [(1, -1), (.62, -1), (.3, -1), (.04, -1), (-.24, -1), (-.58, -1), (-1, -1), (-1, -.1),
            (-1, 1), (-.6, 1), (-.28, 1), (-.03, 1), (.26, 1), (.6, 1), (1, 1), (1, .1)]
    ends = [(x * WEB_WIDE, y * WEB_HIGH) for x, y in ends]
    rim = [(x / hypot(x / WEB_WIDE, y / WEB_HIGH / 1.35), y / hypot(x / WEB_WIDE, y / WEB_HIGH / 1.35))
           for x, y in ends]
    ends[7], ends[15] = rim[7], rim[15] = [(x * .9, y) for x, y in (rim[7], rim[15])]
    spokes = ' '.join(f'M0,0 L{x:.1f},{y:.1f}' for x, y in ends)
    stays = ' '.join(f'M{ends[k - 1][0]},{ends[k - 1][1]} L{ends[k][0]:.1f},{ends[k][1]:.1f} '
                     f'L{ends[(k + 1) % 16][0]},{ends[(k + 1) % 16][1]}' for k in (7, 15))
    threads, dew = '', []
    for ring in range(1, 10):
        part = (ring / 9.6) ** 1.15
        knots = [(x * part * (jitter := dice.uniform(.97, 1.03)), y * part * jitter) for x, y in rim]
        for (ax, ay), (bx, by) in zip(knots, knots[1:] + knots[:1]):
            if ring > 4 and dice.random() < .08:
                continue  # torn
            threads += f'M{ax:.1f},{ay:.1f} Q{(ax + bx) * .45:.1f},{(ay + by) * .45 + 2:.1f} {bx:.1f},{by:.1f} '
            if dice.random() < .25:
                dew.append(disc('white', ax, ay, dice.uniform(1.2, 2)))
    # The wood behind it is bright and the spiders are dark: thin dusky threads on pale gossamer.
    return [flat(shape('white', *((x * .9, y * .9) for x, y in rim)), see_through=.7),
            flat(line('plum_d', 1.5, spokes + ' ' + stays), line('plum_d', 1, threads), see_through=.35),
            flat(*dew, see_through=.1)]


def nest():
    """A heap of sticks, 20 px high, with a few lost feathers."""
    dice = random.Random(5)
    solids = [solid(path('leather_d', 'M-42,-21 Q0,-15 42,-21 Q40,-4 28,1 H-28 Q-40,-4 -42,-21Z'), bevel=6)]
    for row, (y, wide) in enumerate(((-3, 26), (-8, 32), (-13, 37), (-18, 40))):
        for first in range(2):
            sticks = []
            for x in range(-wide + 9 * first, wide - 8, 18):
                tilt, length = dice.uniform(-.3, .3) + x / -160, dice.uniform(18, 26)
                sticks.append(line(dice.choice(('leather', 'leather_l', 'beam', 'straw' if row == 3 else 'beam_l')), 2.8,
                                   f'M{x - 4},{y + dice.uniform(-1, 2):.1f} q{length / 2:.1f},{length * sin(tilt) / 2 + 2:.1f} '
                                   f'{length * cos(tilt):.1f},{length * sin(tilt):.1f}'))
            solids.append(solid(*sticks, bevel=1.4))
    for x, side in ((-36, -1), (38, 1)):
        solids.append(solid(path('fire', f'M{x},-17 q{side * 2},-12 {side * 12},-14 q0,11 {-side * 12},14Z'), bevel=2))
    return solids


def save(name, pictures, **more):
    forms = Forms()
    for solids in pictures:
        forms.picture(solids)
    sprite('bosses', name, forms.svg, forms.frames, scale=1, **more)


if __name__ == '__main__':
    save('spr_slimepuddle', [puddle(k) for k in range(DRIPS)], speed=.4, density=3)
    # Buzz turns well before the web's box ends, so the box reaches up into his burrow and down into the
    # ground. This keeps him level with the planks and off their outer ends.
    save('spr_greatweb', [web()], outline=False, box=(16 - WEB_WIDE, -WEB_HIGH - 96, WEB_WIDE - 16, WEB_HIGH + 40),
         area=(-WEB_WIDE, -WEB_HIGH, 2 * WEB_WIDE, 2 * WEB_HIGH))
    save('spr_eyrie', [nest()], box=(-36, -20, 36, 0))
