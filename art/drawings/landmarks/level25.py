"""The lanterns that the villagers light every evening."""
from landmark import ramp, render
from mural import oval


def lantern_string(it):
    rope = ramp('beam', 'fnear', .4)
    hang = lambda x: -40 - 34 * (x / 236) ** 2
    it.line([(x, hang(x)) for x in range(-236, 237, 20)], rope(1.2), 5)
    for x, paper in ((-178, 'amber'), (-104, 'gel'), (-30, 'cream'), (44, 'amber'), (118, 'gel'), (190, 'cream')):
        glow, y = ramp(paper, 'ffar', .45), hang(x)
        it.fill(oval(x, y + 46, 50, 48), glow(3), .25)
        it.line([(x, y), (x, y + 14)], rope(1.2), 4)
        it.fill(oval(x, y + 46, 30, 33), glow(1.8))
        it.fill(oval(x, y + 46, 18, 33), glow(2.5))
        it.fill(oval(x, y + 46, 6, 33), glow(3.2))
        for end in (14, 76):
            it.line([(x - 12, y + end), (x + 12, y + end)], rope(1.1), 6)


if __name__ == '__main__':
    render(lantern_string)
