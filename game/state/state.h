#pragma once
#include <string_view>

// Every game-wide value. Flags are 0 or 1.
struct GameState {
#define VALUES(rule, ...) double __VA_ARGS__;
#include "game/state/values.def"
    double inventory[6];  // the food in each slot; 0: none
};

extern GameState state;

// Finds a value by its name, which may be put together at run time; null if there is none.
double* find_value(std::string_view name);
