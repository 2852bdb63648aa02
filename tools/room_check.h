#pragma once
#include "game/level/rooms/room_file.h"
#include "tools/reach.h"

// Proves that a room can be played: nobody falls out of it or gets stuck, and a player with some
// slack gets from every place where she comes in to every way out and every find. Each way is then
// played in the game itself.
struct RoomReport {
    struct Way {
        std::string goal;
        Tape hands;
    };
    std::vector<std::string> faults, notes;   // notes are only worth a look
    std::vector<Way> ways;                    // from the start, the longest to a door first
    std::map<int, Places> careful, anything;  // where she stands, by height
};
RoomReport check_room(RoomNumber, const std::vector<Point>& landings);

// Where the doors of all rooms, and those that fallen bosses open, put her.
std::map<RoomNumber, std::vector<Point>> find_landings();

// The room as she finds it who has just come to its start, with all that she can do by then.
struct VisitedRoom : World {
    explicit VisitedRoom(RoomNumber);
    void clear_the_way();  // of enemies, of whom a boss opens it, and of all that stops her to tell
    void play(const Move&);
};

bool is_played(RoomNumber);  // neither the title nor an ending
