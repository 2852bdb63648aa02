#include "game/level/pickups/drops.h"

#include "game/depths.h"
#include "game/heading.h"
#include "game/level/effects/popups.h"
#include "game/level/rooms/sleeping.h"
#include "game/level/scenery/solids.h"
#include "game/player/obj_player.h"
#include "game/sound.h"
#include "sprites/hud.h"
#include "sprites/pickups.h"

#include <string>

static const Named<obj_gem, obj_health> named;

constexpr double fall_gravity = 0.6, slowing = 0.3;
constexpr double flying_off = 5;
constexpr double heart_reach = 5;

namespace {

// The directions in which drops fly off, as the state holds them.
template <int count> struct Directions {
    std::array<double*, count> all;
    explicit Directions(const std::string& name) {
        for (int i = 0; i < count; ++i)
            all[i] = find_value(i ? name + std::to_string(i + 1) : name);
    }
    double operator[](int number) const {
        const double direction = *all[static_cast<std::size_t>(number - 1)];
        return direction ? direction : straight_up;  // none has been chosen yet
    }
};
const Directions<25> coin_directions{"coinspread"};
const Directions<5> orb_directions{"xpspread"};

}  // namespace

void pick_new_drop_directions(Random& random) {
    for (double* direction : coin_directions.all) *direction = random.real(1, 180);
    for (double* direction : orb_directions.all) *direction = random.real(1, 180);
}

Drop::Drop(const Sprite& shown) {
    sprite = &shown;
    depth = depths::loot;
    friction = slowing;
}

void Drop::created() {
    rests_from_ = y;
    // A drop that appears inside a roof must first fall out of it.
    each_touching<Solid>([&](const Solid& roof) {
        rests_from_ = std::max(rests_from_, roof.box().bottom + y - box().top);
    });
}

void Drop::fly_off(int number) { launch(coin_directions[number], flying_off); }

void Drop::step() {
    if (touching<obj_watersurface>()) return remove();
    gravity = fall_gravity;
    const double sunk = sunk_into<Solid>(*this);
    // A plank holds only what falls onto it.
    const bool falls_past_plank = vspeed > 0 && !sunk && touching<obj_platform>();
    if (y >= rests_from_ && touching<Solid>(0, 1) && !falls_past_plank) {
        if (sunk) hspeed = 0;
        y -= sunk;
        rests_from_ = std::min(rests_from_, y);  // or it would sink again at once, and tremble
        vspeed = gravity = 0;
    }
    if (hspeed != 0 && touching<Solid>(hspeed, 0)) hspeed = 0;
}

obj_silvercoin::obj_silvercoin() : Drop(spr_silvercoin) {
    sleeps_beyond = sleeping_distance::coins;
}

obj_gem::obj_gem() : Drop(spr_gem) { sleeps_beyond = sleeping_distance::coins; }

obj_XPorb::obj_XPorb() : Drop(spr_XP) {}

void obj_XPorb::fly_off(int number) { launch(orb_directions[number], flying_off); }

void obj_XPorb::collect() {
    ++state.experience;
    restart_sound(*world, snd_coin);
}

obj_health::obj_health() : Drop(spr_health) {}

void obj_health::step() {
    Drop::step();
    const auto* hero = first<obj_player>();
    if (!hero || hero->is_out_of_play()) return;
    if (awake() && vspeed > -1 && gap<obj_player>() <= heart_reach) {
        if (state.health < state.maxhp) collect();
        remove();
    }
}

void obj_health::collect() {
    play(*world, snd_health);
    const auto* hero = first<obj_player>();
    if (!hero || state.health >= state.maxhp) return;
    ++state.health;
    create<obj_heartregen>(hero->x, hero->y);
}
