#pragma once
#include "game/enemies/shots/redirected_shot.h"

// The eagle's fireball. It stays put until he sends it off. Once parried, it flies through walls.
struct obj_fireprojectile : RedirectedShot {
    obj_fireprojectile();
    void throw_from_perch();  // somewhere to the left
    void drop();

    void step() override;

private:
    void show_strike(const Enemy&) override;
};
