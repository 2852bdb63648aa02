#include "game/enemies/shots/obj_minicolossusmissile.h"

#include "game/level/effects/effects.h"
#include "sprites/enemies.h"

constexpr double rising_speed = 2, hunting_speed = 5;
constexpr int rise_frames = 30, life = 150;

const EnemyShotTraits missile{.sprite = spr_minicolossusmissile};
const ParryDamage parry_damage{10, {{Foes{Foe::small_blob} + bosses_from_the_eagle_on, 1}}};

obj_minicolossusmissile::obj_minicolossusmissile() : RedirectedShot(missile, parry_damage) {}

void obj_minicolossusmissile::created() {
    vspeed = -rising_speed;
    set_alarm(turn, rise_frames);
    set_alarm(end, life);
}

void obj_minicolossusmissile::alarm(int which) {
    if (which == turn)
        hunting_ = true;
    else
        remove();
}

void obj_minicolossusmissile::step() {
    if (!is_parried) {
        if (hunting_) fly_at_hero(hunting_speed);
        end_at_walls();
        hurt_hero();
        check_parry();
    }
    angle = direction();
    hurt_enemies();
}

void obj_minicolossusmissile::removed() { create<obj_bigpuff>(x, y); }
