#pragma once
#include "game/weapons/shots/explosive.h"

// Lies there blinking until an enemy steps on it, then hurts one of every kind within its blast.
struct obj_mine : Explosive {
    obj_mine();
    void created() override;
    void alarm(int which) override;
    void step() override;

private:
    enum : int { arm = first_free_alarm, blink, click, give_up };

    void show_light();
    void strike_all();
    bool hit_enemy(Enemy&);  // true if it hurt

    bool armed_ = false, lit_ = false;
    bool spent_ = false;  // it has hurt somebody, and won't again
};
