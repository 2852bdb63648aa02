"""The stair's banister, and the shoes on its stilts."""
from landmark import ramp, render, soft
from mural import box, oval


def banister(it):
    wood = ramp('beam', 'msun', .45)
    for x in range(-116, 117, 29):
        it.fill(soft((x - 6, 60), (x - 11, 26), (x - 4, -2), (x - 7, -32), (x + 7, -32), (x + 4, -2), (x + 11, 26), (x + 6, 60)), wood(1.6))
        it.fill(soft((x - 3, 56), (x - 6, 26), (x - 2, -2), (x - 4, -28), (x, -28), (x, -2), (x + 2, 26), (x, 56)), wood(2.6))
    it.fill(box(-134, -46, 268, 17), wood(1.2))
    it.fill(box(-134, -43, 268, 8), wood(2.2))
    for x in (-142, 142):
        it.fill(box(x - 14, -62, 28, 122), wood(1.2))
        it.fill(box(x - 10, -58, 15, 118), wood(2.1))
        it.fill(oval(x, -80, 20, 20), wood(1.2))
        it.fill(oval(x - 3, -83, 14, 14), wood(2.5))


def stilts_shoe(it):
    hide, sole, lace = ramp('leather', 'msun', .45), ramp('beam', 'msun', .2), ramp('cream', 'msun', .35)
    it.fill(soft((-72, 40), (-70, -54), (0, -58), (8, -12), (60, -2), (108, 10), (114, 40)), hide(1.8))
    it.fill(soft((-62, 32), (-60, -46), (-12, -48), (-4, -4), (50, 6), (92, 18), (90, 32)), hide(2.4))
    it.fill(box(-76, 38, 192, 16), sole(.9))
    for k in range(3):
        it.line([(-8 + k * 15, -34 + k * 13), (14 + k * 17, -26 + k * 10)], lace(2.8), 6)
    it.fill(box(-78, -72, 92, 20), lace(2.2))


if __name__ == '__main__':
    render(banister, stilts_shoe)
