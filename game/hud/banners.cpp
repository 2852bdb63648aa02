#include "game/hud/banners.h"

#include "fonts.h"
#include "game/depths.h"
#include "game/drawing.h"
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
    if (is_level(room)) return zones[zone_of(regular_twin(room)) - 1];
    return zone_of(room) == expansion_zone ? &spr_zone10name : nullptr;
}

void obj_meanwhile::draw() {
    sprite = &spr_caption;
    Banner::draw();
    const Point top{x - font2.width(text.c_str()) * xscale / 2, y - font2.height * yscale / 2};
    draw_text(font2, text, top, {.xscale = xscale, .yscale = yscale, .alpha = alpha});
}

std::string caption_of(const World& world) {
    const RoomNumber room = here(world);
    switch (room) {
    case rm_vodo1:
    case rm_vodo3:
    case rm_vodo5: return "Meanwhile ...";
    case rm_bonus1: return "All records found!";
    case rm_bonus2: return "All orbs found!";
    case rm_bonus3: return "All diaries found!";
    case rm_bonus4: return "All mementos found!";
    case rm_start:
    case rm_town:
    case rm_townplus:
    case rm_dadoza:
    case rm_expansionboss1:
    case rm_expansionboss2: return "";
    default:
        return is_boss_room(room) || is_survival(room) || is_ending(room) ? "" : world.room.title;
    }
}
