#pragma once
#include "tools/checker/roads.h"

struct Mode {
    std::string_view name;
    const char* button;      // on the title screen
    RoomNumber first, last;  // without the ending

    bool has(RoomNumber room) const {
        return place_of(first) <= place_of(room) && place_of(room) <= place_of(last);
    }
};

inline constexpr Mode modes[] = {
    {"regular", "obj_startgame", rm_town, rm_finalboss3},
    {"plus", "obj_startnewgameplus", rm_townplus, rm_finalboss3plus},
    {"survival", "obj_startsurvival", rm_survival1, rm_survival3},
    {"bear", "obj_berabutton", rm_berazone1, rm_berazone12},
    {"expansion", "obj_startexpansion", rm_expansion1, rm_expansionboss2},
};
