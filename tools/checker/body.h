#pragma once
#include "tools/checker/reach.h"

struct obj_player;

// What the hero does from where she is until she next stands.
struct Manoeuvre {
    int side = 0, steers_for = 0;  // frames
    int jumps = 0;                 // in all, including those already used
    int jumps_at = 0;              // how fast she falls when she jumps again, px a frame
};

// The hero's motion, predicted a frame at a time.
struct Body {
    int x, y, speed;
    int jumps_used;        // 0 while she stands
    int coyote_timer = 0;  // as obj_player::coyote_timer
    int knockback_frames = 0, knockback_side = 0;
    int age = 0;        // frames since the terrain's rafts were found
    bool lost = false;  // to deadly ground, or to a door

    explicit Body(const obj_player&);
    bool stands() const { return jumps_used == 0; }
    bool stands_firm(const Terrain&) const;  // with ground under her middle
    Move move(const Terrain&, int side, bool jump);
    std::optional<Moves> make(const Terrain&, const Manoeuvre&) const;  // none if she would be lost
    Moves step(const Terrain&, int side) const;  // also turns her round; none if she would be lost
    bool lands(const Terrain&, int side = 0);  // if she carries on like that, without another jump
};

// The path down to safe ground that ends nearest to the aim; none if she is lost whatever she does.
std::optional<Moves> path_to_land(const Terrain&, const Body&, int jumps, Point aim);
