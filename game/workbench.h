#pragma once
#include "game/level/rooms/rooms.h"

// For level designers: lets them play a room straight away.

// Starts in a room as if the title's button for its mode and a warp from the map had led there.
// False if the room has no file.
bool begin_in(World&, RoomNumber);

// Sets values of the state from a list such as "pistollevel=5,score=200". Returns what is wrong
// with the list; nothing if all is well.
std::string set_values(const std::string& list);

// Persists from room to room and handles two keys: one rebuilds the room from its file, the other
// zooms out and shows what collides, what holds the view and what is asleep.
struct Workbench : Instance {
    Workbench();
    void key_pressed(Key) override;
    void draw() const override;

private:
    void zoom_out(double times);

    bool shows_boxes_ = false;
};
