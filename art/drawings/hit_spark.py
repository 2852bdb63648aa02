"""A white-hot splinter of light; the game colours and turns it as it flies."""
from art import face, at, sprite

if __name__ == '__main__':
    splinter = '<g id="splinter"><path class="white_ll" d="M-4,0 Q0,-1.1 3,-.7 Q4.4,0 3,.7 Q0,1.1 -4,0Z"/></g>'
    sprite('effects', 'spr_spark', splinter, [[face(('splinter', at(0, 0)))]], scale=1, outline=False)
