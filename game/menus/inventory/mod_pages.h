#pragma once
#include "game/menus/inventory/mods.h"
#include "game/menus/screen.h"

// Three pages of four rows, each with a weapon and the switches of its two mods. The pause menu and
// the store both have them.
struct ModPages : Screen {
    struct SwitchStyle {
        enum Badge { lock, tick, none };
        int tint = white;
        Badge badge = none;
        bool lit = false;
    };

    int page = 1;

    virtual SwitchStyle style_of(const WeaponMod&) const = 0;
    virtual void choose(const WeaponMod&) = 0;  // its switch was tapped

    void created() override;
    void show_page(int);

protected:
    void draw_rows() const;
    virtual void draw_note(Weapon, Point /*middle*/) const {}  // on its label, after the name
};
