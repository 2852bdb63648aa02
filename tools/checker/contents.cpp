// Checks that a room is as large as the game needs, holds everything that the first lines of its
// file promise exactly once, and holds nothing that belongs elsewhere.
#include "game/level/pickups/collectibles.h"
#include "game/level/pickups/finds.h"
#include "game/player/bear.h"
#include "game/story/script.h"
#include "game/story/talks.h"
#include "tools/checker/examination.h"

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

// Whatever one room must hold, no other may.
const std::set<std::string>& reserved_kinds() {
    static const std::set<std::string> kinds = [] {
        std::set<std::string> all;
        for (const RoomNumber room : all_rooms())
            for (const std::string& it : expected_in(room)) all.insert(it);
        return all;
    }();
    return kinds;
}

void check_size(const RoomFile& file, RoomReport& report) {
    const Point size = file.size();
    if (size.x < smallest.x || size.y < smallest.y)
        report.faults.emplace_back(
            "the room is smaller than a screen: it needs at least 16 x 12 cells");
    for (const auto& it : least_sizes)
        if (it.room == file.number && (size.x < it.size.x || size.y < it.size.y))
            report.faults.push_back(
                "the room must be at least " +
                std::to_string(std::lround(std::ceil((it.size.x + it.size.y) / cell_size))) +
                (it.size.x > 0 ? " cells wide" : " cells high"));
}

}  // namespace

std::vector<std::string> expected_in(RoomNumber room) {
    const RoomTraits& traits = traits_of(room);
    std::vector<std::string> kinds = cast_of(room);
    if (upgrade_in(room)) kinds.emplace_back("obj_findpowerup");
    if (const auto it = weapon_in(room); it && !is_survival(room))  // there it is won
        kinds.emplace_back(it->kind);
    for (const char* it : collectibles_in(room)) kinds.emplace_back(it);
    if (traits.card) kinds.emplace_back("obj_enemyintro");
    if (is_bonus(room)) kinds.emplace_back("obj_bonuslevelend");
    return kinds;
}

void check_contents(const RoomFile& file, RoomReport& report) {
    check_size(file, report);
    if (!file.start && is_played(file.number)) report.faults.emplace_back("the room has no start");
    if (!file.traits.zone && is_played(file.number) && file.number != rm_dadoza)
        report.faults.emplace_back("the room has no zone");

    const std::vector<std::string> wanted = expected_in(file.number);
    for (const std::string& kind : wanted) {
        const auto count = std::ranges::count(file.things, kind, &RoomFile::Thing::kind);
        if (count != 1)
            report.faults.push_back("there must be one " + kind + " below the map, not " +
                                    std::to_string(count));
    }
    if (!is_played(file.number)) {  // an ending may show anybody
        if (std::ranges::count(file.things, "door", &RoomFile::Thing::kind))
            report.faults.emplace_back("an ending can't have doors");
        return;
    }
    for (const Talk& it : file.traits.talks)
        if (!script().scenes.contains(it.scene))
            report.faults.push_back(
                "scene " + std::to_string(it.scene) +
                " is missing from assets/story/script.txt, or has a mistake there");
    const bool copy = file.number != regular_twin(file.number);
    for (const RoomFile::Thing& it : file.things)
        if (reserved_kinds().contains(it.kind) && !std::ranges::count(wanted, it.kind))
            report.faults.push_back(describe(it.kind, {it.x, it.y}) +
                                    " does not belong in this room" +
                                    (copy ? ": cut it" : ": no line above the map names it"));
}
