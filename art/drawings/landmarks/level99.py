"""The key, the knocker and the keyhole of a gate for giants."""
from landmark import ramp, render, soft
from mural import box, oval

IRON, BRASS, EYE = ramp('steel', 'snear', .4), ramp('brass', 'sfar', .5), ramp('cream', 'sfar', .3)
DARK = ramp('marble', 'snear', .35)


def gate_key(it):
    it.line([(-40, 0), (112, 0)], IRON(1.7), 22)
    it.line([(-40, -4), (112, -4)], IRON(2.8), 6)
    for x, long in ((62, 44), (84, 32), (106, 44)):
        it.fill(box(x - 8, 4, 17, long), IRON(1.7))
    for x, y in ((-72, -30), (-72, 30), (-108, 0)):
        it.fill(oval(x, y, 32, 32), IRON(1.9), hole=oval(x, y, 16, 16))
    it.fill(oval(-74, 0, 16, 16), BRASS(2.2))
    it.fill(box(-38, -18, 12, 36), IRON(2.4))


def lions_knocker(it):
    it.fill([(x * (1.08 if k % 2 else .92), y * (1.08 if k % 2 else .92) - 14) for k, (x, y) in enumerate(oval(0, 0, 78, 66, 22))], BRASS(1.4))
    for x in (-44, 44):
        it.fill(oval(x, -56, 15, 15), BRASS(2.2))
    it.fill(soft((-46, -36), (0, -58), (46, -36), (48, 6), (24, 34), (-24, 34), (-48, 6)), BRASS(2.3))
    for x in (-20, 20):
        it.fill(oval(x, -20, 9, 10), EYE(3))
        it.fill(oval(x + x * .1, -18, 4, 6), DARK(.6))
    it.fill(soft((-13, -2), (13, -2), (0, 13)), DARK(1))
    it.fill(oval(0, 44, 44, 42, 36), IRON(2), hole=oval(0, 44, 31, 29, 36))
    it.fill(soft((-30, 12), (0, 6), (30, 12), (22, 28), (-22, 28)), BRASS(2.9))


def peeping_keyhole(it):
    it.fill(soft((-62, -78), (62, -78), (70, 0), (62, 78), (-62, 78), (-70, 0)), BRASS(1.8))
    it.fill(soft((-54, -70), (50, -70), (58, 0), (50, 68), (-54, 68), (-62, 0)), BRASS(2.4))
    it.fill([*oval(0, -20, 40, 40)], DARK(.9))
    it.fill([(-16, 8), (16, 8), (32, 62), (-32, 62)], DARK(.9))
    it.fill(soft((-33, -18), (0, -42), (33, -18), (0, 2)), EYE(3))
    it.fill(oval(4, -20, 13, 15), ramp('iris', 'sfar', .2)(2))
    it.fill(oval(4, -20, 6, 8), DARK(.2))
    for x in (-46, 46):
        for y in (-58, 56):
            it.fill(oval(x, y, 6, 6), BRASS(1.2))


if __name__ == '__main__':
    render(gate_key, lions_knocker, peeping_keyhole)
