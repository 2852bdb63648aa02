#include "game/survival/rewards.h"

#include "game/depths.h"
#include "game/heading.h"
#include "game/level/pickups/drops.h"
#include "sprites/effects.h"

constexpr int gem_every = 10;  // frames
constexpr double gem_speed = 8;
constexpr double spread = 10;         // degrees
constexpr double brightening = 0.04;  // of the shaft, each frame

void obj_gemspawner::created() { set_alarm(throw_gem, gem_every); }

void obj_gemspawner::alarm(int which) {
    if (which == run_dry) return remove();
    create<obj_gem>(x, y).launch(straight_up + world->random.real(-spread, spread), gem_speed);
    set_alarm(throw_gem, gem_every);
}

obj_lightshaft::obj_lightshaft() {
    sprite = &spr_lightshaft;
    depth = depths::door;
    alpha = 0;
}

void obj_lightshaft::step() { alpha = std::min(1.0, alpha + brightening); }
