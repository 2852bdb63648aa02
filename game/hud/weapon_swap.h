#pragma once
#include "game/state/weapons.h"

class World;

// The hero takes the weapon in hand, and its name rises from her.
void swap_to(Weapon, World&);
