#pragma once
#include "game/enemies/shots/enemy_shot.h"

// Veziviv's slow missile. It ignores the hero and the walls, and blows up planks.
struct obj_finalbossplatformmissile : EnemyShot {
    obj_finalbossplatformmissile();
    void created() override;
    void step() override;
    void removed() override;
};
