#pragma once
#include "game/level/rooms/rooms.h"

#include <optional>
#include <string>
#include <vector>

struct EnemyTraits;

enum class Weather { none, rain, specks, sparks };

constexpr int either_side = 0;

// Who opens a scene in a room, and how the hero must approach him.
struct Talk {
    int scene;
    std::string opener;  // his kind
    double reach;        // px between their boxes, at most
    int hero_faces;
};

// Where a room shows the name of an enemy that first appears there, and where the lines above and
// below it come from.
struct NameCard {
    const EnemyTraits* enemy;
    Point at, upper_line, lower_line;
};

// What a room's file says before its map. What all rooms of a zone share is in
// assets/rooms/zones.txt, and a copy for new game plus takes over what its twin says.
struct RoomTraits {
    int zone = 0;  // 1 to 8, 9 to 16 in new game plus, 20 in the expansion; 0 keeps the last one

    // The sets of pictures that its parts are taken from. Back walls may have no frames: 0.
    int ground = 1, planks = 1, frames = 1;
    std::array<int, 4> decorations{1, 1, 1, 1};
    enum Boulders { either, first, second, blocks } boulders = either;
    int blocks_look = 1;  // of moving blocks: 1 to 3
    int backdrop = 0;
    bool still = false;  // other backdrops drift a little as the view moves
    Weather weather = Weather::none;
    bool lava = false, lava_below = false;  // the surface of its pools, and what is under it

    const Sound* music = nullptr;  // the room's own, which stops any other
    bool music_goes_on = false;    // into the next room that has the same
    bool awake = false;            // nothing sleeps, however far from the hero
    bool bear = false;             // the player is the bear here
    int checkpoint = 0;
    std::optional<Point> first_view;    // where the view looks first, when she is new to the zone
    std::optional<std::string> ribbon;  // what she reads as she comes in, if not the room's name

    // A copy takes over neither these nor the weather.
    struct Hidden {
        std::string series;
        int number;
    };
    std::string find;  // "third_jump", "shotgun", "final_shotgun"
    std::vector<Hidden> hidden;
    std::vector<Talk> talks;
    std::optional<NameCard> card;
};

const RoomTraits& traits_of(RoomNumber);
inline const RoomTraits& traits_here(const World& world) { return traits_of(here(world)); }
