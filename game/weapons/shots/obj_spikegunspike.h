#pragma once
#include "game/weapons/shots/hero_shot.h"

// Flies level and sticks in the first wall. In flight or at rest it hurts any enemy that comes near
// either end, and the hero can stand on it.
struct obj_spikegunspike : HeroShot {
    obj_spikegunspike();
    void created() override;
    void alarm(int) override { remove(); }
    void step() override;
    void removed() override;

private:
    void hit_enemies_beside(int side);
    void hit_enemy(Enemy&, int side);
    double clear_distance() const;

    double fired_from_ = 0;  // where she stood: walls behind that are not in its way
    Ref<Instance> foothold_;
};
