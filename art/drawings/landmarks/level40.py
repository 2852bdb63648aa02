"""The mountain keeps its soup warm."""
from landmark import ramp, render, soft, tapered
from mural import box, oval


def soup_ladle(it):
    iron = ramp('steel', 'mfar', .4)
    it.fill(box(-11, -170, 22, 262), iron(1.3))
    it.fill(box(-7, -170, 9, 262), iron(2.6))
    it.line([(0, -168), (4, -192), (24, -198), (36, -180)], iron(1.3), 15)
    it.fill(soft((-86, 88), (-70, 150), (-22, 178), (22, 178), (70, 150), (86, 88)), iron(1.4))
    it.fill(soft((-74, 98), (-60, 146), (-20, 168), (8, 168), (42, 146), (58, 98)), iron(2.1))
    it.fill(oval(0, 90, 88, 15), iron(2.7))
    it.fill(oval(0, 92, 76, 9), ramp('lava', 'mfar', .45)(2.4))


def soup_steam(it):
    white = ramp('smoke', 'mfar', .35)
    for x, high, step in ((-70, .8, 2.5), (0, 1, 2.9), (66, .75, 2.6)):
        it.fill(tapered(*((x + a, b * high, half) for a, b, half in
                          ((-6, 120, 5), (20, 70, 15), (-16, 16, 19), (18, -40, 17), (-8, -92, 11), (10, -128, 2)))), white(step), .75)


if __name__ == '__main__':
    render(soup_ladle, soup_steam)
