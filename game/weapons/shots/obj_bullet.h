#pragma once
#include "game/weapons/shots/hero_shot.h"

// The shot of the pistol, shotgun and assault rifle. It does the damage of whichever of them the
// hero holds when it hits. Walls don't stop a charged one.
struct obj_bullet : HeroShot {
    obj_bullet();
    void created() override;
    void alarm(int) override { remove(); }
    void step() override;
    void before_draw() override;
    void draw() const override;
    void removed() override;

private:
    void hit_enemy(Enemy&);
};
