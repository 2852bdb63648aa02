"""A watering can and a daisy."""
from landmark import angles, ramp, render, rotated, soft, tapered
from mural import oval


def watering_can(it):
    tin, water = ramp('gel', 'fmid', .5), ramp('ice', 'ffar', .4)
    it.fill(tapered((54, 40, 14), (104, 0, 10), (132, -52, 8)), tin(1.4))
    it.fill([(104, -62), (156, -34), (146, -18), (96, -46)], tin(1.2))
    for k in range(4):
        it.fill(soft((128 + k * 14, -6 + k * 8), (134 + k * 14, 8 + k * 8), (128 + k * 14, 16 + k * 8), (122 + k * 14, 8 + k * 8)), water(2.4))
    it.fill(oval(-74, 14, 46, 56), tin(1.3), hole=oval(-74, 14, 33, 43))
    it.fill(soft((-66, -52), (58, -52), (70, 88), (-78, 88)), tin(1.3))
    it.fill(soft((-56, -44), (20, -44), (26, 78), (-66, 78)), tin(2.2))
    for y in (-30, 62):
        it.line([(-64, y), (60, y)], tin(.9), 6)
    it.fill(oval(-4, -52, 60, 13), tin(.8))


def daisy(it):
    white, heart, stalk = ramp('white', 'ffar', .45), ramp('amber', 'ffar', .4), ramp('grass', 'fmid', .4)
    it.line([(0, 0), (8, 84), (-4, 168)], stalk(1.6), 13)
    for side, y in ((1, 96), (-1, 124)):
        it.fill(soft((2, y), (side * 44, y - 34), (side * 84, y - 30), (side * 44, y + 8)), stalk(2))
    for angle in angles(13):
        it.fill(rotated(soft((-9, -24), (-19, -74), (0, -100), (19, -74), (9, -24)), angle), white(1.5))
        it.fill(rotated(soft((-5, -26), (-11, -70), (0, -88), (11, -70), (5, -26)), angle), white(2.2))
    it.fill(oval(0, 0, 33, 33), heart(1.5))
    it.fill(oval(-3, -4, 25, 24), heart(2.2))


if __name__ == '__main__':
    render(watering_can, daisy)
