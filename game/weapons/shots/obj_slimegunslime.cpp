#include "game/weapons/shots/obj_slimegunslime.h"

#include "game/enemies/enemy.h"
#include "game/level/effects/effects.h"
#include "game/level/scenery/solids.h"
#include "game/state/limits.h"
#include "sprites/bosses.h"
#include "sprites/enemies.h"

constexpr double hopping_speed = 5, hop = 7;
constexpr double attacks_within = 50;  // px of the room's oldest enemy

static const ShotTraits slime = dart_traits(Attack::slime, spr_blobidle, slimegun);

static bool is_final_form() { return state.slimegunlevel >= max_level; }

obj_slimegunslime::obj_slimegunslime() : Dart(slime) { gravity = 1; }

void obj_slimegunslime::created() {
    Dart::created();
    if (is_final_form()) sprite = &spr_blobboss;
    hspeed = hopping_speed * facing;
    const double level = state.slimegunlevel;
    set_alarm(0, level <= 5 ? 60 : level <= 10 ? 90 : 120);
}

void obj_slimegunslime::step() {
    if (touching<Solid>(0, 1)) vspeed = -hop;
    if (const auto* enemy = first<Enemy>(); enemy && box().gap(enemy->box()) <= attacks_within) {
        if (sprite == &spr_blobidle) sprite = &spr_blobjump;
        if (sprite == &spr_blobboss) sprite = &spr_blobbossattack;
    }
    strike_enemies();
}

void obj_slimegunslime::removed() {
    if (is_final_form())
        create<obj_bigpuff>(x, y);
    else
        create<obj_smallpuff>(x, y);
}
