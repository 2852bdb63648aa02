"""The title screen: the game's name and the buttons that start its modes."""
import hero
import strip
import vodo
from art import sprite
from kit import Kit, moved, together
from letters import Pen

LOGO = 5                                # the game shows the logo at a fifth of its size


def lettering():
    """Red leather letters on a stitched backing, and the sword that underlines them."""
    kit, pen = Kit(), Pen(46, 13.5, 4.5, 1.06)
    letters = []
    for k, (char, lift, turn) in enumerate((('W', 2, -4), ('R', -1, 3), ('E', 1, -2), ('N', -1, 4))):
        x = pen.start('WREN'[:k], char) - pen.length('WREN') / 2
        letters.append((pen.letter(char, x, lift - pen.cap / 2), f'rotate({turn} {x + pen.width(char) / 2:.1f} 0)'))

    def layer(style, more):
        return ''.join(f'<g transform="{turn}">{pen.stroke(path, f"""class="{style}_s" """, more)}</g>' for path, turn in letters)

    place = 'transform="translate(0,27) rotate(-3)"'
    return kit, [
        kit.solid(layer('leather', 4.6), bevel=2.5),
        kit.mark(layer('cream', 2.2)),
        *[kit.solid(f'<g transform="{turn}">{pen.stroke(path, """class="coat_s" """)}</g>', bevel=5.5) for path, turn in letters],
        kit.solid(f'<g {place}><path class="steel_l" d="M-62,-5 L92,-5 L108,0 L92,5 L-62,5Z"/><path class="steel" d="M-62,.6 L105,.6 L92,5 L-62,5Z"/></g>', bevel=3),
        kit.solid(f'<g {place}><path class="leather" d="M-90,-3.4 L-66,-3.4 L-66,3.4 L-90,3.4Z"/>'
                  '<path class="brass" d="M-68,-12 C-64,-8 -64,8 -68,12 L-60,12 C-57,6 -57,-6 -60,-12Z"/><circle class="brass" cx="-94" cy="0" r="6"/></g>', bevel=3)]


def logo():
    wren = moved(hero.wren(hip=(-.5, -18.2), lean=-4, head=4, near_foot=(-6, 0, 0), far_foot=(5.4, 0, 0), near_hand=(-9, -19),
                           far_hand=(17, -38), far_elbow=-1, cape=18, tail=10, sheath=62, brows='brows_keen', mouth='shout'),
                 -91, 26.5, 1, -3)
    bear = moved(vodo.vodo(hip=(-1, -12.6), near_foot=(-8, 0, 0), far_foot=(6, 0, 0), near_hand=(-8, -12),
                           far_hand=(15, -14), far_elbow=1), 60, 9, 1.1)
    kit, letters = lettering()
    picture, (left, top) = together(LOGO, (vodo.PARTS, bear), (kit.defs, letters, (-104, -36, 220, 84)), (hero.PARTS, wren))
    strip.save('menus', 'spr_logo', [picture], (picture.width / 2, picture.height / 2), density=1)


def mode_button(name, text, symbol, dye, inlay, size=(108, 34), pen=Pen(9.4, 1.95, 1.5, 1)):
    kit = Kit()
    frame = kit.button(text, [symbol], dye, *size, pen, inlay)
    sprite('menus', name, kit.defs, [frame], scale=1)


if __name__ == '__main__':
    logo()
    mode_button('spr_startgame', 'Start', 'sword', 'coat', 'indigo', (128, 43), Pen(15, 3.3, 2.3, 1.08))
    mode_button('spr_startnewgameplus', 'New Game+', 'plus', 'indigo', 'plum')
    mode_button('spr_startsurvival', 'Survival', 'skull', 'plum', 'coat_d')
    mode_button('spr_berabutton', 'Bear Zone', 'paw', 'leather', 'moss')
    mode_button('spr_startexpansion', 'Expansion', 'compass', 'moss', 'iris')
