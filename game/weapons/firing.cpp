#include "game/weapons/firing.h"

#include "game/player/obj_player.h"
#include "game/weapons/charge_shot.h"

#include <algorithm>

constexpr int firing_pose = 5, throwing_pose = 4;  // frames

static std::array<FireHandler::Function, weapon_count>& handlers() {
    static std::array<FireHandler::Function, weapon_count> all{};
    return all;
}

FireHandler::FireHandler(Weapon weapon, Function function) { handlers()[weapon] = function; }

void fire_weapon(obj_player& hero) {
    for (int weapon = 0; weapon < weapon_count; ++weapon)
        if (weapons[weapon].equipped == 1) handlers()[weapon](hero);
    if (state.assaultrifle != 1 && state.flamethrower != 1 && charge_shot_ready(*hero.world))
        state.chargecount = 0;
}

bool fires_now(obj_player& hero, std::span<const int> phases) {
    if (!std::ranges::count(phases, hero.fireassault)) return false;
    hero.shot_buffer = 0;
    return true;
}

void show_shot(obj_player& hero) {
    state.firing = 1;
    hero.set_alarm(obj_player::shot_end, firing_pose);
}

void show_throw(obj_player& hero, const Sprite& pose) {
    hero.throwing = &pose;
    hero.set_alarm(obj_player::throw_end, throwing_pose);
}
