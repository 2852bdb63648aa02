"""Close maps of the zones: a trail from checkpoint to checkpoint, and what grows and stands beside it.

Checkpoints lie in cells of 16 pixels, where the game dims those that Wren has not reached.
"""
import math
import random

import strip
from art import draw
from kit import Kit
from letters import Pen
from worldmap import house, spot, tree

DENSITY = 4                             # shown at up to three times its size
PEN = Pen(5.8, 1.25, .6, .95)

PINE = '<path class="leather_d" d="M-1.2,-3 L1.2,-3 L1.2,2 L-1.2,2Z"/><path class="grass_d" d="M0,-20 L5,-12 L3,-12 L7,-6 L4.4,-6 L8,-1 L-8,-1 L-4.4,-6 L-7,-6 L-3,-12 L-5,-12Z"/>'
BARE = '<path class="{0}" d="M-1.6,2 L-1,-6 L-7,-12 L-1,-9 L-1.4,-17 L1,-9 L6,-14 L1.6,-5 L2.2,2Z"/>'
ROCK = '<path class="{0}" d="M-11,3 L-9,-6 L-3,-10 L5,-9 L10,-3 L11,3Z"/>'
MOUNTAIN = [('<path class="mrock" d="M-18,4 L-5,-20 L0,-12 L6,-17 L18,4Z"/>', 5), ('<path class="snow_l" d="M-5,-20 L-.6,-12.6 L-3,-10 L-6,-12 L-9.6,-11.4Z M6,-17 L10.6,-9 L7,-10.4 L3.4,-9 L2.6,-14Z"/>', 1.5)]
CARL = [('<path class="{0}" d="M0,-13 C6,-11 9,-4 9,0 C9,5 -9,5 -9,0 C-9,-4 -6,-11 0,-13Z"/>', 4), ('<ellipse class="ink" cx="-2.6" cy="-3" rx="1.1" ry="1.8"/><ellipse class="ink" cx="3" cy="-3" rx="1.1" ry="1.8"/>', 0)]
TOWER = [('<path class="brick" d="M-7,3 L-7,-16 L-4.4,-16 L-4.4,-13 L-1.4,-13 L-1.4,-16 L1.4,-16 L1.4,-13 L4.4,-13 L4.4,-16 L7,-16 L7,3Z"/>', 3), ('<path class="amber_l" d="M-1.3,-5 L-1.3,-8 Q0,-10 1.3,-8 L1.3,-5Z"/>', 0)]
TANK = [('<path class="plate_l" d="M-8,3 L-8,-13 C-8,-18 8,-18 8,-13 L8,3Z"/>', 4), ('<path class="gel" d="M-4,-10 L4,-10 L4,-2 L-4,-2Z"/><path class="hazard" d="M-8,0 L8,0 L8,1.8 L-8,1.8Z"/>', 0)]
CRYSTAL = [('<path class="crystal" d="M2,3 L4,-9 L8,-5 L8,3Z M-3,3 L-5,-7 L-8.4,-4 L-8,3Z"/>', 2), ('<path class="crystal_l" d="M-4,3 L-4.6,-10 L0,-18 L4.6,-10 L4,3Z"/>', 3)]
PILLAR = [('<path class="marble_l" d="M-3,2 L-3,-15 L3,-15 L3,2Z"/><path class="marble" d="M-5,3 L-5,.6 L5,.6 L5,3Z M-5,-17 L5,-17 L5,-14.6 L-5,-14.6Z"/>', 2)]
HAY = [('<path class="hazard" d="M-9,3 C-10,-10 10,-10 9,3Z"/>', 5), ('<path class="hazard_d_s" stroke-width=".9" d="M-6,-1 Q0,-4 6,-1 M-7,1.6 Q0,-1 7,1.6"/>', 0)]
one = lambda drawing, bevel=4: [(drawing, bevel)]
home = lambda wall, roof: one(house(0, 0, wall, roof), 3)

