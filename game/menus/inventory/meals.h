#pragma once
#include "game/level/pickups/food.h"
#include "game/menus/inventory/item.h"

// What a food does for the hero. What takes time begins once the game goes on.
struct Meal {
    FoodCode code;
    Item item;
    bool (*would_help)();
    void (*eat)();
};

const Meal* meal_of(double code);  // null for what is no food

void wear_off_ham();  // once a frame
