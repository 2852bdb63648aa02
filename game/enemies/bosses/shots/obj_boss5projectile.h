#pragma once
#include "game/enemies/shots/enemy_shot.h"

struct Solid;

// A stinger from the queen bee's hive. It flies along one of seven rays on the hero's side.
struct obj_boss5projectile : EnemyShot {
    obj_boss5projectile();
    void created() override;
    void step() override;
    void break_on(Solid&) { remove(); }

private:
    void after_hit() override;
};
