"""The merry-go-round's horses and its roof."""
from landmark import ramp, render, soft, tapered
from mural import box, oval


def wooden_horse(it):
    coat, mane, pole, cloth = ramp('cream', 'mstorm', .4), ramp('bear', 'mstorm', .35), ramp('brass', 'mstorm', .45), ramp('indigo', 'mstorm', .35)
    it.fill(box(-6, -220, 12, 440), pole(1.6))
    it.fill(box(-3, -220, 4, 440), pole(2.8))
    for x, way in ((44, ((0, 30, 12), (30, 52, 10), (58, 40, 7), (62, 62, 6))), (-46, ((0, 28, 13), (-16, 62, 9), (-44, 72, 6), (-58, 96, 6)))):
        it.fill(tapered(*((x + a, b, half) for a, b, half in way)), coat(1.1))
        it.fill(tapered(*((x - 16 + a * .7, b + 6, half) for a, b, half in way)), coat(1.6))
    it.fill(tapered((-62, -8, 8), (-94, 2, 14), (-108, 46, 8), (-100, 74, 2)), mane(1.8))
    it.fill(soft((-70, -12), (-30, -30), (30, -26), (66, -18), (68, 26), (20, 42), (-50, 40), (-76, 18)), coat(2))
    it.fill(tapered((46, 0, 30), (70, -46, 20), (84, -78, 17)), coat(2))
    it.fill(tapered((76, -92, 16), (104, -74, 15), (124, -54, 10)), coat(2.2))
    it.fill([(72, -102), (80, -126), (90, -102)], coat(2))
    it.fill(tapered((84, -112, 6), (58, -84, 12), (44, -44, 13), (26, -18, 3)), mane(1.9))
    it.fill(soft((-32, -32), (30, -30), (24, 20), (-26, 20)), cloth(1.8))
    it.fill(soft((-22, -40), (22, -38), (16, -20), (-18, -20)), mane(1.3))
    it.fill(oval(92, -84, 4, 5), coat(0))


def striped_roof(it):
    pale, blue, pole = ramp('white', 'mstorm', .4), ramp('indigo', 'mstorm', .4), ramp('brass', 'mstorm', .45)
    for x in (-128, 128):
        it.fill(box(x - 6, 0, 12, 128), pole(1.7))
    for k in range(8):
        a, b = -176 + 44 * k, -132 + 44 * k
        paint = (pale, blue)[k % 2]
        it.fill([(a * .1, -112), (b * .1, -112), (b, -14), (a, -14)], paint(1.9))
        it.fill(soft((a, -16), (b, -16), (b - 4, 12), ((a + b) / 2, 24), (a + 4, 12)), paint(1.4))
    it.fill([(0, -150), (44, -138), (0, -124)], blue(2.3))
    it.fill(box(-4, -152, 7, 44), pole(1.6))


if __name__ == '__main__':
    render(wooden_horse, striped_roof)
