"""The hill where she set out. This time it is burning."""
from landmark import ramp, render, soft
from outlines import curve

GRASS, EARTH, BARK = ramp('grass', 'sfar', .45), ramp('loam', 'cream', .45), ramp('leather', 'sfar', .35)
FLAME, HEART = ramp('amber', 'cream', .45), ramp('cream', 'ssky', .3)


def flame(it, x, y, size):
    tongue = lambda part: [(x + a * size * part, y + b * size * part) for a, b in
                           soft((0, 0), (-26, -10), (-28, -38), (-16, -52), (-12, -78), (4, -60), (12, -96), (24, -54), (30, -30), (22, -6))]
    it.fill(tongue(1), FLAME(2))
    it.fill(tongue(.62), FLAME(3))
    it.fill(tongue(.3), HEART(3))


def burning_hill(it):
    hill = curve([(-150, 80), (-132, 40), (-88, 12), (-30, 0), (32, 2), (88, 18), (130, 44), (150, 80)], 2)
    it.fill(hill, GRASS(2.2))
    it.fill([(-136, 80)] + [(x * .9, y + 18 + 7 * (k % 2)) for k, (x, y) in enumerate(hill) if 0 < k < len(hill) - 1] + [(136, 80)], EARTH(2.2))
    it.fill([(-12, -56), (14, -56), (18, 6), (-18, 6)], BARK(2))
    for x, y, size in ((-34, -36, .8), (30, -34, .9), (0, -40, 1.1)):
        flame(it, x, y, size)
    for x, y, size in ((-98, 18, .55), (94, 24, .62), (-64, 8, .4), (60, 10, .42)):
        flame(it, x, y, size)


if __name__ == '__main__':
    render(burning_hill)
