"""A horse looking out of the stable."""
from landmark import ramp, render, tapered
from mural import box, oval


def stable_horse(it):
    coat, mane, wood, hay = ramp('bear', 'vfar', .4), ramp('cream', 'vfar', .35), ramp('beam', 'vfar', .35), ramp('straw', 'vfar', .4)
    it.fill(tapered((-58, 70, 50), (-44, 6, 44), (-34, -46, 40), (-30, -92, 20)), coat(1.5))
    it.fill(tapered((-26, -66, 33), (34, -34, 28), (82, 4, 22)), coat(1.7))
    it.fill(oval(90, 8, 24, 23), coat(2.5))
    for x in (-44, -16):
        it.fill([(x - 10, -84), (x + 2, -120), (x + 13, -82)], coat(1.7))
    it.fill(tapered((-30, -104, 9), (-62, -66, 16), (-84, -10, 17), (-98, 52, 8)), mane(2))
    it.fill(tapered((-34, -100, 6), (-2, -92, 11), (20, -66, 5)), mane(2.3))
    it.fill(oval(6, -54, 8, 9), coat(0))
    it.fill(oval(98, 0, 5, 6), coat(.4))
    for k in range(5):
        it.line([(80, 24), (104 + k * 9, 34 + k * 5)], hay(2.2), 5)
    it.fill(box(-136, 44, 236, 86), wood(1.4))
    for x in (-128, -70, -12, 46):
        it.fill(box(x, 52, 50, 70), wood(2.2))


if __name__ == '__main__':
    render(stable_horse)
