"""Close maps of the zones: each a picture of its zone, with a landmark, and a road from checkpoint to checkpoint.

Checkpoints lie in cells of 16 pixels of the sprite, where game/menus/map/zone_maps.cpp dims those that Wren has not
reached. Horizons and small things are the zones' own finished pictures: render this again when those have changed.
"""
import sys
from math import cos, pi, sin

from PIL import Image

import strip
from art import draw, sprite
from kit import Kit, cut
from letters import Pen
from scenery_map import Map, line, smooth_path

PEN = Pen(5.8, 1.25, .6, .95)


# ---- what stands on the maps: drawings on 0,0, back to front, with the rounding of each ------------

def path(colour, outline):
    return f'<path class="{colour}" d="{outline}Z"/>'


def stroke(colour, width, way):
    return f'<path class="{colour}_s" stroke-width="{width}" d="{way}"/>'


def disc(colour, x, y, radius):
    return f'<circle class="{colour}" cx="{x:.1f}" cy="{y:.1f}" r="{radius}"/>'


def arch(colour, x, foot, wide, high):
    return path(colour, f'M{x - wide / 2},{foot} v{wide / 2 - high} a{wide / 2},{wide / 2} 0 0 1 {wide},0 V{foot}')


def leaves(colour, x, y, size):
    lobes = ''.join(disc(colour, x + size * .72 * cos(k * pi / 4 + .3), y + size * .5 * sin(k * pi / 4 + .3), size * .42) for k in range(8))
    return lobes + disc(colour, x, y, size * .7), size * .55


def tree(colour, bark='leather'):
    return [(path(bark, 'M-2.4,-14 L2.4,-14 Q2,-3 5,1 L-5,1 Q-2,-3 -2.4,-14'), 2), leaves(colour + '_d', 1, -18, 13), leaves(colour, -1, -25, 10.5)]


def pine(colour):
    return [(path('umber', 'M-2,-6 h4 v7 h-4'), 1.5)] + [
        (path(colour, f'M0,{y - 16} Q{half * .4},{y - 6} {half},{y} Q0,{y + 4} {-half},{y} Q{-half * .4},{y - 6} 0,{y - 16}'), 3)
        for y, half in ((-6, 12), (-14, 9.5), (-22, 7))]


def rock(colour):
    return [(path(colour, 'M-11,1 L-9,-8 L-3,-13 L5,-11 L9,-4 L8,1'), 4), (path(colour, 'M4,2 L6,-4 L12,-5 L15,2'), 2.5)]


def cottage(wall, roof, light='amber_l'):
    return [(path(wall + '_d', 'M7,-31 h5 v10 h-5'), 1.5), (path(wall, 'M-16,1 V-16 H17 V1'), 2.5),
            (path(roof, 'M-7,-28 H14 L21,-13 H0'), 3), (path(wall + '_l', 'M-17,1 V-15 L-7,-26 L3,-15 V1'), 2.5),
            (stroke(roof, 3.2, 'M-19,-13 L-7,-27 L4,-14'), 1.5),
            (arch('leather_d', -7, 1, 7, 11) + disc(light, -7, -16.5, 2) + arch(light, 10.5, -4, 5, 6.5), 0)]


def courses(colour, left, right, top):
    return stroke(colour, .7, ' '.join(f'M{x + y % 2 * 5},{y} h5' for y in range(-5, top, -7) for x in range(left + 2, right - 10, 11)))


def wall(colour, half, high, x=0):
    """With battlements."""
    count = round((2 * half - 5) / 9)
    gap = (2 * half - 5) / count - 5
    return path(colour, f'M{x - half},1 V{-high - 4}' + f' h5 v4 h{gap:.2f} v-4' * count + ' h5 V1')


def tower(stone, high, roof=None, half=10, light='amber_l'):
    layers = [(wall(stone, half, high), half * .6), (courses(stone + '_d', -half, half + 3, -high + 4) + arch(light, 0, -high + 14, 4.4, 9), 0)]
    if roof:
        tip = -high - half * 2.3
        layers += [(path('coat', f'M0,{tip + 2} v-9 l10,2.6 l-9,3 v4'), 1),
                   (path(roof, f'M{-half - 3},{-high + 1} Q{-half * .3},{-high - half} 0,{tip} Q{half * .3},{-high - half} {half + 3},{-high + 1} '
                               f'Q0,{-high + 5} {-half - 3},{-high + 1}'), half * .6)]
    return layers


def round_door(x, y, radius, colour):
    return [(disc('loam_ll', x, y, radius + 2), 1.5), (disc(colour, x, y, radius), 2),
            (stroke(colour + '_d', .8, f'M{x - radius / 3},{y - radius * .85} v{radius * 1.7} M{x + radius / 3},{y - radius * .85} v{radius * 1.7}')
             + disc('brass_l', x + radius * .6, y, radius * .13), 0)]


def porthole(x, y, radius):
    return [(disc('loam_d', x, y, radius + 1.4), 1), (disc('amber_l', x, y, radius) + stroke('loam_d', 1, f'M{x - radius},{y} h{2 * radius} M{x},{y - radius} v{2 * radius}'), 0)]


