#include "game/depths.h"
#include "game/drawing.h"
#include "game/level/rooms/sleeping.h"
#include "game/level/scenery/scenery.h"
#include "game/side.h"
#include "game/story/ending.h"
#include "sprites/friends.h"

namespace {

constexpr double running_speed = 6;  // px a frame
// The room looks the same at both ends of this stretch.
constexpr double scenery_end = 352, scenery_length = scenery_repeats_after * cell_size;
constexpr double road = 288, apart = 32, below_road = 88;
constexpr int card_after = 60;

// The expansion's end: Wren and Dadoza run to school, for as long as anybody watches.
struct obj_expansionendingcontrol : KeepsRoomAwake {
    obj_expansionendingcontrol() {
        hspeed = -running_speed;
        depth = depths::hero;
    }

    void created() override { set_alarm(0, card_after); }
    void alarm(int) override { create<obj_theend3>(x, y); }

    void room_started() override {
        for (View& view : world->views) view.follows = id;
    }
    void step() override {
        if (x <= scenery_end) x += scenery_length;
    }
    void place_view(View& view, bool) override {
        view.x = x - view.size.x / 2;
        view.y = std::max(0.0, road + below_road - view.size.y);
    }

    void draw() const override {
        for (const auto& [who, aside] :
             {std::pair{&spr_wrenschool, -apart}, {&spr_dadozarun, apart}})
            draw_animated(*this, *who, {x + aside, road}, {.xscale = left});
    }
};

const Named<obj_expansionendingcontrol> named;

}  // namespace
