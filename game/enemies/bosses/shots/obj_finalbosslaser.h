#pragma once
#include "game/enemies/shots/enemy_shot.h"

// One bolt of the ring that Veziviv fires. Only the sword stops it: walls and rolls are no help.
struct obj_finalbosslaser : EnemyShot {
    obj_finalbosslaser();
    void fly(double direction);
    void step() override;

private:
    void burn(obj_player&);

    bool hit = false;
};
