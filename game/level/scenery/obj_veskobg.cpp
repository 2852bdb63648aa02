#include "game/level/scenery/obj_veskobg.h"

#include "game/depths.h"
#include "game/level/rooms/rooms.h"
#include "game/level/scenery/art_sets.h"
#include "game/level/scenery/scenery.h"

static const Named<obj_veskobg> named{"obj_veskobg"};

// By the sides on which the wall goes on: 1 right, 2 above, 4 left, 8 below.
constexpr int pieces[] = {1, 1, 1, 3, 1, 1, 2, 1, 1, 7, 1, 5, 6, 8, 4, 9};

static int back_wall_set_of(RoomNumber room) {
    const int set = art_set_of(room);
    if (set == 10 || set == 12) return set;
    if (within(room, rm_survival1, rm_survival3)) return 2;  // as in the castle
    const RoomNumber regular = regular_twin(room);
    const bool story = regular < rm_dadoza || within(regular, rm_bonus1, rm_endingregular);
    return story && zone_of(regular) % 2 == 0 ? 2 : 1;
}

obj_veskobg::obj_veskobg() {
    become_scenery(*this, whole_cell, depths::back_wall);
    sleeps_beyond = 480;
}

void obj_veskobg::created() {
    const int sides =
        (touching<obj_veskobg>(1, 0) ? 1 : 0) + (touching<obj_veskobg>(0, -1) ? 2 : 0) +
        (touching<obj_veskobg>(-1, 0) ? 4 : 0) + (touching<obj_veskobg>(0, 1) ? 8 : 0);
    const RoomNumber room = here(*world);
    const int piece = regular_twin(room) == rm_town ? 1 : pieces[sides];  // no frames in town
    show_take(*this, back_wall_picture(back_wall_set_of(room), piece));
}
