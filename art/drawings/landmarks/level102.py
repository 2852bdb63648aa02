"""The skull of a king who looked after his teeth."""
from landmark import ramp, render, soft
from mural import blunt, box, oval

BONE, DARK, GOLD = ramp('cream', 'snear', .3), ramp('marble', 'snear', .35), ramp('brass', 'sfar', .4)
GLASS, WATER, BLUE = ramp('white', 'sfar', .3), ramp('pool', 'sfar', .5), ramp('indigo', 'sfar', .35)


def crowned_skull(it):
    it.fill(soft((-58, -16), (-44, -52), (0, -62), (44, -52), (58, -16), (50, 18), (34, 30), (30, 66), (-30, 66), (-34, 30), (-50, 18)), BONE(2.1))
    for x in (-25, 25):
        it.fill(oval(x, -8, 17, 18), DARK(1))
    it.fill([(0, 10), (9, 28), (-9, 28)], DARK(1))
    it.fill(box(-28, 40, 56, 20), DARK(1.2))
    for x in range(-27, 28, 11):
        it.fill(blunt(box(x, 38, 10, 12), 3), BONE(3))
        it.fill(blunt(box(x, 51, 10, 11), 3), BONE(2.8))
    it.fill([(-46, -44), (-60, -92), (-30, -72), (-8, -104), (12, -74), (44, -96), (42, -48), (0, -56)], GOLD(2.2))
    it.fill([(-46, -44), (-48, -54), (0, -67), (43, -59), (42, -48), (0, -56)], GOLD(1.4))


def kings_false_teeth(it):
    it.fill([(-56, -66), (56, -66), (44, 76), (-44, 76)], GLASS(2.2), .7)
    it.fill([(-52, -38), (52, -38), (43, 70), (-43, 70)], WATER(2.6), .8)
    for way, y in ((1, 0), (-1, 30)):
        it.fill(soft((-36, y + 4 * way), (-28, y - 16 * way), (0, y - 22 * way), (28, y - 16 * way), (36, y + 4 * way)), DARK(2.6))
        for x in range(-30, 30, 12):
            it.fill(blunt(box(x, y - 7 + way * 3, 11, 15), 4), GLASS(3))
    it.line([(-44, -56), (-35, 60)], GLASS(4), 6, .8)
    for x, y, size in ((24, -24, 5), (12, -44, 4), (30, -52, 6)):
        it.fill(oval(x, y, size, size), GLASS(3.5), .9)


def kings_toothbrush(it):
    it.line([(-110, 44), (100, -30)], BLUE(1.8), 20)
    it.line([(-108, 39), (20, -6)], BLUE(2.9), 5)
    for k in range(7):
        x = 32 + k * 11
        it.line([(x, -8 - k * 3.9), (x - 11, -40 - k * 3.9)], GLASS(2.4 - k % 2 * .7), 9)
    it.fill(soft((16, -42), (36, -58), (60, -56), (80, -76), (98, -76), (88, -60), (60, -46), (30, -38)), WATER(3.2))


if __name__ == '__main__':
    render(crowned_skull, kings_false_teeth, kings_toothbrush)
