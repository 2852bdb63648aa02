#pragma once
#include "engine/world.h"

struct Enemy;

// Hangs straight down from a hovership and moves with it. It can't be parried, but goes out when
// its ship is stunned.
struct Beam : Instance {
    Ref<Enemy> owner;  // without one it stays where it is

    void created() override;
    void alarm(int) override { remove(); }
    void step() override;
    void before_draw() override;
    void removed() override;

protected:
    Beam(const Sprite&, Point scale, int life);

private:
    enum Alarm : int { burnt_out, spent };
    const int life_;  // frames
};

struct obj_boss7missile : Beam {
    obj_boss7missile();
};

// The prototype's.
struct obj_minihovershipmissile : Beam {
    obj_minihovershipmissile();
};
