#include "game/menus/pause/obj_firstpause.h"

#include "fonts.h"
#include "game/drawing.h"
#include "game/level/rooms/rooms.h"
#include "game/menus/background.h"
#include "game/menus/inventory/obj_inventorymenu.h"
#include "game/menus/map/obj_newmapscreen.h"
#include "game/menus/map/obj_warpzone.h"
#include "game/menus/pause/obj_backtogame.h"
#include "game/menus/pause/places.h"
#include "game/menus/pause/questions.h"
#include "game/menus/pause/settings.h"
#include "game/menus/stats/obj_statsmenu.h"
#include "game/state/state.h"
#include "sprites/friends.h"
#include "sprites/level.h"
#include "sprites/menus.h"
#include "sprites/set6.h"

#include <iterator>

constexpr int lone_plank = 4;  // a frame of spr_platform6

// From the view's upper left corner.
struct FishPlace {
    Point at;
    Box tap_area;
};
constexpr ByLayout<FishPlace> fish_places{{
    {{352, 240}, {330, 230, 360, 272}},
    {{320, 240}, {300, 220, 340, 272}},
    {{352, 370}, {330, 350, 360, 390}},
    {{352, 240}, {330, 220, 360, 260}},
}};
constexpr ByLayout<Point> tip_places{{{74, 38}, {46, 32}, {92, 72}, {92, 42}}};
constexpr Point speaker_in_tip{16, 24};
constexpr double text_in_tip = 44;
constexpr double faded = 0.35;  // a button that does nothing here

namespace {

struct obj_inventorybutton : MenuButton {
    obj_inventorybutton()
        : MenuButton(spr_inventorybutton, pause_place(left_column, 0), &snd_menuforward) {}

    void act() override { first<Screen>()->replace_with<obj_inventorymenu>(); }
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

struct obj_statsbutton : MenuButton {
    obj_statsbutton()
        : MenuButton(spr_statsbutton, pause_place(left_column, 1), &snd_menuforward) {}

    void act() override { first<Screen>()->replace_with<obj_statsmenu>(); }
};

struct obj_mapmenu : MenuButton {
    obj_mapmenu() : MenuButton(spr_mapmenu, pause_place(left_column, 2), &snd_menuforward) {}

    void created() override { alpha = takes_taps() ? 1 : faded; }
    bool takes_taps() const override { return !is_survival(here(*world)); }
    void act() override {
        if (state.zone == expansion_zone)
            open_zone_map(*first<Screen>(), zone_maps.back());
        else
            first<Screen>()->replace_with<obj_newmapscreen>();
    }
};

struct obj_backtotitle : MenuButton {
    obj_backtotitle() : MenuButton(spr_backtotitle, pause_place(right_column, 2), &snd_menuback) {}

    void act() override { first<Screen>()->replace_with<obj_confirmquit>(); }
};

}  // namespace

void obj_firstpause::created() {
    Screen::created();
    Random dice;  // of its own, so that a pause changes nothing in the game
    dice.seed(world->now);
    zudav_tip_ = &dice.one_of(zudav_tips);
    fish_tip_ = &dice.one_of(fish_tips);
    create<obj_inventorybutton>(x, y);
    create<obj_optionsbutton>(x, y);
    create<obj_statsbutton>(x, y);
    if (!is_bear_zone(here(*world))) create<obj_mapmenu>(x, y);
    create<obj_backtogame>(x, y);
    create<obj_backtotitle>(x, y);
}

void obj_firstpause::step() {
    const Finger& finger = world->input.fingers[0];
    if (finger.released && fish_places[layout_of(*world)].tap_area.contains(finger.on_screen))
        fish_speaks_ = true;
}

void obj_firstpause::draw() const {
    draw_background(*this);
    draw_tip();
    draw_cave();
}

void obj_firstpause::draw_tip() const {
    const Layout layout = layout_of(*world);
    const Font& font = layout == layout_c ? font2 : font5;
    const Point at = view_to_room(*world, tip_places);
    const Sprite& speaker = fish_speaks_ ? spr_fish : spr_zudav;
    const Tip& tip = fish_speaks_ ? *fish_tip_ : *zudav_tip_;
    const Point place{at.x + speaker_in_tip.x, at.y + speaker_in_tip.y};
    if (!fish_speaks_)
        draw_sprite(spr_platform6, lone_plank,
                    {place.x - menu_tile / 2, place.y + speaker.box.bottom});
    draw_animated(*this, speaker, place);
    double y = at.y;
    for (const char* line : {fish_speaks_ ? "Fish Tip:" : "Zudav's Tip:", tip.first, tip.second}) {
        draw_text(font, line, {at.x + text_in_tip, y});
        y += font.height;
    }
}

void obj_firstpause::draw_cave() const {
    const View& view = world->view();
    const double right = view.x + view.size.x - menu_tile,
                 bottom = view.y + view.size.y - menu_tile;
    const Point fish = fish_places[layout_of(*world)].at;
    draw_animated(*this, spr_fish, {view.x + fish.x, view.y + fish.y});
    for (double x = view.x + menu_tile; x < right; x += menu_tile) {
        draw_sprite(spr_waterfill, 0, {x, bottom});
        draw_animated(*this, spr_watersurface, {x, bottom - menu_tile});
    }
    draw_cave_walls(*this, 1, 0);
}
