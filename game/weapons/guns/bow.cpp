#include "game/player/obj_player.h"
#include "game/sound.h"
#include "game/weapons/firing.h"
#include "game/weapons/held_gun.h"
#include "game/weapons/shots/obj_bowarrow.h"

namespace {

struct Shot {
    Grip::Place from;
    double scale;
    std::vector<double> fan;
};
const Shot shots[] = {
    // by the bow's form
    {{24, 15, Point{-10, 15}}, 0.8, {0}},
    {{24, 15, Point{-10, 15}}, 1, {-1, 0.5}},
    {{24, 15, Point{-10, 14}}, 0.8, {-1, 0, 1}},
    {{24, 15, Point{-10, 15}}, 0.8, {-2, -1, 0, 1}},
};

void fire(obj_player& hero) {
    const Shot& shot = shots[form_of(bow)];
    const Point at = shot.from.at(hero);
    for (const double fan : shot.fan) {
        auto& arrow = hero.create<obj_bowarrow>(at.x, at.y);
        arrow.xscale = arrow.yscale = arrow.big ? HeroShot::charge_factor : shot.scale;
        arrow.fan = fan;
    }
    play(*hero.world, snd_sword);
    show_shot(hero);
}

const FireHandler handler{bow, fire};
const Grip first_grip{{9, 19}, {7, 19}}, grip{{9, 18}, {7, 18}};
const HeldGun held{bow, {first_grip, grip, grip, grip}};

}  // namespace
