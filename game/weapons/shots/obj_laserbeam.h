#pragma once
#include "game/weapons/shots/hero_shot.h"

struct obj_gate3;

// Stays at the hero's hands for a few frames, shines through every wall, and hurts in each frame.
struct obj_laserbeam : HeroShot {
    bool second = false;  // of a pair: the upper one
    bool grow = false;    // thicker with each frame

    obj_laserbeam();
    void created() override;
    void alarm(int) override { remove(); }
    void step() override;
    void break_gate(obj_gate3&);
    void before_draw() override;
    void draw() const override;

private:
    void hit_enemy(Enemy&);
};
