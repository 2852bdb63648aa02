#pragma once
#include "game/enemies/shots/redirected_shot.h"

// The eagle's fireball. It stays where it is until he sends it off. Parried, it crosses walls.
struct obj_fireprojectile : RedirectedShot {
    obj_fireprojectile();
    void throw_from_perch();  // somewhere to the left
    void drop();

    void step() override;

private:
    void has_struck(const Enemy&) override;
};
