"""Dadoza's store: his shelf, the goods that are found nowhere else, and what the rows of weapon mods are made of."""
import food
import menus
from art import sprite
from kit import Kit, cut
from letters import Pen


def picture(name, draw, frames=(None,), family='menus', **more):
    """draw(kit), or draw(kit, frame) for each of several."""
    kit = Kit()
    drawn = [draw(kit) if it is None else draw(kit, it) for it in frames]
    sprite(family, name, kit.defs, drawn, scale=1, **more)


def path(dye, outline, x=0, y=0, size=1):
    return f'<path class="{dye}" transform="translate({x},{y}) scale({size})" d="{outline}"/>'


HEART = 'M0,9 C-4,6 -10,2 -10,-3.4 C-10,-9.6 -2.4,-10.4 0,-5 C2.4,-10.4 10,-9.6 10,-3.4 C10,2 4,6 0,9Z'
BOLT = 'M1.6,-8.6 L-5.6,1.2 L-1.2,1.2 L-2.6,8.6 L5.6,-2.2 L1,-2.2 L4.4,-8.6Z'
STAR = 'M0,-3 L.9,-.9 L3,0 L.9,.9 L0,3 L-.9,.9 L-3,0 L-.9,-.9Z'


def regeneration(kit):
    """A heart in a flower pot: it grows back."""
    leaf = 'M0,0 C2,-5 8,-6 11,-4.6 C10,0 5,2.2 0,0Z'
    return [kit.solid(path('grass', 'M-1.2,0 H1.2 V10 H-1.2Z'), bevel=1),
            kit.solid(path('grass_l', leaf, .6, 6.4) + f'<g transform="scale(-1,1)">{path("grass_l", leaf, .6, 7.4, .85)}</g>', bevel=2),
            kit.solid(path('bear', 'M-6,11 H6 L4.6,17.6 H-4.6Z'), bevel=2.4),
            kit.solid(path('bear_l', 'M-7.4,8.8 H7.4 V12.2 H-7.4Z'), bevel=1.4),
            kit.solid(path('coat', HEART, 0, -7.6, 1.1), bevel=5),
            kit.mark(path('coat_ll', 'M-8,-11 C-8,-14.4 -5,-15.4 -3.2,-13.8 C-5.4,-13.6 -6.6,-12.6 -6.6,-10.2Z')),
            kit.solid(path('cream_l', STAR, 14, -13) + path('cream_l', STAR, -14, -2, .8), bevel=1)]


def quick_charge(kit):
    """A stopwatch with a lightning bolt for a hand."""
    ticks = ''.join(f'<path class="spark_l_s" stroke-width="1.1" transform="rotate({angle} 0 2)" d="M0,-8 V-6.4"/>'
                    for angle in range(0, 360, 45))
    return ([kit.solid(path('brass', 'M-2,-15 H2 V-10 H-2Z') + '<path class="brass" transform="rotate(42 0 2)" d="M-2,-15 H2 V-10 H-2Z"/>', bevel=1.2),
             kit.solid(path('brass_l', cut(-4.4, -17.4, 8.8, 3.6, 1.4, 0)), bevel=1.4)]
            + kit.ring(0, 2, 14, 'indigo', 2.6) + [kit.mark(ticks), kit.solid(path('amber_l', BOLT, .2, 2, 1.05), bevel=1.6)])


def coin_stack(kit, x, y, count, size=1):
    coin = 'M-7,0 C-7,-3.6 7,-3.6 7,0 V2.4 C7,6 -7,6 -7,2.4Z'
    top = 'M-5.6,0 C-5.6,-2.5 5.6,-2.5 5.6,0 C5.6,2.5 -5.6,2.5 -5.6,0Z'
    lean = (0, .7, -.5, .5, -.3, .6, 0)
    volumes = [kit.solid(path('brass', coin, x + lean[k] * size, y - 3.2 * k * size, size), bevel=1.6 * size) for k in range(count)]
    return volumes + [kit.mark(path('brass_l', top, x + lean[count - 1] * size, y - 3.2 * (count - 1) * size, size))]


def coin_multiplier(kit):
    return (coin_stack(kit, -1, 5, 7) + coin_stack(kit, -10, 10, 4) + kit.ring(8, 6, 10, 'coat', 1.5)
            + kit.word('x2', 8, 6, Pen(8.6, 1.9, .9, 1)) + [kit.solid(path('cream_l', STAR, 11, -12), bevel=1)])


