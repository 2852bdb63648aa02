#pragma once
#include "game/menus/screen.h"

// Leads from the pause menu to the two pages of the inventory: food and weapon mods.
struct obj_inventorymenu : Screen {
    void created() override;
    void go_back() override;
    void draw() const override;
};
