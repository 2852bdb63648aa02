"""What Wren holds up on the card when she finds something that isn't a weapon: a medal with a symbol."""
from art import sprite
from kit import Kit
from shapes import bar, disc, feather, line, path, star

WING = ''.join(feather('white', -1, 0, turn, long, 2.2) for turn, long in ((-175, 7), (-150, 8.6), (-122, 8.6)))

MEDALS = {   # the inlay, and the symbols on it from back to front
    'strength': ('coat_d', [path('skin', 'M-8,6.6 L-8,0 C-6,-3 -1,-2.6 .6,1 L2.4,-2.6 C-1,-2.4 -2,-4.4 -1,-6.6 C0,-9 5,-9 6,-6.4 '
                                         'C7.6,-2 9,3 7.4,5.6 C4,8 -3,7.6 -8,6.6Z') + line('skin_dd', .6, 'M.6,1 Q1.4,2.4 1,3.4'),
                            bar('leather', 1.6, -3.2, 7.8, -.8, .6) + bar('coat_l', -9, -1.2, -6, 7.4, .8)]),
    'power': ('plum', [star('amber', 0, 0, 8, 9.4, 4.6), 'sword']),
    'jump': ('indigo', [line('azure_l', 2.6, f'M-5.4,{y + 3.6} L0,{y} L5.4,{y + 3.6}') for y in (3, -2.2, -7.4)]),
    'roll': ('moss', [line('cream_l', 2.4, 'M0,.6 C-2,-2 -4.4,2 -1,3.8 C4,5.6 6,-2 1.6,-4.6 C-4,-7.6 -9,-1 -6.4,4') +
                      path('cream_l', 'M-9.4,4 L-3.4,2 L-4,8.4Z')]),
    'wings': ('iris', [f'<g transform="translate(0,2) scale({side},1)">{WING}</g>' for side in (1, -1)] +
              [line('azure_l', 1.8, 'M-7,5.4 Q-4.6,2.6 -2.4,5.2 Q0,7.6 2.4,5.2 Q4.6,2.6 7,5.4')]),
    'button': ('ash', [disc('coat', 0, .4, 5.8), bar('hazard', -8, 2, 8, 6.6, 1),
                       line('amber_l', 1.2, 'M0,-7.2 L0,-9 M-5.4,-5.2 L-6.6,-6.6 M5.4,-5.2 L6.6,-6.6')]),
    'wave': ('indigo', [line('azure', 1.3, 'M-8,0 L-1,0 M-7,-3.6 L-3,-3.6 M-7,3.6 L-3,3.6'),
                        path('azure_l', 'M-3,-8.6 Q7.4,-6 7.4,0 Q7.4,6 -3,8.6 Q2.4,4.4 2.4,0 Q2.4,-4.4 -3,-8.6Z')]),
}

if __name__ == '__main__':
    for name, (inlay, symbols) in MEDALS.items():
        kit = Kit()
        frame = kit.ring(0, 0, 13, inlay) + [kit.symbol(symbol, 0, 0) for symbol in symbols]
        sprite('cards', 'spr_found' + name, kit.defs, [frame], scale=1, density=12, lines=.7)
