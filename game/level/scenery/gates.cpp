#include "game/depths.h"
#include "game/level/effects/effects.h"
#include "game/level/scenery/scenery.h"
#include "game/level/scenery/solids.h"
#include "game/sound.h"
#include "sprites/level.h"

constexpr Point quarters[] = {{0, 0}, {16, 0}, {0, 16}, {16, 16}};

static const Named<obj_gate1, obj_gate2, obj_gate3> named;

obj_gate1::obj_gate1() : Gate(spr_gate1, snd_bombwall) {}
obj_gate2::obj_gate2() : Gate(spr_gate2, snd_bladewall) {}
obj_gate3::obj_gate3() : Gate(spr_gate3, snd_laserwall) {}

Gate::Gate(const Sprite& picture, const Sound& breaking) : breaking_(breaking) {
    become_scenery(*this, whole_cell, depths::ground);
    sprite = &picture;
}

void Gate::removed() {
    for (const Point at : quarters) create<obj_decoparts>(x + at.x, y + at.y).source = sprite;
    play_unless_playing(*world, breaking_);
}
