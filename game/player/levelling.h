#pragma once

struct Instance;

// Experience becomes levels: the hero's, and those of her weapons, which learn by their hits. The
// display asks for it a few times a second.
void gain_levels(const Instance& display);

// What a weapon's level means for it takes effect a little later.
void refresh_weapons();
