#include "game/menus/inventory/obj_inventorymenu.h"

#include "game/drawing.h"
#include "game/menus/background.h"
#include "game/menus/inventory/obj_inventoryfoodmenu.h"
#include "game/menus/inventory/obj_inventoryweaponmod.h"
#include "game/menus/obj_backbutton.h"
#include "game/menus/pause/obj_backtogame.h"
#include "game/menus/pause/obj_firstpause.h"
#include "game/menus/pause/places.h"
#include "sprites/hero.h"
#include "sprites/menus.h"
#include "sprites/set6.h"
#include "sprites/villains.h"

namespace {

constexpr ByLayout<Point> food_places{{{220, 80}, {190, 80}, {250, 130}, {240, 80}}},
    mods_places{{{220, 120}, {190, 120}, {250, 170}, {240, 120}}},
    wren_places{{{112, 86}, {98, 112}, {134, 150}, {116, 92}}},
    villain_places{{{362, 192}, {308, 188}, {406, 262}, {388, 200}}};
constexpr ByLayout<double> figure_sizes{5, 4.4, 6, 5.2};
constexpr int middle_piece = 1;  // of a plank

struct obj_inventoryfoodmenubutton : MenuButton {
    obj_inventoryfoodmenubutton() : MenuButton(spr_foodbutton, food_places, &snd_menuforward) {}

    void act() override { first<Screen>()->replace_with<obj_inventoryfoodmenu>(); }
};

struct obj_inventoryweaponmodbutton : MenuButton {
    obj_inventoryweaponmodbutton() : MenuButton(spr_modsbutton, mods_places, &snd_menuforward) {}

    void act() override { first<Screen>()->replace_with<obj_inventoryweaponmod>(); }
};

}  // namespace

void obj_inventorymenu::created() {
    Screen::created();
    create<obj_inventoryfoodmenubutton>(x, y);
    create<obj_inventoryweaponmodbutton>(x, y);
    create<obj_backbutton>(x, y);
    create<obj_backtogame>(x, y).places = resume_places;
}

void obj_inventorymenu::go_back() { replace_with<obj_firstpause>(); }

void obj_inventorymenu::draw() const {
    const double size = figure_sizes[layout_of(*world)];
    draw_background(*this);
    const double ground = wren_places[layout_of(*world)].y + (spr_player.box.bottom - 1) * size;
    for (double across = 0; across < world->view().size.x; across += menu_tile)
        draw_sprite(spr_platform6, middle_piece, view_to_room(*world, Point{across, ground}));
    draw_animated(*this, spr_player, view_to_room(*world, wren_places), sized(size));
    draw_animated(*this, spr_vezivivhovership, view_to_room(*world, villain_places),
                  {.xscale = -size, .yscale = size});
}
