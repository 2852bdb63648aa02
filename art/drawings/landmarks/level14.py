"""A cow from the barn, and a wheel of the wagon outside."""
from landmark import angles, ramp, render, rotated, soft
from mural import box, oval


def barn_cow(it):
    coat, patch, nose, horn = ramp('cream', 'hnear', .35), ramp('bear', 'hnear', .4), ramp('blush', 'hnear', .45), ramp('wallpale', 'hfar', .3)
    for side in (-1, 1):
        it.fill(soft((side * 34, -56), (side * 60, -98), (side * 50, -110), (side * 24, -66)), horn(2.4))
        it.fill(soft((side * 42, -44), (side * 106, -56), (side * 112, -28), (side * 50, -14)), patch(1.5))
    it.fill(soft((-56, -58), (0, -74), (56, -58), (58, 0), (42, 50), (-42, 50), (-58, 0)), coat(2))
    it.fill(soft((6, -70), (54, -56), (56, 2), (26, 10), (8, -20)), patch(1.8))
    it.fill(soft((-48, 38), (0, 22), (48, 38), (52, 76), (0, 92), (-52, 76)), nose(2.3))
    for side in (-1, 1):
        it.fill(oval(side * 20, 58, 7, 10), nose(.9))
        it.fill(oval(side * 30, -18, 9, 11), coat(0))
        it.fill(oval(side * 30 - 3, -22, 3, 4), coat(4))
    it.line([(-30, 82), (-78, 96), (-104, 78)], ramp('moss', 'hfar', .3)(2), 6)


def wagon_wheel(it):
    wood = ramp('loam', 'hfar', .35)
    it.fill(oval(0, 0, 92, 92, 40), wood(1.2), hole=oval(0, 0, 70, 70, 40))
    it.fill(oval(0, 0, 87, 87, 40), wood(2.2), hole=oval(0, 0, 75, 75, 40))
    for angle in angles(10):
        it.fill(rotated(box(-6, -76, 12, 76), angle), wood(1.3))
        it.fill(rotated(box(-4, -76, 5, 76), angle), wood(2.3))
    it.fill(oval(0, 0, 20, 20), wood(1))
    it.fill(oval(-2, -2, 11, 11), wood(2.6))


if __name__ == '__main__':
    render(barn_cow, wagon_wheel)
