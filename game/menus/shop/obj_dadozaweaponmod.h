#pragma once
#include "game/menus/inventory/mod_pages.h"

// Where the mods are bought.
struct obj_dadozaweaponmod : ModPages {
    SwitchStyle style_of(const WeaponMod&) const override;
    void choose(const WeaponMod&) override;
    void go_back() override;
    void draw() const override;

private:
    void draw_note(Weapon, Point middle) const override;
};
