#include "game/enemies/bosses/shots/obj_fireprojectile.h"

#include "game/enemies/enemy.h"
#include "game/heading.h"
#include "game/level/effects/effects.h"
#include "game/level/scenery/solids.h"
#include "sprites/bosses.h"

constexpr double flying_speed = 8;
constexpr double highest_throw = 160, lowest_throw = 225;  // degrees

const EnemyShotTraits fire_ball{.sprite = spr_fireprojectile,
                                .reach = 1,
                                .blow = {.safe_frames = 14},
                                .parry_reach = 3,
                                .parried_speed = 15};
const ParryDamage parry_damage{1, {{prototypes, 0}, {{Foe::eagle}, 10, 0}}};

obj_fireprojectile::obj_fireprojectile() : RedirectedShot(fire_ball, parry_damage) {}

void obj_fireprojectile::throw_from_perch() {
    angle = world->random.real(highest_throw, lowest_throw);
    launch(angle, flying_speed);
}

void obj_fireprojectile::drop() {
    angle = straight_down;
    launch(angle, flying_speed);
}

void obj_fireprojectile::step() {
    angle = direction();
    if (!is_parried && touching<Solid>()) {
        create<obj_bulletspark>(x, y);
        remove();
    }
    if (const obj_player* hero = hero_in_reach(); hero && !hero->is_safe()) hurt_hero();
    check_parry();
    hurt_enemies();
    end_outside_room();
}

void obj_fireprojectile::show_strike(const Enemy& enemy) {
    if (enemy.is(Foe::eagle))
        create<obj_bigpuff>(x, y);
    else
        create<obj_smallpuff>(x, y);
}
