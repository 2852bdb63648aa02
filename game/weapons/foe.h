#pragma once
#include "game/set_of.h"

// Every kind that can be struck, so that an attack can name those that it treats differently.
// Attacks strike them in this order unless they have their own.
enum class Foe {
    claw,
    small_blob,  // the blob's minion
    knife_bandit,
    mini_colossus,
    mini_hovership,
    mini_spider,
    mini_blob,
    mini_wolf,
    wolf,
    spider,
    old_wolf,
    bat,
    slime,
    bee,
    pistol_bandit,
    turret,
    red_slime,
    hulking_bandit,
    fire_hulk,
    skeleton,
    blob,
    web_spider,
    eagle,
    queen_bee,
    colossus,
    villain,
    robo_warrior,
    hop_bot,
    circle_bot,
    bomber,
    skeleton_warrior,
    shield_shooter,
    merman,
    ent,
    shield_bandit,
    hovership,
    beaten_villain,
    count
};
using Foes = SetOf<Foe>;

constexpr Foes prototypes{Foe::mini_wolf, Foe::mini_spider, Foe::mini_colossus, Foe::mini_hovership,
                          Foe::mini_blob};
// Those that shots can hurt: not the hovership, nor the beaten villain.
constexpr Foes bosses{Foe::old_wolf,  Foe::blob,     Foe::web_spider, Foe::eagle,
                      Foe::queen_bee, Foe::colossus, Foe::villain};

enum class Rank {
    regular,
    prototype,
    minion,  // sent by a boss
    boss
};
