#pragma once
#include "engine/world.h"

struct Enemy;

// The bear's swipe. It stays before her and, unlike the sword, hurts in every frame of its life.
struct obj_berahitbox : Instance {
    obj_berahitbox();
    void created() override;
    void alarm(int) override { remove(); }
    void step() override;

private:
    void maul(Enemy&, int side);

    int decochoose_ = 0;  // what every decoration on its way drops
};
