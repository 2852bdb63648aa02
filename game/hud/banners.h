#pragma once
#include "game/level/rooms/rooms.h"

// Appears over the game for a moment, without stopping it.
struct Banner : Instance {
    Banner();
    void step() override;
    void before_draw() override;
    void make_way();  // for something more important

    bool at_bottom = false;  // between the buttons, where the hero never is

private:
    int age_ = 0;
};

// The name of the zone that the hero enters.
struct obj_leveltransition : Banner {};
const Sprite* name_of_zone(RoomNumber);  // null in rooms that show none

// Words on a ribbon.
struct obj_meanwhile : Banner {
    std::string text;

    obj_meanwhile();
    void draw() const override;
};
std::string ribbon_text(const World&);  // empty in rooms that show none

// The name of the room that she has just entered.
struct obj_roomname : obj_meanwhile {
    void created() override;
};
bool shows_its_name(const World&);
