#pragma once
#include "game/level/rooms/rooms.h"
#include "game/level/rooms/sleeping.h"

#include <optional>

// At the first visit to a zone the view shows where it leads, under the zone's name, and glides
// back to the hero, who waits; any touch or key ends it.
struct obj_zonezoom : KeepsRoomAwake {
    void created() override;
    void step() override;
    void removed() override;

private:
    void look(double part_of_the_way_home);
    int age_ = 0;
};

// Where the view looks first; nothing in rooms where it doesn't.
std::optional<Point> prospect_of(RoomNumber);
