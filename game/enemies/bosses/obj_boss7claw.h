#pragma once
#include "game/enemies/enemy.h"

// The hovership's claw. It hunts the hero through walls, carries her to the lava and lowers her
// into it, unless she breaks it first: her hands stay free.
struct obj_boss7claw : Enemy {
    bool has_hero = false;
    bool lowering = false;  // into the lava

    obj_boss7claw();
    void created() override;
    void step() override;
    void draw() const override { draw_self(); }
    void removed() override;
    obj_player::Blow touch(const obj_player&) const override { return {.hearts = 0}; }

private:
    HitResult apply_hit(const Hit&) override;
    void drop_loot() override {}
    void hunt(const obj_player&);
    void carry(obj_player&);
};
