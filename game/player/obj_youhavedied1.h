#pragma once
#include "engine/world.h"

// Darkens the world round the fallen hero and brings her back, after a moment or at a touch.
struct obj_youhavedied1 : Instance {
    obj_youhavedied1();
    void created() override;
    void step() override;
    void draw() const override;

private:
    void respawn_hero();
    int age_ = 0;
};
