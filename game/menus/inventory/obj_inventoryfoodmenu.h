#pragma once
#include "game/menus/screen.h"

// The six slots of the hero's bag, between two pillars. Food is eaten here and nowhere else.
struct obj_inventoryfoodmenu : Screen {
    void created() override;
    void go_back() override;
    void draw() const override;
};
