#pragma once
#include "game/menus/menu_button.h"

// Leads to the screen before, as Escape does. It stands in the lower left corner.
struct obj_backbutton : MenuButton {
    obj_backbutton();
    void key_pressed(Key) override;
    void act() override;
};
