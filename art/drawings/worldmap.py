"""Wren's map: eight zones on paper, one more of them in each picture."""
import strip
from art import draw
from kit import Kit, cut

DENSITY = 3                             # it is large, and shown at its own size
SIZE = (318, 230)

HILL = '<path class="{0}" d="M-27,12 C-22,2 -10,-2 0,-2 C12,-2 23,3 27,12 C14,17 -14,17 -27,12Z"/>'


def house(x, y, wall, roof, size=1):
    return (f'<g transform="translate({x},{y}) scale({size})"><path class="{wall}" d="M-6,-8 L6,-8 L6,3 L-6,3Z"/>'
            f'<path class="{roof}" d="M-9,-7 L0,-16 L9,-7 L7,-5 L-7,-5Z"/><path class="ink_l" d="M-1.8,3 L-1.8,-2 L1.8,-2 L1.8,3Z"/></g>')


def tree(x, y, leaves, size=1):
    return (f'<g transform="translate({x},{y}) scale({size})"><path class="leather" d="M-1.4,-4 L1.4,-4 L2,2 L-2,2Z"/>'
            f'<path class="{leaves}" d="M0,-20 C5,-20 7,-16 6,-13 C10,-12 10,-6 6,-4 C3,-2 -3,-2 -6,-4 C-10,-6 -10,-12 -6,-13 C-7,-16 -5,-20 0,-20Z"/></g>')


# Where a zone lies on the paper, and what stands there, back to front with the rounding of each
ZONES = [
    ((50, 176), [(HILL.format('grass_l'), 5),
                 ('<path class="hazard_l" d="M4,8 C10,3 20,4 24,10 C18,13 8,13 4,8Z"/>', 2),
                 ('<path class="cream" d="M-12,6 L-9,-14 L-1,-14 L2,6Z"/>', 4), ('<path class="coat" d="M-11,-13 L-5,-21 L1,-13Z"/>', 3),
                 ('<g transform="translate(-5,-13) rotate(20)"><path class="cream_l" d="M-1.5,0 L-2.6,-15 L2.4,-15 L1,0Z M0,-1.5 L15,-2.6 L15,2.4 L0,1Z M1.5,0 L2.6,15 L-2.4,15 L-1,0Z M0,1.5 L-15,2.6 L-15,-2.4 L0,-1Z"/></g>', 1),
                 ('<circle class="leather" cx="-5" cy="-13" r="2"/>', 1)]),
    ((118, 188), [(HILL.format('straw'), 5),
                  ('<path class="loam_l" d="M-19,10 C-20,-12 -8,-20 2,-20 C14,-20 21,-8 19,10Z"/>', 7), ('<path class="ink_l" d="M-9,10 C-10,-4 -4,-8 1,-8 C7,-8 11,-3 10,10Z"/>', 0),
                  ('<path class="slime" d="M0,-5 C5,-4 8,2 8,6 C8,11 -7,11 -7,6 C-7,2 -4,-4 0,-5Z"/>', 4),
                  ('<ellipse class="ink" cx="-2" cy="3" rx="1.1" ry="1.8"/><ellipse class="ink" cx="3.4" cy="3" rx="1.1" ry="1.8"/>', 0)]),
    ((190, 176), [(HILL.format('fnear'), 5), (tree(-15, 4, 'lichen_d'), 4), (tree(14, 3, 'lichen_d'), 4), (tree(-1, 2, 'lichen', 1.25), 5),
                  (tree(-10, 10, 'fmid_l', .8), 3), (tree(11, 10, 'lichen', .85), 3)]),
    ((268, 158), [('<path class="mrock" d="M-30,14 L-12,-16 L-5,-8 L4,-28 L16,-6 L20,-11 L30,14Z"/>', 6),
                  ('<path class="snow_l" d="M4,-28 L11,-15 L7,-12 L4,-15 L0,-11 L-2.4,-14Z M-12,-16 L-8,-11 L-12,-8 L-16,-9.6Z M20,-11 L24,-2 L20,-4 L17,-7Z"/>', 2),
                  ('<path class="leather_d" d="M-22,-21 C-18,-25 -15,-24 -13,-20 C-11,-24 -8,-25 -4,-21 C-8,-21 -10,-20 -13,-16 C-16,-20 -18,-21 -22,-21Z"/>', 1)]),
    ((262, 86), [(HILL.format('pool'), 5), (house(-13, 2, 'sandrock_l', 'slate'), 3), (house(14, 3, 'sandrock_l', 'slate', .95), 3), (house(1, 9, 'sandrock_ll', 'rosetile', 1.05), 3)]),
    ((192, 58), [(HILL.format('plum'), 5),
                 ('<path class="brick" d="M-19,8 L-19,-15 L-16,-15 L-16,-12 L-13,-12 L-13,-15 L-10,-15 L-10,-5 L10,-5 L10,-15 L13,-15 L13,-12 L16,-12 L16,-15 L19,-15 L19,8Z"/>', 4),
                 ('<path class="brick_l" d="M-7,8 L-7,-17 L7,-17 L7,8Z"/>', 4), ('<path class="plum_l" d="M-10,-16 L0,-31 L10,-16Z"/>', 4),
                 ('<path class="ink" d="M-3.4,8 L-3.4,1 C-3.4,-4 3.4,-4 3.4,1 L3.4,8Z"/><path class="amber_l" d="M-1.3,-8 L-1.3,-11 Q0,-13 1.3,-11 L1.3,-8Z M-15.8,-4 L-15.8,-7 L-13.6,-7 L-13.6,-4Z M13.6,-4 L13.6,-7 L15.8,-7 L15.8,-4Z"/>', 0)]),
    ((118, 76), [(HILL.format('plate'), 5), ('<path class="plate_l" d="M8,-10 L9,-25 L15,-25 L16,-10Z"/>', 3), ('<path class="lnear" d="M-20,9 L-20,-9 L20,-9 L20,9Z"/>', 4),
                 ('<path class="gel" d="M-15,-8 C-15,-24 3,-24 3,-8Z"/>', 5),
                 ('<path class="hazard" d="M-20,3 L20,3 L20,6.4 L-20,6.4Z"/>', 1), ('<path class="amber_l" d="M7,-4 L11,-4 L11,0 L7,0Z M13.4,-4 L17,-4 L17,0 L13.4,0Z"/><path class="ink_l" d="M-8,9 L-8,-4 L-2,-4 L-2,9Z"/>', 0),
                 ('<path class="furpale_l" d="M11,-27 C8,-31 13,-34 16,-32 C18,-37 26,-35 24,-31 C27,-28 22,-25 19,-27 C17,-25 13,-25 11,-27Z"/>', 3)]),
    ((50, 58), [(HILL.format('marble'), 5), ('<path class="brass" d="M-19,8 L-19,3 L19,3 L19,8Z"/>', 2),
                ('<path class="marble_l" d="M-16,3 L-16,-12 L-11,-12 L-11,3Z M16,3 L16,-12 L11,-12 L11,3Z"/>', 2), ('<path class="brass" d="M-19,-12 L0,-24 L19,-12Z"/>', 3),
                ('<path class="crystal_l" d="M0,-13 L5,-6 L4,3 L-4,3 L-5,-6Z"/>', 3), ('<path class="crystal_ll" d="M0,-13 L-1,-6 L-.8,3 L-4,3 L-5,-6Z"/>', 0)]),
]
CLOUD = ('<path class="cream_l" d="M-27,8 C-34,2 -27,-8 -19,-7 C-18,-17 -4,-20 2,-12 C9,-18 22,-13 20,-4 C29,-5 33,6 25,10 C20,16 9,14 5,11 '
         'C-1,16 -12,15 -15,11 C-19,14 -25,12 -27,8Z"/>')


