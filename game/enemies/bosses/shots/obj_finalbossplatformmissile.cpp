#include "game/enemies/bosses/shots/obj_finalbossplatformmissile.h"

#include "game/level/effects/effects.h"
#include "game/level/scenery/solids.h"
#include "sprites/bosses.h"

constexpr double flying_speed = 2, size = 3;
constexpr double blast_radius = 64;  // px; within it, the explosion takes one more plank

const EnemyShotTraits wrecker{.sprite = spr_finalbossplatformmissile};

obj_finalbossplatformmissile::obj_finalbossplatformmissile() : EnemyShot(wrecker) {
    xscale = yscale = size;
}

void obj_finalbossplatformmissile::created() {
    const auto* plank = nearest<obj_platform>();
    if (!plank) return remove();
    fly_at(*plank, flying_speed);
    angle = direction();
}

void obj_finalbossplatformmissile::step() {
    if (auto* plank = touching<obj_platform>()) {
        plank->remove();
        remove();
    }
    if (!first<obj_platform>()) remove();
    end_outside_room();
}

void obj_finalbossplatformmissile::removed() {
    create<obj_bigpuff>(x, y);
    auto* plank = nearest<obj_platform>();
    if (!plank || box().gap(plank->box()) > blast_radius) return;
    const Box wreck = plank->box();
    create<obj_smallpuff>(wreck.centre().x, wreck.top);
    plank->remove();
}
