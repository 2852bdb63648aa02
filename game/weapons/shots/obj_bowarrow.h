#pragma once
#include "game/weapons/shots/dart.h"

// Leaves the string a frame after the shot and drops as it flies. Nothing else breaks a tank.
struct obj_bowarrow : Dart {
    static constexpr double flying_speed = 15, sinking = 0.1;  // px a frame, and per frame squared
    double fan = 0;  // px a frame downward as it leaves: its place among the arrows of one shot

    obj_bowarrow();
    void created() override;
    void alarm(int) override;
    void step() override;
};
