#include "game/enemies/shots/obj_enemybullet2.h"

#include "sprites/enemies.h"

constexpr double flying_speed = 12, aim_below = 16;
constexpr int life = 60;  // frames

const EnemyShotTraits bullet{
    .sprite = spr_enemybullet2, .blow = {.safe_frames = 12}, .parry_reach = 3};
const ParryDamage parry_damage{
    10, {{{Foe::blob}, 10, 1}, {Foes{Foe::web_spider} + bosses_from_the_eagle_on, 1}}};

obj_enemybullet2::obj_enemybullet2() : RedirectedShot(bullet, parry_damage) {}

void obj_enemybullet2::created() {
    fly_at_hero(flying_speed, aim_below);
    set_alarm(end, life);
}

void obj_enemybullet2::step() {
    angle = direction();
    end_at_walls();
    check_parry();
    hurt_hero();
    hurt_enemies();
}
