#pragma once
#include "game/enemies/shots/enemy_rocket.h"

// The hulking bandit's rocket. He sets its speed.
struct obj_hulkingbanditbullet : EnemyRocket {
    obj_hulkingbanditbullet();
    void step() override;
};
