"""Half a carpet."""
from landmark import ramp, render
from mural import box


def half_carpet(it):
    thread, ground, border, motif = ramp('cream', 'kfar', .4), ramp('plum', 'kfar', .4), ramp('indigo', 'kfar', .4), ramp('gel', 'kfar', .45)
    for x in range(-136, 137, 16):
        it.line([(x, -180), (x, 20)], thread(2), 3)
    it.fill(box(-144, 0, 288, 150), border(1.6))
    it.fill(box(-120, 0, 240, 130), ground(1.7))
    for k in range(5):
        x = -96 + 48 * k
        it.fill([(x, 30), (x + 20, 62), (x, 94), (x - 20, 62)], motif(1.9))
        it.fill([(x, 46), (x + 10, 62), (x, 78), (x - 10, 62)], thread(2.2))
    for x in range(-132, 133, 24):
        it.fill(box(x - 5, 136, 10, 8), motif(2.3))
        it.line([(x, 150), (x - 3, 172)], thread(1.8), 5)
    for k, y in enumerate((-6, -16, -25)):
        it.line([(-136, y), (92 - 70 * k, y)], ground(2), 7)


if __name__ == '__main__':
    render(half_carpet)
