#pragma once
#include "game/state/weapons.h"
#include "tools/player/moving/pathfinder.h"

struct obj_player;

// Gates and tanks, which give way to one weapon each. She finds out where to stand for them by
// trying: first beside them, then anywhere near.

bool is_tank_fight(const World&);  // elsewhere tanks are scenery
bool is_target(const Instance&);
Weapon weapon_against(const Instance& target, int tries);
bool can_break(const Instance& target);
std::vector<Goal> approaches_to(const Instance&, int tries);
Moves footwork_for(const Instance& target, const obj_player&, const Terrain&);  // while she fires
