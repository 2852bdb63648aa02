#include "game/depths.h"
#include "game/level/rooms.h"
#include "game/state/state.h"

namespace {

enum : int { arrived = 0 };
constexpr int arrival_frames = 5;

// The room's own controller, the first thing in every room.
struct obj_bg : Instance {
    obj_bg() { depth = depths::backdrop; }

    void created() override {
        set_alarm(arrived, arrival_frames);
        if (const int zone = zone_of(here(*world))) state.zone = zone;
        if (const auto& start = world->room.start) {
            state.startx = start->x;
            state.starty = start->y;
        }
    }

    void alarm(int which) override {
        if (which == arrived) state.warpfrommap = 0;
    }
};

const Named<obj_bg> named{"obj_bg"};

}  // namespace
