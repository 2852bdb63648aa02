"""The first pillar, and the cat who thinks it is hers."""
from landmark import ramp, render, soft, tapered
from mural import box, oval


def pillar_and_cat(it):
    stone, coat = ramp('brick', 'kfar', .55), ramp('plum', 'knear', .35)
    it.fill(box(-46, -14, 92, 150), stone(1.4))
    for x in (-38, -14, 10):
        it.fill(box(x, -14, 15, 150), stone(2.5))
    it.fill(box(-66, -42, 132, 30), stone(1.7))
    for side in (-1, 1):
        it.fill(oval(side * 60, -22, 20, 20), stone(1.5))
        it.fill(oval(side * 60, -22, 12, 12), stone(2.6))
        it.fill(oval(side * 60, -22, 5, 5), stone(1.2))
    it.fill(tapered((34, -46, 9), (66, -30, 9), (72, 18, 8), (56, 40, 6)), coat(1.3))
    it.fill(soft((-42, -42), (-44, -82), (-8, -100), (36, -82), (44, -42)), coat(1.3))
    it.fill(oval(-32, -104, 29, 25), coat(1.5))
    for x in (-48, -18):
        it.fill([(x - 9, -118), (x, -142), (x + 9, -118)], coat(1.5))
        it.line([(x - 1, -104), (x + 9, -102)], coat(3), 4)


if __name__ == '__main__':
    render(pillar_and_cat)
