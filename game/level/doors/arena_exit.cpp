#include "game/level/doors/arena_exit.h"

#include "game/level/doors/obj_warpanywhere.h"
#include "game/player/obj_player.h"

namespace {
struct obj_arenaexit : obj_warpanywhere {
    void created() override { shut = touching<obj_player>(); }
    void step() override { shut = shut && touching<obj_player>(); }
};
}  // namespace

void ArenaExit::open(World& world, bool to_plus_copy) const {
    auto& it = world.create<obj_arenaexit>(door.x, door.y);
    it.warproom = to_plus_copy ? plus_copy(to) : to;
    it.warpx = land.x;
    it.warpy = land.y;
    it.lastroom = lastroom;
    it.nextroom = nextroom;
    it.allowtransition = allowtransition;
}
