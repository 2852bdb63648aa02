"""Cheese, sausages and jars, one for each larder."""
from landmark import ramp, render, soft, tapered
from mural import box, oval


def larder_cheese(it):
    rind, paste = ramp('amber', 'wallpale', .5), ramp('cream', 'wallpale', .3)
    it.fill([(-116, 20), (96, -54), (116, 4), (116, 66), (-116, 82)], rind(1.3))
    it.fill([(-110, 28), (110, 10), (110, 60), (-110, 76)], paste(2))
    it.fill([(-110, 20), (92, -46), (108, 2)], paste(2.7))
    for x, y, size in ((-62, 52, 13), (-6, 38, 9), (30, 54, 14), (82, 34, 10), (40, -12, 9), (-20, 6, 7)):
        it.fill(oval(x, y, size, size * .85), rind(1.2))


def larder_sausages(it):
    meat, cord = ramp('bear', 'wallpale', .45), ramp('cream', 'wallpale', .3)
    it.line([(-130, -76), (130, -76)], cord(1.2), 9)
    for x, long in ((-92, 90), (-32, 118), (30, 100), (92, 82)):
        it.line([(x, -76), (x, -56)], cord(2), 5)
        way = ((x + 5, -54, 5), (x - 7, -40, 17), (x - 9, -54 + long * .6, 19), (x + 7, -54 + long, 6))
        it.fill(tapered(*way), meat(1.2))
        it.fill(tapered(*((a - 3, b, half * .6) for a, b, half in way)), meat(2.3))


def larder_jars(it):
    glass, lid = ramp('ice', 'wallpale', .5), ramp('cream', 'wallpale', .3)
    for x, fruit in ((-78, 'venom'), (0, 'amber'), (78, 'plum')):
        jam = ramp(fruit, 'wallpale', .5)
        it.fill(soft((x - 33, -26), (x - 35, 60), (x + 35, 60), (x + 33, -26)), glass(1.4))
        it.fill(soft((x - 27, -6), (x - 29, 54), (x + 29, 54), (x + 27, -6)), jam(1.7))
        it.line([(x - 18, 4), (x - 18, 42)], jam(3), 6)
        it.fill(soft((x - 36, -24), (x - 30, -48), (x, -56), (x + 30, -48), (x + 36, -24)), lid(2))
        it.line([(x - 32, -28), (x + 32, -28)], lid(1), 5)
    it.fill(box(-128, 62, 256, 12), ramp('beam', 'wallpale', .3)(1.5))


if __name__ == '__main__':
    render(larder_cheese, larder_sausages, larder_jars)
