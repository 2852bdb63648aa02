#pragma once
#include "game/enemies/enemy.h"
#include "tools/player/buttons.h"
#include "tools/player/fighting/dangers.h"
#include "tools/player/moving/pathfinder.h"

inline int side_of(const Instance& it, const obj_player& hero) {
    return it.x < hero.x ? left : right;
}
bool is_shielded(const Enemy&, const obj_player& from);

// How she deals with the enemies that she meets on her way: she fires at those level with her, hops
// for those a little higher, uses the sword to stun those that come near, and parries.
class Skirmish {
public:
    const Enemy* opponent(const obj_player&, int came_for) const;  // worth stopping for; by id
    Moves footwork(const obj_player&, const Enemy&, const Terrain&);
    Buttons attacks(const obj_player&, const Dangers&, std::span<const Move> her_moves);

    Goal approach(const obj_player&, const Enemy&, bool has_failed) const;
    bool is_given_up(const Enemy& it) const;
    void forget_failures() { efforts_.clear(); }

    double keeps_off = 0;  // px that a person keeps from shooters, to see their shots coming

private:
    struct Effort {
        double least_hp = 1e9;
        int last_frame = 0;
        int in_vain = 0;  // frames since its hit points last fell
        int hops = 0;
    };
    Effort effort_at(const Enemy&) const;
    std::map<int, Effort> efforts_;  // by id
    int last_swing_ = 0;             // frame
};
