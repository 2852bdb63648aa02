#pragma once
#include "game/weapons/shots/hero_shot.h"

// What a swing sends ahead of it once she has found this power. It passes through walls, grows, and
// bursts on the first enemy.
struct obj_energywave : HeroShot {
    obj_energywave();
    void created() override;
    void alarm(int which) override;
    void step() override;
    void draw() const override;

private:
    enum Alarm : int { burst, end };
    void hit_enemy(Enemy&);

    bool spent_ = false;
};