# number, size, paper, its patches, dye of the checkpoints, scenery (the first ones often), checkpoints by level
MAPS = [
    ('', (362, 212), 'moss_ll', 'grass_l', 'coat', [one(tree(0, 0, 'grass')), one(tree(0, 0, 'grass_l', .8)), HAY, home('cream', 'coat')],
     {1: (11, 8), 5: (15, 8)}),
    (2, (366, 250), 'mrock_ll', 'mrock_l', 'iris', [one(ROCK.format('mrock'), 5), one(ROCK.format('fur'), 5), [(d.format('gel_l'), b) for d, b in CARL], one(PINE)],
     {6: (10, 9), 10: (12, 8), 14: (15, 10), 17: (18, 10), 19: (18, 7)}),
    (3, (366, 250), 'moss_l', 'grass', 'maw', [one(tree(0, 0, 'grass_l', 1.1)), one(tree(0, 0, 'grass', 1.2)), one(PINE), one(tree(0, 0, 'moss'))],
     {20: (9, 7), 24: (11, 9), 27: (12, 6), 31: (15, 7), 36: (17, 8)}),
    (4, (404, 232), 'snow', 'snow_l', 'indigo', [MOUNTAIN, one(PINE), one(ROCK.format('mrock_l'), 5)],
     {37: (9, 9), 42: (12, 7), 45: (13, 5), 51: (15, 5), 57: (16, 9)}),
    (5, (414, 240), 'straw_ll', 'straw_l', 'moss', [home('cream', 'leather'), one(BARE.format('leather'), 2), home('cream_d', 'hazard_d'), one(ROCK.format('sandrock'), 5)],
     {58: (10, 8), 62: (14, 6), 67: (16, 7), 70: (17, 9)}),
    (6, (356, 240), 'plum_ll', 'plum_l', 'coat_d', [TOWER, one(BARE.format('plum_d'), 2), one(ROCK.format('brick'), 5)],
     {71: (10, 8), 76: (13, 7), 79: (15, 7), 83: (17, 7)}),
    (7, (368, 250), 'bday', 'lnear_l', 'hazard', [TANK, one(ROCK.format('plate'), 5), [(d.format('slime'), b) for d, b in CARL]],
     {85: (9, 9), 89: (11, 7), 90: (12, 7), 95: (14, 8), 98: (17, 9)}),
    (8, (454, 268), 'violet_ll', 'violet_l', 'indigo', [CRYSTAL, PILLAR, one(ROCK.format('violet'), 5)],
     {99: (11, 5), 102: (14, 6), 105: (13, 8), 108: (15, 9), 110: (15, 12)}),
    (9, (474, 324), 'moss_ll', 'bday_d', 'plum', [one(tree(0, 0, 'moss')), [(d.format('gel_l'), b) for d, b in CARL], one(ROCK.format('rust'), 5), TANK],
     {1: (3, 9), 5: (6, 8), 9: (10, 9), 12: (12, 8), 15: (14, 10), 16: (16, 10), 20: (14, 8), 23: (17, 7), 27: (20, 9), 30: (21, 11), 32: (24, 11)}),
]


def blot(rng, x, y, size):
    points = [(x + size * rng.uniform(.7, 1.15) * math.cos(a), y + .62 * size * rng.uniform(.7, 1.15) * math.sin(a))
              for a in (k * math.pi / 4 for k in range(8))]
    middles = [((a[0] + b[0]) / 2, (a[1] + b[1]) / 2) for a, b in zip(points, points[1:] + points[:1])]
    return f'M{middles[-1][0]:.1f},{middles[-1][1]:.1f}' + ''.join(
        f' Q{p[0]:.1f},{p[1]:.1f} {m[0]:.1f},{m[1]:.1f}' for p, m in zip(points, middles)) + 'Z'


def away(point, a, b):
    """Distance from a stretch of the trail."""
    (px, py), (ax, ay), (bx, by) = point, a, b
    along = max(0, min(1, ((px - ax) * (bx - ax) + (py - ay) * (by - ay)) / max(1, (bx - ax) ** 2 + (by - ay) ** 2)))
    return math.hypot(px - ax - along * (bx - ax), py - ay - along * (by - ay))


