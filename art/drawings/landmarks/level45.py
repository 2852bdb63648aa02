"""Washing day in a street where nobody lives."""
from landmark import ramp, render, soft
from mural import box
from outlines import curve


def washing_line(it):
    rope, linen, wool, dull = ramp('beam', 'mgloom', .3), ramp('white', 'mfar', .5), ramp('indigo', 'mfar', .45), ramp('moss', 'mfar', .5)
    way = curve([(-236, -70), (-120, -48), (0, -40), (120, -48), (236, -70)], 8)
    it.line(way, rope(1.2), 5)
    hang = lambda x: -40 - 30 * (x / 236) ** 2
    x, y = -168, hang(-168)                                          # a shirt
    it.fill(soft((x - 26, y), (x - 58, y + 34), (x - 40, y + 48), (x - 26, y + 34), (x - 30, y + 98), (x + 30, y + 98),
                 (x + 26, y + 34), (x + 40, y + 48), (x + 58, y + 34), (x + 26, y)), linen(1.6))
    it.line([(x, y + 12), (x, y + 90)], linen(1), 3)
    x, y = -52, hang(-52)                                            # trousers
    it.fill([(x - 32, y), (x + 32, y), (x + 38, y + 104), (x + 8, y + 106), (x, y + 36), (x - 10, y + 106), (x - 40, y + 102)], wool(1.8))
    it.fill(box(x - 32, y, 64, 13), wool(1.1))
    for x in (34, 70):                                               # socks
        y = hang(x)
        it.fill(soft((x - 11, y), (x - 11, y + 50), (x + 2, y + 66), (x + 28, y + 62), (x + 12, y + 44), (x + 11, y)), dull(1.7))
        it.line([(x - 10, y + 14), (x + 10, y + 14)], dull(2.8), 6)
    x, y = 166, hang(166)                                            # a sheet
    it.fill([(x - 56, y - 2), (x + 52, y - 9), (x + 56, y + 84), (x + 20, y + 92), (x - 20, y + 84), (x - 54, y + 92)], linen(1.9))
    for k in (-28, 2, 30):
        it.line([(x + k, y + 4), (x + k + 3, y + 78)], linen(1.3), 3)
    for x in (-190, -146, -78, -26, 34, 70, 116, 212):
        it.line([(x, hang(x) - 7), (x, hang(x) + 7)], rope(2.6), 6)


if __name__ == '__main__':
    render(washing_line)
