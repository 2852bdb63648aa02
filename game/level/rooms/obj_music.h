#pragma once
#include "engine/world.h"

// The music director. One is carried through all rooms: it plays the tracks of a playlist one after
// another, and gives way where a room has music of its own.
struct obj_music : Instance {
    obj_music();
    void created() override;
    void room_started() override;
    void step() override;
    void room_ended() override;

private:
    std::array<const Sound*, 18> playlist_{};  // its first track is never played
};

const Sound* track_named(std::string_view);  // null if there is none
