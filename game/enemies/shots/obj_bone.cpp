#include "game/enemies/shots/obj_bone.h"

#include "game/level/scenery/solids.h"
#include "sprites/enemies.h"

constexpr double flying_speed = 6;
constexpr double spin = 40;  // degrees a frame
constexpr double wall_reach = 1;

const EnemyShotTraits bone{.sprite = spr_bone, .parry_reach = 3};
const ParryDamage parry_damage{1, {{{Foe::skeleton}, 10}}};

obj_bone::obj_bone() : RedirectedShot(bone, parry_damage) {}

void obj_bone::created() { fly_at_hero(flying_speed); }

void obj_bone::step() {
    angle -= spin;
    if (gap<Solid>() <= wall_reach) remove();
    check_parry();
    hurt_hero();
    hurt_enemies();
    end_outside_room();
}
