#pragma once

struct Instance;

// Experience becomes levels: the hero's, and those of her weapons, which learn from their hits. The
// display calls it a few times a second.
void gain_levels(const Instance& display);

// Sets the values that follow from the weapons' levels. Until then a new level has no effect.
void refresh_weapons();
