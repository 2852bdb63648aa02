#include "game/menus/inventory/obj_inventoryweaponmod.h"

#include "game/colours.h"
#include "game/depths.h"
#include "game/drawing.h"
#include "game/hud/banners.h"
#include "game/layout.h"
#include "game/menus/background.h"
#include "game/menus/inventory/obj_inventorymenu.h"
#include "game/sound.h"
#include "sprites/level.h"
#include "sprites/set2.h"

constexpr ByLayout<double> lava_levels{212, 212, 320, 212};  // below the view's top

namespace {
struct obj_lockedmod : obj_meanwhile {
    obj_lockedmod() {
        text = "Locked: Dadoza sells it.";
        depth = depths::dialog;
        at_bottom = true;
    }
};
}  // namespace

ModPages::SwitchStyle obj_inventoryweaponmod::style_of(const WeaponMod& mod) const {
    if (mod.flags().unlocked != 1) return {black, SwitchStyle::lock};
    return mod.flags().activated == 1 ? SwitchStyle{grey, SwitchStyle::tick, true} : SwitchStyle{};
}

void obj_inventoryweaponmod::choose(const WeaponMod& mod) {
    play_unless_playing(*world, snd_menuforward);
    if (mod.flags().unlocked != 1) {
        if (!first<obj_lockedmod>()) create<obj_lockedmod>(x, y);
        return;
    }
    if (mod.flags().activated == 1)
        mod.flags().activated = 0;
    else
        mod.switch_on();
}

void obj_inventoryweaponmod::removed() {
    remove_all<obj_lockedmod>();
    ModPages::removed();
}

void obj_inventoryweaponmod::go_back() { replace_with<obj_inventorymenu>(); }

void obj_inventoryweaponmod::draw() const {
    const Box view = world->view().box();
    const double lava = view.top + lava_levels[layout_of(*world)];
    draw_background(*this);
    for (double x = view.left + menu_tile; x < view.right - menu_tile; x += menu_tile) {
        draw_part(
            spr_lavafill, 0,
            Box{0, 0, menu_tile, menu_tile}.moved(std::fmod(x - view.left, spr_lavafill.size.x), 0),
            {x - std::fmod(x - view.left, spr_lavafill.size.x), lava + menu_tile});
        draw_animated(*this, spr_lava, {x, lava});
        draw_sprite(spr_set2boulder2, 0, {x, view.top});
    }
    for (const double x : {view.left, view.right - menu_tile})
        for (double y = view.top; y < view.bottom; y += menu_tile)
            draw_sprite(spr_set2boulder2, 0, {x, y});
    draw_rows();
}
