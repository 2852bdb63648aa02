#pragma once
#include "game/enemies/shots/returned_shot.h"

// The shield shooter's bullet, and the best weapon against him. He sets its speed.
struct obj_shieldshooterbullet : ReturnedShot {
    obj_shieldshooterbullet();
    void alarm(int which) override;
    void step() override;

private:
    void parried() override;
};
