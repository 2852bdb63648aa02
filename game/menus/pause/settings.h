#pragma once
#include "game/menus/menu_button.h"

// The settings, a column in the pause menu. Each change is saved at once.
struct obj_volume : MenuButton {
    obj_volume();
    void act() override;
    void before_draw() override;
};
struct obj_volumemusic : MenuButton {
    obj_volumemusic();
    void act() override;
    void before_draw() override;
};

// Asks before it erases anything.
struct obj_restoredata : MenuButton {
    obj_restoredata();
    void act() override;
};
