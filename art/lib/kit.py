"""What all screens are made of: Wren's own travelling kit. Dyed leather with cream stitches, brass rings,
and her lettering on it. Measures are game pixels; everything is drawn around 0,0."""
from art import Volume, at, face
from letters import Pen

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

    def symbol(self, drawing, x, y, size=1, edge=1.1, **more):
        """One of SYMBOLS, or any drawing: its outline in ink beneath it."""
        place = f'transform="translate({x},{y}) scale({size})"'
        return Volume(self.part(f'<g {place}>{SYMBOLS.get(drawing, drawing)}</g>'), bevel=1.6, gain=.7, **more)


def cut(x, y, w, h, r, bow):
    """Outline of a hand-cut piece with rounded corners: its sides are never quite straight."""
    right, low = x + w, y + h
    return (f'M{x + r},{y} Q{x + w / 2},{y - bow} {right - r},{y} Q{right},{y} {right},{y + r} '
            f'L{right},{low - r} Q{right},{low} {right - r},{low} '
            f'Q{x + w / 2},{low + bow} {x + r},{low} Q{x},{low} {x},{low - r} L{x},{y + r} Q{x},{y} {x + r},{y}Z')


# Drawn in a circle of radius 8
SYMBOLS = {
    'sword': '<g transform="rotate(45)"><path class="steel_l" d="M-1.7,3 L-1.7,-7 L0,-9.6 L1.7,-7 L1.7,3Z"/>'
             '<path class="brass" d="M-4,2 L4,2 L4,4.2 L-4,4.2Z"/><path class="leather" d="M-1.1,4.2 L1.1,4.2 L1.1,8 L-1.1,8Z"/>'
             '<circle class="brass" cx="0" cy="8.4" r="1.6"/></g>',
}
