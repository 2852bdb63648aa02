#pragma once
#include "game/level/rooms/obj_warpanywhere.h"

struct obj_player;

// A level's side door into the store. Both doors there lead back to a place beside it.
struct obj_storedoor : obj_warpanywhere {
    double backx = 0;  // where she then stands

    obj_storedoor();
    void fields(Fields&) override;
    void remember_the_way(obj_player&);
};

// One of the store's two doors: back to where she came from, or on to where she was going.
struct obj_storeexit : obj_warpanywhere {
    bool onward = false;

    void fields(Fields&) override;
    void room_started() override;
};

// The store stands between the old wolf and level 6, unless a side door says otherwise.
void put_store_behind_first_arena(bool plus);
