#include "game/level/art_sets.h"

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

namespace {

struct ArtSet {
    int number;
    std::array<const Sprite*, 16> ground;
    std::array<const Sprite*, 4> inside_corners;
};

#define GROUND(set, word) &spr_set##set##word
#define ART_SET(set)                                                                          \
    {                                                                                         \
        set, {GROUND(set, zero),   GROUND(set, one),      GROUND(set, two),                   \
              GROUND(set, three),  GROUND(set, four),     GROUND(set, five),                  \
              GROUND(set, six),    GROUND(set, seven),    GROUND(set, eight),                 \
              GROUND(set, nine),   GROUND(set, ten),      GROUND(set, eleven),                \
              GROUND(set, twelve), GROUND(set, thirteen), GROUND(set, fourteen),              \
              GROUND(set, fifteen)},                                                          \
        {                                                                                     \
            &spr_ict##set##one, &spr_ict##set##two, &spr_ict##set##three, &spr_ict##set##four \
        }                                                                                     \
    }

const ArtSet sets[] = {ART_SET(1), ART_SET(2), ART_SET(3), ART_SET(4),  ART_SET(5), ART_SET(6),
                       ART_SET(7), ART_SET(8), ART_SET(9), ART_SET(10), ART_SET(12)};

const ArtSet& find(int number) {
    for (const ArtSet& it : sets)
        if (it.number == number) return it;
    return sets[0];
}

}  // namespace

const Sprite& ground_picture(int set, int closed_sides) { return *find(set).ground[closed_sides]; }

const Sprite& inside_corner_picture(int set, Corner corner) {
    return *find(set).inside_corners[corner];
}

const Sprite& backdrop_picture(int number) {
    static const Sprite* const pictures[] = {
        &spr_bg0, &spr_bg1, &spr_bg2, &spr_bg3, &spr_bg4, &spr_bg5, &spr_bg6, &spr_bg7, &spr_bg8,
        &spr_bg9, &spr_bg10, &spr_bg11, &spr_bg12, &spr_bg13, &spr_bg14, &spr_bg15, &spr_bg16,
        &spr_bg17, &spr_bg18, &spr_bg19, &spr_bg20, &spr_bg21,
    };
    return *pictures[number];
}
