#include "game/menus/map/obj_warpzone.h"

#include "game/depths.h"
#include "game/drawing.h"
#include "game/level/rooms/checkpoints.h"
#include "game/menus/map/obj_confirmlevel.h"
#include "game/menus/map/obj_newmapscreen.h"
#include "game/menus/map/warp.h"
#include "game/menus/obj_backbutton.h"
#include "game/menus/pause/obj_firstpause.h"
#include "game/state/state.h"
#include "sprites/menus.h"

// As large as a finger needs, but no larger than the distance between the closest checkpoints.
static constexpr Sprite marker_area{"marker_area", "", 1, {32, 32}, {16, 16}, {-16, -16, 16, 16}};

namespace {

// An invisible button over a checkpoint.
struct obj_warptohere : ScreenPart {
    int checkpoint = 0;

    obj_warptohere() { sprite = &marker_area; }

    void tapped() override {
        if (!can_warp_to(checkpoint)) return;
        auto* question = first<obj_confirmlevel>();
        if (!question) question = &create<obj_confirmlevel>(x, y);
        question->levelwarpingto = checkpoint;
    }
    void before_draw() override {
        const Patch patch = patch_over(checkpoint, layout_of(*world));
        const Point size{spr_mapdim.size.x * patch.scale.x, spr_mapdim.size.y * patch.scale.y};
        x = world->view().x + patch.corner.x + size.x / 2;
        y = world->view().y + patch.corner.y + size.y / 2;
        xscale = yscale = std::max(1.0, size.x / marker_area.size.x);
    }
    void draw() const override {}
};

}  // namespace

void open_zone_map(Screen& in_place_of, const ZoneMap& map) {
    World& world = *in_place_of.world;
    in_place_of.replace_with<obj_warpzone>();
    world.first<obj_warpzone>()->map = &map;
    world.create<obj_backbutton>(0, 0).depth = depths::dialog_button;  // no question covers it
    for (int checkpoint = map.first_checkpoint; checkpoint <= map.last_checkpoint; ++checkpoint)
        world.create<obj_warptohere>(0, 0).checkpoint = checkpoint;
}

// The expansion is not on the world map.
void obj_warpzone::go_back() {
    if (map->first_checkpoint > expansion_checkpoints)
        replace_with<obj_firstpause>();
    else
        replace_with<obj_newmapscreen>();
}

void obj_warpzone::draw() const {
    const Layout layout = layout_of(*world);
    const Point at = view_to_room(*world, map->at);
    const double scale = map->scale[layout], left = at.x - map->picture.origin.x * scale,
                 right = left + map->picture.size.x * scale;
    // On a wide screen the map continues beyond its edges as a mirror image.
    for (const double edge : {left, right})
        draw_sprite(map->picture, 0, {2 * edge - at.x, at.y}, {.xscale = -scale, .yscale = scale});
    // Before the image of the first checkpoint it turns round again, or that would be there twice.
    const double first = view_to_room(*world, patch_over(map->first_checkpoint, layout).corner).x;
    draw_part(map->picture, 0, {0, 0, (first - left) / scale, map->picture.size.y},
              {at.x - 2 * (first - left), at.y}, sized(scale));
    draw_sprite(map->picture, 0, at, sized(scale));
    draw_sprite(map->ribbon, 0, view_to_room(*world, Point{map->ribbon_x[layout], map->ribbon_y}),
                sized(map->ribbon_scale[layout]));
    for (int number = map->first_checkpoint + 1; number <= map->last_checkpoint; ++number) {
        if (checkpoint_visited(number, state.regular != 1) == 1) continue;
        const Patch patch = patch_over(number, layout);
        draw_sprite(spr_mapdim, 0, view_to_room(*world, patch.corner),
                    {.xscale = patch.scale.x, .yscale = patch.scale.y});
    }
}
