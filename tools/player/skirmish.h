#pragma once
#include "game/enemies/enemy.h"
#include "tools/player/hands.h"
#include "tools/player/pathfinder.h"

// How she deals with those whom she meets on her way: she stands and fires at whom she sees in her
// line, hops for those a little higher, takes the sword to who comes near, and parries.
class Skirmish {
public:
    const Enemy* opponent(const obj_player&);  // worth stopping for
    Hands fight(const obj_player&, const Enemy&, const Terrain&);
    Hands in_passing(const obj_player&) const;  // what she can do without leaving her way
    bool must_hop(const obj_player&) const;     // over a rocket
    bool hops_higher(const obj_player&);        // at the top of a hop that fell short

    Goal approach(const obj_player&, const Enemy&) const;
    bool is_given_up(const Enemy& it) const;
    void forgive() { efforts_.clear(); }

private:
    struct Effort {
        double least_hp = 1e9;
        int last_frame = 0;
        int in_vain = 0;  // frames since it was last brought lower
    };
    std::map<int, Effort> efforts_;  // by id
    int hopped_for_ = 0;             // an id
};
