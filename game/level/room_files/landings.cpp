// Where a door in a room file takes the hero.
#include "game/level/room_files/legend.h"
#include "game/level/room_files/room_file.h"
#include "game/level/room_files/words.h"

using namespace room_words;

// Where she lands beside a door: towards the room's middle, unless only the other side has a floor.
Point beside_door(const RoomFile& room, Point door) {
    constexpr int steps = 2;  // cells
    const int column = static_cast<int>(door.x / cell_size),
              row = static_cast<int>(door.y / cell_size);
    auto can_land = [&](int side) {  // a door, like the hero, stands on the line between two cells
        for (int step = 0; step <= steps; ++step) {
            const char cell = room.cell(side > 0 ? column + step : column - 1 - step, row);
            if (is_wall(cell) || cell == '^') return false;
        }
        const int end = column + side * steps;
        return is_ground(room.cell(end, row + 1)) || is_ground(room.cell(end - 1, row + 1));
    };
    int side = door.x < room.size().x / 2 ? 1 : -1;
    if (!can_land(side) && can_land(-side)) side = -side;
    return {door.x + side * steps * cell_size, door.y};
}

// A door leads to the target's start point, to just beside its door back, or to a given point.
std::optional<Landing> landing_of(const RoomFile& from, const RoomFile::Thing& door) {
    const std::string* land = door.find("land");
    const std::string* banner = door.find("banner");
    const RoomNumber room = parse_room(*door.find("to"), door.line, 1);
    Landing landing{room, {}, banner && *banner == "1"};
    if (*land != "start" && *land != "return") {
        landing.at = parse_point({*land, 1}, door.line);
        return landing;
    }
    const std::optional<RoomFile> target = read_room_file(room);
    if (!target) return landing;  // missing or damaged, so nobody gets there
    if (*land == "start") {
        if (!target->start) return std::nullopt;
        landing.at = *target->start;
        return landing;
    }
    for (const RoomFile::Thing& it : target->things)
        if (it.kind == "door" && *it.find("to") == room_name(from.number)) {
            landing.at = beside_door(*target, {it.x, it.y});
            return landing;
        }
    return std::nullopt;
}
