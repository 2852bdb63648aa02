#include "game/hud/banners.h"

#include "fonts.h"
#include "game/depths.h"

#include <string_view>

constexpr int coming = 15, going = 25, length = 150;  // frames
constexpr double height = 0.22;                       // where it stands, of the view's
constexpr double size = 1.6, line_beyond = 24;

Banner::Banner() { depth = depths::hud; }

void Banner::step() {
    if (++age_ == length) remove();
}

void Banner::draw() {
    const View& view = world->view();
    const double shown = std::min({1.0, age_ / double(coming), (length - age_) / double(going)});
    const Point middle{view.centre().x, view.y + view.size.y * height};
    const double half = font1.width(text.c_str()) * size / 2;
    draw_text(font1, text, {middle.x - half, middle.y - font1.height * size / 2},
              {.xscale = size, .yscale = size, .alpha = shown});
    const double reach = (half + line_beyond) * shown, line = middle.y + font1.height * size / 2;
    draw_box({middle.x - reach, line, middle.x + reach, line + 1}, white, shown);
}

const char* banner_of(RoomNumber room) {
    constexpr const char* zones[] = {
        "Merryfeather Fields", "House of Carls",  "The Forgotten Forest", "Eagles Peak",
        "The Lost Village",    "The Dark Castle", "Veziviv's Lab",        "The Inner Sanctum"};
    const std::string_view name = room_name(room);
    if (room == rm_dadoza) return zones[0];
    if (name.starts_with("rm_expansion"))
        return room == rm_expansionending ? nullptr : "Zorudi's Zone";
    return name.starts_with("rm_level") ? zones[zone_of(regular_twin(room)) - 1] : nullptr;
}

const char* caption_of(RoomNumber room) {
    switch (room) {
    case rm_vodo1:
    case rm_vodo3:
    case rm_vodo5: return "Meanwhile ...";
    case rm_bonus1: return "All records found!";
    case rm_bonus2: return "All orbs found!";
    case rm_bonus3: return "All diaries found!";
    case rm_bonus4: return "All mementos found!";
    default: return nullptr;
    }
}
