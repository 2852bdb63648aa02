#pragma once
#include "game/state/weapons.h"
#include "tools/player/session.h"

// What she buys and eats, and which weapon she takes.

void shop(Session&);  // in the open store, until she has left its screen
bool eat_to_survive(Session&);
Weapon best_weapon();  // against anybody
void eat_what_helps(Session&, bool before_a_boss);
void take_up(Session&, Weapon);
Weapon weapon_for(RoomNumber);
