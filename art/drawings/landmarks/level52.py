"""The fish that spits fire."""
from landmark import ramp, render, soft, tapered
from mural import oval


def fountain_fish(it):
    stone, fire = ramp('mrock', 'mfar', .45), ramp('lava', 'mfar', .55)
    for side in (-1, 1):
        it.fill(tapered((side * 12, -96, 7), (side * 46, -132, 8), (side * 86, -104, 9), (side * 104, -40, 6), (side * 108, 18, 2)), fire(2.6))
    it.fill(soft((0, 112), (-58, 128), (-34, 84), (-56, 40), (-64, -14), (-44, -62), (0, -92), (44, -62), (64, -14), (56, 40), (34, 84), (58, 128)), stone(1.2))
    it.fill(soft((0, 98), (-42, 36), (-52, -14), (-36, -54), (0, -80), (24, -56), (38, -14), (28, 40)), stone(2.1))
    for y in (4, 30, 56):
        for x in (-26, 0, 26):
            if abs(x) + y < 76:
                it.line([(x - 12, y), (x, y + 11), (x + 12, y)], stone(1.2), 4)
    for side in (-1, 1):
        it.fill(oval(side * 27, -34, 15, 15), stone(3.4))
        it.fill(oval(side * 25, -37, 7, 7), stone(.4))
        it.fill(soft((side * 54, 0), (side * 96, 22), (side * 88, 40), (side * 56, 30)), stone(1.6))
    it.fill(oval(0, -86, 27, 13), stone(1))
    it.fill(oval(0, -87, 19, 8), fire(2))


if __name__ == '__main__':
    render(fountain_fish)
