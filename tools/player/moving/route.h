#pragma once

#include "tools/checker/body.h"
#include "tools/player/person.h"

#include <span>

// The moves that she has decided on, one per frame.
class Route {
public:
    enum Purpose { goal, fight, safety };

    void take(Moves, Purpose);
    void drop();
    bool is_left_by(const obj_player&) const;  // she is not where her last move led
    Buttons follow(Buttons attacks);           // for a frame

    std::span<const Move> ahead() const { return std::span(moves_).subspan(done_); }
    bool has_ended() const { return done_ == moves_.size(); }
    bool is_for(Purpose it) const { return !has_ended() && purpose_ == it; }

    std::optional<Point> aim;  // where she meant to land when she dropped it
    Person* person = nullptr;  // presses early or late; none: exactly on time
    bool is_ride = false;      // over rafts: then she takes care, and is on time

private:
    void add_timing_errors();
    bool is_about_to_jump() const;  // a late jump is still to come

    Moves moves_;
    std::vector<Buttons> pressed_;                                 // for each move
    std::vector<std::pair<std::size_t, std::size_t>> late_jumps_;  // meant at, pressed at
    std::size_t done_ = 0;
    Purpose purpose_ = goal;
};
