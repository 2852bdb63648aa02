"""A rubber duck and a tap for the running bath."""
from landmark import ramp, render, soft, tapered
from mural import box, oval


def bath_duck(it):
    down, bill = ramp('straw', 'vfar', .4), ramp('bear', 'vfar', .35)
    it.fill(soft((-112, -22), (-74, 8), (-20, -6), (40, 8), (70, 40), (54, 82), (-52, 84), (-98, 48)), down(1.5))
    it.fill(soft((-98, -4), (-70, 18), (-18, 6), (24, 18), (44, 42), (20, 68), (-48, 70), (-82, 44)), down(2.2))
    it.fill(soft((-54, 24), (0, 14), (18, 36), (-12, 58), (-50, 50)), down(1.6))
    it.fill(oval(40, -40, 48, 46), down(1.7))
    it.fill(oval(36, -44, 39, 37), down(2.3))
    it.fill(soft((78, -46), (126, -40), (122, -22), (78, -22)), bill(2.2))
    it.fill(oval(52, -54, 9, 11), down(0))
    it.fill(oval(49, -58, 3, 4), down(4))


def bath_tap(it):
    brass, water = ramp('brass', 'vfar', .5), ramp('ice', 'vfar', .3)
    it.fill(tapered((-110, -20, 24), (-40, -24, 24), (30, -20, 24), (66, 14, 24), (68, 58, 26)), brass(1.3))
    it.fill(tapered((-110, -26, 11), (-40, -30, 11), (26, -26, 11), (56, 10, 11), (58, 54, 12)), brass(2.3))
    it.fill(box(-30, -78, 20, 44), brass(1.3))
    it.fill(soft((-76, -92), (-20, -104), (36, -92), (36, -76), (-20, -70), (-76, -76)), brass(2))
    it.fill(box(36, 52, 64, 15), brass(1.1))
    it.fill(soft((68, 84), (84, 116), (68, 132), (52, 116)), water(2.2))


if __name__ == '__main__':
    render(bath_duck, bath_tap)
