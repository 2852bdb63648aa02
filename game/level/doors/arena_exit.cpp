#include "game/level/doors/arena_exit.h"

#include "game/level/doors/obj_warpanywhere.h"

void ArenaExit::open(World& world, bool to_plus_copy) const {
    auto& it = world.create<obj_warpanywhere>(door.x, door.y);
    it.warproom = to_plus_copy ? plus_copy(to) : to;
    it.warpx = land.x;
    it.warpy = land.y;
    it.lastroom = lastroom;
    it.nextroom = nextroom;
    it.allowtransition = allowtransition;
}
