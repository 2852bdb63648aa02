"""What all screens are made of: Wren's own travelling kit. Dyed leather with cream stitches, brass rings,
and her lettering on it. Sizes are in game pixels; everything is drawn around 0,0."""
from math import cos, pi, sin

from PIL import Image

from art import Volume, at, draw, face

STITCH = 2.3                            # from the leather's edge


class Kit:
    """Collects parts and gives back the volumes that show them."""

    def __init__(self):
        self.defs = ''

    def part(self, drawing):
        name = f'kit{len(self.defs)}'
        self.defs += f'<g id="{name}">{drawing}</g>'
        return name, at(0, 0)

    def solid(self, drawing, **more):
        return Volume(self.part(drawing), **more)

    def mark(self, drawing):
        return face(self.part(drawing))

    def strap(self, x, y, w, h, dye, round=5, stitched=True, bow=.5):
        """A piece of leather cut by hand, on its darker lining."""
        volumes = [self.solid(f'<path class="{dye}_dd" d="{cut(x, y + 1.1, w, h, round, bow)}"/>', bevel=1.5),
                   self.solid(f'<path class="{dye}" d="{cut(x, y, w, h, round, bow)}"/>', bevel=3.2, gain=.8)]
        if stitched:
            seam = cut(x + STITCH, y + STITCH, w - 2 * STITCH, h - 2 * STITCH, max(1, round - STITCH * .7), bow)
            volumes += [self.mark(f'<path class="{dye}_dd_s" stroke-width=".9" d="{seam}" transform="translate(0,.35)"/>'
                                  f'<path class="cream_s" stroke-width=".75" stroke-dasharray="2.1,1.9" d="{seam}"/>')]
        return volumes

    def ring(self, x, y, radius, fill, band=2):
        """A brass ring around a round piece."""
        hole = radius - band
        return [self.solid(f'<circle class="brass" cx="{x}" cy="{y}" r="{radius}"/>', bevel=band * .8),
                self.solid(f'<circle class="{fill}" cx="{x}" cy="{y}" r="{hole}"/>', bevel=3, gain=.5, shadow=False)]

    def rivet(self, x, y, radius=1.3):
        return self.solid(f'<circle class="brass_l" cx="{x}" cy="{y}" r="{radius}"/>', bevel=radius)

    def word(self, text, x, y, pen, colour='white', edge=.95):
        """Painted on, with ink around each letter."""
        line = pen.word(text, x, y)
        return [self.mark(pen.stroke(line, 'class="ink_s"', edge)),
                self.mark(pen.stroke(line, f'class="{colour}_s"'))]

    def button(self, text, symbols, dye, w, h, pen, inlay='ink_l'):
        """A medal with a symbol, on a strap with a word; w and h overall."""
        radius = h / 2 - .7
        x = -w / 2 + radius + .7
        left, right = x + radius + 1.8, w / 2 - 4.4
        volumes = self.strap(x - 4, -h / 2 + 3, w / 2 - x + 3.3, h - 7.4, dye, 5)
        volumes += self.ring(x, 0, radius, inlay, radius * .13)
        volumes += [self.symbol(symbol, x, 0, radius / 13) for symbol in symbols]
        return volumes + self.word(text, (left + right) / 2, -.6, pen.fitting(text, right - left))

    def symbol(self, drawing, x, y, size=1, **more):
        """One of SYMBOLS, or any drawing."""
        place = f'transform="translate({x},{y}) scale({size})"'
        return Volume(self.part(f'<g {place}>{SYMBOLS.get(drawing, drawing)}</g>'), bevel=1.6, gain=.7, **more)


def cut(x, y, w, h, r, bow):
    """Outline of a hand-cut piece with rounded corners: its sides are never quite straight."""
    right, low = x + w, y + h
    return (f'M{x + r},{y} Q{x + w / 2},{y - bow} {right - r},{y} Q{right},{y} {right},{y + r} '
            f'L{right},{low - r} Q{right},{low} {right - r},{low} '
            f'Q{x + w / 2},{low + bow} {x + r},{low} Q{x},{low} {x},{low - r} L{x},{y + r} Q{x},{y} {x + r},{y}Z')


def cogs(count=8):
    points = [(radius, 2 * pi * (k + part) / count) for k in range(count)
              for radius, part in ((5.6, -.24), (8, -.15), (8, .15), (5.6, .24))]
    return ' L'.join(f'{radius * cos(angle):.2f},{radius * sin(angle):.2f}' for radius, angle in points)


