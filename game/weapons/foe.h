#pragma once
#include "game/set_of.h"

// Every kind that can be struck, so that an attack can name those that it treats apart. Attacks
// meet them in this order unless they have one of their own.
enum class Foe {
    boss7claw,
    smallcarl,  // the blob's minion
    knifebandit,
    minicolossus,
    minihovership,
    minispider,
    minicarl,  // the blob's prototype
    miniwolf,
    wolf,
    enemy2,  // the spider
    trex,    // the old wolf
    bat,
    slime,
    ghost,     // the bee
    shooter1,  // the pistol bandit
    shooter2,  // the turret
    fireslime,
    hulkingbandit,
    firehulk,
    skeleton,
    boss2,  // the blob
    boss3,  // the web spider
    boss4,  // the eagle
    boss5,  // the queen bee
    boss6,  // the colossus
    finalboss,
    robowarrior,
    hopbot,
    circlebot,
    bomber,
    skeletonwarrior,
    shieldshooter,
    merman,
    ent,
    shieldbandit,
    boss7,       // the hovership
    finalboss3,  // the villain, beaten
    count
};
using Foes = SetOf<Foe>;

constexpr Foes prototypes{Foe::miniwolf, Foe::minispider, Foe::minicolossus, Foe::minihovership,
                          Foe::minicarl};
// Those that shots can hurt: not the hovership, nor the beaten villain.
constexpr Foes bosses{Foe::trex,  Foe::boss2, Foe::boss3,    Foe::boss4,
                      Foe::boss5, Foe::boss6, Foe::finalboss};

enum class Rank {
    regular,
    mini,    // the prototypes
    minion,  // whom a boss sends
    boss
};
