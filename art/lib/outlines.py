"""Outlines that a pose bends: bodies, necks, tails, smoke. Parts that never change belong in an SVG."""
from math import atan2, cos, hypot, pi, sin


def outline(points, closed=True):
    """A smooth path through the points; a third value marks a corner."""
    count = len(points)
    text = f'M{points[0][0]:.2f},{points[0][1]:.2f}'
    for i in range(count if closed else count - 1):
        before, start = points[i - 1], points[i]
        end, after = points[(i + 1) % count], points[(i + 2) % count]
        if not closed:
            before = points[max(i - 1, 0)]
            after = points[min(i + 2, count - 1)]
        leave = (start, end) if len(start) > 2 else (before, end)
        arrive = (start, end) if len(end) > 2 else (start, after)
        reach = hypot(end[0] - start[0], end[1] - start[1]) / 3
        text += 'C'
        for point, (a, b), sign in ((start, leave, 1), (end, arrive, -1)):
            length = hypot(b[0] - a[0], b[1] - a[1]) or 1
            text += (f'{point[0] + sign * reach * (b[0] - a[0]) / length:.2f},'
                     f'{point[1] + sign * reach * (b[1] - a[1]) / length:.2f} ')
        text += f'{end[0]:.2f},{end[1]:.2f}'
    return text + ('Z' if closed else '')


def curve(points, steps=5):
    """Points along a smooth line (Catmull-Rom) through the given ones; further values are blended too."""
    line = []
    for i in range(len(points) - 1):
        a, b = points[max(i - 1, 0)], points[i]
        c, d = points[i + 1], points[min(i + 2, len(points) - 1)]
        for k in range(steps):
            t = k / steps
            line.append(tuple(.5 * (2 * q + (r - p) * t + (2 * p - 5 * q + 4 * r - s) * t * t
                                    + (3 * q - p - 3 * r + s) * t ** 3)
                              for p, q, r, s in zip(a, b, c, d)))
    return line + [tuple(points[-1])]


def tube(*points):
    """A limb along points (x, y, half its thickness there), with round ends."""
    line = curve(points)
    sides = []
    for i, (x, y, half) in enumerate(line):
        a, b = line[max(i - 1, 0)], line[min(i + 1, len(line) - 1)]
        angle = atan2(b[1] - a[1], b[0] - a[0])
        sides.append((x, y, half, angle))
    ring = [(x + h * sin(a), y - h * cos(a)) for x, y, h, a in sides]
    x, y, half, angle = sides[-1]
    ring += [(x + half * cos(angle + turn * pi), y + half * sin(angle + turn * pi))
             for turn in (-.25, 0, .25)]
    ring += [(x - h * sin(a), y + h * cos(a)) for x, y, h, a in reversed(sides)]
    x, y, half, angle = sides[0]
    ring += [(x - half * cos(angle + turn * pi), y - half * sin(angle + turn * pi))
             for turn in (-.25, 0, .25)]
    return outline(ring)


class Sketch:
    """SVG parts drawn while posing: add() takes (colour class, path) pairs and returns the part's name."""

    def __init__(self, defs=''):
        self.defs = defs
        self.count = 0

    def add(self, *shapes):
        self.count += 1
        name = f'sketch{self.count}'
        paths = ''.join(f'<path class="{colour}" d="{path}"/>' if not colour.split()[0].endswith('_s')
                        else f'<path class="{colour.split()[0]}" stroke-width="{colour.split()[1]}" '
                             f'd="{path}"/>'
                        for colour, path in shapes)
        self.defs += f'<g id="{name}">{paths}</g>'
        return name
