#pragma once
#include "game/state/weapons.h"
#include "tools/player/running_game.h"

// What she buys and eats, and which weapon she takes.

void shop(RunningGame&);  // in the open store, until she has left its screen
bool eat_to_survive(RunningGame&);
Weapon best_weapon();  // against any enemy
void eat_what_helps(RunningGame&, bool before_a_boss);
void switch_to(RunningGame&, Weapon);
Weapon weapon_for(RoomNumber);
