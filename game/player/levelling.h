#pragma once

struct Instance;

// Turns experience into levels: the hero's, and those of her weapons, which learn from their hits.
// The HUD calls it a few times a second.
void gain_levels(const Instance& hud);

// Sets the values that follow from the weapons' levels. Until then a new level has no effect.
void refresh_weapons();
