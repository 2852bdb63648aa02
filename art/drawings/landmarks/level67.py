"""The plug that keeps the cistern full."""
from landmark import ramp, render
from mural import oval


def great_plug(it):
    steel, rubber = ramp('steel', 'wallpale', .5), ramp('ash', 'wallpale', .45)
    for k in range(9):
        y = -212 + 25 * k
        it.fill(oval(0, y, 11 if k % 2 else 5, 15), steel(1.3), hole=oval(0, y, 5, 9) if k % 2 else ())
    it.fill(oval(0, 10, 21, 21), steel(1.3), hole=oval(0, 10, 11, 11))
    it.fill([(-84, 30), (84, 30), (64, 96), (-64, 96)], rubber(1.3))
    it.fill([(-74, 36), (40, 36), (28, 88), (-56, 88)], rubber(2))
    it.fill(oval(0, 30, 85, 15), rubber(2.5))


if __name__ == '__main__':
    render(great_plug)
