"""The giant takes his boots off on the stairs."""
from landmark import ramp, render, soft
from mural import box


def giants_boot(it):
    hide, sole, fold = ramp('leather', 'hfar', .4), ramp('loam', 'hfar', .2), ramp('cream', 'hfar', .4)
    it.fill(soft((-64, -118), (-60, 0), (-70, 84), (86, 86), (112, 54), (60, 16), (36, -4), (38, -118)), hide(1.3))
    it.fill(soft((-54, -112), (-50, 0), (-58, 74), (66, 74), (74, 54), (40, 26), (12, 0), (14, -112)), hide(2))
    it.fill(box(-76, 82, 186, 18), sole(1))
    it.fill(box(-76, 96, 48, 18), sole(1))
    it.fill(soft((-74, -128), (-72, -92), (46, -92), (48, -128)), fold(1.9))
    for y in (-66, -36, -6):
        it.line([(-8, y), (32, y + 7)], fold(2.5), 6)
    it.fill([(-20, 44), (4, 40), (6, 62), (-18, 64)], hide(2.8))


if __name__ == '__main__':
    render(giants_boot)
