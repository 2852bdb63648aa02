#include "game/menus/inventory/obj_inventoryfoodmenu.h"

#include "fonts.h"
#include "game/depths.h"
#include "game/drawing.h"
#include "game/hud/heart_row.h"
#include "game/menus/background.h"
#include "game/menus/dialog.h"
#include "game/menus/inventory/meals.h"
#include "game/menus/inventory/obj_inventorymenu.h"
#include "game/menus/obj_backbutton.h"
#include "game/menus/pause/obj_backtogame.h"
#include "game/menus/pause/places.h"
#include "game/sound.h"
#include "sprites/menus.h"
#include "sprites/set2.h"
#include "sprites/set6.h"

namespace {

// From the view's upper left corner.
struct Places {
    std::array<double, 3> slot_columns;
    std::array<double, 2> slot_rows;
    double slot_size, food_size;
    std::array<double, 2> pillars, baskets;
};
constexpr ByLayout<Places> places{{
    {{105, 195, 285}, {40, 110}, 1, 1.5, {12, 370}, {80, 336}},
    {{60, 160, 260}, {30, 130}, 1, 1.5, {0, 320}, {60, 294}},
    {{108, 208, 308}, {80, 180}, 1.5, 2, {12, 436}, {80, 404}},
    {{108, 208, 304}, {30, 112}, 1, 1.5, {12, 404}, {80, 370}},
}};
constexpr double pillar_size = 2, pillar_piece = 64, basket_height = 32;
constexpr double heart_step = 14, note_above = 24;
constexpr double unneeded_alpha = 0.35;  // of food that wouldn't help now

// Asks whether she should eat the food `confirmeat` from the slot `confirmslot`.
struct obj_confirmeat : YesNoDialog {
    void accept() override {
        meal_of(state.confirmeat)->eat();
        state.inventory[static_cast<int>(state.confirmslot) - 1] = 0;
        play(*world, snd_health);
    }

    void draw() const override {
        YesNoDialog::draw();
        Item item = meal_of(state.confirmeat)->item;
        item.name += '?';
        const Point line = item.draw_on_panel(*this, middle());
        const Point first{line.x + spr_health.origin.x, line.y};
        // The hearts that she is missing show as shadows.
        draw_heart_row(*this, static_cast<int>(state.maxhp) - 1, first, heart_step,
                       {.alpha = 0.4, .tint = black});
        draw_heart_row(*this, static_cast<int>(state.health) - 1, first, heart_step);
    }
};

struct obj_inventoryslot : ScreenPart {
    int place = 0;  // in the bag

    obj_inventoryslot() {
        sprite = &spr_foodslot;
        depth = depths::screen_button;
    }

    void tapped() override {
        const Meal* meal = meal_of(state.inventory[place]);
        if (under_dialog() || !meal || !meal->would_help()) return;
        state.confirmeat = meal->code;
        state.confirmslot = place + 1;
        create<obj_confirmeat>(x, y);
    }

    void before_draw() override {
        const Places& at = places[layout_of(*world)];
        x = world->view().x + at.slot_columns[place % at.slot_columns.size()];
        y = world->view().y + at.slot_rows[place / at.slot_columns.size()];
        xscale = yscale = at.slot_size;
    }

    void draw() const override {
        if (under_dialog()) return;
        draw_self();
        const double half = sprite->size.x * xscale / 2;
        if (const Meal* meal = meal_of(state.inventory[place]))
            draw_sprite_centred(*this, *meal->item.picture, 0, {x + half, y + half},
                                places[layout_of(*world)].food_size,
                                {.alpha = meal->would_help() ? 1 : unneeded_alpha});
    }
};

}  // namespace

void obj_inventoryfoodmenu::created() {
    Screen::created();
    for (int place = 0; place < std::ssize(state.inventory); ++place)
        create<obj_inventoryslot>(x, y).place = place;
    create<obj_backtogame>(x, y).places = resume_places;
    create<obj_backbutton>(x, y);
}

void obj_inventoryfoodmenu::go_back() { replace_with<obj_inventorymenu>(); }

void obj_inventoryfoodmenu::draw() const {
    const Places& at = places[layout_of(*world)];
    draw_background(*this);
    for (const double x : at.pillars)
        for (int piece = static_cast<int>(world->view().size.y / pillar_piece); piece >= 0; --piece)
            draw_sprite(piece ? spr_deco6one : spr_deco6two, 0,
                        view_to_room(*world, Point{x, piece * pillar_piece}), sized(pillar_size));
    for (const double x : at.baskets)
        draw_sprite(spr_deco2three, 0,
                    view_to_room(*world, Point{x, world->view().size.y - basket_height}));
    if (std::ranges::none_of(state.inventory, meal_of))
        draw_text_below(*this, font2, "Food that you find waits here.",
                        view_to_room(*world, Point{(at.slot_columns[1] +
                                                    at.slot_size * spr_foodslot.size.x / 2),
                                                   at.slot_rows[0] - note_above}));
}
