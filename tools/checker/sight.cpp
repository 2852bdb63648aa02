// Checks that she sees what she falls into, and that something happens on every screen.
#include "game/level/scenery/liquids.h"
#include "game/level/scenery/solids.h"
#include "game/player/deadly_ground.h"
#include "game/player/obj_player.h"
#include "game/state/state.h"
#include "tools/checker/examination.h"

namespace {

constexpr int max_empty_floor = 14;  // cells of floor with nothing on it
constexpr int max_drop_in_view = 4;  // cells: below that the screen shows nothing of a drop
constexpr int runs_on_for = 36, falls_for = 60;  // frames

bool stands_on(const Examination& exam, int column, int row) {
    const auto floor = exam.report.careful.find(row * static_cast<int>(cell_size));
    return floor != exam.report.careful.end() &&
           (floor->second & place_at((column + 0.5) * cell_size)).any();
}

// Checks the drop from an edge into the column beside it. Each patrol is reported once.
void check_drop(Examination& exam, std::vector<Patrol>& patrols, Cell edge, int column) {
    if (exam.is_ground(column, edge.row) || exam.is_ground(column, edge.row - 1)) return;
    if (stands_on(exam, column, edge.row)) return;  // a raft comes there
    int below = edge.row;
    while (!exam.is_ground(column, below) && !exam.is_one_of("^~", column, below)) ++below;
    if (below - edge.row <= max_drop_in_view) return;

    const std::string falls = "from the edge of " + describe(edge) + " she falls blindly ";
    const bool swims =
        abilities_found_in(exam.number).value_or(exam.abilities).swims && !exam.file.traits.lava;
    if (exam.is_one_of(swims ? "^" : "^~", column, below))
        exam.fault(falls + "onto " + exam.describe_cell(column, below) +
                   ", more than 4 cells below: put a ledge in between");
    std::erase_if(patrols, [&](const Patrol& it) {
        const bool met = it.row == below - 1 && it.first <= column && column <= it.last;
        if (met) exam.note(falls + "into the path of " + it.who);
        return met;
    });
}

void note_dull_floor(Examination& exam, int row) {
    int length = 0;
    for (int column = 0; column <= static_cast<int>(exam.file.map[0].size()); ++column) {
        bool empty = stands_on(exam, column, row) && exam.is_ground(column, row);
        for (int above = std::max(0, row - 4); above < row; ++above)
            empty = empty && exam.file.cell(column, above) == '.';
        for (const RoomFile::Thing& it : exam.file.things) {
            const Cell at = cell_of({it.x, it.y});
            empty = empty && !(at.column == column && std::abs(at.row + 1 - row) < 3);
        }
        if (!empty && length > max_empty_floor)
            exam.note(std::to_string(length) + " cells of empty floor from " +
                      describe(Cell{column - length, row}));
        length = empty ? length + 1 : 0;
    }
}

// She comes in running, and more than half a second passes before she sees where she is and stops.
void check_first_steps(Examination& exam, Point arrival) {
    const Abilities abilities = abilities_found_in(exam.number).value_or(exam.abilities);
    const std::string runs_on =
        "if she runs on from " + describe("the arrival point", arrival) + ", she ";
    for (const int side : {left, right}) {
        VisitedRoom room(exam.number, abilities, arrival);
        room.remove_what_stops_her();
        room.remove_exits();
        const auto& hero = *room.first<obj_player>();
        hero.remove_all<obj_movingplat>();  // one might happen to be there to catch her
        for (int frame = 0; frame < runs_on_for + falls_for; ++frame) {
            const bool runs = frame < runs_on_for;
            if (frame == runs_on_for) room.clear_the_way();
            const std::string danger = room.nearest_danger();
            const double hearts = state.health;
            room.play({.side = runs ? side : 0});
            if (is_on_deadly_ground(hero))
                return exam.fault(runs_on + "dies in " + describe(cell_of(room.hero())));
            if (runs && state.health < hearts) return exam.fault(runs_on + "runs into " + danger);
        }
    }
}

}  // namespace

void check_sight(Examination& exam) {
    std::vector<Patrol> patrols = patrols_in(exam);
    exam.each_cell([&](int column, int row, char) {
        if (exam.is_ground(column, row) && stands_on(exam, column, row))
            for (const int side : {-1, 1}) check_drop(exam, patrols, {column, row}, column + side);
    });
    if (is_arena(exam.number)) return;
    for (const Point arrival : exam.arrivals) check_first_steps(exam, arrival);
    for (int row = 0; row < static_cast<int>(exam.file.map.size()); ++row)
        note_dull_floor(exam, row);
}
