#pragma once
#include "game/enemies/shots/enemy_rocket.h"

// The robo warrior's rocket. The warrior sets its speed.
struct obj_robowarriorbullet : EnemyRocket {
    obj_robowarriorbullet();
    void step() override;

private:
    void explode() override;
};
