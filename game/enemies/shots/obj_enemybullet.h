#pragma once
#include "game/enemies/shots/redirected_shot.h"

// The pistol bandit's bullet. He sets its speed.
struct obj_enemybullet : RedirectedShot {
    obj_enemybullet();
    void step() override;

private:
    void show_strike(const Enemy&) override;
};