def burrow(door):
    return [(path('loam_d', 'M10,-20 v-12 h6 v14'), 2), (path('loam_l', 'M-27,1 C-25,-34 25,-34 27,1'), 8),
            (path('straw_l', 'M-25,-10 C-17,-33 17,-33 25,-10 l-5,-3 l-3,2 l-4,-6 l-4,2 l-4,-4 l-5,2 l-5,-2 l-4,4 l-4,-2 l-4,6 l-3,-2'), 4),
            *round_door(-3, -7, 6.5, door), *porthole(14, -6, 2.6)]


def cog(colour, size, x=0, y=0):
    teeth = ' '.join(f'{x + size * (1 if k % 4 < 2 else .78) * cos(k * pi / 20):.1f},{y + size * (1 if k % 4 < 2 else .78) * sin(k * pi / 20):.1f}' for k in range(40))
    return [(path(colour, 'M' + teeth), 3), (disc(colour + '_d', x, y, size * .5), 0), (disc('plate_l', x, y, size * .26), 2)]


def vat(metal, brew):
    return [(path(metal, 'M-5,-58 h10 v8 h-10'), 2), (path(brew, 'M-17,-8 V-44 H17 V-8'), 9),
            (''.join(disc(brew + '_ll', x, y, r) for x, y, r in ((-7, -18, 2.4), (5, -27, 3.2), (-3, -35, 1.8), (10, -16, 1.5))), 0),
            (path(metal + '_l', 'M-20,-41 C-20,-57 20,-57 20,-41 Q0,-37 -20,-41'), 5), (path(metal, 'M-21,-12 Q0,-8 21,-12 V0 Q0,5 -21,0'), 4),
            (stroke('hazard', 3, 'M-17,-5 l3,.4 M-8,-3.6 h3 M1,-3.4 h3 M10,-4 l3,-.4'), 0)]


def aqueduct(count):
    wide = 30 * count + 8
    piers = ''.join(' h-8 v-17 a11,11 0 0 0 -22,0 v17' for _ in range(count))
    return [(path('sandrock', f'M0,-38 H{wide} V0{piers} H0'), 2.5), (path('sandrock_l', f'M-2,-42 H{wide + 2} v7 H-2'), 2),
            (stroke('pool_l', 2, f'M0,-41 H{wide}'), 0), (''.join(path('moss', f'M{x},-37 h13 l-2,7 l-3,-3 l-3,8 l-3,-7') for x in range(22, wide - 14, 57)), 1.5)]


def chimney(high):
    return [(disc('smoke_l', 4, -high - 8, 5) + disc('smoke_l', 11, -high - 14, 7) + disc('smoke_l', 21, -high - 17, 5), 4),
            (path('rust', f'M-8,1 L-5,{-high} H5 L8,1'), 4), (path('rust_l', f'M-7,{-high - 2} h14 v5 h-14'), 1.5), (stroke('cream', 3, f'M-4.4,{-high + 12} h8.8'), 0)]


SAIL = path('cream_l', 'M1,-7 L1,-40 L12,-39 L9,-9') + stroke('cream_d', .7, 'M1,-15 h8 M1,-23 h9 M1,-31 h10') + stroke('leather', 2, 'M0,0 V-41')
WINDMILL = [(path('cream', 'M-17,1 L-11,-42 H11 L17,1 Q0,5 -17,1'), 8), (arch('leather', 0, 3, 10, 15) + arch('indigo', 5, -19, 4, 7), 0),
            (path('coat', 'M-15,-39 Q-11,-56 0,-60 Q11,-56 15,-39 Q0,-35 -15,-39'), 6),
            (''.join(f'<g transform="translate(-1,-43) rotate({turn}) scale(.86)">{SAIL}</g>' for turn in (35, 125, 215, 305)), 1.2), (disc('brass', -1, -43, 3.4), 2)]
HAY = [(path('straw_l', 'M-10,1 C-11,-18 11,-18 10,1'), 5), (stroke('straw', .9, 'M-6,-7 Q0,-10 6,-7 M-8,-2 Q0,-5 8,-2'), 0)]
DEN = [(path('stone', 'M-36,1 L-30,-22 L-16,-38 L8,-42 L27,-30 L37,1'), 9), (path('grass', 'M-29,-25 L-16,-40 L8,-44 L27,-32 l-8,2 l-5,-4 l-8,3 l-8,-4 l-9,5 l-7,-1'), 3),
       (arch('ink', -2, 1, 28, 26) + path('amber_l', 'M-10,-14 l6,2 l-4,2') + path('amber_l', 'M6,-14 l-6,2 l4,2'), 0)]
HOLLOW_TREE = [leaves('maple', -42, -88, 27), leaves('maple', 44, -90, 28),
               (path('loam', 'M-46,3 Q-26,-6 -25,-34 Q-24,-58 -46,-82 L-33,-88 L-12,-70 L-6,-100 H10 L14,-70 L36,-90 L47,-82 Q25,-58 26,-34 Q27,-8 48,3 '
                             'L30,4 L22,0 L16,7 H-16 L-23,0 L-30,5'), 15),
               (stroke('loam_d', 1.1, 'M-19,-12 q3,-16 -1,-32 M19,-14 q-2,-10 0,-18 M-2,-62 q2,-8 1,-16 M16,-56 q4,-10 12,-18'), 0),
               leaves('straw', -24, -100, 24), leaves('straw', 27, -102, 24), leaves('straw_l', 0, -112, 23),
               *round_door(0, -8, 12, 'iris'), *porthole(-9, -39, 5), *porthole(11, -48, 4)]
