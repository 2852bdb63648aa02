#pragma once
#include "game/state/weapons.h"

class World;

// Equips the weapon and shows its name above the hero.
void swap_to(Weapon, World&);
