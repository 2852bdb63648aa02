#pragma once
#include "engine/world.h"
#include "game/level/rooms/room_names.h"

#include <string_view>

#define ROOM(name) name,
enum RoomNumber : int { ALL_ROOMS(ROOM) room_count };
#undef ROOM

constexpr double cell_size = 32;  // px; rooms are built of such squares

const char* room_name(RoomNumber);
int room_number(std::string_view name);  // -1 if there is none of that name

inline RoomNumber here(const World& world) { return static_cast<RoomNumber>(world.room.number); }
inline bool within(RoomNumber room, RoomNumber first, RoomNumber last) {  // in the list's order
    return first <= room && room <= last;
}

// Rooms with a copy that new game plus replays: the copy, and the other way round. Others are their
// own.
RoomNumber plus_copy(RoomNumber);
RoomNumber regular_twin(RoomNumber);

constexpr int expansion_zone = 20;
int zone_of(RoomNumber);      // 1 to 8, 9 to 16 for new game plus; 0 where the last room's goes on
int backdrop_of(RoomNumber);  // 0 to 21
bool has_still_backdrop(RoomNumber);  // others drift a little as the view moves
int art_set_of(RoomNumber);           // 1 to 10 and 12: the look of its ground
int scenery_set_of(RoomNumber);       // 1 to 9 and 12: that of its platforms and decorations

bool is_level(RoomNumber);      // one of the story's numbered ones, or a copy
bool is_boss_room(RoomNumber);  // of the story
inline bool is_plus_copy(RoomNumber room) { return regular_twin(room) != room; }
inline bool is_bonus(RoomNumber room) { return within(room, rm_bonus1, rm_bonus4); }
inline bool is_survival(RoomNumber room) { return within(room, rm_survival1, rm_survival3); }
inline bool is_bear_zone(RoomNumber room) { return within(room, rm_berazone1, rm_berazone12); }
// The story's two endings, in which Veziviv falls past all enemies.
inline bool is_parade(RoomNumber room) { return within(room, rm_ending, rm_endingregular); }
// There the player only watches, and the hero waits out of sight.
inline bool is_ending(RoomNumber room) { return is_parade(room) || room == rm_expansionending; }
