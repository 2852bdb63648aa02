// Proves that rooms can be played, and shows how they look to whoever draws them.
#include "game/enemies/enemy.h"
#include "game/player/moves.h"
#include "game/player/obj_player.h"
#include "tools/pictures.h"
#include "tools/room_check.h"

#include <sys/wait.h>
#include <unistd.h>

#include <filesystem>
#include <iostream>
#include <thread>

namespace {

constexpr const char* usage = R"(tools/rooms             checks all rooms that there are
tools/rooms ROOM...     checks these, and takes pictures of each:
    build/rooms/ROOM.png        the whole room. Floors are green where players get, yellow where
                                only perfect play gets, red where nobody does
    build/rooms/ROOM-way.png    the screens on the way to the door that is farthest
)";

constexpr int screens = 12;
constexpr int green = 0x40FF40, yellow = 0x30C0FF, red = 0x3030FF;  // blue, green, red

bool stands(const std::map<int, Places>& floors, double x, double floor) {
    const auto at = floors.find(static_cast<int>(floor - feet_below));
    return at != floors.end() && at->second[static_cast<std::size_t>(x / lattice)];
}

std::vector<Drawing> marks_of_floors(const RoomFile& file, const RoomReport& report) {
    constexpr std::string_view floors = "#O=";
    std::vector<Drawing> marks;
    for (int row = 1; row < static_cast<int>(file.map.size()); ++row)
        for (int column = 0; column < static_cast<int>(file.map[0].size()); ++column) {
            if (floors.find(file.cell(column, row)) == floors.npos ||
                floors.find(file.cell(column, row - 1)) != floors.npos)
                continue;
            const double x = column * cell_size, y = row * cell_size, middle = x + cell_size / 2;
            const int colour = stands(report.careful, middle, y)    ? green
                               : stands(report.anything, middle, y) ? yellow
                                                                    : red;
            marks.push_back({.depth = -1e9,
                             .what = Drawing::filled_box,
                             .look = {.tint = colour},
                             .part = {x + 10, y - 2, x + 22, y + 2}});
        }
    return marks;
}

// Nobody stops her there, but everybody is to be seen.
Pixels picture_of_way(RoomNumber number, const Tape& hands) {
    VisitedRoom room(number);
    Strip strip(room.view().size);
    auto& hero = *room.first<obj_player>();
    const int length = static_cast<int>(hands.size());
    int shown = 0;
    for (int frame = 0; frame + 1 < length; ++frame) {
        hero.playerdied = true;
        room.play(hands[static_cast<std::size_t>(frame)]);
        const bool visible = room.now % 8 >= 4;  // she flickers while nothing hurts her
        if (visible && frame * screens >= shown * length) strip.add(room, frame), ++shown;
    }
    return strip.joined();
}

void take_pictures(RoomNumber number, const RoomReport& report) {
    const std::string path = std::string("build/rooms/") + room_name(number);
    std::filesystem::create_directories("build/rooms");
    VisitedRoom room(number);
    write_png(path + ".png",
              picture_of_room(room, marks_of_floors(*read_room_file(number), report)));
    if (!report.ways.empty())
        write_png(path + "-way.png", picture_of_way(number, report.ways[0].hands));
}

bool check(RoomNumber room, const std::map<RoomNumber, std::vector<Point>>& landings,
           bool pictures) {
    const auto here = landings.find(room);
    const RoomReport report =
        check_room(room, here == landings.end() ? std::vector<Point>{} : here->second);
    std::string told = std::string(room_name(room)) + (report.faults.empty() ? ": good\n" : ":\n");
    for (const std::string& it : report.faults) told += "    FAULT  " + it + '\n';
    for (const std::string& it : report.notes)
        if (pictures) told += "    " + it + '\n';
    std::cout << told << std::flush;
    if (pictures) take_pictures(room, report);
    return report.faults.empty();
}

}  // namespace

int main(int count, char** arguments) {
    std::filesystem::current_path(SOURCE_FOLDER);
    std::vector<RoomNumber> rooms;
    for (int i = 1; i < count; ++i) {
        const int room = room_number(arguments[i]);
        if (room < 0) {
            std::cerr << "There is no room called " << arguments[i] << ".\n" << usage;
            return 2;
        }
        rooms.push_back(static_cast<RoomNumber>(room));
    }
    const bool pictures = !rooms.empty();
    if (!pictures)
        for (int i = 0; i < room_count; ++i)
            if (const auto room = static_cast<RoomNumber>(i);
                is_played(room) && has_room_file(room))
                rooms.push_back(room);

    const auto landings = find_landings();

    // The game's state is one for a whole program, so several rooms at once take several of them.
    const std::size_t workers =
        std::clamp<std::size_t>(std::thread::hardware_concurrency(), 1, rooms.size());
    for (std::size_t worker = 0; worker < workers; ++worker) {
        if (fork() != 0) continue;
        bool good = true;
        for (std::size_t i = worker; i < rooms.size(); i += workers)
            good = check(rooms[i], landings, pictures) && good;
        std::cout.flush();
        _exit(good ? 0 : 1);
    }
    bool good = true;
    for (int status; wait(&status) > 0;) good = good && status == 0;
    return good ? 0 : 1;
}
