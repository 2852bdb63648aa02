#pragma once
#include "engine/world.h"

struct Enemy;

// One of two whooshes, for a swing, the bear's swipe or a thrown bomb.
void play_swordsound(World&);

// One swing: it moves with the hero, turns about its hilt, and hurts the first enemy it touches.
struct obj_sword : Instance {
    obj_sword();
    void created() override;
    void alarm(int) override { remove(); }
    void step() override;
    void draw() const override;

private:
    void cut_enemies();
    void cut(Enemy&);

    int age_ = 0;
    int prize_choice_ = 0;  // what every decoration in its path drops
    bool spent_ = false;
};
