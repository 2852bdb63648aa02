#pragma once
#include "game/level/pickups/pickups.h"

// What enemies, chests and smashed things leave. It flies up, falls, and comes to rest on the first
// ground at the height where it was made or below.
struct Drop : Pickup {
    explicit Drop(const Sprite&);
    void created() override;
    void step() override;

    // The number-th of its kind in a drop flies off along the number-th way.
    virtual void fly_off(int number);

private:
    double rests_from_ = 0;
};

struct obj_silvercoin : Drop {
    obj_silvercoin();
    bool can_be_taken() const override { return true; }
    void collect() override { earn(4); }
    void left_behind() override { remove(); }
};

struct obj_gem : Drop {
    obj_gem();
    void collect() override { earn(100); }
};

struct obj_XPorb : Drop {
    obj_XPorb();
    void collect() override;
    void fly_off(int number) override;
};

struct obj_health : Drop {
    obj_health();
    bool can_be_taken() const override { return true; }
    void step() override;
    void collect() override;
};

// All drops fly off in the same few directions; this draws new ones.
void change_ways_of_drops(Random&);
