#pragma once

struct obj_player;

// Spikes, lava, and water until she can swim. It kills also while she is safe.
bool is_on_deadly_ground(const obj_player&);
