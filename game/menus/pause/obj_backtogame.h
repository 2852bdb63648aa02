#pragma once
#include "game/menus/menu_button.h"

// Closes the pause menu and resumes the game.
struct obj_backtogame : MenuButton {
    obj_backtogame();
    void created() override;
    bool takes_taps() const override;
    void key_pressed(Key) override;
    void act() override;
    void draw() const override;
};
