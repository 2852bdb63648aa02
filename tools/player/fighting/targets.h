#pragma once
#include "tools/player/moving/pathfinder.h"
#include "tools/player/session.h"

// Gates and tanks, which give way to one weapon each. She finds out by trying where to stand for
// them: first beside them, then anywhere near.

bool is_target(const Instance&);
bool can_break(const Instance& target);
std::vector<Goal> approaches_to(const Instance&, int tries);
void fire_at(Session&, const Instance& target, int tries);  // for a second or two