# Drawn in a circle of radius 8
SYMBOLS = {
    'sword': '<g transform="rotate(45)"><path class="steel_l" d="M-1.7,3 L-1.7,-7 L0,-9.6 L1.7,-7 L1.7,3Z"/>'
             '<path class="brass" d="M-4,2 L4,2 L4,4.2 L-4,4.2Z"/><path class="leather" d="M-1.1,4.2 L1.1,4.2 L1.1,8 L-1.1,8Z"/>'
             '<circle class="brass" cx="0" cy="8.4" r="1.6"/></g>',
    'plus': '<path class="amber" d="M-2.5,-7.6 L2.5,-7.6 L2.5,-2.5 L7.6,-2.5 L7.6,2.5 L2.5,2.5 L2.5,7.6 L-2.5,7.6 L-2.5,2.5 L-7.6,2.5 L-7.6,-2.5 L-2.5,-2.5Z"/>',
    'skull': '<path class="cream_l" d="M0,-7.6 C5,-7.6 7.6,-4.4 7.2,-.8 C7,1.2 5.8,2.2 4.4,2.8 L4.2,6.4 L-4.2,6.4 L-4.4,2.8 C-5.8,2.2 -7,1.2 -7.2,-.8 C-7.6,-4.4 -5,-7.6 0,-7.6Z"/>'
             '<path class="ink" d="M-5,-1.6 C-4.6,-4 -1.4,-4 -1.2,-1.4 C-1.4,1 -4.6,1.2 -5,-1.6Z M5,-1.6 C4.6,-4 1.4,-4 1.2,-1.4 C1.4,1 4.6,1.2 5,-1.6Z M0,.6 L1.1,2.6 L-1.1,2.6Z"/>'
             '<path class="ink_s" stroke-width=".8" d="M-1.6,4.6 L-1.6,6.2 M1.6,4.6 L1.6,6.2"/>',
    'paw': '<path class="cream_l" d="M0,-.6 C3,-.6 5.6,2.6 5.4,5 C5.2,7.4 2.4,7 0,6.4 C-2.4,7 -5.2,7.4 -5.4,5 C-5.6,2.6 -3,-.6 0,-.6Z"/>'
           '<ellipse class="cream_l" transform="rotate(-24 -6.2 -1)" cx="-6.2" cy="-1" rx="1.7" ry="2.5"/><ellipse class="cream_l" transform="rotate(24 6.2 -1)" cx="6.2" cy="-1" rx="1.7" ry="2.5"/>'
           '<ellipse class="cream_l" transform="rotate(-8 -2.5 -4.8)" cx="-2.5" cy="-4.8" rx="1.8" ry="2.7"/><ellipse class="cream_l" transform="rotate(8 2.5 -4.8)" cx="2.5" cy="-4.8" rx="1.8" ry="2.7"/>',
    'compass': '<path class="coat" d="M0,-8.4 L2.4,0 L-2.4,0Z"/><path class="cream_l" d="M0,8.4 L2.4,0 L-2.4,0Z"/>'
               '<path class="brass_l" d="M-7,0 L-1.8,-2 L-1.8,2Z M7,0 L1.8,-2 L1.8,2Z"/><circle class="brass" cx="0" cy="0" r="2.3"/>',
    'bag': '<path class="leather_d_s" stroke-width="1.5" d="M-3,-3.6 C-3,-8.6 3,-8.6 3,-3.6"/>'
           '<path class="leather_l" d="M-6.4,-3.8 L6.4,-3.8 C7.8,1 7.8,5 6.4,7 L-6.4,7 C-7.8,5 -7.8,1 -6.4,-3.8Z"/>'
           '<path class="leather" d="M-6.8,-4 L6.8,-4 C6.8,.6 3.6,2.4 0,2.6 C-3.6,2.4 -6.8,.6 -6.8,-4Z"/><rect class="brass_l" x="-1.6" y="1" width="3.2" height="3.4"/>',
    'map': '<path class="cream_l" d="M-7.6,-5 L-2.6,-6.6 L2.6,-5 L7.6,-6.6 L7.6,5 L2.6,6.6 L-2.6,5 L-7.6,6.6Z"/><path class="cream_d_s" stroke-width=".8" d="M-2.6,-6.4 L-2.6,4.8 M2.6,-4.8 L2.6,6.4"/>'
           '<path class="moss_s" stroke-width="1.2" stroke-dasharray="1.4,1.8" d="M-5.4,3.4 C-4,-2 0,4 2,0"/><path class="coat_s" stroke-width="1.6" d="M3.6,-3.4 L6,-1 M6,-3.4 L3.6,-1"/>',
    'gear': f'<path class="steel_l" d="M{cogs()}Z"/>'
            '<circle class="ink_l" cx="0" cy="0" r="2.6"/>',
    'medal': '<path class="coat" d="M-5.4,-8 L-1.4,-8 L1.6,0 L-1.4,1Z"/><path class="indigo_l" d="M5.4,-8 L1.4,-8 L-1.6,0 L1.4,1Z"/>'
             '<circle class="brass" cx="0" cy="3" r="5"/><path class="brass_ll" d="M0,-.2 L1,2.2 L3.4,2.3 L1.5,3.9 L2.2,6.2 L0,4.9 L-2.2,6.2 L-1.5,3.9 L-3.4,2.3 L-1,2.2Z"/>',
    'play': '<path class="cream_l" d="M-4.6,-7 Q-5,-8.4 -3.4,-7.6 L7,-1 Q8.2,0 7,1 L-3.4,7.6 Q-5,8.4 -4.6,7Z"/>',
    'door': '<path class="leather" d="M-5,7.4 L-5,-4 C-5,-8.8 5,-8.8 5,-4 L5,7.4Z"/><path class="amber" d="M-3.2,7.4 L-3.2,-3.6 C-3.2,-6.6 3.2,-6.6 3.2,-3.6 L3.2,7.4Z"/>'
            '<path class="leather_l" d="M-3.2,7.4 L-3.2,-3.6 C-3.2,-5 -2,-5.8 -.8,-5.9 L-.8,8.6Z"/><circle class="brass_l" cx="-1.7" cy="1.4" r=".8"/>',
    'sound': '<path class="cream_l" d="M-7.4,-2.8 L-4,-2.8 L.6,-7 L.6,7 L-4,2.8 L-7.4,2.8Z"/>',
    'waves': '<path class="amber_s" stroke-width="1.6" d="M3.2,-3 Q5,0 3.2,3 M5.6,-5.4 Q8.8,0 5.6,5.4"/>',
    'note': '<path class="cream_l" d="M-3.2,-6.2 L6.4,-8 L6.4,3.4 C6.4,6.8 .8,6.8 1,3.8 C1.2,1.8 3.2,1.4 4.6,1.8 L4.6,-4.2 L-1.4,-3 L-1.4,5.4 C-1.4,8.8 -7,8.8 -6.8,5.8 C-6.6,3.8 -4.6,3.4 -3.2,3.8Z"/>',
    'off': '<path class="coat_l_s" stroke-width="2.2" d="M-7,7 L7,-7"/>',
    'eraser': '<g transform="rotate(-38)"><path class="cream_l" d="M-8,-3.6 L-1,-3.6 L-1,3.6 L-8,3.6Z"/><path class="coat" d="M-1,-3.6 L6,-3.6 Q8,-3.6 8,-1.6 L8,1.6 Q8,3.6 6,3.6 L-1,3.6Z"/></g>',
    'yes': '<path class="moss_ll_s" stroke-width="3.4" d="M-6,.6 L-1.8,5 L6,-5"/>',
    'no': '<path class="coat_l_s" stroke-width="3.4" d="M-5,-5 L5,5 M5,-5 L-5,5"/>',
    'back': '<path class="cream_l" d="M-8,0 L-.6,-6.8 L-.6,-3 L4,-3 C8.6,-3 8.6,6.4 3,6.4 L1,6.4 L1,3.2 L3,3.2 C4.6,3.2 4.6,1.4 3,1.4 L-.6,1.4 L-.6,5.2Z"/>',
    'next': '<path class="cream_l" d="M7.6,0 L.4,-7 L.4,-2.8 L-7,-2.8 L-7,2.8 L.4,2.8 L.4,7Z"/>',
    'meat': '<g transform="rotate(42)"><path class="cream" d="M-.9,1 L.9,1 L.8,6 C2.8,5.6 2.8,8 1,8 C.8,9.6 -1,9.4 -1,8 C-2.8,8 -2.8,5.8 -.8,6Z"/>'
            '<path class="bear" d="M0,-8.6 C4.4,-8.6 5.6,-4.8 4.6,-1.6 C4,.8 2.2,1.6 1.6,3 L-1.6,3 C-2.2,1.6 -4,.8 -4.6,-1.6 C-5.6,-4.8 -4.4,-8.6 0,-8.6Z"/></g>',
    'flask': '<path class="gel_l" d="M-2,-7.6 L2,-7.6 L2,-2.6 L6.4,4.6 C7.4,6.6 6.4,7.6 4.8,7.6 L-4.8,7.6 C-6.4,7.6 -7.4,6.6 -6.4,4.6 L-2,-2.6Z"/>'
             '<path class="plum_l" d="M-4.2,1.4 L4.2,1.4 L6,4.8 C6.6,6.2 6,7 4.8,7 L-4.8,7 C-6,7 -6.6,6.2 -6,4.8Z"/><path class="brass" d="M-3,-8.6 L3,-8.6 L3,-6.8 L-3,-6.8Z"/>',
}


def moved(volumes, x, y, size, turn=0):
    """A posed figure as part of a larger picture."""
    place = at(x, y, turn, size, size)
    for volume in volumes:
        volume.uses = [(part, f'{place} {there}') for part, there in volume.uses]
        volume.bevel *= size
    return volumes


def together(density, *layers):
    """Stacks layers, each with an outline of its own -> one picture and its top left corner.

    A layer is its parts, their frame and, if thick lines stick out of its shapes, the area that it needs."""
    drawn = [draw(defs, [frame], area[0] if area else None, scale=1, density=density) for defs, frame, *area in layers]
    left = min(x for _, (x, y) in drawn)
    top = min(y for _, (x, y) in drawn)
    right = max(x + picture.width / density for (picture,), (x, y) in drawn)
    bottom = max(y + picture.height / density for (picture,), (x, y) in drawn)
    whole = Image.new('RGBA', (round((right - left) * density), round((bottom - top) * density)))
    for (picture,), (x, y) in drawn:
        whole.alpha_composite(picture, (round((x - left) * density), round((y - top) * density)))
    return whole, (left, top)
