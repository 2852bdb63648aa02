#pragma once

constexpr double top_level = 20;  // the hero's, and every weapon's
constexpr double top_power = 5;

// state.health is her hearts and one more: at 1 she is defeated.
constexpr double one_heart = 2, new_health = 4, most_health = 23;
