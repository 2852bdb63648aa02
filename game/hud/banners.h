#pragma once
#include "game/level/rooms/rooms.h"

// Hangs over the game for a moment, and stops nothing.
struct Banner : Instance {
    Banner();
    void step() override;
    void draw() override;

private:
    int age_ = 0;
};

// The name of a zone that the hero enters.
struct obj_leveltransition : Banner {};
const Sprite* name_of_zone(RoomNumber);  // null in rooms that show none

// Words on a ribbon.
struct obj_meanwhile : Banner {
    const char* text = "";
    void draw() override;
};
const char* caption_of(RoomNumber);  // likewise
