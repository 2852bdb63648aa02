#pragma once
#include "game/level/pickups/pickups.h"

// What enemies, chests and smashed things drop. It flies up, falls, and comes to rest on the first
// ground at or below the height where it appeared.
struct Drop : Pickup {
    explicit Drop(const Sprite&);
    void created() override;
    void step() override;

    // Drops of one kind are numbered from 1, and each number has its own direction.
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

// All drops fly off in the same few directions; this picks new ones.
void pick_new_drop_directions(Random&);
