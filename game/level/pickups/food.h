#pragma once
#include "game/level/pickups/drops.h"

// What stands for it in the places of the bag, state.inventory, and in its saved values.
enum FoodCode { chicken_leg = 330, orange_slices = 332, glass_of_milk = 334 };

// Goes into the hero's bag. With the bag full it stays where it lies.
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
struct obj_orangeslices : Food {
    obj_orangeslices();
};
struct obj_glassofmilk : Food {
    obj_glassofmilk();
};
