#include "game/hud/banners.h"

#include "fonts.h"
#include "game/depths.h"
#include "game/drawing.h"
#include "game/level/room_files/traits.h"
#include "game/level/rooms/checkpoints.h"
#include "game/player/obj_player.h"
#include "sprites/menus.h"

constexpr int fade_in = 12, fade_out = 20, length = 150;  // frames
constexpr double below_top = 46;                          // where it hangs
constexpr double above_bottom = 24, left_of_middle = 19;  // where a room's name goes
constexpr double room_name_size = 0.8, narrow = 440, narrow_size = 0.6;
constexpr double alpha_over_hero = 0.3;
constexpr double slide = 20;  // px that it slides in, from above or below

Banner::Banner() { depth = depths::hud; }

void Banner::step() {
    if (++age_ == length) remove();
}

void Banner::make_way() { age_ = std::max(age_, length - fade_out); }

void Banner::before_draw() {
    const View& view = world->view();
    alpha = std::min({1.0, age_ / double(fade_in), (length - age_) / double(fade_out)});
    const double offset = slide * std::max(0.0, 1 - age_ / double(fade_in));
    x = view.centre().x;
    y = view.y + below_top - offset;
    if (at_bottom) {
        x -= left_of_middle;
        y = view.box().bottom - above_bottom + offset;
    }
    if (const auto* hero = first<obj_player>(); hero && hero->box().overlaps(box()))
        alpha *= alpha_over_hero;
}

const Sprite* name_of_zone(RoomNumber room) {
    constexpr const Sprite* zones[] = {&spr_zone1name, &spr_zone2name, &spr_zone3name,
                                       &spr_zone4name, &spr_zone5name, &spr_zone6name,
                                       &spr_zone7name, &spr_zone8name};
    if (room == rm_dadoza) return zones[0];
    const int zone = traits_of(room).zone;
    if (is_level(room) && zone > 0) return zones[(zone - 1) % std::size(zones)];
    return zone == expansion_zone ? &spr_zone10name : nullptr;
}

obj_meanwhile::obj_meanwhile() { sprite = &spr_caption; }

void obj_meanwhile::draw() const {
    draw_self();
    const Point top{x - font2.width(text.c_str()) * xscale / 2, y - font2.height * yscale / 2};
    draw_text(font2, text, top, {.xscale = xscale, .yscale = yscale, .alpha = alpha});
}

// The hero has been further, but the title's buttons always start in a mode's first room.
static bool has_come_back(RoomNumber room) {
    if (room == rm_expansion1) return checkpoint_visited(expansion_checkpoints + 2, false);
    return regular_twin(room) == rm_town && checkpoint_visited(2, is_plus_copy(room));
}

std::string ribbon_text(const World& world) {
    if (has_come_back(here(world))) return "To go on: pause, then Map";
    return traits_here(world).ribbon.value_or("");
}

void obj_roomname::created() {
    at_bottom = true;
    const Sides& sides = world->sides;
    const double width = world->view().size.x + sides.left + sides.right;
    xscale = yscale = width < narrow ? narrow_size : room_name_size;
    text = world->room.title;
}

bool shows_its_name(const World& world) { return !traits_here(world).ribbon; }
