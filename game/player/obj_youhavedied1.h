#pragma once
#include "engine/world.h"

// Darkens the world around the fallen hero and brings her back, after a moment or at a tap.
struct obj_youhavedied1 : Instance {
    obj_youhavedied1();
    void created() override;
    void tapped_anywhere() override;
    void key_pressed(Key) override { tapped_anywhere(); }
    void step() override;
    void draw() const override;

private:
    void respawn_hero();
    int age_ = 0;
};
