"""Shapes for things that are drawn by rule rather than by hand: each function returns SVG text.

A solid is (shapes, light): shapes that share light and outline, and the Volume's arguments. A picture
is a list of solids, back to front; Forms turns pictures into parts and frames for art.sprite().
"""
from math import cos, pi, sin

from art import Volume, at, turned


def path(colour, outline):
    return f'<path class="{colour}" d="{outline}"/>'


def shape(colour, *points):
    return path(colour, 'M' + ' L'.join(f'{x:.2f},{y:.2f}' for x, y in points) + 'Z')


def bar(colour, left, top, right, bottom, rounding=1.0):
    return (f'<rect class="{colour}" x="{left:.2f}" y="{top:.2f}" width="{right - left:.2f}" '
            f'height="{bottom - top:.2f}" rx="{rounding}"/>')


def disc(colour, x, y, radius, squash=1):
    return f'<ellipse class="{colour}" cx="{x:.2f}" cy="{y:.2f}" rx="{radius:.2f}" ry="{radius * squash:.2f}"/>'


def line(colour, width, outline):
    return f'<path class="{colour}_s" stroke-width="{width}" d="{outline}"/>'


def star(colour, x, y, points, outer, inner, turn=0):
    corners = []
    for k in range(2 * points):
        angle, reach = pi * k / points + turn, inner if k % 2 else outer
        corners.append((x + reach * cos(angle), y + reach * sin(angle)))
    return shape(colour, *corners)


class Forms:
    """Collects solids as SVG parts; one list of volumes per picture."""

    def __init__(self):
        self.defs, self.frames = [], []

    def picture(self, solids, place=at(0, 0)):
        frame = []
        for shapes, light in solids:
            name = f'p{len(self.defs)}'
            self.defs.append(f'<g id="{name}">{"".join(shapes)}</g>')
            frame.append(Volume((name, place), **light))
        self.frames.append(frame)

    @property
    def svg(self):
        return ''.join(self.defs)


def solid(*shapes, bevel=3, **light):
    return shapes, dict(bevel=bevel, **light)


def flat(*shapes, **light):
    return shapes, dict(flat=True, line=False, shadow=False, **light)


def gem(colour, x, y, radius):
    """A glowing stone, or nothing without a colour."""
    if not colour:
        return []
    return [
        flat(disc(colour, x, y, radius),
             disc(colour + '_l', x - .2 * radius, y - .2 * radius, radius * .72),
             disc('white', x - .35 * radius, y - .4 * radius, radius * .32))
    ]


def feather(colour, x, y, angle, length, width):
    """A leaf that grows from x, y; angle in degrees clockwise from the right."""
    points = (length * .45, -width), (length, 0), (length * .45, width)
    (ax, ay), (bx, by), (cx, cy) = (turned(*point, angle) for point in points)
    return path(
        colour, f'M{x:.2f},{y:.2f} Q{x + ax:.2f},{y + ay:.2f} {x + bx:.2f},{y + by:.2f} '
        f'Q{x + cx:.2f},{y + cy:.2f} {x:.2f},{y:.2f}Z')
