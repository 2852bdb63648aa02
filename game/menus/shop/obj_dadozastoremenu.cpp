#include "game/menus/shop/obj_dadozastoremenu.h"

#include "fonts.h"
#include "game/depths.h"
#include "game/drawing.h"
#include "game/hud/heart_row.h"
#include "game/menus/obj_backbutton.h"
#include "game/menus/shop/obj_dadozaweaponmod.h"
#include "game/menus/shop/selling.h"
#include "game/player/obj_player.h"
#include "sprites/friends.h"
#include "sprites/menus.h"

namespace {

constexpr int item_count = static_cast<int>(ShopItem::count);

// From the view's upper left corner.
struct Places {
    std::array<Point, item_count> blocks;
    double block_size;
    Point face, first_heart;
    double heart_step, heart_size;
    Point coin, lamp, dadoza;
    double dadoza_size;
    Point tip, dialog;
};
// clang-format off
constexpr ByLayout<Places> places{{
    {{{{12, 30}, {87, 30}, {158, 30}, {229, 30}, {300, 30}, {374, 30}, {12, 105}, {374, 105}, {12, 180}, {374, 180}}}, 1,
//   face        hearts               coin        lamp        Dadoza         tip         dialog
     {94, 110},  {116, 110}, 15, 1,   {283, 110}, {360, 110}, {120, 172}, 2, {160, 150}, {225, 185}},
    {{{{8, 30},  {72, 30}, {136, 30}, {200, 30}, {264, 30}, {328, 30}, {8, 105},  {328, 105}, {8, 180},  {328, 180}}}, 0.8,
     {73, 96},   {92, 96},   12, 0.8, {243, 96},  {315, 96},  {98, 162},  2, {130, 140}, {193, 174}},
    {{{{10, 70}, {94, 70}, {178, 70}, {262, 70}, {346, 70}, {430, 70}, {10, 160}, {430, 160}, {10, 250}, {430, 250}}}, 1.2,
     {116, 165}, {140, 165}, 15, 1,   {353, 165}, {330, 165}, {148, 240}, 3, {205, 215}, {258, 270}},
    {{{{10, 40}, {88, 40}, {166, 40}, {244, 40}, {322, 40}, {400, 40}, {10, 120}, {400, 120}, {10, 200}, {400, 200}}}, 1.1,
     {94, 126},  {116, 126}, 15, 1,   {283, 126}, {360, 126}, {126, 190}, 2, {168, 170}, {240, 202}},
}};
// clang-format on
constexpr ByLayout<Point> back_button_places{{{196, 218}, {170, 208}, {240, 310}, {210, 238}}},
    mods_button_places{{{290, 218}, {254, 208}, {340, 310}, {310, 238}}};
constexpr double lamp_size = 0.5;

// From the middle of a block at its own size.
constexpr double picture_above = 4, tag_below = 23, steps_above = 27.5, step_apart = 7;
constexpr double sold_alpha = 0.35;

// Sells the item `confirmitem`.
struct obj_confirmitem : BuyDialog {
    Offer offer() const override { return offer_of(static_cast<ShopItem>(state.confirmitem)); }
    Point middle() const override { return view_to_room(*world, places[layout_of(*world)].dialog); }
};

struct ShopSlot : ScreenPart {
    int item = 0;

    ShopSlot() {
        sprite = &spr_inventoryblock;
        depth = depths::screen_button;
    }

    void tapped() override {
        if (under_dialog()) return;
        state.confirmitem = item;
        create<obj_confirmitem>(x, y);
    }

    void before_draw() override {
        const Places& at = places[layout_of(*world)];
        x = world->view().x + at.blocks[item].x;
        y = world->view().y + at.blocks[item].y;
        xscale = yscale = at.block_size;
    }

    void draw() const override {
        const Offer offer = offer_of(static_cast<ShopItem>(item));
        const double size = xscale, half = sprite->size.x * size / 2;
        draw_self();

        const Point middle{x + half, y + half}, tag{middle.x, middle.y + tag_below * size};
        offer.item.draw_picture(*this, {middle.x, middle.y - picture_above * size}, size,
                                offer.obstacle ? sold_alpha : 1);
        for (int step = 0; step < offer.steps; ++step)
            draw_sprite(spr_storestep, step < offer.step,
                        {middle.x + (step - (offer.steps - 1) / 2.0) * step_apart * size,
                         middle.y - steps_above * size},
                        sized(size));
        draw_sprite(spr_pricetag, 0, tag, sized(size));
        if (offer.obstacle == sold_out)
            draw_text_centred(*this, font5, sold_out, tag, sized(size));
        else
            draw_price(*this, offer.price, tag, size);
    }
};

struct obj_dadozamodmenubutton : MenuButton {
    obj_dadozamodmenubutton() : MenuButton(spr_modsbutton, mods_button_places, &snd_menuforward) {}

    void act() override { first<Screen>()->replace_with<obj_dadozaweaponmod>(); }
};

}  // namespace

void obj_dadozastoremenu::created() {
    if (auto* hero = first<obj_player>()) hero->hsp = hero->vsp = 0;
    Screen::created();
    tip_ = &world->random.one_of(dadoza_tips);
    create<obj_backbutton>(x, y).places = back_button_places;
    create<obj_dadozamodmenubutton>(x, y);
    for (int item = 0; item < item_count; ++item) create<ShopSlot>(x, y).item = item;
}

void obj_dadozastoremenu::draw() const {
    const Places& at = places[layout_of(*world)];
    draw_goblet_shelf(*this);
    if (!first<Dialog>()) {
        const Point tip = view_to_room(*world, at.tip);
        draw_animated(*this, spr_dadoza, view_to_room(*world, at.dadoza), sized(at.dadoza_size));
        draw_text(font5, tip_->first, tip);
        draw_text(font5, tip_->second, {tip.x, tip.y + font5.height});
    }
    draw_purse(*this, view_to_room(*world, at.coin));
    draw_sprite(spr_wrenface, 0, view_to_room(*world, at.face));
    if (state.torchactive == 1)
        draw_sprite(spr_lamp, 0, view_to_room(*world, at.lamp), sized(lamp_size));
    draw_heart_row(*this, static_cast<int>(state.health) - 1, view_to_room(*world, at.first_heart),
                   at.heart_step, sized(at.heart_size));
}