HIVE_TREE = [leaves('lichen_d', -28, -76, 26), leaves('lichen_d', 30, -74, 24),
             (path('crock_l', 'M-22,2 Q-8,-8 -8,-36 L-44,-58 L-40,-63 L-6,-50 L-4,-84 H8 L10,-56 L30,-72 L34,-66 L11,-40 Q10,-8 26,2'), 7),
             leaves('lichen', -12, -92, 24), leaves('lichen', 22, -90, 19), (stroke('resin_d', 2, 'M-30,-52 v8'), 0),
             *((f'<ellipse class="amber" cx="-30" cy="{y}" rx="{half}" ry="5"/>', 3) for y, half in ((-20, 8), (-26, 13), (-33, 13), (-40, 9))), (disc('ink', -30, -27, 3.4), 0)]
EYRIE = [(path('mrock', 'M-24,1 L-15,-30 L-14,-58 L-20,-72 H20 L13,-54 L16,-26 L26,1'), 8),
         (stroke('mrock_d', 1.1, 'M-6,-60 l3,14 l-3,12 M6,-34 l3,12 l-2,12') + path('snow_l', 'M-24,1 l4,-11 l7,5 l7,-4 l9,6 l9,-5 l10,1 l4,8'), 0),
         *((f'<ellipse class="cream_l" cx="{x}" cy="{y}" rx="6" ry="8"/>', 4) for x, y in ((-10, -83), (10, -83), (0, -86))),
         (path('leather_l', 'M-27,-83 Q0,-76 27,-83 Q24,-65 0,-65 Q-24,-65 -27,-83'), 4),
         (stroke('leather_d', 1, 'M-29,-78 l22,5 M-16,-70 l24,-6 M4,-70 l26,-9 M-8,-78 l26,6'), 0)]
BELFRY = [(path('sandrock', 'M-14,1 V-66 H14 V1'), 5), (courses('sandrock_d', -14, 17, -38) + arch('ink_l', 0, -43, 16, 20) + arch('pool_d', 0, 1, 12, 16), 0),
          (path('brass', 'M-6,-46 Q-4,-48 -4,-54 Q0,-61 4,-54 Q4,-48 6,-46'), 3), (path('sandrock_l', 'M-17,-42 h34 v4 h-34'), 1.5),
          (path('rosetile', 'M-19,-64 Q-6,-74 0,-91 Q6,-74 19,-64'), 6), (path('moss', 'M-14,-38 h11 l-2,9 l-3,-4 l-2,13 l-4,-7'), 2), (disc('cream_l', 4, -27, 5), 1.5),
          (stroke('ink', 1, 'M4,-30.4 v3.4 l2.4,1'), 0)]
KEEP = [(wall('brick', 44, 30), 4), (wall('brick_l', 25, 48), 6),
        (courses('brick', -25, 28, -44) + arch('ink', 0, 1, 17, 22) + stroke('brick', 1, 'M-4,-19 v13 M0,-21 v15 M4,-19 v13 M-8,-11 h16')
         + ''.join(arch('amber_l', x, y, 5, 10) for x, y in ((-13, -30), (0, -32), (13, -30), (-35, -13), (35, -13))), 0)]
COLUMN = [(path('ssky_l', 'M-5,-2 V-38 H5 V-2'), 4), (stroke('ssky_d', .7, 'M-1.6,-6 V-35 M1.8,-6 V-35'), 0), (path('brass', 'M-8,1 v-5 h16 v5') + path('brass', 'M-8,-42 h16 l-2,6 h-12'), 1.6)]
SHRINE = [(path('crystal_l', 'M0,-112 l5,10 l-5,10 l-5,-10'), 2), (path('brass', 'M-29,-60 C-29,-82 -14,-90 -5,-91 v-4 h10 v4 C14,-90 29,-82 29,-60'), 13),
          (stroke('brass_d', .9, 'M-15,-62 Q-15,-82 -4,-90 M15,-62 Q15,-82 4,-90 M0,-62 V-90'), 0), (path('marble', 'M-52,1 V-34 L-30,-44 H30 L52,-34 V1'), 4), (path('marble_l', 'M-32,1 V-58 H32 V1'), 5),
          (path('brass', 'M-35,-63 h70 v6 h-70'), 2), (arch('brass', 0, 1, 22, 25) + disc('brass', 0, -41, 13), 2),
          (arch('marble_dd', 0, 1, 16, 22) + disc('marble_d', 0, -41, 10.6) + ''.join(disc('amber_l', 6.6 * cos(k * pi / 4), -41 + 6.6 * sin(k * pi / 4), 2.3) for k in range(8))
           + disc('coat_l', 0, -41, 2.8) + ''.join(arch('amber_l', x, -9, 6, 19) for x in (-42, -22, 22, 42)), 0)]
