#pragma once
#include <string_view>

// What a saved value can be. Loading asks here, so that the rest of the game can trust the state.

// The value itself if the game can have stored it, else the nearest one that does no harm.
double nearest_valid(std::string_view name, double value);

// Raises the count of a series to the pieces that are marked as found: with a lower one it would
// never be complete.
void recount_collectibles();
