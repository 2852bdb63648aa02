#include "game/menus/map/obj_newmapscreen.h"

#include "game/drawing.h"
#include "game/level/rooms/checkpoints.h"
#include "game/menus/background.h"
#include "game/menus/map/obj_warpzone.h"
#include "game/menus/obj_backbutton.h"
#include "game/menus/pause/obj_firstpause.h"
#include "game/player/progress.h"
#include "game/sound.h"
#include "sprites/menus.h"

constexpr ByLayout<Point> map_places{{{65, 10}, {33, 13}, {65, 38}, {81, 36}}};
constexpr ByLayout<double> map_scales{1, 1, 1.2, 1};
constexpr ByLayout<int> rock_above{0, 0, 1, 1}, rock_below{0, 0, 2, 0};  // rows

// The middle of each zone, on the picture.
constexpr std::array<Point, 8> zone_places{
    {{50, 170}, {118, 184}, {190, 172}, {268, 150}, {262, 86}, {192, 50}, {118, 68}, {50, 54}}};
static constexpr Sprite zone_area{"zone_area", "", 1, {66, 62}, {33, 31}, {-33, -31, 33, 31}};

namespace {

// An invisible button over a zone.
struct obj_gotozone : ScreenPart {
    int index = 0;

    obj_gotozone() { sprite = &zone_area; }

    void tapped() override {
        play_unless_playing(*world, snd_menuforward);
        open_zone_map(*first<Screen>(), zone_maps[index]);
    }
    void before_draw() override {
        const Point corner = view_to_room(*world, map_places);
        xscale = yscale = map_scales[layout_of(*world)];
        x = corner.x + zone_places[index].x * xscale;
        y = corner.y + zone_places[index].y * yscale;
    }
    void draw() const override {}
};

// A zone is open once she has entered its first level and those of all zones before it. For the
// first zone, the town is enough.
int open_zones() {
    if (state.regular != 1 && state.newgameplus != 1) return 0;
    const auto entered = [](RoomNumber room) {
        return *visited_flag(state.regular == 1 ? room : plus_copy(room)) == 1;
    };
    int open = 0;
    while (open < std::ssize(zone_places) &&
           entered(checkpoint_room(zone_maps[open].first_checkpoint)))
        ++open;
    return open >= 2 ? open : entered(rm_town) ? 1 : 0;
}

}  // namespace

void obj_newmapscreen::created() {
    Screen::created();
    create<obj_backbutton>(x, y);
    zone = open_zones();
    for (int i = 0; i < zone; ++i) create<obj_gotozone>(x, y).index = i;
}

void obj_newmapscreen::go_back() { replace_with<obj_firstpause>(); }

void obj_newmapscreen::draw() const {
    const Layout layout = layout_of(*world);
    draw_background(*this);
    draw_cave_walls(*this, rock_above[layout], rock_below[layout]);
    if (zone > 0)
        draw_sprite(spr_worldmap, zone - 1, view_to_room(*world, map_places),
                    sized(map_scales[layout]));
}
