#pragma once
#include "game/enemies/shots/redirected_shot.h"

// A bullet for the shield bandit, who has no gun: nobody fires it. It hurts the hero even when
// parried.
struct obj_enemybullet3 : RedirectedShot {
    obj_enemybullet3();
    void created() override;
    void step() override;
};
