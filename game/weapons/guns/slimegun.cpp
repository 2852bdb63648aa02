#include "game/player/obj_player.h"
#include "game/sound.h"
#include "game/weapons/firing.h"
#include "game/weapons/held_gun.h"
#include "game/weapons/shots/obj_slimegunslime.h"

namespace {

struct Shot {
    Grip::Place from;
    double scale, charged_scale = HeroShot::charge_factor;
};
constexpr Shot shots[] = {
    // by the gun's form
    {{30, 15}, 0.4},
    {{30, 15}, 0.8},
    {{40, 15, Point{-40, 14}}, 1},
    {{40, 15}, 0.3, 0.6},  // of the giant blob's picture
};

void fire(obj_player& hero) {
    const Shot& shot = shots[form_of(slimegun)];
    const Point at = shot.from.at(hero);
    auto& slime = hero.create<obj_slimegunslime>(at.x, at.y);
    slime.yscale = slime.big ? shot.charged_scale : shot.scale;
    slime.xscale = slime.yscale * hero.facing;
    play(*hero.world, snd_spiderjump);
    show_shot(hero);
}

const FireHandler handler{slimegun, fire};
const Grip first_grip{{22, 19}, {20, 19}}, grip{{22, 18}, {20, 18}};
const HeldGun held{slimegun, {first_grip, grip, grip, grip}};

}  // namespace
