#pragma once
#include "game/level/doors/obj_warpanywhere.h"

struct obj_player;

// A level's side door into the store, whose two exits then lead back to a place beside it.
struct obj_storedoor : obj_warpanywhere {
    double backx = 0;  // where she stands when she comes back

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

// Makes the store's exits lead to the first arena and to level 6, until a side door changes that.
void set_default_store_exits(bool plus);
