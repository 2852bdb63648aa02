#pragma once
#include "game/level/rooms/rooms.h"

// Checkpoints have fixed numbers: 1 to 35 in the story, the same in new game plus, and from 201 on
// in the expansion.
constexpr int expansion_checkpoints = 200;
bool is_checkpoint(int number);

RoomNumber checkpoint_room(int checkpoint);  // in the story; new game plus has its copy

// Whether the hero has been there. The expansion has one flag for both games.
double& checkpoint_visited(int checkpoint, bool plus);
