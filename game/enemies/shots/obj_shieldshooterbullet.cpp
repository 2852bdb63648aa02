#include "game/enemies/shots/obj_shieldshooterbullet.h"

#include "game/enemies/enemy.h"
#include "game/level/effects/effects.h"
#include "sprites/enemies.h"

constexpr double parry_damage = 50;

const EnemyShotTraits bullet{.sprite = spr_shieldshooterbullet, .parry_reach = 3};

obj_shieldshooterbullet::obj_shieldshooterbullet() : ReturnedShot(bullet, Foe::shield_shooter) {}

void obj_shieldshooterbullet::step() {
    end_at_walls();
    angle = direction();
    check_parry();
    hurt_hero();
    if (hit_shooter(parry_damage)) set_alarm(end, 1);
    end_outside_room(0);
}

void obj_shieldshooterbullet::parried() {
    if (const Enemy* it = shooter()) fly_at(*it, traits.parried_speed);
}

void obj_shieldshooterbullet::alarm(int) {
    create<obj_smallpuff>(x, y);
    remove();
}
