#pragma once
#include "game/enemies/enemy.h"
#include "tools/player/fighting/dangers.h"
#include "tools/player/hands.h"
#include "tools/player/moving/pathfinder.h"

inline int side_of(const Instance& it, const obj_player& hero) {
    return it.x < hero.x ? left : right;
}
bool is_shielded(const Enemy&, const obj_player& from);

// How she deals with those whom she meets on her way: she stands and fires at whom she sees in her
// line, hops for those a little higher, stuns who comes near with the sword, and parries.
class Skirmish {
public:
    const Enemy* opponent(const obj_player&, int came_for) const;  // worth stopping for; by id
    Tape footwork(const obj_player&, const Enemy&, const Terrain&);
    Hands attacks(const obj_player&, const Dangers&, std::span<const Move> her_way);

    Goal approach(const obj_player&, const Enemy&, bool has_failed) const;
    bool is_given_up(const Enemy& it) const;
    void forgive() { efforts_.clear(); }

    double keeps_off = 0;  // px that a person stays away from who shoots, so as to see it coming

private:
    struct Effort {
        double least_hp = 1e9;
        int last_frame = 0;
        int in_vain = 0;  // frames since it was last brought lower
        int hops = 0;
    };
    Effort effort_at(const Enemy&) const;
    std::map<int, Effort> efforts_;  // by id
    int last_swing_ = 0;             // frame
};