def zone_map(number, size, paper, patches, dye, scenery, levels):
    rng = random.Random(size[0] + len(levels))
    nodes = [(16 * column + (20.5 if number == 9 else 8.5), 16 * row + 8.5) for column, row in levels.values()]
    kit = Kit()
    trail = 'M' + ' L'.join(f'{x},{y}' for x, y in nodes)
    blots = ' '.join(blot(rng, rng.uniform(0, size[0]), rng.uniform(0, size[1]), rng.uniform(22, 56)) for _ in range(26))
    ground = kit.mark(f'<rect class="{paper}" x="-20" y="-20" width="{size[0] + 40}" height="{size[1] + 40}"/><path class="{patches}" d="{blots}"/>'
                      f'<path class="leather_s" stroke-width="6.4" d="{trail}"/><path class="cream_s" stroke-width="4.6" d="{trail}"/>'
                      f'<path class="leather_l_s" stroke-width="1.3" stroke-dasharray=".1,4" d="{trail}"/>')
    picture = draw(kit.defs, [[ground]], area=(0, 0, *size), scale=1, outline=False, density=DENSITY)[0][0]

    things = [spot(layers, .92, DENSITY) for layers in scenery]
    places = [(x + rng.uniform(-8, 8), y + rng.uniform(-6, 6)) for y in range(8, size[1] + 10, 21) for x in range(12 + y % 2 * 15, size[0], 31)]
    for x, y in sorted(places, key=lambda place: place[1]):
        if min(away((x, y - 6), a, b) for a, b in zip(nodes, nodes[1:])) < 19 or rng.random() < .22:
            continue
        (thing,), (left, top) = things[min(int(rng.expovariate(1.1)), len(things) - 1)]
        paste(picture, thing, x + left, y + top)

    for (x, y), level in zip(nodes, levels):
        kit = Kit()
        frame = kit.ring(0, 0, 7, dye, 1) + kit.word(str(level), 0, .1, PEN.fitting(str(level), 10.4), edge=.6)
        (medal,), (left, top) = draw(kit.defs, [frame], scale=1, density=DENSITY)
        paste(picture, medal, x + left, y + top)
    frames = [picture, as_lesson(picture, nodes)] if number == 2 else [picture]
    strip.save('menus', f'spr_map{number}', frames, (0, 0), density=DENSITY)


def as_lesson(picture, nodes):
    """As Zudav shows it at half the size: the first checkpoint is ringed, and an arrow points at it."""
    kit = Kit()
    arrow = 'M0,-18 L-17,-38 L-7,-38 L-7,-60 L7,-60 L7,-38 L17,-38Z'
    marks = kit.mark('<circle class="ink_s" stroke-width="7" r="12"/><circle class="hazard_l_s" stroke-width="4" r="12"/>'
                     f'<path class="ink_s" stroke-width="4" d="{arrow}"/><path class="hazard_l" d="{arrow}"/>')
    (pointer,), (left, top) = draw(kit.defs, [[marks]], area=(-24, -66, 48, 86), scale=1, outline=False, density=DENSITY)
    lesson = picture.copy()
    paste(lesson, pointer, nodes[0][0] + left, nodes[0][1] + top)
    return lesson


def paste(picture, thing, x, y):
    """Also where it leaves the paper."""
    x, y = round(x * DENSITY), round(y * DENSITY)
    picture.alpha_composite(thing.crop((max(0, -x), max(0, -y), thing.width, thing.height)), (max(0, x), max(0, y)))


def dimmer():
    kit = Kit()
    veil = kit.mark('<circle class="ink" cx="7.5" cy="7.5" r="7.4"/>')
    veil.see_through = .3
    pictures, _ = draw(kit.defs, [[veil]], area=(0, 0, 15, 15), scale=1, outline=False)
    strip.save('menus', 'spr_mapdim', pictures, (0, 0))


if __name__ == '__main__':
    for zone in MAPS:
        zone_map(*zone)
    dimmer()
