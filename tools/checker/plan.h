#pragma once
#include "game/level/rooms/rooms.h"

#include <optional>
#include <string>
#include <vector>

// What tools/room_plan.txt says of a room.
struct Plan {
    std::optional<Point> start;
    std::vector<Point> landings;  // of the doors that beaten bosses make
    std::vector<std::string> kinds;
};
const Plan& plan_of(RoomNumber);

// The finds, collectibles, characters, posts, cards and weather that the game's tables expect
// there, one of each.
std::vector<std::string> expected_in(RoomNumber);
