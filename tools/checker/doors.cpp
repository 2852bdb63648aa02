// A room has the doors that the journey needs and no others, and she can stand wherever she comes
// in.
#include "game/level/doors/obj_warpanywhere.h"
#include "game/player/bear.h"
#include "game/player/moves.h"
#include "tools/checker/examination.h"
#include "tools/checker/plan.h"

namespace {

constexpr int frames_before_a_door = 10;  // within them a door leads to the next room's start
constexpr int longest_drop = 64;          // px from an arrival to its floor

void check_placed_door(Examination& exam, const RoomFile::Thing& door) {
    const std::string &to = *door.find("to"), &land = *door.find("land");
    const std::string name = told("the door to " + to, {door.x, door.y});
    if (is_arena(exam.number)) return exam.fault(name + " must go: an arena's doors are won");
    const std::vector<Link> links = doors_of(exam.number);
    const auto link = std::ranges::find(links, room_number(to), &Link::to);
    if (link == links.end())
        return exam.fault(name + " must go: " +
                          (is_arena(static_cast<RoomNumber>(room_number(to)))
                               ? "no door leads back into an arena"
                               : "the journey has no such door"));
    if (link->way == Link::back ? land == "start" : land != "start")
        exam.fault(name + " must have land=" + (link->way == Link::back ? "return" : "start"));
}

// The room behind it is drawn for the plan's landings, without this arena at hand.
void check_won_door(Examination& exam, const obj_warpanywhere& door) {
    const auto to = static_cast<RoomNumber>(door.warproom);
    const std::string name = std::string("the boss's door to ") + room_name(to);
    const std::vector<Link> links = doors_of(exam.number);
    if (!std::ranges::count(links, to, &Link::to)) return exam.fault(name + " leads astray");
    std::vector<Point> known = plan_of(to).landings;
    if (plan_of(to).start) known.push_back(*plan_of(to).start);
    if (std::ranges::none_of(known,
                             [&](Point it) { return it.x == door.warpx && it.y == door.warpy; }))
        exam.fault(name + " lands at " + told(Point{door.warpx, door.warpy}) +
                   ", of which tools/room_plan.txt knows nothing");
}

void check_links(Examination& exam) {
    if (exam.number == rm_dadoza) {  // they lead wherever she came from and is going to
        if (exam.exits.size() != 2) exam.fault("the store must have two doors");
        return;
    }
    for (const RoomFile::Thing& it : exam.file.things)
        if (it.kind == "door") check_placed_door(exam, it);
    if (is_survival(exam.number)) return;  // its door is fifty waves away
    if (is_arena(exam.number))
        exam.room.group<obj_warpanywhere>().each_ever([&](const Instance& it) {
            check_won_door(exam, static_cast<const obj_warpanywhere&>(it));
        });
    for (const Link& link : doors_of(exam.number)) {
        const auto count = std::ranges::count(exam.exits, link.to, &Examination::Exit::to) +
                           (exam.cellar_door && exam.cellar_door->to == link.to);
        if (count == 0 && is_arena(exam.number))
            exam.fault(std::string("winning the fight opens no door to ") + room_name(link.to));
        else if (count != 1)
            exam.fault(std::string("there must be one door to ") + room_name(link.to) + ", not " +
                       std::to_string(count));
    }
}

std::optional<Point> check_arrival(Examination& exam, Point at) {
    const std::string where = told("the arrival", at);
    auto wrong = [&](const char* what) {
        exam.fault(where + what);
        return std::nullopt;
    };
    if (std::fmod(at.x, lattice) != 0)
        return wrong(" is off the lattice: x must be a multiple of 4");
    if (!Box{0, 0, exam.terrain.size.x, exam.terrain.size.y}.contains(at))
        return wrong(" lies outside the room");
    const Places there = place_at(at.x);
    if ((exam.terrain.at(static_cast<int>(at.y)).walls & there).any())
        return wrong(" lies in a wall");
    // Into an arena she may drop from any height, past the planks that her win will bring.
    const std::optional<Point> stands =
        exam.terrain.floor_below(is_arena(exam.number) ? exam.dropped_to : at, longest_drop);
    if (!stands) return wrong(" has no floor");
    if ((exam.terrain.at(static_cast<int>(stands->y)).deadly & there).any())
        return wrong(" is deadly");
    for (const Examination::Exit& it : exam.exits)
        if (it.to >= 0 &&
            it.box.gap(exam.terrain.body_at(at)) < frames_before_a_door * walking_speed)
            exam.fault(where + " is too close to " + it.name);
    return stands;
}

// She takes the bear's place there, and is lifted as she does.
void check_room_to_change(Examination& exam) {
    if (!std::ranges::count(interludes, exam.number, &Interlude::before)) return;
    const auto [column, row] = cell_of(*exam.file.start);
    for (const int above : {1, 2})
        if (exam.is_ground(column, row - above) || exam.is_ground(column - 1, row - above))
            return exam.fault("the start needs two free cells above it, where the bear leaves her");
}

}  // namespace

void check_doors(Examination& exam) {
    check_links(exam);
    check_room_to_change(exam);
    for (const Point it : arrivals_in(exam.file)) {
        if (const std::optional<Point> stands = check_arrival(exam, it))
            exam.arrivals.push_back(*stands);
        if (exam.arrivals.empty()) return;  // without its start no way begins
    }
}
