#include "game/depths.h"
#include "game/level/effects/effects.h"
#include "game/level/scenery/solids.h"
#include "game/side.h"
#include "sprites/enemies.h"

namespace {

constexpr double walking_speed = 2, fall_gravity = 0.6;

// A harmless walker who shows what water does: he goes left, over the edge and into it.
struct obj_oldzombie : Instance {
    obj_oldzombie() {
        sprite = &spr_oldzombie;
        depth = depths::character;
        placed_by_feet = true;
        xscale = left;
        hspeed = -walking_speed;
    }

    void step() override {
        if (!touching<Solid>(0, 1)) gravity = fall_gravity;
        if (touching<obj_watersurface>()) remove();
    }

    void removed() override { create<obj_bigpuff>(x, y); }
};

const Named<obj_oldzombie> named;

}  // namespace
