#pragma once
#include "game/weapons/shots/explosive.h"

struct Solid;
struct obj_gate1;

// The thrown bomb, and the grenade of the assault rifle's last form. It hops along the floor until
// its fuse burns down or it meets an enemy, and hurts one enemy at most.
struct obj_bomb : Explosive {
    obj_bomb();
    void created() override;
    void alarm(int which) override;
    void step() override;
    void rebound(Solid&);
    void break_gate(obj_gate1&);

private:
    enum : int { burn = first_free_alarm };

    void show_fuse();
    void hit_enemy(Enemy&);
    void spend();

    int burnt_ = 0;       // quarters of its fuse
    bool spent_ = false;  // it has met an enemy, a shield or a gate, and is now harmless
    Point before_;        // where it was before this frame's move
};
