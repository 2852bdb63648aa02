#pragma once
#include "game/weapons/shots/hero_shot.h"

// The shot of pistol, shotgun and assault rifle. It hurts as whichever of them the hero holds when
// it hits. No wall stops a charged one.
struct obj_bullet : HeroShot {
    obj_bullet();
    void created() override;
    void alarm(int) override { remove(); }
    void step() override;
    void settled() override;
    void draw() const override;
    void removed() override;

private:
    void meet(Enemy&);
};
