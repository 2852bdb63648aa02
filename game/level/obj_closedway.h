#pragma once
#include "engine/world.h"

// Tells the player that nobody gets through here yet.
struct obj_closedway : Instance {
    obj_closedway();
    void created() override;
    void alarm(int which) override;
    void draw() override;
};
