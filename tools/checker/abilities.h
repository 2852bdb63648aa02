#pragma once
#include "game/level/rooms/rooms.h"

#include <optional>
#include <string>

// What decides where the hero can get to.
struct Abilities {
    int jumps = 2;
    bool swims = false;
    bool bear = false;

    bool operator==(const Abilities&) const = default;
    const Box& body() const;
    std::string describe() const;  // "3 jumps and swimming"
};

Abilities abilities_now();                // from the game's state
Abilities abilities_in(RoomNumber);       // what she is sure to have when she first gets there
Abilities most_abilities_in(RoomNumber);  // when she comes back with everything
std::optional<Abilities> abilities_found_in(RoomNumber);  // with that room's find, if it adds any
