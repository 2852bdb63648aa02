#pragma once
#include "tools/player/running_game.h"

// How she leaves a room through the pause screen.

bool has_map(RoomNumber);
int checkpoint_before(RoomNumber);   // the last one up to there that she has reached; 0: none
RoomNumber room_of(int checkpoint);  // in the game that is being played
void go_by_map(RunningGame&, int checkpoint);
void quit_to_title(RunningGame&);
