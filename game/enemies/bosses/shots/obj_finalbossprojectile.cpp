#include "game/enemies/bosses/shots/obj_finalbossprojectile.h"

#include "game/heading.h"
#include "game/level/effects/effects.h"
#include "sprites/bosses.h"

constexpr int min_speed = 5, max_speed = 7;
constexpr double turn = 10;  // degrees a frame
constexpr int rise_frames = 20;
constexpr double parry_damage = 50;

const EnemyShotTraits seeker{
    .sprite = spr_finalbossprojectile, .reach = 1, .parry_reach = 5, .parried_speed = 15};

obj_finalbossprojectile::obj_finalbossprojectile() : ReturnedShot(seeker, Foe::villain) {
    angle = straight_up;
}

void obj_finalbossprojectile::created() {
    ReturnedShot::created();
    launch(straight_up, world->random.integer(min_speed, max_speed));
    set_alarm(lock_on, rise_frames);
}

void obj_finalbossprojectile::step() {
    if (!shooter()) return;
    if (locked_on_ || is_parried) steer(turn);
    if (locked_on_) set_direction(angle);
    hurt_hero();
    check_parry();
    if (hit_shooter(parry_damage)) remove();
}

void obj_finalbossprojectile::removed() { create<obj_bigpuff>(x, y); }
