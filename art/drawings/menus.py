"""Buttons of the pause screens and dialogs."""
from art import sprite
from kit import Kit
from letters import Pen

PEN = Pen(9.2, 1.9, 1.45, 1)


def button(name, text, symbols, dye, inlay, size=(96, 31)):
    kit = Kit()
    frame = kit.button(text, symbols, dye, *size, PEN, inlay)
    sprite('menus', name, kit.defs, [frame], scale=1)


def medal(name, symbol, inlay, radius=15):
    kit = Kit()
    frame = kit.ring(0, 0, radius, inlay, 2) + [kit.symbol(symbol, 0, 0, radius / 13)]
    sprite('menus', name, kit.defs, [frame], scale=1)


if __name__ == '__main__':
    button('spr_inventorybutton', 'Inventory', ['bag'], 'leather', 'iris')
    button('spr_mapmenu', 'Map', ['map'], 'moss', 'iris')
    button('spr_optionsbutton', 'Options', ['gear'], 'indigo', 'plum')
    button('spr_statsbutton', 'Stats', ['medal'], 'plum', 'indigo')
    button('spr_backtogame', 'Resume', ['play'], 'coat', 'indigo')
    button('spr_backtotitle', 'Quit', ['door'], 'fur', 'ink_l')

    for name, text, symbols in (('sounds', 'Sound', ['sound', 'waves']), ('music', 'Music', ['note'])):
        button(f'spr_{name}on', text, symbols, 'moss', 'iris')
        button(f'spr_{name}off', text, [symbols[0], 'off'], 'fur', 'ink_l')
    button('spr_restoredata', 'Erase', ['eraser'], 'leather', 'ink_l')

    button('spr_yesbutton', 'Yes', ['yes'], 'moss', 'ink_l', size=(78, 28))
    button('spr_nobutton', 'No', ['no'], 'coat', 'ink_l', size=(78, 28))
    button('spr_eraseyesbutton', 'Yes', ['eraser'], 'coat', 'ink_l', size=(78, 28))

    medal('spr_backbutton', 'back', 'leather')
    medal('spr_nextpage', 'next', 'indigo')
    button('spr_foodbutton', 'Food', ['meat'], 'moss', 'iris', size=(86, 32))
    button('spr_modsbutton', 'Mods', ['flask'], 'plum', 'indigo', size=(86, 32))
