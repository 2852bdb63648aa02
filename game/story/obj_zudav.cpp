#include "game/story/obj_zudav.h"

#include "game/hud/obj_weapongrid.h"
#include "game/side.h"
#include "game/story/talker.h"
#include "sprites/friends.h"

namespace {

constexpr int settles_in = 30;  // frames

// The badger who knows everything. In the second bonus room Robin stands in for him.
struct obj_zudav : Talker {
    obj_zudav() : Talker(spr_zudav, settles_in) {}

    void created() override {
        Talker::created();
        if (here(*world) != rm_bonus2) return;
        sprite = &spr_robinidle;
        y -= spr_robinidle.box.bottom - spr_zudav.box.bottom;
    }

    void fields(Fields& set) override { set("xscale", xscale); }

    void step() override { stop_hero(); }

    // In level 23 he has just explained the grid of weapons, so it opens.
    void scene_ended() override {
        if (here(*world) == rm_level23 && !first<obj_weapongrid>()) create<obj_weapongrid>(0, 0);
    }
};

const Named<obj_zudav> named;

}  // namespace

void spawn_zudav(World& world, Point at) { world.create<obj_zudav>(at.x, at.y); }