TARGET = [(stroke('leather', 2, 'M-5,1 L0,-12 L5,1'), 1), (disc('cream_l', 0, -13, 8), 2), (disc('coat', 0, -13, 5.4) + disc('cream_l', 0, -13, 3.2) + disc('coat', 0, -13, 1.5), 0)]


# ---- the zones -------------------------------------------------------------------------------------

def below(skyline):
    """Everything in front of a line across the map."""
    return f'{skyline} 560,120 560,400 -100,400 -100,120'


def fields():
    it = Map((-246, -150), 2, (-16, -10, 464, 260))
    it.horizon(0, 150, 62)
    it.land(below('-40,74 60,62 170,76 290,66 400,52 500,62'), 'moss_l', rim='moss_ll', tufts='moss')
    it.land(below('-40,98 70,88 190,100 300,92 390,76 500,86'), 'grass_l', rim='grass_ll', tufts='grass')
    it.furrows('14,168 92,160 112,196 24,212', 'straw', .35)
    it.furrows('30,222 118,204 146,246 44,272', 'moss', -.9)
    it.furrows('250,76 312,72 320,88 256,94', 'straw', .8)
    it.liquid('214,138 204,160 196,190 212,222 262,240 330,244 366,224 338,204 274,208 226,196 218,166 224,142', 'pool', 'soil')
    it.land('158,96 190,84 226,92 232,112 200,124 164,116', 'grass_l', 'soil', 12, 'grass_ll', 'grass')
    it.paint(line('pool_l', 6, 'M219,119 v22'), line('pool_ll', 1, 'M217.6,121 v9 M220.6,127 v11 M213,143 q6,3 12,0'))
    it.road('-30,140 20,134 70,142 123,123 146,150 176,178 212,178 246,162 251,123 286,114 312,150 350,160 378,126')
    it.bridge('190,180 208,178 228,173')
    it.put(WINDMILL, '193,108', .92)
    it.put(cottage('plaster', 'coat'), '34,122 88,108', 1.05)
    it.put(cottage('plaster', 'thatch'), '58,98 0,108', .85)
    it.put(DEN, '382,126')
    it.put(pine('grass_d'), '344,98 366,82 402,80 428,104 452,92 440,132', 1.25)
    it.put(tree('grass'), '118,88 282,178 420,190 446,172 452,222 404,244 170,256 -4,196 432,266', 1.15)
    it.put(tree('grass'), '138,78 330,78 238,72 20,74 388,198', .7)
    it.put(HAY, '124,186 140,200 300,98', .9)
    it.put(rock('stone'), '336,134 184,226', .7)
    it.prop('deco1four', '96,156 164,208 258,196 276,146 238,256', .4)
    it.prop('deco1one', '156,146 318,192 300,262', .55)
    it.prop('deco1three', '404,156', .5)
    it.prop('deco5two', '352,214 232,228', .4)
    return it, 'coat', {1: (11, 8), 5: (15, 8)}


def burrows():
    it = Map((-246, -150), 2, (-36, -40, 476, 344))
    it.horizon(7, 160, 66)
    it.land(below('-60,70 40,56 150,72 280,62 400,44 510,56'), 'hmid_l', rim='hmid_ll', tufts='hmid')
    it.land(below('-60,116 40,100 150,94 290,110 400,100 510,116'), 'straw', rim='straw_l', tufts='straw_d')
    it.land('306,74 350,54 420,48 490,60 490,104 420,112 360,116 318,104', 'straw_l', 'loam', 16, 'straw_ll', 'straw')
    it.land('-70,214 20,204 110,200 180,214 240,236 330,240 420,216 520,220 520,290 330,300 160,284 -70,290', 'straw_l', 'loam', 22, 'straw_ll', 'straw')
    it.furrows('56,220 140,218 172,262 66,272', 'straw', .4)
    it.furrows('300,254 400,238 420,276 310,288', 'hmid', -.8)
    it.road('-50,168 0,178 50,180 91,155 108,122 155,123 176,160 208,186 251,187 296,208 347,187 388,160 378,128 347,91 376,82 400,76', 'straw_ll', 'loam', 'loam_l')
    it.bridge('384,138 374,122 366,110', 'loam')
    it.put(HOLLOW_TREE, '254,150', .9)
    it.put(burrow('coat'), '404,76', 1.3)
    it.put(burrow('iris'), '40,140 436,186', 1.05)
    it.put(burrow('moss'), '132,92 216,262', .9)
    it.put(tree('maple', 'loam'), '-8,116 74,96 466,150 -14,250 456,270 20,330 130,340 400,342', 1.25)
    it.put(tree('straw', 'loam'), '14,76 46,66 96,68 182,84 456,62 318,70', .7)
    it.put(HAY, '36,236 186,236 272,272 288,262 320,152 250,336')
    it.prop('blobidle', '140,180', .6)
    it.prop('blobidle', '302,178', .45, True)
    it.prop('batfly', '92,54', .5, shadow=False)
    it.prop('deco2four', '208,164 402,140 70,150', .6)
    it.prop('deco2one', '290,160 410,204', .45)
    it.prop('deco2three', '8,152 250,268', .45)
    return it, 'iris', {6: (10, 9), 10: (12, 8), 14: (15, 10), 17: (18, 10), 19: (18, 7)}


