#include "game/enemies/bosses/shots/obj_colossusmissile.h"

#include "game/level/effects/effects.h"
#include "game/level/scenery/solids.h"
#include "game/sound.h"
#include "sprites/bosses.h"
#include "sprites/set6.h"

constexpr double flying_speed = 8;
constexpr double turn = 100;                  // degrees a frame
constexpr int min_fuel = 60, max_fuel = 120;  // frames
constexpr double parry_damage = 20;

const EnemyShotTraits missile{
    .sprite = spr_colossusmissile, .reach = 1, .parry_reach = 5, .parried_speed = 15};

obj_colossusmissile::obj_colossusmissile() : ReturnedShot(missile, Foe::colossus) {}

void obj_colossusmissile::created() {
    ReturnedShot::created();
    launch(0, flying_speed);
    play(*world, snd_rocket);
    set_alarm(fuel_out, world->random.integer(min_fuel, max_fuel));
}

void obj_colossusmissile::alarm(int which) {
    if (which == end)
        remove();
    else if (!is_parried)
        set_alarm(end, 1);
}

void obj_colossusmissile::step() {
    if (!shooter()) return set_alarm(end, 1);
    steer(turn);
    set_direction(angle);
    check_parry();
    hurt_hero();
    if (hit_shooter(parry_damage)) remove();
    if (const Solid* it = touching<Solid>(); it && it->sprite != &spr_platform6) remove();
}

void obj_colossusmissile::removed() { create<obj_bigpuff>(x, y); }
