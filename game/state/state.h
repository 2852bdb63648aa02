#pragma once

// Every game-wide value. Flags are 0 or 1.
struct GameState {
#define VALUES(kept, ...) double __VA_ARGS__;
#include "game/state/values.def"
    double inventory[6];  // the food in each slot; 0: none
};

extern GameState state;
