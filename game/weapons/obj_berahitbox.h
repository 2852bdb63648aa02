#pragma once
#include "engine/world.h"

struct Enemy;

// The bear's swipe. It stays in front of her and, unlike the sword, hurts in every frame.
struct obj_berahitbox : Instance {
    obj_berahitbox();
    void created() override;
    void alarm(int) override { remove(); }
    void step() override;

private:
    void maul(Enemy&, int side);

    int prize_choice_ = 0;  // what every decoration in its path drops
};
