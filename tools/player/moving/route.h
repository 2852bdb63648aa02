#pragma once

#include "tools/player/hands.h"
#include "tools/player/moving/landing.h"

#include <span>

// The moves that she has made up her mind to, a frame each.
class Route {
public:
    enum Purpose { goal, fight, safety };

    void take(Tape, Purpose);
    void drop();
    bool is_left_by(const obj_player&) const;  // she is not where her last move should have led
    Hands follow(Hands attacks);               // for a frame

    std::span<const Move> ahead() const { return std::span(tape_).subspan(done_); }
    bool has_ended() const { return done_ == tape_.size(); }
    bool is_for(Purpose it) const { return !has_ended() && purpose_ == it; }

    std::optional<Point> aim;  // where she meant to land when she dropped it

private:
    Tape tape_;
    std::size_t done_ = 0;
    Purpose purpose_ = goal;
};
