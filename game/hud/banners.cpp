#include "game/hud/banners.h"

#include "fonts.h"
#include "game/depths.h"
#include "game/drawing.h"
#include "game/level/room_files/traits.h"
#include "sprites/menus.h"

constexpr int coming = 12, going = 20, length = 150;  // frames
constexpr double below_top = 46;                      // where it hangs
constexpr double drop = 20;                           // px that it comes down

Banner::Banner() { depth = depths::hud; }

void Banner::step() {
    if (++age_ == length) remove();
}

void Banner::make_way() { age_ = std::max(age_, length - going); }

void Banner::draw() {
    const View& view = world->view();
    alpha = std::min({1.0, age_ / double(coming), (length - age_) / double(going)});
    x = view.centre().x;
    y = view.y + below_top * yscale - drop * std::max(0.0, 1 - age_ / double(coming));
    draw_self();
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

void obj_meanwhile::draw() {
    sprite = &spr_caption;
    Banner::draw();
    const Point top{x - font2.width(text.c_str()) * xscale / 2, y - font2.height * yscale / 2};
    draw_text(font2, text, top, {.xscale = xscale, .yscale = yscale, .alpha = alpha});
}

std::string caption_of(const World& world) {
    return traits_here(world).ribbon.value_or(world.room.title);
}
