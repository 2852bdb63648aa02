#pragma once
#include "game/level/rooms/rooms.h"
#include "game/state/state.h"

#include <array>
#include <map>
#include <vector>

constexpr int last_wave = 50;

// One of a round's points, counted from 1, or a place so many px from it.
struct Spot {
    int point;
    Point off;

    Spot(int point, Point off = {}) : point(point), off(off) {}
};

struct Squad {
    const char* kind;
    std::vector<Spot> spots;  // one enemy on each
};
using Wave = std::vector<Squad>;

// All in which the three rounds of survival differ. Each stands in a file of its own.
struct Round {
    const char* complete;  // said at its end,
    double complete_left;  // from so far left of the hero
    const char* achievement;
    double GameState::*achieved;
    Point fountain;
    int fountain_frames;
    Point exit;
    RoomNumber next_room;
    Point landing;

    std::vector<Point> points;
    std::array<Wave, last_wave> waves;
    // By wave: the flares that do not stand exactly where the enemy of their point will.
    std::map<int, std::vector<Spot>> flares_apart{};

    const Wave& wave(int number) const { return waves.at(static_cast<std::size_t>(number - 1)); }
    Point place(const Spot& it) const {
        const Point at = points.at(static_cast<std::size_t>(it.point - 1));
        return {at.x + it.off.x, at.y + it.off.y};
    }
};
extern const Round round1, round2, round3;

// What the tables of waves are written with.
namespace wave_words {
inline Spot dx(int point, double px) { return {point, {px, 0}}; }
inline Spot dy(int point, double px) { return {point, {0, px}}; }

constexpr const char* bat = "obj_bat";
constexpr const char* bee = "obj_ghost";
constexpr const char* bomber = "obj_bomber";
constexpr const char* circle_bot = "obj_circlebot";
constexpr const char* ent = "obj_ent";
constexpr const char* fire_hulk = "obj_firehulk";
constexpr const char* hop_bot = "obj_hopbot";
constexpr const char* hulking_bandit = "obj_hulkingbandit";
constexpr const char* knife_bandit = "obj_knifebandit";
constexpr const char* merman = "obj_merman";
constexpr const char* pistol_bandit = "obj_shooter1";
constexpr const char* red_slime = "obj_fireslime";
constexpr const char* robo_warrior = "obj_robowarrior";
constexpr const char* shield_bandit = "obj_shieldbandit";
constexpr const char* shield_shooter = "obj_shieldshooter";
constexpr const char* skeleton = "obj_skeleton";
constexpr const char* skeleton_warrior = "obj_skeletonwarrior";
constexpr const char* slime = "obj_slime";
constexpr const char* spider = "obj_enemy2";
constexpr const char* turret = "obj_shooter2";
constexpr const char* wolf = "obj_wolf";
}  // namespace wave_words
