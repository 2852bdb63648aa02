#pragma once
#include "game/menus/screen.h"

// The world map: the zones that she has reached, and clouds over the others. A tap on a zone zooms
// in on it.
struct obj_newmapscreen : Screen {
    int zone = 0;  // how many are open

    void created() override;
    void go_back() override;
    void draw() const override;
};
