// The moving block. Nothing stops it: whatever stands on it or in its way must look after itself.
#include "game/depths.h"
#include "game/level/room_files/traits.h"
#include "game/level/scenery/scenery.h"
#include "game/level/scenery/solids.h"
#include "sprites/level.h"

static const Named<obj_movingplat> named;

constexpr double block_speed = 4;       // px a frame
constexpr double default_travel = 128;  // px to the right, for a block that is given no bounds

obj_movingplat::obj_movingplat() {
    mask = &whole_cell;
    depth = depths::ground - 2;
    hspeed = block_speed;
}

void obj_movingplat::created() {
    const Sprite* const looks[] = {&spr_movingblock, &spr_movingblock2, &spr_movingblock3};
    sprite = looks[traits_here(*world).blocks_look - 1];
    leftclamp = x;
    rightclamp = x + default_travel;
}

void obj_movingplat::fields(Fields& set) {
    set("leftclamp", leftclamp);
    set("rightclamp", rightclamp);
}

double obj_movingplat::next_move() const {
    return x >= rightclamp ? -block_speed : x <= leftclamp ? block_speed : hspeed;
}