def forest():
    it = Map((-246, -150), 2, (-36, -40, 476, 344))
    it.horizon(4, 150, 72)
    it.land(below('-60,62 40,52 150,40 260,56 380,70 510,60'), 'fnear', rim='fnear_l', tufts='fnear_ll')
    it.land(below('-60,128 40,122 150,134 290,142 400,116 510,126'), 'lichen_d', rim='lichen', tufts='lichen')
    it.liquid('168,178 210,156 276,162 326,186 316,226 250,246 184,230', 'fmid', 'crock')
    it.paint(line('fsky_ll', 2.4, 'M262,182 h16 M254,189 h32 M258,196 h25 M264,203 h13 M268,210 h5'))
    it.land('10,186 60,172 112,188 116,222 60,236 10,222', 'lichen', 'crock', 11, 'lichen_l', 'lichen_d')
    it.road('-50,112 10,112 59,91 70,130 123,155 156,128 126,92 155,59 188,84 214,112 251,91 280,104 284,130 315,123 344,146 380,146', 'ffar_l', 'crock', 'fmid')
    it.put(HIVE_TREE, '392,142')
    it.put(tower('stone', 34, light='fglow_l'), '212,84', .95)
    it.put(tower('stone', 22, light='ink'), '236,70', .9)
    it.put(tree('lichen', 'crock'), '16,88 96,74 100,122 190,146 446,190 372,232 140,262 -16,180 420,290 40,310 250,322 -20,280', 1.25)
    it.put(pine('fmid'), '-14,80 40,62 70,58 118,52 284,72 306,88 330,76 460,110 410,232 450,250 330,290 190,296 100,320 470,330 370,340', 1.15)
    it.prop('deco3four', '36,204 66,196 94,210 62,226', .68)
    it.prop('deco3three', '150,196 338,196 246,146 214,258 30,150', .6)
    it.prop('deco3one', '352,180 292,262', .7)
    it.prop('deco5two', '176,222 312,222', .4)
    it.prop('ghost', '338,104 418,152', .36, shadow=False)
    it.glow('150,188 338,188 246,138 214,250 30,142 212,62', 20, 'fglow_l', .4)
    it.glow('362,112', 34, 'amber_l', .35)
    it.glow('84,168 132,214 228,134 300,152 396,190 196,176 20,130 330,250 110,280', 4, 'amber_ll', 1)
    return it, 'maw', {20: (9, 7), 24: (11, 9), 27: (12, 6), 31: (15, 7), 36: (17, 8)}


def mountain():
    it = Map((-105, -50), 1.4, (-25, -2, 455, 270))
    it.horizon(8, 170, 140)
    it.land(below('-60,150 60,138 200,146 340,136 500,148'), 'snow', rim='snow_l')
    it.peak(62, 72, -30, 150, 158, 38)
    it.peak(410, 66, 320, 500, 156, 40)
    it.peak(222, 36, 84, 352, 184, 66)
    it.land('186,70 220,64 256,70 254,86 220,90 186,86', 'snow_l', 'mrock', 8)
    it.land(below('-60,190 40,176 120,172 190,198 270,174 380,168 500,186'), 'snow_l', rim='white_l')
    it.paint(line('mrock_dd', 11, smooth_path('218,140 212,160 222,178 212,204')), line('lava', 8, smooth_path('218,140 212,160 222,178 212,204')))
    it.liquid('210,198 172,210 150,232 190,252 260,250 292,228 258,208', 'lava', 'mrock')
    it.paint(line('lava_l', 3, smooth_path('218,142 212,160 222,178 212,208')))
    it.put([(path('mrock', 'M-13,2 L-10,-11 L0,-16 L11,-10 L13,2'), 3), (arch('lava_l', 0, 3, 11, 12), 0)], '218,143', shadow=False)
    it.road('-40,214 20,204 70,192 108,163 150,166 172,150 148,134 176,119 206,108 198,74 222,80 243,74 252,102 280,122 254,138 265,163 300,190 346,186',
            'cream_l', 'mrock', 'mrock_l', 8)
    it.put(EYRIE, '356,186')
    it.prop('deco4four', '222,62', .5)
    it.prop('deco4three', '18,186 44,176 -6,200 66,166 400,196 424,184 440,214 84,240 106,254 56,262 340,250 368,262 396,244', .8)
    it.prop('deco4three', '128,196 316,164 132,144 300,146', .5)
    it.prop('deco4one', '312,214', .45)
    it.prop('fireblobidle', '150,206', .45)
    it.put(rock('mrock'), '298,250 128,228', .9)
    it.glow('220,226', 70, 'lava_l', .3)
    return it, 'coat', {37: (9, 9), 42: (12, 7), 45: (13, 5), 51: (15, 5), 57: (16, 9)}


