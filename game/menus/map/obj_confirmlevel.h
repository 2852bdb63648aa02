#pragma once
#include "game/menus/screen.h"

// Asks before a warp. It runs along the top of the zone's map, where there are no checkpoints, so
// that another one can still be chosen.
struct obj_confirmlevel : Dialog {
    int levelwarpingto = 0;  // the checkpoint

    obj_confirmlevel();
    void created() override;
    void before_draw() override;
    void draw() const override;
};
