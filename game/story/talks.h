#pragma once
#include "game/level/rooms/rooms.h"

#include <span>
#include <vector>

// Scenes that the code knows by their numbers.
constexpr int waking_scene = 18, last_scene = 37, robins_scene = 41, mothers_scene = 42;
constexpr int first_scene_of_expansion = 43, last_scene_of_expansion = 49;

constexpr int either_side = 0;

// Where a scene plays, who opens it, and how the hero must come to him.
struct Talk {
    int scene;
    RoomNumber room;
    std::string_view opener;  // his kind
    double reach;             // px between their boxes, at most
    int hero_faces;
    bool (*also)(const Instance& opener, const Instance& hero) = nullptr;

    bool is_within(const Instance& who) const;  // the hero is in play and meets all of this
};

std::span<const Talk> all_talks();     // in the order of play
const Talk* talk_of(const Instance&);  // the first that his kind opens in this room, if any

// Scenes play once for a saved game. Those that end a side story are never counted as seen.
bool scene_seen(int scene);
void mark_seen(int scene);

// The kinds of the characters and posts that a room's file must place, one of each.
std::vector<std::string_view> cast_of(RoomNumber);
