#include "game/level/doors/arena_exit.h"

#include "game/level/doors/obj_warpanywhere.h"

constexpr int reaction_time = 36;  // frames

namespace {
struct obj_arenaexit : obj_warpanywhere {
    obj_arenaexit() { longest_tap = 1; }  // once it has been noticed, any new press counts
    void created() override { room_started(); }
    void room_started() override {
        obj_warpanywhere::room_started();
        set_alarm(0, reaction_time);
    }
    // The player needs a moment to notice it, and may be running for the prizes until then.
    void step() override {
        if (!shut) return;
        obj_warpanywhere::step();
        if (alarm_left(0) <= 0) return;
        shut = true;
        let_go_for_ = 0;
    }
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
