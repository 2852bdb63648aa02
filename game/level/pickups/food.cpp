#include "game/level/pickups/food.h"

#include "game/state/state.h"
#include "sprites/hud.h"

#include <algorithm>

Food::Food(const Sprite& picture, int code) : Drop(picture), code_(code) {
    xscale = yscale = shown_size;
}

static double* free_place() {
    double* const place = std::find(std::begin(state.inventory), std::end(state.inventory), 0);
    return place == std::end(state.inventory) ? nullptr : place;
}

bool Food::can_be_taken() const { return Drop::can_be_taken() && free_place(); }

void Food::collect() { *free_place() = code_; }

obj_chickenleg::obj_chickenleg() : Food(spr_chickenleg, chicken_leg) {}
obj_orangeslices::obj_orangeslices() : Food(spr_orangeslice, orange_slices) {}
obj_glassofmilk::obj_glassofmilk() : Food(spr_glassofmilk, glass_of_milk) {}
