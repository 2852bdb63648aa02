#include "game/menus/pause/obj_backtogame.h"

#include "game/menus/obj_backbutton.h"
#include "game/menus/pause/places.h"
#include "sprites/menus.h"

enum : int { tap_lock = 4 };
constexpr int locked_for = 15;  // frames: a hasty second tap must not resume the game

obj_backtogame::obj_backtogame()
    : MenuButton(spr_backtogame, pause_place(right_column, 0), &snd_menuforward) {}

void obj_backtogame::created() { set_alarm(tap_lock, locked_for); }

bool obj_backtogame::takes_taps() const { return !alarm_left(tap_lock); }

void obj_backtogame::key_pressed(Key key) {
    if (key == Key::escape && !first<obj_backbutton>()) tapped();
}

void obj_backtogame::act() { first<Screen>()->remove(); }

void obj_backtogame::draw() const {
    if (!under_dialog()) draw_self();
}
