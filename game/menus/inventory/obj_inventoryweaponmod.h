#pragma once
#include "game/menus/inventory/mod_pages.h"

// A cave with a pool of lava, where the mods that she owns are switched on and off.
struct obj_inventoryweaponmod : ModPages {
    SwitchStyle style_of(const WeaponMod&) const override;
    void choose(const WeaponMod&) override;
    void removed() override;
    void go_back() override;
    void draw() const override;
};
