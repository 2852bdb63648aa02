#pragma once
#include "game/level/room_files/traits.h"

#include <optional>
#include <string>
#include <vector>

// A room as its file in assets/rooms/ describes it.
struct RoomFile {
    struct Field {
        std::string name, value;
        int column;
    };
    struct Thing {
        std::string kind;
        double x, y;
        std::vector<Field> fields;
        int line;
        const std::string* find(std::string_view name) const;
    };

    RoomNumber number;
    std::string title;
    RoomTraits traits{};
    std::optional<Point> start;    // where the hero comes in, if not through a door
    bool lid = false;              // there is ground above its sky, just out of sight
    std::vector<std::string> map;  // one character per cell
    std::vector<Thing> things;

    char cell(int column, int row) const;
    Point size() const { return {map[0].size() * cell_size, map.size() * cell_size}; }
};

// How far the hero's feet are below her origin. Files place everything that stands as if its feet
// were there too.
constexpr double feet_below = 32;

void set_room_folder(std::string path);
bool has_room_file(RoomNumber);

// Nothing if the room has no file, or a faulty one; the log then gives the file, line and column.
std::optional<RoomFile> read_room_file(RoomNumber);
std::optional<Room> load_room(RoomNumber);
Room build_room(const RoomFile&);

struct Landing {
    RoomNumber room;
    Point at;
    bool banner;
};
std::optional<Landing> landing_of(const RoomFile& from, const RoomFile::Thing& door);
Point beside_door(const RoomFile&, Point door);  // where she stands when she comes back through it
