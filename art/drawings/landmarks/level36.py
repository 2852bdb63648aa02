"""Eight eyes, of which two look at whoever comes."""
from landmark import ramp, render, soft
from mural import oval


def spider_eyes(it):
    rim, ball, iris = ramp('crock', 'fmid', .35), ramp('lichen', 'ffar', .4), ramp('crystal', 'fmid', .3)
    for x in (-96, 96):
        it.fill(oval(x, 0, 50, 50), rim(.8))
        it.fill(oval(x, 0, 42, 42), ball(2.6))
        it.fill(oval(x + 6, 10, 23, 25), iris(1.2))
        it.fill(oval(x + 6, 10, 11, 15), rim(0))
        it.fill(oval(x - 8, -10, 8, 8), ball(4))


if __name__ == '__main__':
    render(spider_eyes)
