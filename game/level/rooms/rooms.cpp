#include "game/level/rooms/rooms.h"

#include <array>
#include <string>
#include <unordered_map>

#define ROOM(name) #name,
constexpr std::array<const char*, room_count> names{ALL_ROOMS(ROOM)};
#undef ROOM

const char* room_name(RoomNumber room) { return names[room]; }

int room_number(std::string_view name) {
    static const auto numbers = [] {
        std::unordered_map<std::string_view, int> all;
        for (int i = 0; i < room_count; ++i) all[names[i]] = i;
        return all;
    }();
    const auto at = numbers.find(name);
    return at == numbers.end() ? -1 : at->second;
}

constexpr std::string_view level = "rm_level", plus = "plus";  // how names begin and end

RoomNumber plus_copy(RoomNumber room) {
    const int copy = room_number(std::string(names[room]).append(plus));
    return copy < 0 ? room : static_cast<RoomNumber>(copy);
}

RoomNumber regular_twin(RoomNumber room) {
    const std::string_view name = names[room];
    if (!name.ends_with(plus)) return room;
    return static_cast<RoomNumber>(room_number(name.substr(0, name.size() - plus.size())));
}

namespace {

struct Stretch {
    RoomNumber first, last;
    int zone;
    int art_set;
};
constexpr Stretch stretches[] = {
    {rm_start, rm_boss1, 1, 1},
    {rm_level6, rm_boss2, 2, 2},
    {rm_level20, rm_boss3, 3, 3},
    {rm_level37, rm_boss4, 4, 4},
    {rm_level58, rm_boss5, 5, 5},
    {rm_level71, rm_boss6, 6, 6},
    {rm_level85, rm_boss7, 7, 7},
    {rm_level99, rm_finalboss3, 8, 8},
    {rm_dadoza, rm_dadoza, 0, 1},
    {rm_bonus1, rm_endingregular, 8, 8},
    {rm_survival1, rm_survival3, 1, 6},
    {rm_berazone1, rm_berazone1, 16, 7},
    {rm_berazone2, rm_berazone12, 16, 9},
    {rm_newzone1, rm_newzone15, 16, 10},
    {rm_expansion1, rm_expansion1, expansion_zone, 8},
    {rm_expansion2, rm_expansion5, expansion_zone, 5},
    {rm_expansion6, rm_expansion10, expansion_zone, 6},
    {rm_expansion11, rm_expansion15, expansion_zone, 1},
    {rm_expansionboss1, rm_expansionboss1, expansion_zone, 7},
    {rm_expansion16, rm_expansionboss2, expansion_zone, 12},
    {rm_expansionending, rm_expansionending, 0, 1},
};

const Stretch& stretch_of(RoomNumber regular) {
    for (const Stretch& it : stretches)
        if (within(regular, it.first, it.last)) return it;
    return stretches[0];
}

constexpr struct {
    RoomNumber room;
    int backdrop;
} backdrops[] = {
    {rm_start, 0},
    {rm_town, 2},
    {rm_survival1, 16},
    {rm_survival2, 17},
    {rm_survival3, 18},
    {rm_level1, 1},
    {rm_level2, 2},
    {rm_level3, 1},
    {rm_level4, 0},
    {rm_level5, 1},
    {rm_boss1, 2},
    {rm_boss2, 16},
    {rm_boss3, 5},
    {rm_boss4, 8},
    {rm_boss5, 11},
    {rm_boss6, 14},
    {rm_boss7, 16},
    {rm_finalboss, 17},
    {rm_finalboss3, 10},
    {rm_vodo1, 14},
    {rm_vodo2, 6},
    {rm_vodo3, 6},
    {rm_vodo4, 13},
    {rm_vodo5, 13},
    {rm_vodo6, 12},
    {rm_vodo7, 13},
    {rm_level91vodo, 15},
    {rm_level92vodo, 16},
    {rm_bonus1, 10},
    {rm_bonus2, 10},
    {rm_bonus3, 10},
    {rm_bonus4, 10},
    {rm_ending, 10},
    {rm_endingregular, 10},
    {rm_dadoza, 0},
    {rm_berazone1, 15},
    {rm_berazone2, 16},
    {rm_berazone3, 13},
    {rm_berazone4, 15},
    {rm_berazone5, 16},
    {rm_berazone6, 13},
    {rm_berazone7, 12},
    {rm_berazone8, 15},
    {rm_berazone9, 16},
    {rm_berazone10, 13},
    {rm_berazone11, 12},
    {rm_berazone12, 16},
    {rm_expansion1, 17},
    {rm_expansion2, 19},
    {rm_expansion3, 11},
    {rm_expansion4, 12},
    {rm_expansion5, 9},
    {rm_expansion6, 12},
    {rm_expansion7, 13},
    {rm_expansion8, 12},
    {rm_expansion9, 10},
    {rm_expansion10, 21},
    {rm_expansion11, 1},
    {rm_expansion12, 0},
    {rm_expansion13, 2},
    {rm_expansion14, 0},
    {rm_expansion15, 3},
    {rm_expansionboss1, 21},
    {rm_expansion16, 10},
    {rm_expansion17, 16},
    {rm_expansion18, 16},
    {rm_expansion19, 15},
    {rm_expansion20, 21},
    {rm_expansion21, 19},
    {rm_expansion22, 10},
    {rm_expansion23, 13},
    {rm_expansion24, 19},
    {rm_expansion25, 10},
    {rm_expansion26, 16},
    {rm_expansion27, 18},
    {rm_expansion28, 8},
    {rm_expansion29, 9},
    {rm_expansion30, 16},
    {rm_expansion31, 17},
    {rm_expansion32, 11},
    {rm_expansionboss2, 21},
    // These leave their zone's turn.
    {rm_level7, 8},
    {rm_level7plus, 8},
    {rm_level68, 12},
    {rm_level69, 11},
    {rm_level75, 12},
};

// The other levels of a zone go through its backdrops in turn.
struct Backdrops {
    RoomNumber first, last;
    std::array<int, 3> cycle;
    int length;
};
constexpr Backdrops cycles[] = {
    {rm_level6, rm_level19, {5, 6, 7}, 3},     {rm_level20, rm_level36, {2, 3, 4}, 3},
    {rm_level37, rm_level57, {8, 9, 10}, 3},   {rm_level58, rm_level70, {10, 11, 12}, 3},
    {rm_level71, rm_level84, {12, 13, 14}, 3}, {rm_level85, rm_level98, {15, 16}, 2},
    {rm_level99, rm_level110, {17, 18}, 2},
};

int level_number(RoomNumber room) {
    return is_level(room) ? std::stoi(names[room] + level.size()) : 0;
}

}  // namespace

