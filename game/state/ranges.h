#pragma once
#include <string_view>

// What a saved value may be. Loading checks it here, so the rest of the game can trust the state.

// The value itself if the game can have stored it, or else the nearest one that does no harm.
double nearest_valid(std::string_view name, double value);

// Raises the count of each series to the number of pieces marked as found: with a lower one it
// could never be completed.
void recount_collectibles();
