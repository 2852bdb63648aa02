#pragma once
#include "game/weapons/shots/hero_shot.h"

struct obj_gate2;

// A puff of the flamethrower's fire: it grows, passes through walls, and burns everyone it touches.
struct obj_flame : HeroShot {
    obj_flame();
    void created() override;
    void alarm(int) override { remove(); }
    void step() override;
    void break_gate(obj_gate2&);

private:
    void hit_enemy(Enemy&);

    int steps_ = 0;
};
