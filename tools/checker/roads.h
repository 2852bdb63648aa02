#pragma once
#include "game/level/room_files/room_file.h"

// How the rooms are chained, as assets/rooms/JOURNEY.md tells it.

bool is_played(RoomNumber);  // neither the title nor an ending
bool is_story(RoomNumber);   // on Wren's road from the town to the last fight, or a copy of that
bool is_bears(RoomNumber);   // played as the bear from end to end
bool is_arena(RoomNumber);   // its ways out open when a fight is won

struct Link {
    enum Way { onward, back, aside };
    RoomNumber to;
    Way way;
};
// The doors of a room: placed by its file or, in an arena, made when its fight is won.
std::vector<Link> doors_of(RoomNumber);
// Where the game takes her from there without a door.
std::vector<RoomNumber> passages_of(RoomNumber);

// Where she comes into a room, its start first. Rooms that are still to be drawn count as well.
std::vector<Point> arrivals_in(const RoomFile&);
