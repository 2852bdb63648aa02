#include "tools/checker/room_check.h"

#include "game/level/doors/obj_warpanywhere.h"
#include "game/player/bear.h"
#include "game/player/moves.h"
#include "game/story/talks.h"
#include "tools/checker/examination.h"

constexpr Point zorudi_waits{1534, 690};  // after the last fight of the expansion

Cell cell_of(Point origin) {
    return {static_cast<int>(std::floor(origin.x / cell_size)),
            static_cast<int>(std::floor(origin.y / cell_size + 0.5))};
}

std::string describe(Cell it) {
    return "cell " + std::to_string(it.column) + ',' + std::to_string(it.row);
}

std::string describe(Point at) {
    return std::to_string(std::lround(at.x)) + ',' + std::to_string(std::lround(at.y));
}

std::string describe(const std::string& what, Point origin) {
    return what + " at " + describe(origin) + " (" + describe(cell_of(origin)) + ')';
}

// Where no door leads on, a scene does, and she must get to the character who starts it.
static std::optional<Examination::Exit> last_talk(const VisitedRoom& room) {
    const RoomNumber number = here(room);
    if (!doors_of(number).empty() || is_bonus(number) || number == rm_dadoza) return std::nullopt;
    for (const Talk& it : traits_of(regular_twin(number)).talks) {
        const VisitedRoom::Snapshot* opener = room.snapshot_of(it.opener);
        if (!opener && number != rm_expansionboss2) continue;
        const Point at = opener ? opener->in_file : zorudi_waits;
        const Box box = opener ? opener->box : Box{at.x, at.y, at.x, at.y};
        return {{describe(std::string(it.opener), at), grown(box, it.reach / std::sqrt(2)),
                 Link::onward}};
    }
    return std::nullopt;
}

Examination::Examination(const RoomFile& file)
    : file(file), terrain((room.clear_the_way(), room), abilities) {
    const std::vector<Link> links = doors_of(number);
    room.group<obj_warpanywhere>().each_even_asleep([&](const Instance& it) {
        const auto to = static_cast<RoomNumber>(static_cast<const obj_warpanywhere&>(it).warproom);
        const auto link = std::ranges::find(links, to, &Link::to);
        const Exit door{describe(std::string("the door to ") + room_name(to), {it.x, it.y}),
                        it.box(), link == links.end() ? Link::onward : link->way, to};
        if (number == bear_chapter_room && traits_of(to).bear)
            cellar_door = door;
        else
            exits.push_back(door);
    });
    if (const VisitedRoom::Snapshot* end = room.snapshot_of("obj_bonuslevelend"))
        exits.push_back({describe(end->kind, end->in_file), end->box, Link::onward});
    if (const std::optional<Exit> end = last_talk(room)) exits.push_back(*end);
}

bool Examination::reaches_exit(const Reach& reach) const {
    return std::ranges::any_of(exits, [&](const Exit& it) { return reach.touches(it.box); });
}

static void add_once(std::vector<std::string>& lines, const std::string& line) {
    if (!std::ranges::count(lines, line)) lines.push_back(line);
}
void Examination::fault(const std::string& what) { add_once(report.faults, what); }
void Examination::note(const std::string& what) { add_once(report.notes, what); }

bool Examination::has(std::string_view letters) const {
    return std::ranges::any_of(
        file.map, [&](const std::string& row) { return row.find_first_of(letters) != row.npos; });
}

std::string Examination::describe_cell(int column, int row) const {
    return kind_on_map(file.cell(column, row)) + (" in " + describe(Cell{column, row}));
}

RoomReport check_room(RoomNumber room) {
    const std::optional<RoomFile> file = read_room_file(room);
    if (!file || !load_room(room)) return {.faults = {"the file cannot be read"}, .loads = false};
    if (!is_played(room) || !file->start) {
        RoomReport report{.loads = false};
        check_contents(*file, report);
        return report;
    }
    if (file->size().x >= static_cast<double>(Places{}.size()) * hero_grid)
        return {.faults = {"the room is too wide to be checked: 127 cells at most"},
                .loads = false};
    Examination exam(*file);
    check_contents(*file, exam.report);
    check_doors(exam);
    check_placing(exam);
    check_enemies(exam);
    if (!exam.arrivals.empty()) {
        check_softlocks(exam);
        check_paths(exam);
        check_sight(exam);
        check_jumps(exam);
    }
    return std::move(exam.report);
}
