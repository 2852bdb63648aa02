#include "game/level/scenery/liquids.h"

#include "game/depths.h"
#include "game/level/scenery/scenery.h"
#include "game/state/state.h"
#include "sprites/level.h"

static const Named<obj_watersurface> surface{"obj_watersurface"};
static const Named<obj_waterfill> fill{"obj_waterfill"};

static constexpr Sprite waves{"waves", "", 1, {32, 32}, {}, {0, 8, 32, 32}};

namespace {
struct Stretch {
    RoomNumber first, last;
};
constexpr Stretch lava_rooms[] = {
    {rm_vodo1, rm_vodo2},
    {rm_level37, rm_boss4},
    {rm_level71, rm_finalboss3},
    {rm_ending, rm_ending},
    {rm_level37plus, rm_level45plus},
    {rm_level47plus, rm_boss4plus},
    {rm_level71plus, rm_finalboss3plus},
    {rm_berazone1, rm_expansion1},
    {rm_expansion6, rm_expansion10},
    {rm_expansionboss1, rm_expansionboss1},
    {rm_expansion16, rm_expansionboss2},
};
}  // namespace

bool is_lava_room(RoomNumber room) {
    for (const Stretch& it : lava_rooms)
        if (within(room, it.first, it.last)) return true;
    return false;
}

bool is_drained(const World& world) {
    return here(world) == rm_expansionboss1 && state.expansionboss1dead == 1;
}

obj_watersurface::obj_watersurface() { become_scenery(*this, waves, depths::liquid); }

void obj_watersurface::created() {
    sprite = is_lava_room(here(*world)) ? &spr_lava : &spr_watersurface;
    if (is_drained(*world)) remove();
}

obj_waterfill::obj_waterfill() { become_scenery(*this, whole_cell, depths::liquid); }

void obj_waterfill::created() {
    const RoomNumber room = here(*world);
    const bool lava = is_lava_room(room) && room != rm_expansion19;  // lava floats on water there
    show_take(*this, lava ? spr_lavafill : spr_waterfill);
    if (is_drained(*world)) remove();
}

namespace {

// One piece of a fall; the topmost foams over the edge.
struct obj_waterfall : Instance {
    obj_waterfall() { become_scenery(*this, whole_cell, depths::waterfall); }

    void created() override {
        sprite = touching<obj_waterfall>(0, -1) ? &spr_waterfallstack : &spr_waterfallstart;
    }
};

const Named<obj_waterfall> waterfall{"obj_waterfall"};

}  // namespace