def village():
    it = Map((-110, -60), 1.4, (-15, 0, 465, 272))
    it.horizon(11, 150, 58)
    it.liquid(below('-60,64 100,62 300,62 500,64'), 'pool')
    island = lambda outline: it.land(outline, 'sandrock_l', 'sandrock', 9, 'moss_l', joints='sandrock', round=.55)
    island('180,76 250,70 300,86 296,116 244,126 186,108')
    island('-40,128 60,116 140,112 162,138 130,160 50,170 -40,166')
    island('256,146 320,138 396,134 420,166 380,192 280,184')
    island('110,212 176,200 214,216 196,240 124,240')
    it.road('-30,152 30,146 84,152 126,131 160,118 190,98 216,86 244,86 260,108 266,132 283,153 316,174 356,166', 'cream_l', 'sandrock_d', 'sandrock', 8)
    it.bridge('152,122 168,113 186,101', width=12)
    it.bridge('263,122 266,133 273,144', width=12)
    it.put(aqueduct(5), '-16,96', shadow=False)
    it.paint(line('pool_l', 7, 'M143,56 q5,4 5,40'), line('pool_ll', 1.2, 'M146,62 q2,10 2,20 M138,97 q10,5 20,0'))
    it.put(BELFRY, '360,160', 1.1)
    it.put(cottage('sandrock', 'rosetile', 'pool_d'), '40,136 284,94 394,178 146,226')
    it.put(cottage('sandrock', 'slate', 'pool_d'), '84,134 322,152 182,222', .8)
    sunken = [(path('slate', 'M-7,-15 H14 L21,0 H0'), 3), (path('sandrock_l', 'M-18,0 L-7,-13 L3,0'), 2.5), (stroke('slate', 3.2, 'M-19,-1 L-7,-14 L4,-1'), 1.5),
              (disc('pool_d', -7, -4.5, 2) + stroke('pool_ll', 1.4, 'M-23,1 q6,2 12,0 t12,0 t12,0 t11,0'), 0)]
    it.put(sunken, '204,166 62,214 286,232 420,108 352,88 410,244', shadow=False)
    it.put(tree('moss'), '4,136 408,156', .9)
    it.prop('deco5two', '106,232 214,236 150,160 250,176 20,186 440,200 334,250 346,256', .42, shadow=False)
    it.prop('deco5three', '198,84 238,118', .45)
    it.prop('deco5four', '296,184', .45)
    it.prop('deco5one', '64,166 122,232', .36)
    return it, 'coat', {58: (10, 8), 62: (14, 6), 67: (16, 7), 70: (17, 9)}


def castle():
    it = Map((-227, -130), 2, (-33, -40, 479, 344))
    it.horizon(13, 170, 100)
    it.land(below('-60,96 60,84 200,92 360,86 510,94'), 'kdark', rim='kdark_ll', tufts='kdark_ll')
    it.liquid('150,96 128,140 140,196 220,226 330,230 420,210 452,150 430,98 300,90', 'lava', 'brick')
    it.land('172,84 290,76 404,84 412,150 384,172 204,172 168,150', 'flag', 'brick', 26, 'flag_l', joints='flag_d', round=.3)
    it.land('-70,130 20,118 96,116 130,134 122,166 60,190 -70,196', 'knear_l', 'brick', 16, 'knear_ll', 'knear')
    it.land(below('-60,262 60,246 200,262 360,266 510,244'), 'kdark_d', rim='kdark_l', tufts='kdark_l')
    it.road('-50,176 0,172 30,146 70,162 110,143 150,136 182,132 206,111 238,128 270,111 302,128 334,111 362,116 374,98', 'cream', 'plum', 'plum_l')
    it.bridge('128,139 150,136 174,133')
    it.put(KEEP, '282,92')
    it.put(tower('brick', 46, 'plum'), '226,90 338,90')
    it.put(tower('brick', 52, 'coat_d', 14), '382,96')
    it.put(tower('brick', 30, 'plum', 9), '178,112')
    it.put([(wall('brick', 92, 13), 3), (courses('brick_d', -92, 92, -12), 0)], '294,174', shadow=False)
    it.put(tower('brick', 26, half=12), '196,176 392,176 294,180', shadow=False)
    bare = [(stroke('plum_d', 3.6, 'M0,0 L1,-14 L-2,-26') + stroke('plum_d', 2.2, 'M1,-10 L10,-18 L11,-27 M0,-16 L-10,-21 L-13,-29 M10,-18 l6,-1'), 1.5)]
    it.put(bare, '10,132 72,128 70,236 456,244 150,290 380,300 -14,250 30,320 270,330', 1.15)
    it.put(rock('brick'), '34,184 110,226 100,104 220,276 430,280 320,290 460,104')
    it.prop('skeleton', '44,136', .5)
    it.prop('batfly', '92,62 122,76', .4, shadow=False)
    it.prop('deco6four', '238,108 302,108', .36)
    it.glow('148,176 220,216 300,222 380,214 436,160', 46, 'lava_l', .3)
    return it, 'coat', {71: (10, 8), 76: (13, 7), 79: (15, 7), 83: (17, 7)}


