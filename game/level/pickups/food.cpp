#include "game/level/pickups/food.h"

#include "game/state/state.h"
#include "sprites/hud.h"

#include <algorithm>

Food::Food(const Sprite& picture, int code) : Drop(picture), code_(code) {
    xscale = yscale = shown_size;
}

double* free_bag_slot() {
    double* const place = std::ranges::find_if(
        state.inventory, [](double code) { return code < +chicken_leg || code > +glass_of_milk; });
    return place == std::end(state.inventory) ? nullptr : place;
}

bool Food::can_be_taken() const { return Drop::can_be_taken() && free_bag_slot(); }

void Food::collect() { *free_bag_slot() = code_; }

obj_chickenleg::obj_chickenleg() : Food(spr_chickenleg, chicken_leg) {}
obj_roastbeef::obj_roastbeef() : Food(spr_beef, roast_beef) {}
obj_hamsandwhich::obj_hamsandwhich() : Food(spr_hamsandwich, ham_sandwich) {}
obj_orangeslices::obj_orangeslices() : Food(spr_orangeslice, orange_slices) {}
obj_glassofmilk::obj_glassofmilk() : Food(spr_glassofmilk, glass_of_milk) {}
