"""What heals Wren: found in the levels, kept in her bag."""
from functools import partial

from art import sprite
from kit import Kit


def dish(*layers, kit, place='', size=1, turn=0):
    """layers: drawing and how far its rounding reaches; 0 for painted marks."""
    frame = []
    for drawing, bevel in layers:
        drawing = f'<g transform="{place} scale({size}) rotate({turn})">{drawing}</g>'
        frame.append(kit.solid(drawing, bevel=bevel * size) if bevel else kit.mark(drawing))
    return frame


chickenleg = partial(dish,
     ('<path class="cream" d="M-1.5,2 L1.5,2 L1.3,10 C4.4,9.4 4.6,13 2,13 C2,15.4 -1.8,15.4 -1.6,13 C-4.4,13.2 -4.4,9.6 -1.3,10Z"/>', 1.8),
     ('<path class="bear" d="M0,-14 C6.4,-14 8.6,-8.4 7.2,-3.4 C6,1 3.4,3 2.4,5.4 L-2.4,5.4 C-3.4,3 -6,1 -7.2,-3.4 C-8.6,-8.4 -6.4,-14 0,-14Z"/>', 6),
     ('<path class="bear_ll" d="M-4.8,-6.6 C-5,-10 -3.4,-11.8 -1,-12.2 C-2.8,-10.6 -3.6,-9 -3.4,-6.6Z"/>', 0), turn=38)
beef = partial(dish,
     ('<path class="maw_d" d="M-10.5,2 C-11,-6.4 -3.6,-9.6 3,-8.4 C9,-7.4 12,-2.6 10.6,2.6 C9,8 -9.6,9.4 -10.5,2Z"/>', 4),
     ('<path class="cream" d="M-9.6,.6 C-9.8,-6.6 -3,-9 3,-7.8 C8.4,-6.8 10.8,-2.8 9.6,1.2 C8.2,5.4 -8.8,6.4 -9.6,.6Z"/>', 2),
     ('<path class="maw" d="M-7.8,.2 C-7.8,-5.2 -2.4,-7 2.6,-6 C7,-5.2 8.8,-2.2 7.8,.8 C6.4,3.8 -7.2,4.8 -7.8,.2Z"/>', 2.4),
     ('<circle class="cream" cx="-2.6" cy="-1.4" r="2.4"/><circle class="cream_d" cx="-2.6" cy="-1.4" r="1.1"/><path class="maw_ll_s" stroke-width=".8" d="M1.8,-3.6 Q4.4,-3.2 5.4,-1.2 M2.2,1.4 Q4,1.4 5,.6"/>', 0))
glassofmilk = partial(dish,
     ('<path class="snow" d="M-6.6,-10.6 L6.6,-10.6 L5.2,10.8 L-5.2,10.8Z"/>', 2),
     ('<path class="white" d="M-5.4,-6.4 C-2,-7.6 2,-5.4 5.4,-6.6 L4.4,9.4 L-4.4,9.4Z"/>', 3),
     ('<path class="snow_l" d="M-5.2,-9.4 L-3.4,-9.4 L-2.9,7.6 L-4.2,7.6Z"/>', 0))
hamsandwich = partial(dish,
     ('<path class="bear" d="M-10.8,3.4 L10.8,3.4 L9.8,8.4 L-9.8,8.4Z"/>', 2),
     ('<path class="blush" d="M-11.4,2.6 C-8,1 8,1 11.4,2.6 C10,5.8 7,4 4.4,5.6 C1.8,3.8 -1.6,6.2 -4,4.6 C-6.6,6 -10,5.4 -11.4,2.6Z"/>', 1.6),
     ('<path class="grass_l" d="M-11.6,.4 C-8,-1.4 8,-1.4 11.6,.4 C9.8,3.6 7.6,1.4 5.8,3 C3.4,1.4 1,3.8 -1.4,2.2 C-4,3.6 -6.4,1.6 -8,3 C-9.8,2.8 -11,1.8 -11.6,.4Z"/>', 1.4),
     ('<path class="hazard_l" d="M-10.4,-1.4 L10.4,-1.4 L7,1.6 L3.6,.2 L-10,.2Z"/>', 1),
     ('<path class="bear_l" d="M-11,-1.2 C-12,-9 -5,-9.8 0,-9.8 C5,-9.8 12,-9 11,-1.2 C6,.4 -6,.4 -11,-1.2Z"/>', 4),
     ('<path class="cream_l_s" stroke-width="1.1" d="M-5.6,-5.8 l1.2,-.5 M-1,-7.4 l1.3,0 M3.6,-5.8 l1.2,.4 M-2,-4 l1.2,0 M7,-4 l1,.6"/>', 0))
orangeslice = partial(dish,
     ('<path class="hazard" d="M-11,-4 C-10.4,9.6 10.4,9.6 11,-4Z"/>', 2),
     ('<path class="cream_l" d="M-9.2,-3.8 C-8.6,7.2 8.6,7.2 9.2,-3.8Z"/>', 0),
     ('<path class="hazard_l" d="M-8,-3 L-1.6,-3 L-5.6,2.6 C-7.2,1 -7.8,-1 -8,-3Z M8,-3 L1.6,-3 L5.6,2.6 C7.2,1 7.8,-1 8,-3Z M0,-2.4 L4.4,3.6 C2.4,5 -2.4,5 -4.4,3.6Z"/>', 1.4), turn=-14)


if __name__ == '__main__':
    for name in 'chickenleg', 'beef', 'glassofmilk', 'hamsandwich', 'orangeslice':
        kit = Kit()
        frame = globals()[name](kit=kit)
        sprite('hud', f'spr_{name}', kit.defs, [frame], scale=1, large=3)
