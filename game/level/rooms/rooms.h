#pragma once
#include "engine/world.h"
#include "game/level/rooms/room_names.h"

#include <string_view>

// Rooms that only have a file get the numbers after these.
#define ROOM(name) name,
enum RoomNumber : int { KNOWN_ROOMS(ROOM) first_new_room };
#undef ROOM

constexpr double cell_size = 32;  // px; rooms are built of such squares
constexpr int expansion_zone = 20;

const std::vector<RoomNumber>& all_rooms();  // sorted by number
const char* room_name(RoomNumber);
int room_number(std::string_view name);  // -1 if there is none by that name

inline RoomNumber here(const World& world) { return static_cast<RoomNumber>(world.room.number); }

// A room's copy in new game plus, and the room that a copy was made from. A room without a copy is
// its own.
RoomNumber plus_copy(RoomNumber);
RoomNumber regular_twin(RoomNumber);
inline bool is_plus_copy(RoomNumber room) { return regular_twin(room) != room; }

// A room's name says what it is.
inline bool name_starts_with(RoomNumber room, std::string_view beginning) {
    return std::string_view(room_name(room)).starts_with(beginning);
}
// On the story's road.
inline bool is_level(RoomNumber room) { return name_starts_with(room, "rm_level"); }
inline bool is_boss_room(RoomNumber room) {
    return name_starts_with(room, "rm_boss") || name_starts_with(room, "rm_finalboss");
}
// The expansion's two arenas, where she must break tanks instead of beating a boss.
inline bool is_tank_arena(RoomNumber room) { return name_starts_with(room, "rm_expansionboss"); }
inline bool is_bonus(RoomNumber room) { return name_starts_with(room, "rm_bonus"); }
inline bool is_survival(RoomNumber room) { return name_starts_with(room, "rm_survival"); }
inline bool is_bear_zone(RoomNumber room) { return name_starts_with(room, "rm_berazone"); }

// The story's two endings, in which Veziviv falls past all enemies.
inline bool is_story_ending(RoomNumber room) {
    return room == rm_ending || room == rm_endingregular;
}
// In an ending the player only watches, and the hero waits out of sight.
inline bool is_ending(RoomNumber room) {
    return is_story_ending(room) || room == rm_expansionending;
}
