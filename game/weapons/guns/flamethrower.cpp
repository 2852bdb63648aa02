#include "game/player/obj_player.h"
#include "game/sound.h"
#include "game/weapons/firing.h"
#include "game/weapons/held_gun.h"
#include "game/weapons/shots/obj_flame.h"

namespace {

constexpr int phases[] = {1, 5};

struct Puff {
    Grip::Place from;
    double scale = 1;
    std::optional<double> vspeed{};  // without one it rises
};
const std::vector<Puff> puffs[] = {
    // by the flamethrower's form
    {{{20, 21}}},
    {{{22, 20}}},
    {{{26, 19}}},
    {{{28, 20}}},
    {{{30, 20}}},
    {{{28, 20}}},
    {{{26, 20}, 0.4}, {{26, 26}, 0.4, 2}},
};

void fire(obj_player& hero) {
    if (!fires_now(hero, phases)) return;
    for (const Puff& it : puffs[form_of(flamethrower)]) {
        const Point at = it.from.at(hero);
        auto& flame = hero.create<obj_flame>(at.x, at.y);
        flame.xscale = flame.yscale = it.scale;
        flame.vspeed = it.vspeed.value_or(flame.vspeed);
    }
    play(*hero.world, snd_flamethrower);
    show_shot(hero);
}

const FireHandler handler{flamethrower, fire};
const HeldGun held{flamethrower, std::vector<Grip>(7, {{15, 19}, {13, 19}})};

}  // namespace
