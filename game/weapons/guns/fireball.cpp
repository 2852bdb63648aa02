// The web shooters. She wears them on her wrists: nothing shows in her hands.
#include "game/player/obj_player.h"
#include "game/sound.h"
#include "game/weapons/firing.h"
#include "game/weapons/held_gun.h"
#include "game/weapons/shots/obj_fireballplayer.h"

namespace {

struct Shot {
    Grip::Place from;
    double scale = 1;
};
constexpr Shot shots[] = {
    // by their form
    {{10, 15}, 0.8},
    {{10, 15}},
    {{5, 15, Point{-5, 14}}},
    {{0, 15}},
};

void fire(obj_player& hero) {
    const Shot& shot = shots[form_of(fireball)];
    const Point at = shot.from.at(hero);
    auto& web = hero.create<obj_fireballplayer>(at.x, at.y);
    web.xscale = web.yscale = web.big ? HeroShot::charge_factor : shot.scale;
    hero.throwingboomerang = true;
    play(*hero.world, snd_sword);
    show_shot(hero);
}

const FireHandler handler{fireball, fire};

}  // namespace