def paper():
    kit = Kit()
    trail = 'M' + ' L'.join(f'{x},{y + 12}' for (x, y), _ in ZONES)
    frame = [kit.solid(f'<path class="leather" d="{cut(1, 1, SIZE[0] - 2, SIZE[1] - 2, 9, .6)}"/>', bevel=4),
             kit.mark(f'<path class="cream_s" stroke-width=".9" stroke-dasharray="2.6,2.3" d="{cut(4.4, 4.4, SIZE[0] - 8.8, SIZE[1] - 8.8, 7, .6)}"/>'),
             kit.solid(f'<path class="cream" d="{cut(9, 9, SIZE[0] - 18, SIZE[1] - 18, 5, -1.4)}"/>', bevel=5, gain=.5),
             kit.mark('<path class="bday_d" d="M10,119 C60,103 80,131 130,121 C190,109 220,127 308,112 L308,125 C230,137 190,121 132,132 C84,142 60,116 10,131Z"/>'
                      '<path class="bday_ll_s" stroke-width="1" d="M30,120 q5,-2 10,0 M92,126 q5,2 10,1 M150,123 q5,-2 10,-1 M214,121 q5,1 10,1 M286,119 q5,-2 9,-2"/>'
                      '<path class="cream_l_s" stroke-width=".8" d="M85,10 L85,220 M160,10 L160,220 M235,10 L235,220"/>'
                      + ''.join(f'<path class="cream_d_s" stroke-width="1.2" d="M{x},{y} q4,-7 8,0 m-2,-2 q4,-6 8,2"/>' for x, y in
                                ((22, 100), (82, 146), (226, 206), (150, 208), (222, 22), (78, 24), (150, 98), (292, 30), (20, 212), (228, 96)))
                      + f'<path class="leather_l_s" stroke-width="2.2" stroke-dasharray="4,5" d="{trail}"/>'),
             kit.solid('<path class="leather_l" d="M254,106 L276,106 L277,134 L253,134Z"/>', bevel=2),
             kit.mark('<path class="leather_d_s" stroke-width=".9" d="M254,112 L276,112 M254,118 L276,118 M254,124 L276,124 M254,129 L276,129"/>'),
             kit.symbol('compass', 290, 206, 1.4)]
    return draw(kit.defs, [frame], area=(0, 0, *SIZE), scale=1, density=DENSITY)[0][0]


def spot(layers, size=1.18, density=DENSITY):
    kit = Kit()
    larger = lambda drawing: f'<g transform="scale({size})">{drawing}</g>'
    frame = [kit.solid(larger(drawing), bevel=bevel) if bevel else kit.mark(larger(drawing)) for drawing, bevel in layers]
    return draw(kit.defs, [frame], scale=1, density=density)


if __name__ == '__main__':
    ground, frames = paper(), []
    (cloud,), corner = spot([(CLOUD, 7)])
    drawn = [spot(layers) for _, layers in ZONES]
    for open_zones in range(1, len(ZONES) + 1):
        picture = ground.copy()
        for k, ((x, y), _) in sorted(enumerate(ZONES), key=lambda zone: zone[1][0][1]):
            (shown,), (left, top) = drawn[k] if k < open_zones else ([cloud], corner)
            picture.alpha_composite(shown, ((x + left) * DENSITY, (y + top) * DENSITY))
        frames.append(picture)
    strip.save('menus', 'spr_worldmap', frames, (0, 0), speed=0, density=DENSITY)
