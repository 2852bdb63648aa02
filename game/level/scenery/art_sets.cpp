#include "game/level/scenery/art_sets.h"

#include "sprites/backdrops.h"
#include "sprites/set1.h"
#include "sprites/set10.h"
#include "sprites/set12.h"
#include "sprites/set2.h"
#include "sprites/set3.h"
#include "sprites/set4.h"
#include "sprites/set5.h"
#include "sprites/set6.h"
#include "sprites/set7.h"
#include "sprites/set8.h"
#include "sprites/set9.h"
#include "sprites/walls.h"

namespace {

constexpr int count = 13;  // indexed by number; there is no set 0 and no set 11
template <class T> using BySet = std::array<T, count>;
using Picture = const Sprite*;

#define GROUND(set)                                                                               \
    {                                                                                             \
        &spr_set##set##zero, &spr_set##set##one, &spr_set##set##two, &spr_set##set##three,        \
            &spr_set##set##four, &spr_set##set##five, &spr_set##set##six, &spr_set##set##seven,   \
            &spr_set##set##eight, &spr_set##set##nine, &spr_set##set##ten, &spr_set##set##eleven, \
            &spr_set##set##twelve, &spr_set##set##thirteen, &spr_set##set##fourteen,              \
            &spr_set##set##fifteen                                                                \
    }
#define CORNERS(set) \
    { &spr_ict##set##one, &spr_ict##set##two, &spr_ict##set##three, &spr_ict##set##four }
#define DECORATIONS(set) \
    { &spr_deco##set##one, &spr_deco##set##two, &spr_deco##set##three, &spr_deco##set##four }
#define BACK_WALL(set)                                                                     \
    {                                                                                      \
        &spr_set##set##bg1, &spr_set##set##bg2, &spr_set##set##bg3, &spr_set##set##bg4,    \
            &spr_set##set##bg5, &spr_set##set##bg6, &spr_set##set##bg7, &spr_set##set##bg8 \
    }

const BySet<std::array<Picture, 16>> ground{{
    {},
    GROUND(1),
    GROUND(2),
    GROUND(3),
    GROUND(4),
    GROUND(5),
    GROUND(6),
    GROUND(7),
    GROUND(8),
    GROUND(9),
    GROUND(10),
    {},
    GROUND(12),
}};
const BySet<std::array<Picture, 4>> inside_corners{{
    {},
    CORNERS(1),
    CORNERS(2),
    CORNERS(3),
    CORNERS(4),
    CORNERS(5),
    CORNERS(6),
    CORNERS(7),
    CORNERS(8),
    CORNERS(9),
    CORNERS(10),
    {},
    CORNERS(12),
}};
const BySet<std::array<Picture, 2>> boulders{{
    {},
    {&spr_set1boulder, &spr_set1boulder2},
    {&spr_set2boulder, &spr_set2boulder2},
    {&spr_set3boulder, &spr_set3boulder},
    {&spr_set4boulder, &spr_set4boulder},
    {&spr_set5boulder, &spr_set5boulder},
    {&spr_set6boulder, &spr_set6boulder2},
    {&spr_set7boulder, &spr_set7boulder2},
    {&spr_set8boulder, &spr_set8boulder2},
    {&spr_set9boulder, &spr_set9boulder2},
    {&spr_set10boulder, &spr_set10boulder},
    {},
    {&spr_set12boulder, &spr_set12boulder},
}};
const BySet<Picture> platforms{{
    nullptr,
    &spr_platform,
    &spr_platform2,
    &spr_platform3,
    &spr_platform4,
    &spr_platform5,
    &spr_platform6,
    &spr_platform7,
    &spr_platform8,
    &spr_platform9,
    nullptr,
    nullptr,
    &spr_platform12,
}};
const BySet<std::array<Picture, 4>> decorations{{
    {},
    DECORATIONS(1),
    DECORATIONS(2),
    DECORATIONS(3),
    DECORATIONS(4),
    DECORATIONS(5),
    DECORATIONS(6),
    DECORATIONS(7),
    DECORATIONS(8),
    DECORATIONS(9),
    {},
    {},
    DECORATIONS(12),
}};
const BySet<std::array<Picture, 8>> wall_rims{{
    {},
    BACK_WALL(1),
    BACK_WALL(2),
    {},
    {},
    {},
    {},
    {},
    {},
    {},
    BACK_WALL(10),
    {},
    BACK_WALL(12),
}};
#define FACE(name, tint) \
    { &spr_##name, &spr_##name##ornament, &spr_##name##opening, tint }
const BySet<WallFace> wall_faces{{
    {},
    FACE(rubble, 0xB8CCA8),
    FACE(wood, 0x80B4EC),
    FACE(rubble, 0xDCB888),
    FACE(crag, 0xE8C8B8),
    FACE(ashlar, 0xD8D8A8),
    FACE(nave, 0xDCACC8),
    FACE(panels, 0xD4C890),
    FACE(nave, 0xC8CCF8),
    FACE(wood, 0x94A8E0),
    FACE(crag, 0xFCB0C0),
    {},
    FACE(panels, 0x98C8CC),
}};

}  // namespace

const Sprite& crust_picture(int set, int closed_sides) { return *ground[set][closed_sides]; }

const Sprite& earth_picture(int set) { return *ground[set].back(); }

const Sprite& inside_corner_picture(int set, Corner corner) { return *inside_corners[set][corner]; }

const Sprite& boulder_picture(int set, bool second) { return *boulders[set][second]; }

const Sprite& platform_picture(int set) { return *platforms[set]; }

const Sprite& decoration_picture(int set, int which) { return *decorations[set][which - 1]; }

const WallFace& wall_face(int set) { return wall_faces[set]; }

const Sprite& wall_rim_picture(int set, int piece) { return *wall_rims[set][piece - 1]; }

const Sprite* tuft_picture(int set) {
    switch (set) {
    case 1: return &spr_tuft1;
    case 2: return &spr_tuft2;
    case 3: return &spr_tuft3;
    case 9: return &spr_tuft9;
    default: return nullptr;
    }
}

const Air* air_between(int set, int backdrop) {
    static constexpr std::array<int, 2> homes[] = {{1}, {1}, {1, 3}, {3},     {3},    {2}, {2}, {2},
                                                   {4}, {4}, {4, 5}, {5},     {5, 6}, {6}, {6}, {7},
                                                   {7}, {8}, {8},    {5, 12}, {},     {10}};
    static constexpr BySet<Air> airs{{
        {},
        {},
        {0x90D8FF, 0x86D0F0, 0.5},
        {0xF0B478, 0xB59D68, 0.4},
        {0xFFE0C0, 0xE8BCA3, 0.45},
        {0xE8F0D8, 0xC6C684, 0.45},
        {0xD8C0F0, 0x8F72B0, 0.45},
        {0xF0E0B0, 0xAEAA66, 0.45},
        {},
        {},
        {},
        {},
        {0xB8E8D0, 0x7EB29A, 0.45},
    }};
    const auto& home = homes[backdrop];
    return airs[set].haze_alpha == 0 || std::ranges::count(home, set) ? nullptr : &airs[set];
}

const Sprite& backdrop_picture(int number) {
    static const Sprite* const pictures[] = {
        &spr_bg0,  &spr_bg1,  &spr_bg2,  &spr_bg3,  &spr_bg4,  &spr_bg5,  &spr_bg6,  &spr_bg7,
        &spr_bg8,  &spr_bg9,  &spr_bg10, &spr_bg11, &spr_bg12, &spr_bg13, &spr_bg14, &spr_bg15,
        &spr_bg16, &spr_bg17, &spr_bg18, &spr_bg19, &spr_bg20, &spr_bg21,
    };
    return *pictures[number];
}
