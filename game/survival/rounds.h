#pragma once
#include "game/level/rooms/rooms.h"
#include "game/state/state.h"
#include "game/weapons/foe.h"

#include <array>
#include <map>
#include <vector>

constexpr int last_wave = 50;

// One of a round's points, counted from 1, or a place `off` px away from it.
struct Spot {
    int point;
    Point off;

    Spot(int point, Point off = {}) : point(point), off(off) {}
};

struct Squad {
    Foe foe;
    std::vector<Spot> spots;  // one enemy on each
};
using Wave = std::vector<Squad>;

// Everything that differs between the three rounds of survival. Each has a file of its own.
struct Round {
    const char* complete;  // shown at its end
    double complete_left;  // px from the hero to that text's start
    const char* achievement;
    double GameState::*achieved;
    Point fountain;
    int fountain_frames;
    Point exit;
    RoomNumber next_room;
    Point landing;

    std::vector<Point> spawn_points;
    std::array<Wave, last_wave> waves;
    // By wave: the flares that are not exactly where their enemy will appear.
    std::map<int, std::vector<Spot>> moved_flares{};

    const Wave& wave(int number) const { return waves.at(static_cast<std::size_t>(number - 1)); }
    Point place(const Spot& it) const {
        const Point at = spawn_points.at(static_cast<std::size_t>(it.point - 1));
        return {at.x + it.off.x, at.y + it.off.y};
    }
};
extern const Round round1, round2, round3;

// Shorthand for the tables of waves.
namespace wave_words {
using enum Foe;
inline Spot dx(int point, double px) { return {point, {px, 0}}; }
inline Spot dy(int point, double px) { return {point, {0, px}}; }
}  // namespace wave_words
