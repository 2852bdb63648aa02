#pragma once
#include "game/level/pickups/drops.h"
#include "game/state/bag.h"

double* free_bag_slot();  // the first that holds no food; null if the bag is full

// Goes into the hero's bag. If the bag is full it stays where it is.
struct Food : Drop {
    bool can_be_taken() const override;
    void collect() override;

protected:
    Food(const Sprite&, int code);

private:
    static constexpr double shown_size = 0.7;  // of its picture in the bag
    const int code_;
};

struct obj_chickenleg : Food {
    obj_chickenleg();
};
struct obj_roastbeef : Food {
    obj_roastbeef();
};
struct obj_hamsandwhich : Food {
    obj_hamsandwhich();
};
struct obj_orangeslices : Food {
    obj_orangeslices();
};
struct obj_glassofmilk : Food {
    obj_glassofmilk();
};
