#pragma once
#include "game/menus/screen.h"

// The stats: three pages of numbers in a frame of moving blocks. pages.cpp says what is on them.
struct obj_statsmenu : Screen {
    int page = 0;

    obj_statsmenu() { animation_speed = 0; }
    void created() override;
    void turn_page();
    void go_back() override;
    void alarm(int) override;
    void draw() const override;

private:
    void draw_blocks(const Sprite&) const;
    void draw_collectibles(Point first) const;
};