int zone_of(RoomNumber room) {
    const RoomNumber regular = regular_twin(room);
    return stretch_of(regular).zone + (regular == room ? 0 : 8);
}

int art_set_of(RoomNumber room) { return stretch_of(regular_twin(room)).art_set; }

int scenery_set_of(RoomNumber room) {
    if (room == rm_berazone11) return 8;
    const int set = art_set_of(room);
    return set == 10 ? 9 : set;
}

int backdrop_of(RoomNumber room) {
    const RoomNumber regular = regular_twin(room);
    for (const auto& it : backdrops)
        if (it.room == room) return it.backdrop;
    for (const Backdrops& it : cycles)
        if (within(regular, it.first, it.last) && level_number(regular))
            return it.cycle[(level_number(regular) - level_number(it.first)) % it.length];
    if (within(room, rm_newzone1, rm_newzone15)) return 21;
    return regular == room ? 0 : backdrop_of(regular);
}

bool is_level(RoomNumber room) { return std::string_view(names[room]).starts_with(level); }

bool is_boss_room(RoomNumber room) {
    const std::string_view name = names[room];
    return name.starts_with("rm_boss") || name.starts_with("rm_finalboss");
}

bool has_still_backdrop(RoomNumber room) {
    return room == rm_start || room == rm_berazone7 || room == rm_expansion26 ||
           room == rm_expansionending || within(room, rm_expansion11, rm_expansion13);
}
