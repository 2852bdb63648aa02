#include "tools/checker/chains.h"

#include "tools/checker/roads.h"

#include <set>

namespace {

const struct {
    const char* name;
    RoomNumber first, last;
    std::vector<RoomNumber> bonus_rooms;  // opened by what can be collected in this mode
} modes[] = {
    {"Start", rm_town, rm_endingregular, {rm_bonus1}},
    {"New Game+", rm_townplus, rm_ending, {rm_bonus2, rm_bonus3, rm_bonus4}},
    {"Survival", rm_survival1, rm_start, {}},
    {"Bear Zone", rm_berazone1, rm_berazone12, {}},
    {"Expansion", rm_expansion1, rm_expansionending, {}},
};

// Includes the doors that winning a fight should open; check_doors() proves that they do.
std::vector<RoomNumber> ways_out_of(RoomNumber room) {
    std::vector<RoomNumber> rooms;
    if (const auto passage = passage_of(room)) rooms.push_back(*passage);
    for (const Link& it : doors_of(room)) rooms.push_back(it.to);
    return rooms;
}

std::set<RoomNumber> rooms_from(std::vector<RoomNumber> open) {
    std::set<RoomNumber> reached;
    while (!open.empty()) {
        const RoomNumber room = open.back();
        open.pop_back();
        if (!reached.insert(room).second) continue;
        for (const RoomNumber it : ways_out_of(room)) open.push_back(it);
    }
    return reached;
}

}  // namespace

Chains check_chains() {
    Chains report;
    std::set<RoomNumber> everywhere{rm_start};
    for (const auto& mode : modes) {
        std::vector<RoomNumber> first = mode.bonus_rooms;
        first.push_back(mode.first);
        std::set<RoomNumber> rooms = rooms_from(first);
        everywhere.insert(rooms.begin(), rooms.end());
        if (!rooms.contains(mode.last))
            report.faults.push_back(std::string("no doors lead from ") + room_name(mode.first) +
                                    " to the end in " + room_name(mode.last));
        if (mode.first != rm_town) rooms.erase(rm_dadoza);  // it counts once, the title not at all
        rooms.erase(rm_start);
        report.modes.push_back(std::string(mode.name) + ": " + std::to_string(rooms.size()) +
                               " rooms");
    }
    for (const RoomNumber room : all_rooms())
        if (!everywhere.contains(room))
            report.faults.push_back(std::string("no door leads to ") + room_name(room));
    return report;
}
