#pragma once
#include "game/layout.h"
#include "game/weapons/pictures.h"

#include <string>

// What the card for a weapon's new form says.
struct Evolution {
    Weapon weapon;
    int level;
    const char* headline;
    std::array<const char*, 3> gains;  // null: nothing more

    std::string headline_in(Layout) const;     // with a line break if it takes two lines
    double shrink(double size, Layout) const;  // the size of its picture a frame later
};
const Evolution& evolution_of(Weapon);  // to its current form

WeaponPicture menu_picture(Weapon, int form);
