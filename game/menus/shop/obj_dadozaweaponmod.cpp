#include "game/menus/shop/obj_dadozaweaponmod.h"

#include "game/drawing.h"
#include "game/menus/shop/obj_dadozastoremenu.h"
#include "game/menus/shop/selling.h"
#include "sprites/friends.h"

namespace {

// From the view's upper left corner.
constexpr ByLayout<Point> purse_places{{{236, 206}, {150, 211}, {210, 311}, {190, 206}}},
    dadoza_places{{{384, 208}, {346, 220}, {452, 310}, {426, 222}}};
constexpr ByLayout<double> dadoza_sizes{2, 1.8, 3, 2.2};
constexpr double dimmed = 0.6;

// Sells the mod `confirmmod`.
struct obj_confirmmod : BuyDialog {
    Offer offer() const override {
        return offer_of(weapon_mods[static_cast<int>(state.confirmmod) - 1]);
    }

    void draw() const override {
        draw_box(world->view().box(), black, dimmed);
        draw_purse(*this, view_to_room(*world, purse_places));
        BuyDialog::draw();
    }
};

}  // namespace

ModPages::SwitchStyle obj_dadozaweaponmod::style_of(const WeaponMod& mod) const {
    return mod.flags().unlocked == 1 ? SwitchStyle{black, SwitchStyle::tick} : SwitchStyle{};
}

void obj_dadozaweaponmod::choose(const WeaponMod& mod) {
    if (mod.flags().unlocked == 1) return;
    state.confirmmod = static_cast<double>(&mod - weapon_mods + 1);
    create<obj_confirmmod>(x, y);
}

void obj_dadozaweaponmod::go_back() { replace_with<obj_dadozastoremenu>(); }

void obj_dadozaweaponmod::draw() const {
    const double size = dadoza_sizes[layout_of(*world)];
    draw_goblet_shelf(*this);
    draw_animated(*this, spr_dadoza, view_to_room(*world, dadoza_places),
                  {.xscale = -size, .yscale = size});
    draw_rows();
    draw_purse(*this, view_to_room(*world, purse_places));
}

void obj_dadozaweaponmod::draw_note(Weapon weapon, Point middle) const {
    auto is_for_sale = [](const WeaponState::ModSlot& it) { return it.unlocked != 1; };
    if (std::ranges::any_of(weapons[weapon].mods, is_for_sale))
        draw_price(*this, price_of_mods(weapon), middle);
}
