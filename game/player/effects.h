#pragma once
#include "engine/world.h"

// The puff under her feet when she jumps in the air.
struct obj_doublejmp : Instance {
    obj_doublejmp();
    void animation_ended() override { remove(); }
};

struct obj_splash : Instance {
    obj_splash();
    void animation_ended() override { remove(); }
};