def bottle(kit, x, y, dye, outline):
    return [kit.solid(path('bear_l', 'M-1.3,-14.4 H1.3 V-11 H-1.3Z', x, y), bevel=.8),
            kit.solid(path(dye, outline, x, y), bevel=2.6),
            kit.mark(path(f'{dye}_ll', 'M-2.6,-2 V-5.6 L-1.6,-6.6 V-2Z', x, y))]


def shelf(kit):
    """Behind him in the booth. The middle of the lower board stays free for his head."""
    def dish(name, x, y, size):
        return name(kit=kit, place=f'translate({x},{y})', size=size)

    boards = ''.join(path('leather_dd', f'M{x},-2 h.8 V80 h-.8Z') for x in range(22, 86, 13))
    shadows = path('leather_dd', 'M10,25 H86 V28 H10Z M10,47 H86 V50 H10Z M10,-2 H86 V5 H10Z')
    flask = 'M-1.8,-12 H1.8 V-8.4 C7,-6 5.6,0 3,0 H-3 C-5.6,0 -7,-6 -1.8,-8.4Z'
    slim = 'M-1.7,-12 H1.7 V-9 L3.8,-7 V0 H-3.8 V-7 L-1.7,-9Z'
    frame = [kit.solid(path('leather', 'M6,80 V-6 H90 V80Z'), bevel=2),
             kit.mark(path('leather_d', 'M10,80 V-2 H86 V80Z') + boards + shadows)]
    frame += bottle(kit, 16, 22, 'venom', flask) + bottle(kit, 26, 22, 'ice', slim) + bottle(kit, 36, 22, 'amber', flask)
    frame += bottle(kit, 46, 22, 'coat', slim) + dish(food.beef, 60, 16.6, .66) + dish(food.hamsandwich, 77, 16.6, .66)
    frame += dish(food.glassofmilk, 15.6, 37.4, .62) + dish(food.orangeslice, 27, 40.6, .56)
    frame += dish(food.chickenleg, 78, 36.4, .62) + coin_stack(kit, 69, 41.6, 3, .55)
    frame += [kit.solid(path('leather_l', f'M8,{y} H88 v3.4 H8Z'), bevel=1.4) for y in (22, 44)]
    return frame


def board(kit):
    """64 pixels of the long shelf over the goods, from its top left corner."""
    return [kit.solid(path('leather_l', 'M-20,0 H84 V5.4 H-20Z'), bevel=2),
            kit.mark('<path class="leather_s" stroke-width=".5" d="M6,2.2 H24 M30,3.6 H52"/>'), kit.rivet(58, 2.7, 1)]


def switch_badge(kit, symbol):
    if symbol == 'yes':
        return kit.ring(0, 0, 6.4, 'moss_d', 1) + [kit.symbol('yes', 0, 0, .55)]
    return [kit.solid('<path class="steel_l_s" stroke-width="1.6" d="M-3,0 V-3 C-3,-7.4 3,-7.4 3,-3 V0"/>', bevel=.8),
            kit.solid(path('brass', cut(-5, -1.6, 10, 7.6, 1.6, 0)), bevel=1.8),
            kit.mark('<circle class="ink" cx="0" cy="1.4" r="1.2"/>' + path('ink', 'M-.5,1.4 H.5 L.8,4.4 H-.8Z'))]


def switch_socket(kit, lit):
    """A ring that shows round a switch, however dark the game tints the switch."""
    dye, radius = ('slime_l', 17) if lit else ('fur_l', 15.2)
    return [kit.solid(f'<circle class="{dye}" cx="0" cy="0" r="{radius}"/>', bevel=2, gain=.5)]


if __name__ == '__main__':
    for name, draw in ('regeneration', regeneration), ('quickcharge', quick_charge), ('coinmultiplier', coin_multiplier):
        picture(f'spr_{name}', draw, large=2)
    picture('spr_dadozasstoreback', shelf, family='level', box=(24, 20, 72, 80), area=(-4, -22, 104, 103))
    picture('spr_storeboard', board, area=(0, -1, 64, 8))
    picture('spr_pricetag', lambda kit: kit.strap(-26, -7, 52, 13, 'plum', 4, stitched=False))
    picture('spr_storestep', lambda kit, dye: [kit.solid(f'<circle class="{dye}" cx="0" cy="0" r="2.4"/>', bevel=1.6)],
            frames=('ink_l', 'slime_l'), speed=0)
    picture('spr_dialogback', lambda kit: kit.button('Back', ['back'], 'leather', 78, 28, menus.PEN))
    picture('spr_weaponlabel', lambda kit: kit.strap(-62, -12.5, 160, 24, 'indigo', 5))
    picture('spr_modsocket', switch_socket, frames=(False, True), speed=0)
    picture('spr_modbadge', switch_badge, frames=('lock', 'yes'), speed=0)
