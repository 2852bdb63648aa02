#pragma once
#include <array>
#include <map>
#include <string>

// Hit points for power 1 to 5: as a rule, each level of the hero's power takes one off.
struct Ladder {
    std::array<int, 5> by_power;

    constexpr Ladder(int first) : by_power{first, first - 1, first - 2, first - 3, first - 4} {}
    constexpr Ladder(int a, int b, int c, int d, int e) : by_power{a, b, c, d, e} {}
    int now() const;  // at the hero's power
};

// Hit points by a room's name, with # for its number, and then by that number: each entry applies
// from its number up to the next entry. Rooms without a number have number 0, and rm_level13b
// counts as rm_level13.
using RoomTable = std::map<std::string, std::map<int, Ladder>>;

// A table with some entries replaced, and others added.
RoomTable changed(RoomTable, const RoomTable& entries);

// Null for a room that the table leaves out.
const Ladder* find_room(const RoomTable&, const std::string& room);
