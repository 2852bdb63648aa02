#pragma once
#include "game/menus/menu_button.h"

// Leads back to the previous screen, as Escape does. It is in the lower left corner.
struct obj_backbutton : MenuButton {
    obj_backbutton();
    void key_pressed(Key) override;
    void act() override;
};
