"""The lightning that split the summit."""
from landmark import ramp, render


def lightning(it):
    light = ramp('amber', 'snow', .62)
    bolt = [(26, -226), (-74, -16), (-14, -22), (-92, 222), (84, -66), (16, -58), (92, -226)]
    it.fill(bolt, light(2))
    it.fill([(30, -216), (-58, -28), (4, -34), (-62, 144), (62, -56), (-2, -48), (72, -216)], light(3))


if __name__ == '__main__':
    render(lightning)
