"""Comb and honey."""

from landmark import ramp, render, soft


def honeycomb(it):
    wax, honey = ramp('amber', 'wallpale', .5), ramp('resin', 'wallpale', .4)
    for row in range(4):
        for k in range(5):
            x, y = -116 + 52 * k + row % 2 * 26, -78 + 45 * row
            if (row, k) in ((0, 0), (3, 4), (3, 0), (1, 4)):
                continue
            cell = [(29 * a, 29 * b) for a, b in ((0, -1), (.87, -.5), (.87, .5), (0, 1), (-.87, .5), (-.87, -.5))]
            it.fill([(x + a, y + b) for a, b in cell], wax(2.2))
            it.fill([(x + a * .74, y + b * .74) for a, b in cell], honey(1.6 if (row * 3 + k) % 4 else 2.4))
    for x, long in ((-62, 60), (-10, 92), (44, 48)):
        it.fill(soft((x - 13, 56), (x - 8, 56 + long * .7), (x, 62 + long), (x + 8, 56 + long * .7), (x + 13, 56)), honey(2.3))


def honey_pot(it):
    clay, honey = ramp('bear', 'bfar', .45), ramp('resin', 'bfar', .3)
    it.fill(soft((-62, -52), (-88, 10), (-74, 78), (-34, 96), (34, 96), (74, 78), (88, 10), (62, -52)), clay(1.4))
    it.fill(soft((-52, -46), (-76, 10), (-62, 72), (8, 86), (44, 60), (52, 4), (34, -46)), clay(2.1))
    it.fill(soft((-74, -78), (74, -78), (78, -46), (-78, -46)), clay(1.7))
    it.fill(soft((-66, -78), (-30, -92), (30, -92), (66, -78), (58, -40), (44, 14), (30, -34), (4, -30), (-10, 34), (-28, -32), (-52, -38)), honey(2.4))


if __name__ == '__main__':
    render(honeycomb, honey_pot)
