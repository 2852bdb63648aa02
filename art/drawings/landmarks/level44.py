"""The gate in front of the shrine."""
from landmark import ramp, render, soft
from mural import box


def shrine_gate(it):
    wood, roof = ramp('bear', 'msun', .5), ramp('slate', 'msun', .35)
    for x in (-104, 104):
        it.fill(box(x - 15, -74, 30, 202), wood(1.3))
        it.fill(box(x - 10, -74, 13, 202), wood(2.3))
        it.fill(box(x - 22, 108, 44, 20), roof(1.4))
    it.fill(box(-136, -60, 272, 20), wood(1.5))
    it.fill(box(-12, -92, 24, 40), wood(1.3))
    it.fill(soft((-186, -128), (-120, -108), (0, -102), (120, -108), (186, -128), (162, -92), (0, -78), (-162, -92)), roof(1.3))
    it.fill(soft((-180, -130), (-116, -116), (0, -110), (116, -116), (180, -130), (150, -104), (0, -94), (-150, -104)), roof(2.8))


if __name__ == '__main__':
    render(shrine_gate)
