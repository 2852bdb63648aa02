#pragma once

constexpr double max_level = 20;  // the hero's, and every weapon's
constexpr double max_power = 5;

// state.health is her hearts and one more: at 1 she is defeated.
constexpr double one_heart = 2, starting_health = 4, max_health = 23;
