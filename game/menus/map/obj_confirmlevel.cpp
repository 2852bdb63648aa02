#include "game/menus/map/obj_confirmlevel.h"

#include "fonts.h"
#include "game/depths.h"
#include "game/drawing.h"
#include "game/level/rooms/checkpoints.h"
#include "game/menus/map/warp.h"
#include "game/menus/map/zone_maps.h"
#include "game/menus/menu_button.h"
#include "sprites/menus.h"

#include <string>

constexpr ByLayout<Point> middles{{{224, 24}, {192, 24}, {256, 26}, {240, 25}}};
constexpr Point text_at{-150, -17};  // from the middle, like the next ones
constexpr double line = 14, no_at = 36, yes_at = 118;

namespace {

struct Answer : MenuButton {
    Answer(const Sprite& picture, double across, const Sound& sound)
        : MenuButton(picture, middles, &sound) {
        for (Point& it : places) it.x += across;
        depth = depths::dialog_button;
    }
};

struct obj_confirmwarp : Answer {
    obj_confirmwarp() : Answer(spr_yesbutton, yes_at, snd_menuforward) {}

    void key_pressed(Key key) override {
        if (key == Key::enter) tapped();
    }
    void act() override { warp_to(*world, first<obj_confirmlevel>()->levelwarpingto); }
};

struct obj_nowarp : Answer {
    obj_nowarp() : Answer(spr_nobutton, no_at, snd_menuback) {}

    void key_pressed(Key key) override {
        if (key == Key::escape) tapped();
    }
    void act() override { remove_all<AnyOf<obj_confirmlevel, Answer>>(); }
};

// The number at the end of its room's name.
std::string level_of(int checkpoint) {
    const std::string room = room_name(checkpoint_room(checkpoint));
    return room.substr(room.find_first_of("123456789"));
}

}  // namespace

obj_confirmlevel::obj_confirmlevel() {
    sprite = &spr_warpstrap;
    depth = depths::dialog;
}

void obj_confirmlevel::created() {
    create<obj_confirmwarp>(x, y);
    create<obj_nowarp>(x, y);
}

void obj_confirmlevel::before_draw() {
    const Point middle = view_to_room(*world, middles);
    x = middle.x;
    y = middle.y;
}

void obj_confirmlevel::draw() const {
    draw_self();
    draw_text(font2, map_with(levelwarpingto).name, {x + text_at.x, y + text_at.y});
    draw_text(font2, "Level " + level_of(levelwarpingto), {x + text_at.x, y + text_at.y + line});
}
