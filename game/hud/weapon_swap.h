#pragma once
#include "game/state/weapons.h"

class World;

// The hero takes up the weapon, and its name rises from her.
void swap_to(Weapon, World&);
