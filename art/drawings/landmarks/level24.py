"""The bucket, which hasn't found any water for a while."""
from landmark import ramp, render
from mural import oval


def bucket(it):
    wood, iron = ramp('beam', 'fmid', .35), ramp('steel', 'fmid', .4)
    it.fill(oval(0, -62, 66, 46), iron(1.6), hole=oval(0, -62, 58, 39))
    it.fill([(-84, -60), (84, -60), (62, 90), (-62, 90)], wood(1.2))
    for k in range(5):
        x = -66 + k * 29
        it.fill([(x, -56), (x + 23, -56), (x * .74 + 17, 86), (x * .74, 86)], wood(2 + k % 2 * .3))
    for y, wide in ((-34, 82), (46, 70)):
        it.fill([(-wide, y), (wide, y), (wide - 2, y + 15), (-wide + 2, y + 15)], iron(1.4))
    it.fill(oval(0, -60, 84, 15), wood(1))
    it.fill(oval(0, -58, 74, 9), wood(.3))


def hanging_bucket(it):
    rope = ramp('cream', 'fmid', .45)
    it.line([(0, -300), (0, -106)], rope(1.3), 12)
    for y in range(-296, -108, 15):
        it.line([(-4, y), (4, y + 8)], rope(2.6), 5)
    bucket(it)


if __name__ == '__main__':
    render(bucket, hanging_bucket)