def laboratory():
    it = Map((-242, -150), 2, (-27, -40, 485, 344))
    it.horizon(16, 150, 80)
    it.land(below('-60,84 100,84 300,84 520,84'), 'lnear_d', rim='lnear_l', joints='lnear_dd', round=0)
    it.liquid('110,196 150,160 214,178 290,204 400,214 420,260 330,296 170,290 100,250', 'gel', 'plate')
    it.pipe('-40,40 40,40 40,100', 'plate')
    it.pipe('300,52 372,52 372,20 500,20', 'plate', 10)
    it.pipe('500,236 440,236 440,270 396,270', 'rust')
    it.pipe('-40,262 60,262 60,232 116,232', 'plate', 10)
    deck = lambda outline: it.land(outline, 'plate_l', 'plate', 14, 'hazard', joints='plate', round=0)
    deck('92,66 196,66 202,114 86,114')
    deck('204,96 350,96 358,112 420,112 428,180 286,180 282,148 200,148')
    deck('-50,128 104,134 110,184 -50,184')
    it.road('-40,166 20,166 63,155 88,138 100,112 127,91 159,91 186,98 204,114 223,123 262,134 292,140 319,155 356,166 388,146', 'plate_d', 'hazard', 'hazard_l')
    it.put(vat('plate', 'slime'), '290,118', 1.35)
    it.put(vat('plate', 'gel'), '246,104 336,112', .62)
    it.put(cog('brass', 24, 0, -22) + cog('steel', 15, 33, -12), '22,128')
    it.put([(path('plate', 'M-26,1 V-30 Q0,-52 26,-30 V1'), 7), (arch('hazard', 0, 1, 30, 31), 2), (arch('ink', 0, 1, 23, 27), 0), (disc('coat_l', 0, -37, 3.4), 2)], '390,144')
    it.put(cog('plate', 18, 0, -12), '222,256 456,320 30,316', shadow=False)
    it.prop('deco7three', '104,76 184,76', .65)
    it.prop('deco7one', '232,146 20,152', .55)
    it.prop('deco7two', '94,180 82,182 412,176', .45)
    it.prop('deco7four', '452,130 470,140 450,200 14,232 -8,226', .7)
    it.prop('trap1', '300,178', .5)
    it.prop('bomber', '316,246', .6, True, False)
    it.glow('290,82', 56, 'slime_l', .3)
    it.glow('104,50 184,50', 14, 'spark_l', .6)
    return it, 'coat', {85: (9, 9), 89: (11, 7), 90: (12, 7), 95: (14, 8), 98: (17, 9)}


def sanctum():
    it = Map((-75, -30), 1.2, (-15, 0, 465, 288))
    it.horizon(18, 60, 30)
    it.land(below('-60,118 100,118 300,118 520,118'), 'marble_d', rim='marble', joints='marble_dd', round=0)
    terrace = lambda outline, high: it.land(outline, 'marble_l', 'marble', high, 'brass', joints='marble', round=0)
    terrace('130,186 316,186 336,246 110,246', 12)
    terrace('84,116 400,116 416,168 68,168', 18)
    terrace('-30,60 236,60 244,106 -30,106', 16)
    it.road('-30,92 30,92 90,84 146,76 180,78 204,95 196,114 185,134 198,152 223,153 250,162 246,186 223,211 250,230 286,224', 'coat', 'brass', 'brass_l', 9)
    for stair in ('200,106 195,116 191,124', '251,168 249,178 244,189'):
        it.bridge(stair, 'ssky', 17)
    it.put(SHRINE, '332,146', 1.05)
    it.put(COLUMN, '14,76 54,74 94,70 92,160 132,160 124,242 166,242 50,230 396,230 20,280 430,280')
    it.put([(arch('brass', 0, 1, 34, 42), 3), (arch('marble_dd', 0, 1, 25, 37), 0), (path('crystal_l', 'M0,-27 l5,9 l-5,11 l-5,-11'), 2)], '292,222')
    it.prop('deco8three', '228,76 270,142 396,162 146,206 322,242 112,140', .5)
    it.prop('deco8four', '34,74 74,72 156,140 188,206', .45)
    it.prop('deco8two', '76,222 372,216 200,280 250,280', .55)
    it.glow('228,58 270,124 396,144 146,188 322,224 112,122', 20, 'amber_l', .5)
    it.glow('332,103', 30, 'amber_ll', .35)
    it.glow('292,204', 22, 'crystal_l', .5)
    return it, 'iris', {99: (11, 5), 102: (14, 6), 105: (13, 8), 108: (15, 9), 110: (15, 12)}


