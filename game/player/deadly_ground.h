#pragma once

struct obj_player;

// Spikes, lava, and water until the hero can swim: they kill her even while nothing else can.
bool is_on_deadly_ground(const obj_player&);
