"""A sticking plaster for the broken aqueduct."""
from landmark import ramp, render, rotated
from mural import blunt, box, oval


def great_plaster(it):
    cloth, pad = ramp('bear', 'wallpale', .6), ramp('cream', 'wallpale', .3)
    for angle in (-.62, .62):
        it.fill(rotated(blunt(box(-124, -31, 248, 62), 22), angle), cloth(1.9))
        it.fill(rotated(blunt(box(-116, -25, 232, 46), 18), angle), cloth(2.7))
        for side in (-1, 1):
            for k in range(3):
                for y in (-10, 8):
                    it.fill(rotated(oval(side * (62 + 19 * k), y, 4, 4, 10), angle), cloth(1.4))
    it.fill(blunt(box(-30, -30, 60, 60), 8), pad(2.4))


if __name__ == '__main__':
    render(great_plaster)
