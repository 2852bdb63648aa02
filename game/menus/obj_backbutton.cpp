#include "game/menus/obj_backbutton.h"

#include "sprites/menus.h"

constexpr ByLayout<Point> corner{{{22, 231}, {19, 237}, {24, 360}, {22, 248}}};

obj_backbutton::obj_backbutton() : MenuButton(spr_backbutton, corner, &snd_menuback) {}

void obj_backbutton::key_pressed(Key key) {
    if (key == Key::escape && !first<Dialog>()) tapped();
}

void obj_backbutton::act() { first<Screen>()->go_back(); }
