#pragma once
#include "game/enemies/shots/redirected_shot.h"

// The turret's bullet: fast, and aimed at the hero's middle.
struct obj_enemybullet2 : RedirectedShot {
    obj_enemybullet2();
    void created() override;
    void step() override;
};
