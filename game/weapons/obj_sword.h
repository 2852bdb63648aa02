#pragma once
#include "engine/world.h"

// One swing: goes with the hero, turns about its hilt, and hurts the first enemy that it meets.
struct obj_sword : Instance {
    obj_sword();
    void created() override;
    void alarm(int) override { remove(); }
    void step() override;
    void draw() override;

private:
    void strike();

    int age_ = 0;
    int decochoose_ = 0;  // what every decoration on its way drops
    bool spent_ = false;
};
