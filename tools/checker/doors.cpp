// Checks that one door leads on and, as a rule, one back, that doors are fully visible, and that
// she can stand wherever she comes in.
#include "game/level/doors/obj_warpanywhere.h"
#include "game/level/scenery/solids.h"
#include "game/player/bear.h"
#include "game/player/moves.h"
#include "game/side.h"
#include "sprites/level.h"
#include "tools/checker/examination.h"

namespace {

constexpr int frames_before_a_door = 10;  // of running between an arrival and a door, at least
constexpr int longest_drop = 64;          // px from an arrival to its floor
constexpr int widest_niche = 4;           // cells between a door and the wall behind it

void check_placed_door(Examination& exam, const RoomFile::Thing& door) {
    const auto to = static_cast<RoomNumber>(room_number(*door.find("to")));
    const std::string name =
        describe(std::string("the door to ") + room_name(to), {door.x, door.y});
    if (is_arena(exam.number))
        return exam.fault(name + " must go: an arena's doors open when the fight is won");
    const std::optional<RoomNumber> back = way_back_from(exam.number);
    if (*door.find("land") == "return" && back != to)
        exam.fault(name + " must go: " +
                   (is_arena(to) ? "no door leads back into an arena"
                    : back       ? std::string("the way back leads to ") + room_name(*back)
                                 : "no way leads back from this room"));
}

// A player who jumped over such a door would come back through it running the wrong way.
void check_niche(Examination& exam, const RoomFile::Thing& door) {
    const auto [column, row] = cell_of({door.x, door.y});
    int behind = 0;  // a door stands on the line between two cells
    while (!exam.is_wall(column + behind, row) && !exam.is_wall(column - 1 - behind, row)) ++behind;
    if (behind > 1 && behind <= widest_niche)
        exam.fault(describe("the door", {door.x, door.y}) +
                   " leaves a gap behind it: move it right up to the wall");
}

// The ground is painted over the doors, whose pictures are two cells wide and high.
void check_pictures(Examination& exam) {
    constexpr double half = cell_size / 2;
    exam.room.group<Instance>().each_even_asleep([&](const Instance& door) {
        if (door.sprite != &spr_door && door.sprite != &spr_storedoor) return;
        const std::string name = describe("the door", {door.x, door.y});
        for (const double x : {door.x - half, door.x + half}) {
            if (door.at<Solid>({x, door.y - half}) || door.at<Solid>({x, door.y + half}))
                exam.fault(name + " is half hidden by ground: it needs 2 x 2 free cells");
            if (!door.at<Solid>({x, door.y + cell_size}))
                exam.fault(name + " floats: it needs two cells of floor");
        }
    });
}

// If she may go back to the previous room, there must be a door to it.
void check_way_back(Examination& exam) {
    const std::optional<RoomNumber> back = way_back_from(exam.number);
    if (back && !is_arena(exam.number) &&
        !std::ranges::count(exam.exits, *back, &Examination::Exit::to))
        exam.fault(std::string("there must be a door back to ") + room_name(*back));
}

// At most one door leads on, and there is exactly one to each room that this one leads to.
void check_way_on(Examination& exam) {
    const std::vector<Link> links = doors_of(exam.number);
    const auto on = std::ranges::count(links, Link::onward, &Link::way);
    if (on > 1) exam.fault("only one door may lead on: the others need aside=1");
    for (const Link& it : links) {
        const auto count = std::ranges::count(exam.exits, it.to, &Examination::Exit::to) +
                           (exam.cellar_door && exam.cellar_door->to == it.to);
        if (count == 0 && is_arena(exam.number))
            exam.fault(std::string("winning the fight opens no door to ") + room_name(it.to) +
                       ": is the boss missing?");
        else if (count != 1)
            exam.fault(std::string("there must be one door to ") + room_name(it.to) + ", not " +
                       std::to_string(count));
    }
}

void check_links(Examination& exam) {
    if (exam.number == rm_dadoza) {  // they lead wherever she came from and is going to
        if (exam.exits.size() != 2) exam.fault("the store must have two doors");
        return;
    }
    for (const RoomFile::Thing& it : exam.file.things)
        if (it.kind == "door") {
            check_placed_door(exam, it);
            if (*it.find("land") == "start" && !it.find("aside") &&
                *it.find("to") != room_name(rm_dadoza))
                check_niche(exam, it);
        }
    if (is_survival(exam.number)) return;  // its door is fifty waves away
    check_way_on(exam);
    check_way_back(exam);
}

std::optional<Point> check_arrival(Examination& exam, Point at) {
    const std::string where = describe("the arrival point", at);
    auto wrong = [&](const char* what) {
        exam.fault(where + what);
        return std::nullopt;
    };
    if (std::fmod(at.x, hero_grid) != 0)
        return wrong(" is off the grid: its x must be a multiple of 4");
    if (!Box{0, 0, exam.terrain.size.x, exam.terrain.size.y}.contains(at))
        return wrong(" is outside the room");
    const Places there = place_at(at.x);
    if ((exam.terrain.at(static_cast<int>(at.y)).walls & there).any())
        return wrong(" is inside a wall");
    // She may drop into an arena from any height, past the planks that appear once she has won.
    const std::optional<Point> stands =
        exam.terrain.floor_below(is_arena(exam.number) ? exam.dropped_to : at, longest_drop);
    if (!stands) return wrong(" has no floor below it");
    if ((exam.terrain.at(static_cast<int>(stands->y)).deadly & there).any())
        return wrong(" is on deadly ground");
    for (const Examination::Exit& it : exam.exits)
        if (it.to >= 0 &&
            it.box.gap(exam.terrain.body_at(at)) < frames_before_a_door * walking_speed)
            exam.fault(where + " is too close to " + it.name);
    return stands;
}

// At this start Wren takes over from the bear, and is lifted as she does.
void check_room_to_change(Examination& exam) {
    if (!std::ranges::count(interludes, exam.number, &Interlude::before)) return;
    const auto [column, row] = cell_of(*exam.file.start);
    for (const int above : {1, 2})
        if (exam.is_ground(column, row - above) || exam.is_ground(column - 1, row - above))
            return exam.fault(
                "the start needs two free cells above it: Wren takes over from the bear there");
}

}  // namespace

void check_doors(Examination& exam) {
    check_links(exam);
    check_pictures(exam);
    check_room_to_change(exam);
    for (const Point it : arrivals_in(exam.file)) {
        if (const std::optional<Point> stands = check_arrival(exam, it))
            exam.arrivals.push_back(*stands);
        if (exam.arrivals.empty()) return;  // every path begins at the start
    }
}
