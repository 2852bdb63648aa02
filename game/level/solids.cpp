#include "game/level/solids.h"

#include "game/depths.h"
#include "game/level/room_file.h"

static const Named<obj_wall> wall{"obj_wall"};
static const Named<obj_wall_2> interior{"obj_wall_2"};
static const Named<obj_ict1> ict1{"obj_ict1"};
static const Named<obj_ict2> ict2{"obj_ict2"};
static const Named<obj_ict3> ict3{"obj_ict3"};
static const Named<obj_ict4> ict4{"obj_ict4"};
static const Named<obj_boulder> boulder{"obj_boulder"};
static const Named<obj_platform> platform{"obj_platform"};
static const Named<obj_spikes> spikes{"obj_spikes"};
static const Named<obj_watersurface> watersurface{"obj_watersurface"};
static const Named<obj_waterfill> waterfill{"obj_waterfill"};

// What collides is the same whatever picture a piece shows.
static constexpr Sprite whole_cell{"whole_cell", "", 1, {32, 32}, {}, {0, 0, 32, 32}};
static constexpr Sprite upper_half{"upper_half", "", 1, {32, 32}, {}, {0, 0, 32, 16}};
static constexpr Sprite points{"points", "", 1, {32, 32}, {}, {4, 12, 28, 32}};
static constexpr Sprite waves{"waves", "", 1, {32, 32}, {}, {0, 8, 32, 32}};

static void become_scenery(Instance& it, const Sprite& mask, double depth) {
    it.scenery = true;
    it.mask = &mask;
    it.depth = depth;
}

// Most pictures have several takes. A cell's place chooses one, so that the ground never repeats
// and yet looks the same on every visit.
static void show(Instance& it, const Sprite& picture) {
    const auto column = static_cast<unsigned>(it.x / cell_size),
               row = static_cast<unsigned>(it.y / cell_size);
    unsigned mixed = column * 0x9E3779B1U ^ row * 0x85EBCA77U;
    mixed = (mixed ^ mixed >> 15) * 0x2C1B3C6DU;
    it.sprite = &picture;
    it.frame = (mixed ^ mixed >> 13) % static_cast<unsigned>(picture.frames);
    it.animation = 0;
}

obj_wall::obj_wall() { become_scenery(*this, whole_cell, depths::ground); }

// All that can close a block's side; an inside corner lies on a block that does so already.
using Neighbour = AnyOf<obj_wall, obj_wall_2, obj_boulder, obj_platform, obj_movingplat, obj_gate1,
                        obj_gate2, obj_gate3>;

void obj_wall::room_started() {
    constexpr int both_sides = 1 + 4, underside = 1 + 2 + 4;
    int closed = (touching<Neighbour>(1, 0) ? 1 : 0) + (touching<Neighbour>(0, -1) ? 2 : 0) +
                 (touching<Neighbour>(-1, 0) ? 4 : 0) + (touching<Neighbour>(0, 1) ? 8 : 0);
    if (y == 0 && (closed & both_sides) == both_sides) closed = underside;
    show(*this, ground_picture(art_set_of(here(*world)), closed));
}

obj_wall_2::obj_wall_2() {
    become_scenery(*this, whole_cell, depths::ground);
    sleeps_beyond = 480;
}

void obj_wall_2::created() { show(*this, ground_picture(art_set_of(here(*world)), 15)); }

InsideCorner::InsideCorner(Corner corner) : corner(corner) {
    become_scenery(*this, whole_cell, depths::ground - 1);
}

void InsideCorner::created() {
    show(*this, inside_corner_picture(art_set_of(here(*world)), corner));
}

obj_boulder::obj_boulder() { become_scenery(*this, whole_cell, depths::ground); }

obj_platform::obj_platform() {
    become_scenery(*this, upper_half, depths::ground);
    type = one_way;
}

obj_spikes::obj_spikes() {
    become_scenery(*this, points, depths::ground);
    sleeps_beyond = 480;
}

obj_watersurface::obj_watersurface() { become_scenery(*this, waves, depths::liquid); }

obj_waterfill::obj_waterfill() { become_scenery(*this, whole_cell, depths::liquid); }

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
        if (between(room, it.first, it.last)) return true;
    return false;
}
