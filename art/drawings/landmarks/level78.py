"""An umbrella, as the chapel has no roof."""
from landmark import ramp, render
from mural import box
from outlines import curve


def great_umbrella(it):
    cloth, pale, wood = ramp('indigo', 'kfar', .45), ramp('cream', 'kfar', .4), ramp('beam', 'kfar', .35)
    it.fill(box(-5, -112, 10, 210), wood(1.5))
    it.line([(0, 92), (2, 116), (18, 126), (34, 116), (34, 102)], wood(1.5), 11)
    for k in range(6):
        rib = lambda x: [(x * t / 5, -112 + 92 * (t / 5) ** 2) for t in range(6)]
        left, right = -142 + 284 / 6 * k, -142 + 284 / 6 * (k + 1)
        hem = curve([(right, -20), ((left + right) / 2, -36), (left, -20)], 5)
        it.fill(rib(right) + hem[1:-1] + rib(left)[::-1], (cloth, pale)[k % 2](1.9))
    it.fill([(-4, -110), (4, -110), (0, -134)], wood(1.5))


if __name__ == '__main__':
    render(great_umbrella)
