#include "game/level/doors/arena_exit.h"

#include "game/level/doors/obj_warpanywhere.h"

namespace {
constexpr double close_by = 120;  // px between their middles
constexpr int unseen_for = 36;    // frames, until the player can have seen it

struct obj_arenaexit : obj_warpanywhere {
    void created() override { room_started(); }
    void room_started() override {
        shut = std::abs(hero_aside()) < close_by;
        set_alarm(0, unseen_for);
    }
    void step() override { shut = shut && (alarm_left(0) > 0 || is_run_at()); }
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
