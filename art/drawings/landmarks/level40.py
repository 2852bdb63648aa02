"""A bowl of soup that the mountain keeps warm, and its ladle."""
from landmark import ramp, render, soft, tapered
from mural import box, oval


def bowl_of_soup(it):
    """Of rock and snow, like everything here."""
    rock, snow, soup = ramp('mnear', 'mrock', .2), ramp('white', 'mfar', .2), ramp('lava', 'cream', .4)
    steam = ramp('smoke', 'mfar', .25)
    for x, high in ((-48, .8), (2, 1), (50, .75)):
        it.fill(tapered(*((x + a, b * high - 12, half) for a, b, half in
                          ((-4, -6, 3), (9, -26, 8), (-8, -48, 9), (8, -70, 7), (0, -90, 2)))), steam(2.4), .8)
    it.fill(soft((-106, -4), (-88, 44), (-46, 72), (46, 72), (88, 44), (106, -4)), rock(1.3))
    it.fill(soft((-100, 0), (-82, 40), (-44, 64), (20, 64), (56, 40), (70, 0)), rock(2.1))
    it.fill([(-92, 14), (-66, 44), (-46, 20), (-24, 52), (0, 16), (26, 52), (46, 20), (66, 44), (92, 14), (92, 0), (-92, 0)], snow(2))
    it.fill(oval(0, 0, 110, 20), rock(1.5))
    it.fill(oval(0, 1, 98, 14), soup(2))
    for x, y in ((-58, 1), (-14, 6), (30, 0)):
        it.fill(oval(x, y, 13, 4), soup(3))
    it.line([(54, 4), (132, -62)], rock(1.2), 13)
    it.line([(54, 2), (131, -64)], rock(3), 5)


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
    render(bowl_of_soup, soup_ladle, soup_steam)
