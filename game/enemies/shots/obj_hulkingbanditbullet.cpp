#include "game/enemies/shots/obj_hulkingbanditbullet.h"

#include "sprites/effects.h"
#include "sprites/enemies.h"

constexpr int explosion_frames = 10;

const EnemyShotTraits shell{.sprite = spr_enemyrocket,
                            .blow = {.hearts = 2, .safe_frames = 20, .red_frames = 5}};

obj_hulkingbanditbullet::obj_hulkingbanditbullet()
    : EnemyRocket(shell, spr_bigpuff, explosion_frames) {}

void obj_hulkingbanditbullet::step() {
    fly({0, 0});
    if (!spent) hurt_hero();
}
