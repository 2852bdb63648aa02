#pragma once
#include "game/level/rooms/rooms.h"

// For who draws rooms: plays them where he works.

// As the title's button of that room's mode and a warp by the map would. False if it has no file.
bool begin_in(World&, RoomNumber);

// "pistollevel=5,score=200". Tells what is wrong; nothing if all is well.
std::string set_values(const std::string& list);

// Goes along through all rooms and answers two keys: one builds the room anew from its file, the
// other steps back and shows what collides, what holds the view and what sleeps.
struct Workbench : Instance {
    Workbench();
    void key_pressed(Key) override;
    void draw() const override;

private:
    void step_back(double times);

    bool shows_boxes_ = false;
};
