#include "game/player/obj_player.h"
#include "game/sound.h"
#include "game/weapons/firing.h"
#include "game/weapons/held_gun.h"
#include "game/weapons/shots/obj_spikegunspike.h"

namespace {

struct Shot {
    Point from;  // from the hero's origin
    double length;
};
constexpr Shot shots[] = {
    // by the gun's form
    {{0, 13}, 1}, {{0, 10}, 1}, {{16, 10}, 2}, {{16, 10}, 2}, {{0, 9}, 2}, {{0, 9}, 3}, {{0, 9}, 3},
};

void fire(obj_player& hero) {
    const auto [from, length] = shots[form_of(spikegun)];
    auto& spike = hero.create<obj_spikegunspike>(hero.x + from.x * hero.facing, hero.y + from.y);
    if (!spike.big) spike.xscale = length * hero.facing;
    play(*hero.world, snd_bombgun);
    show_shot(hero);
}

const FireHandler handler{spikegun, fire};
const Grip first_grip{{1, 19}, {0, 19}}, grip{{1, 18}, {0, 18}};
const HeldGun held{spikegun, {first_grip, grip, grip, grip, grip, grip, grip}};

}  // namespace
