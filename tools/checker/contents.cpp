// A room is as large as the game needs it, and holds once what the game expects there and nothing
// that belongs elsewhere.
#include "game/player/bear.h"
#include "tools/checker/examination.h"
#include "tools/checker/plan.h"

#include <set>

namespace {

constexpr Point smallest{512, 384};
constexpr struct {
    RoomNumber room;
    Point size;
} least_sizes[] = {{rm_level110, {2560, 0}},
                   {bear_chapter_room, {0, 1280}},
                   {rm_ending, {0, 3308}},
                   {rm_endingregular, {0, 3308}}};

std::set<std::string> wanted_in(RoomNumber room) {
    std::set<std::string> kinds(plan_of(room).kinds.begin(), plan_of(room).kinds.end());
    for (const std::string& it : expected_in(room)) kinds.insert(it);
    return kinds;
}

// What some room must hold, no other may.
const std::set<std::string>& reserved_kinds() {
    static const std::set<std::string> kinds = [] {
        std::set<std::string> all{"obj_bonuslevelend"};
        for (int room = 0; room < room_count; ++room)
            for (const std::string& it : expected_in(static_cast<RoomNumber>(room))) all.insert(it);
        return all;
    }();
    return kinds;
}

void check_size(const RoomFile& file, RoomReport& report) {
    const Point size = file.size();
    if (size.x < smallest.x || size.y < smallest.y)
        report.faults.emplace_back("the room is smaller than a screen: 16 x 12 cells at least");
    for (const auto& it : least_sizes)
        if (it.room == file.number && (size.x < it.size.x || size.y < it.size.y))
            report.faults.push_back("the room must be at least " +
                                    std::to_string(std::lround(it.size.x + it.size.y)) +
                                    (it.size.x > 0 ? " px wide" : " px high"));
}

constexpr double usual_start = 128;  // its x, where the plan names no place

void check_start(const RoomFile& file, RoomReport& report) {
    const std::optional<Point>& start = plan_of(file.number).start;
    if (start && (!file.start || file.start->x != start->x || file.start->y != start->y))
        report.faults.push_back(told("the start must be", *start));
    else if (!file.start && is_played(file.number))
        report.faults.emplace_back("the room has no start");
    else if (!start && is_played(file.number) && file.start->x != usual_start)
        report.faults.push_back(told("the start must be", {usual_start, file.start->y}));
}

}  // namespace

void check_contents(const RoomFile& file, RoomReport& report) {
    check_size(file, report);
    check_start(file, report);

    const std::set<std::string> wanted = wanted_in(file.number);
    for (const std::string& kind : wanted) {
        const auto count = std::ranges::count(file.things, kind, &RoomFile::Thing::kind);
        if (count != 1)
            report.faults.push_back("there must be one " + kind + ", not " + std::to_string(count));
    }
    if (!is_played(file.number)) {  // anybody may walk in a parade
        if (std::ranges::count(file.things, "door", &RoomFile::Thing::kind))
            report.faults.emplace_back("an ending has no doors");
        return;
    }
    const bool copy = file.number != regular_twin(file.number);
    for (const RoomFile::Thing& it : file.things)
        if (reserved_kinds().contains(it.kind) && !wanted.contains(it.kind))
            report.faults.push_back(told(it.kind, {it.x, it.y}) + " does not belong in this room" +
                                    (copy ? ": cut it" : ""));
}
