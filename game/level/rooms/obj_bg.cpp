#include "game/depths.h"
#include "game/level/room_files/traits.h"
#include "game/level/rooms/obj_music.h"
#include "game/level/rooms/sleeping.h"
#include "game/level/scenery/art_sets.h"
#include "game/level/scenery/drifting.h"
#include "game/player/obj_player.h"
#include "game/state/state.h"

namespace {

enum : int { arrived = 0, cull = 2 };
constexpr int arrival_frames = 5, culling_frames = 10;
constexpr double wake_distance_x = 544, wake_distance_y = 384;

constexpr double parallax = 0.05;  // of the view's movement
constexpr Point overlap{60, 20};

// The room's controller, the first thing in every room: it says which zone the room belongs to,
// puts what is far from the hero to sleep, and draws the backdrop.
struct obj_bg : Instance {
    obj_bg() { depth = depths::backdrop; }

    void created() override {
        set_alarm(arrived, arrival_frames);
        set_alarm(cull, culling_frames);
        if (const int zone = traits_here(*world).zone) state.zone = zone;
        if (const auto& start = world->room.start) {
            state.startx = start->x;
            state.starty = start->y;
        }
        // A music director that a screen has put to sleep isn't carried along. On the title screen
        // no playlist has been chosen yet.
        if (here(*world) != rm_start && !first<obj_music>()) create<obj_music>(x, y);
    }

    void alarm(int which) override {
        if (which == arrived) state.warpfrommap = 0;
        if (which != cull) return;
        set_alarm(cull, culling_frames);
        if (!first<KeepsRoomAwake>() && !traits_here(*world).awake) cull_by_distance();
    }

    void cull_by_distance() {
        const auto* hero = first<obj_player>();
        if (!hero) return;
        // At a room's end, all that a wide screen adds to the view is on one side of her.
        const double further = 2 * world->sides.width, aside = wake_distance_x + further;
        wake_within({hero->x - aside, hero->y - wake_distance_y, hero->x + aside,
                     hero->y + wake_distance_y});
        const Box near = hero->box();
        each<Instance>([&](Instance& it) {
            if (it.sleeps_beyond > 0 && near.gap(it.box()) >= it.sleeps_beyond + further)
                it.left_behind();
        });
    }

    void draw() const override {
        const Box seen = world->screen_box();
        const Point size = world->screen_size();
        const double middle = world->room.size.x / 2;
        // In the widest rooms it lags less, or its edge would show.
        const RoomTraits& room = traits_here(*world);
        const double lag =
            room.still ? 0 : std::min(parallax, overlap.x / middle) * (middle - seen.left);
        const Sprite& picture = backdrop_picture(room.backdrop);
        const double min_scale = size.y > 300 ? 1.4 : 1.2,
                     needed = (size.x + 2 * overlap.x) / (picture.size.x - picture.origin.x),
                     scale = std::max(min_scale, needed);
        const Air* air = air_between(room.ground, room.backdrop);
        draw_sprite(picture, 0,
                    {seen.left - overlap.x + lag, seen.top - overlap.y * (scale / min_scale)},
                    {.xscale = scale, .yscale = scale, .tint = air ? air->light : white});
        if (air) draw_box(seen, air->haze, air->haze_alpha);
        draw_drifting(*this, room.ground);
    }
};

const Named<obj_bg> named;

}  // namespace
