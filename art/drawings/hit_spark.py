"""A splinter of light that flies off a hit; the game points it the way it flies and lets it shrink."""
from art import at, face, sprite

if __name__ == '__main__':
    splinter = '<g id="splinter"><path class="white_ll" d="M-9,0 Q1,-2.5 4.6,-2 Q7,0 4.6,2 Q1,2.5 -9,0Z"/></g>'
    sprite('effects', 'spr_spark', splinter, [[face(('splinter', at(0, 0)))]], scale=1)
