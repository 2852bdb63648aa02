#pragma once
#include "game/level/rooms/sleeping.h"

// On the first visit to a zone the view shows where it leads, under the zone's name, then glides
// back to the hero, who waits; any touch or key ends it.
struct obj_zonezoom : KeepsRoomAwake {
    void created() override;
    void step() override;
    void removed() override;

private:
    void glide_to(double part_of_the_way_home);
    int age_ = 0;
};
