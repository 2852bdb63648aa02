#pragma once
#include "engine/world.h"

struct Enemy;

// The shot of pistol, shotgun and assault rifle. It hurts as whichever of them the hero holds when
// it hits.
struct obj_bullet : Instance {
    bool big = false;  // a charge shot: three times the size and the damage, and no wall stops it

    obj_bullet();
    void created() override;
    void alarm(int) override { remove(); }
    void step() override;
    void draw() override;
    void removed() override;

private:
    void meet(Enemy&);

    double fired_from_ = 0;
};
