#pragma once
#include "game/level/room_files/traits.h"

// Scenes that the code knows by number.
constexpr int waking_scene = 18, last_scene = 37, robins_scene = 41, mothers_scene = 42;
constexpr int first_scene_of_expansion = 43, last_scene_of_expansion = 49;

std::optional<Talk> talk_of(const Instance&);  // the first that his kind opens in this room
bool opens(const Talk&, const Instance& who);  // the hero is in play, and approaches as she must

bool is_scene(int number);  // whether a room may open it

// Scenes play once per saved game. Those that end a side story are never counted as seen.
bool scene_seen(int scene);
void mark_seen(int scene);

// The kinds of the characters and posts that a room's file must place, one of each.
std::vector<std::string> cast_of(RoomNumber);
