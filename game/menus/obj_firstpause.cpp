#include "game/menus/obj_firstpause.h"

#include "fonts.h"
#include "game/menus/inventory/obj_inventorymenu.h"
#include "game/menus/obj_backtogame.h"
#include "game/menus/places.h"
#include "game/menus/questions.h"
#include "game/menus/settings.h"
#include "game/state/state.h"
#include "sprites/friends.h"
#include "sprites/level.h"
#include "sprites/menus.h"
#include "sprites/set6.h"

#include <iterator>

constexpr double tile = 32;
constexpr double most_pauses = 30;  // that are counted

// From the view's upper left corner.
struct FishPlace {
    Point at;
    Box tapped;
};
constexpr ByLayout<FishPlace> fish_places{{
    {{352, 240}, {330, 230, 360, 272}},
    {{320, 240}, {300, 220, 340, 272}},
    {{352, 370}, {330, 350, 360, 390}},
    {{352, 240}, {330, 220, 360, 260}},
}};
constexpr ByLayout<Point> tip_places{{{74, 38}, {46, 38}, {92, 72}, {92, 42}}};
constexpr Point speaker_in_tip{16, 24};
constexpr double words_in_tip = 44;

namespace {

struct obj_inventorybutton : MenuButton {
    obj_inventorybutton()
        : MenuButton(spr_inventorybutton, pause_place(left_column, 0), &snd_menuforward) {}

    void act() override { first<Screen>()->turn_into<obj_inventorymenu>(); }
};

struct obj_optionsbutton : MenuButton {
    obj_optionsbutton()
        : MenuButton(spr_optionsbutton, pause_place(right_column, 1), &snd_menuforward) {}

    void act() override {
        if (!first<obj_volume>()) create<obj_volume>(x, y);
        if (!first<obj_volumemusic>()) create<obj_volumemusic>(x, y);
        if (!first<obj_restoredata>()) create<obj_restoredata>(x, y);
    }
};

struct obj_backtotitle : MenuButton {
    obj_backtotitle() : MenuButton(spr_backtotitle, pause_place(right_column, 2), &snd_menuback) {}

    void act() override { first<Screen>()->turn_into<obj_confirmquit>(); }
};

}  // namespace

void obj_firstpause::created() {
    if (state.timespaused >= most_pauses) state.timespaused = 0;
    Screen::created();
    Random dice;  // the game's own stay as they lie
    dice.seed(world->now);
    zudavs_ = &zudavs_tips[dice.whole(0, std::size(zudavs_tips) - 1)];
    fishs_ = &fishs_tips[dice.whole(0, std::size(fishs_tips) - 1)];
    create<obj_inventorybutton>(x, y);
    create<obj_optionsbutton>(x, y);
    create<obj_backtogame>(x, y);
    create<obj_backtotitle>(x, y);
}

void obj_firstpause::step() {
    const Finger& finger = world->input.fingers[0];
    if (finger.released && fish_places[layout_of(*world)].tapped.contains(finger.on_screen))
        fish_speaks_ = true;
}

void obj_firstpause::draw() {
    draw_box(world->view().box(), black);
    draw_tip();
    draw_cave();
}

void obj_firstpause::draw_tip() const {
    const Layout layout = layout_of(*world);
    const Font& font = layout == layout_c ? font2 : font5;
    const Point at{world->view().x + tip_places[layout].x, world->view().y + tip_places[layout].y};
    const Sprite& speaker = fish_speaks_ ? spr_fish : spr_zudav;
    const Tip& tip = fish_speaks_ ? *fishs_ : *zudavs_;
    draw_sprite(speaker, world->now * speaker.speed,
                {at.x + speaker_in_tip.x, at.y + speaker_in_tip.y});
    double y = at.y;
    for (const char* line : {fish_speaks_ ? "Fish Tip:" : "Zudav's Tip:", tip.first, tip.second}) {
        draw_text(font, line, {at.x + words_in_tip, y});
        y += font.height;
    }
}

void obj_firstpause::draw_cave() const {
    const View& view = world->view();
    const double right = view.x + view.size.x - tile, bottom = view.y + view.size.y - tile;
    const Point fish = fish_places[layout_of(*world)].at;
    draw_sprite(spr_fish, world->now * spr_fish.speed, {view.x + fish.x, view.y + fish.y});
    for (double x = view.x + tile; x < right; x += tile) {
        draw_sprite(spr_waterfill, 0, {x, bottom});
        draw_sprite(spr_watersurface, world->now * spr_watersurface.speed, {x, bottom - tile});
    }
    for (double x = view.x; x <= right + tile; x += tile)
        draw_sprite(spr_set6boulder2, 0, {x, view.y});
    for (const double x : {view.x, right})
        for (double y = view.y; y < view.y + view.size.y; y += tile) {
            draw_sprite(spr_set6boulder2, 0, {x, y});
            draw_sprite(spr_waterfallstack, world->now * spr_waterfallstack.speed, {x, y});
        }
}
