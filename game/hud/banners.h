#pragma once
#include "game/level/rooms.h"

#include <string>

// Large words over the game, for a moment. They stop nothing.
struct Banner : Instance {
    std::string text;

    Banner();
    void step() override;
    void draw() override;

private:
    int age_ = 0;
};

// The name of a zone that she enters.
struct obj_leveltransition : Banner {};
const char* banner_of(RoomNumber);  // null where none shows

struct obj_meanwhile : Banner {};
const char* caption_of(RoomNumber);  // likewise
