#pragma once
#include "engine/world.h"

// One swing: goes with the hero and turns about its hilt.
struct obj_sword : Instance {
    obj_sword();
    void created() override;
    void alarm(int) override { remove(); }
    void step() override;
    void draw() override;

private:
    int age_ = 0;
};
