#pragma once
#include "game/menus/screen.h"
#include "game/menus/tips.h"

// The pause menu: a cave with a pool, where Zudav gives a tip. It leads to the inventory, the stats
// and the map.
struct obj_firstpause : Screen {
    void created() override;
    void step() override;
    void draw() const override;

private:
    void draw_tip() const;
    void draw_cave() const;

    const Tip *zudav_tip_ = nullptr, *fish_tip_ = nullptr;
    bool fish_speaks_ = false;
};
