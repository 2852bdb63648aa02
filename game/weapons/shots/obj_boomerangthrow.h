#pragma once
#include "game/weapons/shots/hero_shot.h"

// Flies out through walls and enemies alike, then follows the hero until she catches it.
struct obj_boomerangthrow : HeroShot {
    obj_boomerangthrow();
    void created() override;
    void alarm(int which) override;
    void step() override;

private:
    enum Alarm : int { end, turn_home };
    void come_home();
    void hit_enemy(Enemy&);
    void chip(Enemy& boss);

    bool returning_ = false;
    int age_ = 0;
};
