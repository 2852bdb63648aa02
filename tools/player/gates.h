#pragma once
#include "tools/player/pathfinder.h"
#include "tools/player/session.h"

// She finds out by trying where to stand for a gate: first beside it, then anywhere near.

bool can_break(const Instance& gate);
Goal approach_gate(const Instance& gate, int tries);
void fire_at_gate(Session&, const Instance& gate, int tries);  // for a second or two