def works():
    it = Map((-22, -10), 1, (0, -10, 448, 310))
    it.horizon(19, 150, 76)
    it.liquid(below('-60,80 100,78 300,78 500,80'), 'gnear')
    it.liquid('300,214 380,206 470,214 470,290 360,280 290,250', 'slime')
    it.land('-30,112 50,100 108,108 114,140 80,168 -30,176', 'sandrock_l', 'sandrock', 13, 'moss_l', joints='sandrock', round=.6)
    it.land('134,104 200,96 206,134 184,160 136,158', 'flag', 'brick', 15, 'flag_l', joints='flag_d', round=.3)
    it.land('214,92 330,84 470,96 470,190 320,198 286,176 244,172 240,142 212,138', 'rust_l', 'rust', 15, 'rust_ll', joints='rust', round=.3)
    it.land('196,160 222,146 236,160 240,184 262,206 230,226 170,224 150,200 176,182', 'grass_l', 'soil', 12, 'grass_ll', 'grass')
    it.land('20,232 70,220 110,236 84,258 30,256', 'moss_l', 'soil', 9, 'moss_ll', 'moss')
    it.road('-10,156 20,154 46,142 70,142 94,126 124,130 158,142 174,140 190,126 198,146 204,180 220,184 222,158 238,164 254,158 248,140 222,126 240,108 270,110 '
            '292,122 296,142 318,142 318,162 334,174 358,184 382,174 404,164', width=6.5)
    it.bridge('110,127 124,130 138,135', width=10)
    it.put(aqueduct(3), '6,116', .75, shadow=False)
    it.put(tower('brick', 36, 'plum'), '166,122', .9)
    it.put(tower('brick', 22), '146,118 188,110', .75)
    it.put(vat('rust', 'slime'), '382,148', 1.3)
    it.put(chimney(46), '306,104 332,112 432,128')
    it.put(cottage('rust', 'slate', 'slime_l'), '346,144', .8)
    it.pipe('408,180 424,180 424,226', 'rust', 7)
    it.put(pine('grass_d'), '172,206 186,218 44,244 64,238', .8)
    it.put(TARGET, '236,212 212,216 86,248', .8)
    it.prop('deco12one', '282,166 294,174 420,158', .42)
    it.prop('deco12three', '226,108', .45)
    it.prop('deco5two', '112,176 130,262 16,200', .4, shadow=False)
    it.glow('382,112', 48, 'slime_l', .35)
    return it, 'coat', {1: (3, 9), 5: (6, 8), 9: (10, 9), 12: (12, 8), 15: (14, 10), 16: (16, 10), 20: (14, 8), 23: (17, 7), 27: (20, 9), 30: (21, 11), 32: (24, 11)}


ZONES = {'spr_map': fields, 'spr_map2': burrows, 'spr_map3': forest, 'spr_map4': mountain, 'spr_map5': village,
         'spr_map6': castle, 'spr_map7': laboratory, 'spr_map8': sanctum, 'spr_map9': works}


def zone_map(name):
    it, dye, levels = ZONES[name]()
    it.finish()
    middles = [(16 * column + (20.5 if name == 'spr_map9' else 8.5) + it.origin[0], 16 * row + 8.5 + it.origin[1]) for column, row in levels.values()]
    for (x, y), level in zip(middles, levels):
        kit = Kit()
        frame = kit.ring(0, 0, 7, dye, 1) + kit.word(str(level), 0, .1, PEN.fitting(str(level), 10.4), edge=.6)
        (medal,), (left, top) = draw(kit.defs, [frame], scale=1, density=it.density, lines=1 / it.zoom)
        it.picture.alpha_composite(medal, (round((x + left) * it.density), round((y + top) * it.density)))
    strip.save('menus', name, [it.picture], it.origin, density=it.density)
    if name == 'spr_map2':
        lesson(it.picture, [measure * it.density for measure in middles[0]])


def lesson(picture, checkpoint, size=(366, 250), density=2):
    """The map as Zudav shows it, at half the size: the first checkpoint is ringed, and an arrow points at it."""
    kit = Kit()
    smaller = size[0] * density / picture.width
    arrow = 'M0,-20 L-17,-40 L-7,-40 L-7,-62 L7,-62 L7,-40 L17,-40Z'
    frame = [kit.mark(stroke('leather', 9, cut(3, 3, size[0] - 6, size[1] - 6, 5, 0))),
             kit.mark(f'<g transform="translate({checkpoint[0] * smaller / density},{checkpoint[1] * smaller / density})">'
                      '<circle class="ink_s" stroke-width="7" r="14"/><circle class="white_s" stroke-width="4" r="14"/>'
                      f'{stroke("ink", 4, arrow)}<path class="coat_l" d="{arrow}"/></g>')]
    (marks,), _ = draw(kit.defs, [frame], area=(0, 0, *size), scale=1, outline=False, density=density)
    shown = picture.resize((marks.width, round(picture.height * smaller)), Image.LANCZOS).crop((0, 0, *marks.size))
    strip.save('menus', 'spr_zonelesson', [Image.alpha_composite(shown, marks)], (0, 0), density=density)


def dimmer():
    kit = Kit()
    veil = kit.mark(disc('ink', 7.5, 7.5, 7.5))
    veil.see_through = .3
    pictures, _ = draw(kit.defs, [[veil]], area=(0, 0, 15, 15), scale=1, outline=False, density=6)
    strip.save('menus', 'spr_mapdim', pictures, (0, 0), density=6)


def question():
    """What the question before a warp is written on."""
    kit = Kit()
    frame = kit.strap(-165, -21, 330, 42, 'indigo', 8)
    sprite('menus', 'spr_warpstrap', kit.defs, [frame], scale=1)


if __name__ == '__main__':
    for wanted in sys.argv[1:] or ZONES:
        zone_map(wanted)
    dimmer()
    question()
