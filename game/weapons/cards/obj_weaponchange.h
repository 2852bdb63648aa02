#pragma once
#include "game/state/weapons.h"
#include "game/weapons/cards/card.h"

// A weapon has grown into its next form: the old one swells until it bursts, and the new one comes
// out of the smoke.
struct obj_weaponchange : Card {
    Weapon weapon = pistol;

    obj_weaponchange();
    void created() override;
    void step() override;
    void draw() const override;

private:
    Box space_for(const Sprite&) const;
    void draw_gain(const char* text, Point at) const;

    double size_ = 4;  // times its picture's own
};
