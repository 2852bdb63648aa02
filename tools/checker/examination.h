#pragma once
#include "game/level/room_files/legend.h"
#include "tools/checker/roads.h"
#include "tools/checker/room_check.h"
#include "tools/checker/visit.h"

struct Cell {
    int column, row;
};
Cell cell_of(Point origin);  // where someone with this origin stands

// How faults give places: in cells, counted from 0, as typed in the map.
std::string describe(Cell);
std::string describe(Point);
std::string describe(const std::string& what, Point origin);

// A room under examination: what all its checks share.
struct Examination {
    explicit Examination(const RoomFile&);

    const RoomFile& file;
    const RoomNumber number = file.number;
    const Abilities abilities = abilities_in(number);
    VisitedRoom room{number};              // after clear_the_way()
    const Point dropped_to = room.hero();  // where she landed from the start, before that
    Terrain terrain;                       // of `room`, for `abilities`
    std::vector<Point> arrivals;           // where she comes to stand, the start's first

    // A door, or whatever else ends her stay.
    struct Exit {
        std::string name;
        Box box;
        Link::Way way;
        int to = -1;  // a room's number, for a door
    };
    std::vector<Exit> exits;
    std::optional<Exit> cellar_door;  // only the bear gets to it
    bool reaches_exit(const Reach&) const;

    RoomReport report;
    void fault(const std::string& what);
    void note(const std::string& what);

    bool is_one_of(std::string_view letters, int column, int row) const {
        return letters.find(file.cell(column, row)) != letters.npos;
    }
    bool is_wall(int column, int row) const { return ::is_wall(file.cell(column, row)); }
    bool is_ground(int column, int row) const { return ::is_ground(file.cell(column, row)); }
    bool is_air(int column, int row) const { return ::is_air(file.cell(column, row)); }
    bool has(std::string_view letters) const;
    bool has_gates() const { return has("XZL"); }
    std::string describe_cell(int column, int row) const;
    template <class Do> void each_cell(Do act) const {
        for (int row = 0; row < static_cast<int>(file.map.size()); ++row)
            for (int column = 0; column < static_cast<int>(file.map[0].size()); ++column)
                act(column, row, file.cell(column, row));
    }
};

// Checks, each in the file named after it.
void check_contents(const RoomFile&, RoomReport&);
std::vector<std::string> expected_in(RoomNumber);  // the kinds of which it must hold exactly one
void check_doors(Examination&);
void check_placing(Examination&);
void check_enemies(Examination&);
void check_softlocks(Examination&);
void check_paths(Examination&);
void check_sight(Examination&);
void check_jumps(Examination&);

// The columns that a patrolling enemy walks through, in the row in which it stands.
struct Patrol {
    std::string who;
    int row, first, last;
};
std::vector<Patrol> patrols_in(const Examination&);
