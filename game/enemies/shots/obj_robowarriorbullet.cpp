#include "game/enemies/shots/obj_robowarriorbullet.h"

#include "sprites/effects.h"
#include "sprites/enemies.h"

constexpr int explosion_frames = 11;

const EnemyShotTraits shell{.sprite = spr_robowarriorbullet, .blow = {.hearts = 2}};

obj_robowarriorbullet::obj_robowarriorbullet()
    : EnemyRocket(shell, spr_bigexplosion, explosion_frames) {}

void obj_robowarriorbullet::step() {
    fly({hspeed, vspeed});
    if (const obj_player* hero = hero_in_reach(); hero && !spent && !hero->is_safe()) hurt_hero();
}

void obj_robowarriorbullet::explode() {
    EnemyRocket::explode();
    vspeed = 0;
}
