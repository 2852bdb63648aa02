#pragma once
#include "game/level/pickups/food.h"
#include "game/menus/inventory/item.h"

// What a food does for the hero. Lasting effects start when the game resumes.
struct Meal {
    FoodCode code;
    Item item;
    bool (*would_help)();
    void (*eat)();
};

const Meal* meal_of(double code);  // null if it isn't food

void update_ham_buff();  // once a frame
