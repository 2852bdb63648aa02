// Checks that decorations, chests, characters, gates and moving blocks are where they can work.
#include "game/level/pickups/finds.h"
#include "game/level/scenery/solids.h"
#include "tools/checker/examination.h"

namespace {

constexpr std::string_view standing_cast[] = {"obj_zudav",    "obj_dadozafind", "obj_dadozastore",
                                              "obj_berafind", "obj_mamabear",   "obj_checkpoint"};
constexpr double min_talk_distance = 100;                  // px from doors and from anything deadly
constexpr double max_checkpoint_distance = 6 * cell_size;  // from the start
constexpr double villain_left_of = 600;
constexpr double villain_from_end = 20 * cell_size;  // in the last level
constexpr RoomNumber first_with_blocks = rm_level75;

constexpr struct {
    char letter;
    Weapon opener;
} gates[] = {{'X', bomb}, {'Z', flamethrower}, {'L', laser}};

void check_decoration(Examination& exam, int column, int row) {
    const int set = traits_of(exam.number).decorations[0];
    const bool stacked = (set == 8 || set == 12) && exam.file.cell(column, row) == '2' &&
                         exam.file.cell(column, row + 1) == '1';
    if (!stacked && !exam.is_ground(column, row + 1))
        exam.fault(exam.describe_cell(column, row) + " floats in the air");
}

void check_chest(Examination& exam, int column, int row) {
    if (!exam.is_ground(column, row + 1))
        return exam.fault(exam.describe_cell(column, row) + " floats in the air");
    auto holds_prizes = [&](int side) {
        return exam.is_ground(column + side, row) || (exam.is_ground(column + side, row + 1) &&
                                                      exam.is_ground(column + 2 * side, row + 1));
    };
    if (!holds_prizes(-1) || !holds_prizes(1))
        exam.fault(exam.describe_cell(column, row) +
                   " needs two cells of floor on both sides, or its prizes fall off");
}

RoomNumber room_of(Weapon weapon) {
    for (const RoomNumber room : road())
        if (const auto it = weapon_in(room); it && it->weapon == weapon && !it->is_final)
            return room;
    return rm_start;
}

void check_gates(Examination& exam) {
    for (const auto& gate : gates) {
        if (!exam.has({&gate.letter, 1})) continue;
        const std::string name =
            kind_on_map(gate.letter) + std::string(" (") + gate.letter + " on the map)";
        if (traits_of(exam.number).bear || is_survival(exam.number) || is_expansion(exam.number))
            exam.fault(name + " must go: nothing opens a gate here");
        else if (comes_before(exam.number, room_of(gate.opener)))
            exam.fault(name + " must go: the weapon that breaks it is found later, in " +
                       room_name(room_of(gate.opener)));
    }
}

void check_character(Examination& exam, const RoomFile::Thing& it) {
    const Point at{it.x, it.y};
    const std::string who = describe(it.kind, at);
    const auto [column, row] = cell_of(at);
    auto on_ground = [&](int in) { return exam.is_ground(in, cell_of(at).row + 1); };
    if (exam.is_wall(column, row)) return exam.fault(who + " is inside a wall");
    if (std::fmod(it.y, cell_size) != 0 || (!on_ground(column) && !on_ground(column - 1)))
        exam.fault(who + " must stand on a floor");
    const Point start = *exam.file.start;
    if (it.kind == "obj_checkpoint" &&
        std::hypot(it.x - start.x, it.y - start.y) > max_checkpoint_distance)
        exam.fault(who + " must stand within six cells of the start");
    if (it.kind != "obj_zudav") return;
    const Box near = Abilities{}.body().moved(it.x, it.y);
    for (const Examination::Exit& door : exam.exits)
        if (door.box.gap(near) < min_talk_distance)
            exam.fault(who + " talks too close to " + door.name);
    std::string danger;
    exam.each_cell([&](int x, int y, char letter) {
        const Box cell = Box{0, 0, cell_size, cell_size}.moved(x * cell_size, y * cell_size);
        const Abilities by_then = abilities_found_in(exam.number).value_or(exam.abilities);
        const bool drowns = exam.file.traits.lava || !by_then.swims,
                   kills = letter == '^' || (letter == '~' && drowns);
        if (kills && cell.gap(near) < min_talk_distance) danger = exam.describe_cell(x, y);
    });
    if (!danger.empty()) exam.fault(who + " talks too close to " + danger);
}

void check_villain(Examination& exam, const RoomFile::Thing& it) {
    const std::string who = describe(it.kind, {it.x, it.y});
    if (exam.number == rm_level110) {
        if (it.x < exam.file.size().x - villain_from_end)
            exam.fault(who + " must wait within 20 cells of the room's end");
    } else if (it.x >= villain_left_of) {
        exam.fault(who + " must hover left of x 600");
    }
}

void check_block(Examination& exam, const RoomFile::Thing& block) {
    const std::string name = describe(block.kind, {block.x, block.y});
    if (comes_before(exam.number, first_with_blocks))
        exam.fault(name + " appears too early: moving blocks are introduced in " +
                   room_name(first_with_blocks));
    const std::string *from = block.find("leftclamp"), *to = block.find("rightclamp");
    if (!from || !to) return exam.fault(name + " needs leftclamp= and rightclamp=");
    const double left = std::stod(*from), right = std::stod(*to);
    for (const double place : {block.x, block.y, left, right})
        if (std::fmod(place, cell_size) != 0)
            return exam.fault(name + ": its position and its clamps must be multiples of 32");
    if (left >= right || block.x < left || block.x > right)
        return exam.fault(name + " must start between its clamps");

    const int row = cell_of({block.x, block.y}).row;
    for (int column = cell_of({left, 0}).column; column <= cell_of({right, 0}).column; ++column) {
        if (!exam.is_air(column, row))
            return exam.fault(name + " runs into " + exam.describe_cell(column, row));
        if (exam.is_ground(column, row + 1))
            return exam.fault(name + " shoves her along if she stands on " +
                              describe(Cell{column, row + 1}));
        if (exam.is_wall(column, row - 1))
            return exam.note(exam.describe_cell(column, row - 1) +
                             " sweeps her off a moving block");
    }
}

}  // namespace

void check_placing(Examination& exam) {
    exam.each_cell([&](int column, int row, char letter) {
        if (exam.is_one_of("1234", column, row)) check_decoration(exam, column, row);
        if (letter == '$') check_chest(exam, column, row);
        if (letter == '-' && !exam.is_wall(column, row - 1) &&
            !exam.is_one_of("~-", column, row - 1))
            exam.fault(exam.describe_cell(column, row) + " needs a surface (~) above it");
    });
    check_gates(exam);
    for (const RoomFile::Thing& it : exam.file.things) {
        if (std::ranges::count(standing_cast, it.kind)) check_character(exam, it);
        if (it.kind == "obj_flyinveziviv") check_villain(exam, it);
        if (it.kind == "obj_movingplat") check_block(exam, it);
    }
}
