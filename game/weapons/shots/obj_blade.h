#pragma once
#include "game/weapons/shots/hero_shot.h"

#include <map>

struct obj_gate2;

// A saw blade that curves upward and rebounds off walls. From the blade gun's fourth form on it
// cuts through whatever it hits.
struct obj_blade : HeroShot {
    obj_blade();
    void created() override;
    void alarm(int) override { remove(); }
    void step() override;
    void break_gate(obj_gate2&);

    void make_splinter();  // one that passes through walls and is soon gone

private:
    void rebound();
    void hit_enemy(Enemy&);
    HitResult cut(Enemy&);

    bool bounces_ = true;
    int bounced_ = 0, steps_ = 0;
    std::map<int, int> cut_at_;  // by enemy: the step in which it was last cut
};
