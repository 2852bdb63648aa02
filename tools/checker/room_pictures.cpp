#include "tools/checker/room_pictures.h"

#include "game/level/room_files/legend.h"
#include "game/level/room_files/room_file.h"
#include "game/player/obj_player.h"
#include "tools/checker/roads.h"
#include "tools/checker/visit.h"
#include "tools/pictures.h"

#include <filesystem>

namespace {

constexpr int screens = 12;
constexpr int green = 0x40FF40, yellow = 0x30C0FF, red = 0x3030FF,
              pink = 0xFF40FF;  // blue, green, red
constexpr double topmost = -1e9;
constexpr double longest_side = 2000;  // px

bool stands(const std::map<int, Places>& floors, double x, double floor) {
    const auto at = floors.find(static_cast<int>(floor));
    return at != floors.end() && (at->second & place_at(x)).any();
}

std::vector<Drawing> marks_of_floors(const RoomFile& file, const RoomReport& report) {
    std::vector<Drawing> marks;
    for (int row = 1; row < static_cast<int>(file.map.size()); ++row)
        for (int column = 0; column < static_cast<int>(file.map[0].size()); ++column) {
            const double x = column * cell_size, y = row * cell_size, middle = x + cell_size / 2;
            const bool careful = stands(report.careful, middle, y);
            if (!careful &&
                (!is_ground(file.cell(column, row)) || !is_air(file.cell(column, row - 1))))
                continue;
            const int colour = careful ? green : stands(report.anything, middle, y) ? yellow : red;
            marks.push_back({.depth = topmost,
                             .what = Drawing::filled_box,
                             .look = {.tint = colour},
                             .part = {x + 10, y - 2, x + 22, y + 2}});
        }
    for (std::size_t frame = 0; frame < report.road.size(); frame += 3) {
        const Point at = report.road[frame].to;
        marks.push_back({.depth = topmost,
                         .what = Drawing::filled_box,
                         .look = {.tint = pink},
                         .part = Box{-2, 14, 2, 18}.moved(at.x, at.y)});
    }
    return marks;
}

// Her way through the room. Nothing stops her there, but the enemies are shown.
Pixels picture_of_way(RoomNumber number, const Moves& moves) {
    VisitedRoom room(number);
    is_arena(number) ? room.clear_the_way() : room.remove_what_stops_her();
    Strip strip(room.view().size);
    const int length = static_cast<int>(moves.size());
    int shown = 0;
    for (int frame = 0; frame + 1 < length; ++frame) {
        auto* hero = room.first<obj_player>();
        if (!hero) break;
        hero->just_respawned = true;
        room.play(moves[static_cast<std::size_t>(frame)]);
        const bool visible = room.now % 8 >= 4;  // she flickers while nothing can hurt her
        if (frame == 0 || (visible && frame * screens >= shown * length))
            strip.add(room, frame), ++shown;
    }
    return strip.joined();
}

}  // namespace

void take_pictures(RoomNumber number, const RoomReport& report, const std::string& folder) {
    const std::string path = folder + '/' + room_name(number);
    std::filesystem::create_directories(folder);
    std::filesystem::remove(path + "-way.png");
    VisitedRoom room(number);
    write_png(path + ".png", picture_of_room(room, marks_of_floors(*read_room_file(number), report),
                                             longest_side));
    if (report.road.size() > 1) write_png(path + "-way.png", picture_of_way(number, report.road));
}
