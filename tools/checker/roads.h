#pragma once
#include "game/level/room_files/room_file.h"

// How rooms are connected: by the doors in their files, and by those that winning a fight opens.

bool is_played(RoomNumber);  // neither the title nor an ending
bool is_story(RoomNumber);   // on Wren's road from the town to the last fight, or a copy of that
bool is_expansion(RoomNumber);
bool is_arena(RoomNumber);  // its ways out open when a fight is won

struct Link {
    enum Way { onward, back, aside };
    RoomNumber to;
    Way way;
};
std::vector<Link> doors_of(RoomNumber);
// Where the game takes her from there without a door.
std::optional<RoomNumber> passage_of(RoomNumber);

// All rooms in the order in which she comes to them, one mode after the other.
const std::vector<RoomNumber>& road();
int place_of(RoomNumber);  // on that road
inline bool comes_before(RoomNumber room, RoomNumber other) {
    return place_of(room) < place_of(other);
}
std::optional<RoomNumber> way_back_from(RoomNumber);  // none into an arena

// Where she comes into a room, its start first.
std::vector<Point> arrivals_in(const RoomFile&);
