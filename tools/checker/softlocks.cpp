// Checks that she stays inside the room, whatever is pressed in any frame, on her first visit and
// on later ones, and never gets to a floor that only a defeat takes her away from.
#include "game/level/scenery/liquids.h"
#include "game/player/bear.h"
#include "tools/checker/examination.h"

namespace {

constexpr double leaps_from = 10 * cell_size;  // px to the side, at most

using Floors = std::vector<Reach::Standing>;

Cell first_cell(const Terrain& terrain, const Reach::Standing& floor) {
    const Places middle = floor.places & terrain.at(floor.y).middle;
    return cell_of({leftmost(middle.any() ? middle : floor.places), static_cast<double>(floor.y)});
}

// The highest floor from which she may have got to this x.
std::string highest_floor_nearby(const Terrain& terrain, const Floors& floors, double x) {
    const Places near = places_within(x - leaps_from, x + leaps_from);
    for (const Reach::Standing& it : floors)
        if ((it.places & near).any())
            return "; the highest floor nearby is " +
                   describe(first_cell(terrain, {it.y, it.places & near}));
    return {};
}

void check_bounds(Examination& exam, const Terrain& terrain, const Reach& reach,
                  const std::string& when) {
    auto cell = [&](Point at) {  // on the very edge at the right, her origin is outside
        return cell_of({std::min(at.x, terrain.size.x - 1), at.y});
    };
    auto column = [&](Point at) { return "column " + std::to_string(cell(at).column); };
    if (const auto at = reach.fell_out)
        exam.fault(when + "she falls out of the room in " + column(*at));
    if (const auto at = reach.rose_out)
        exam.fault(when + "she gets above the room in " + column(*at) +
                   ": it needs a roof or a lid" +
                   highest_floor_nearby(terrain, reach.floors(), at->x));
    if (const auto at = reach.left_sideways)
        exam.fault(when + "the room's side is open at " + describe(cell(*at)));
    if (const auto at = reach.caught_in_water)
        exam.fault(when + "she is trapped under water in " + describe(cell_of(*at)) +
                   ": close the pool's sides, or make it deep enough for such a long fall");
}

// The floors from which a careful player can get to none of the ends.
Floors dead_ends(const Terrain& terrain, int jumps, const Floors& floors,
                 const std::vector<Box>& ends) {
    std::vector<bool> good(floors.size());
    std::vector<std::vector<std::size_t>> reached_from(floors.size());
    auto spread = [&](std::size_t first) {
        for (std::vector<std::size_t> open{first}; !open.empty();) {
            const std::size_t floor = open.back();
            open.pop_back();
            if (good[floor]) continue;
            good[floor] = true;
            open.insert(open.end(), reached_from[floor].begin(), reached_from[floor].end());
        }
    };
    // Most floors can be left by a single jump, which is far quicker to try.
    for (int tried = std::min(jumps, 1); tried <= jumps; ++tried)
        for (std::size_t i = 0; i < floors.size(); ++i) {
            if (good[i]) continue;
            Reach leap(terrain, {tried}, {floors[i]});
            leap.explore(1);
            bool gets_on =
                std::ranges::any_of(ends, [&](const Box& it) { return leap.touches(it); });
            for (const Reach::Standing& landed : leap.landed())
                for (std::size_t other = 0; other < floors.size(); ++other)
                    if (floors[other].y == landed.y &&
                        (floors[other].places & landed.places).any()) {
                        reached_from[other].push_back(i);
                        gets_on = gets_on || good[other];
                    }
            if (gets_on) spread(i);
        }
    Floors dead;
    for (std::size_t i = 0; i < floors.size(); ++i)
        if (!good[i]) dead.push_back(floors[i]);
    return dead;
}

struct Visit {
    Abilities abilities;
    std::vector<Point> from;
    std::vector<Box> ends;  // none: she needn't get anywhere
    std::string when;       // how its faults begin
};

// Returns whether all is well.
bool check_visit(Examination& exam, const Terrain& terrain, const Visit& visit) {
    const std::size_t faults = exam.report.faults.size();
    Floors from;
    for (const Point it : visit.from)
        if (const auto stands = terrain.floor_below({it.x, it.y - 4}, static_cast<int>(cell_size)))
            from.push_back(Reach::at(*stands));
    Reach anything(terrain, {visit.abilities.jumps, false}, from);
    anything.explore();
    for (const auto& [y, places] : anything.standing())
        exam.report.anything[y + static_cast<int>(terrain.body.bottom)] |= places;
    check_bounds(exam, terrain, anything, visit.when);

    if (!visit.ends.empty()) {
        std::string cells;
        for (const auto& it :
             dead_ends(terrain, visit.abilities.jumps, anything.floors(), visit.ends))
            cells += (cells.empty() ? "" : "; ") + describe(first_cell(terrain, it));
        if (!cells.empty()) exam.fault(visit.when + "there is no way on from " + cells);
    }
    return exam.report.faults.size() == faults;
}

std::vector<Box> ends_of(const Examination& exam) {
    std::vector<Box> ends;
    for (const Examination::Exit& it : exam.exits) ends.push_back(it.box);
    if (ends.empty()) ends.push_back(exam.terrain.body_at(exam.arrivals[0]));  // she stays there
    return ends;
}

// What may become of the room while she is in it.
Terrain::Change change_in(const Examination& exam) {
    if (exam.number == rm_expansionboss1) return Terrain::lava_drained;
    if (exam.number == rm_expansionboss2) return Terrain::lava_harmless;
    return exam.has_gates() ? Terrain::gates_broken : Terrain::none;
}

bool check_with(Examination& exam, const Visit& visit) {
    if (!check_visit(exam, Terrain(exam.room, visit.abilities), visit)) return false;
    const Terrain::Change change = change_in(exam);
    if (change == Terrain::none) return true;
    Visit later = visit;
    later.when +=
        change == Terrain::gates_broken ? "once the gates are broken " : "after the fight ";
    return check_visit(exam, Terrain(exam.room, visit.abilities, change), later);
}

void check_fight(Examination& exam) {
    const VisitedRoom fight(exam.number);
    const Abilities most = most_abilities_in(exam.number);
    const Terrain terrain(fight, most);
    check_visit(exam, terrain, {most, exam.arrivals, {}, "during the fight "});
}

void check_bear_chapter(Examination& exam) {
    const Abilities bear{.jumps = 3, .bear = true};
    const Terrain terrain(exam.room, bear);
    if (exam.cellar_door)
        check_visit(exam, terrain, {bear, {bear_spawn}, {exam.cellar_door->box}, "in the cellar "});
    check_visit(exam, terrain, {bear, {*exam.file.start}, ends_of(exam), "as the bear "});
}

}  // namespace

void check_softlocks(Examination& exam) {
    Visit visit{exam.abilities, exam.arrivals, ends_of(exam)};
    std::vector<Abilities> later;
    if (const std::optional<Abilities> found = abilities_found_in(exam.number)) {
        visit.from.resize(1);  // she only comes back with it
        if (const VisitedRoom::Snapshot* find = exam.room.snapshot_of("obj_findpowerup")) {
            Terrain before = exam.terrain;
            before.avoid(reach_of_find(*find));
            visit.ends.push_back(grown(reach_of_find(*find), cell_size / 2));
            visit.when = "before she has the find ";
            if (!check_visit(exam, before, visit)) return;
        }
        later.push_back(*found);
    } else if (!check_with(exam, visit)) {
        return;  // it would all be reported again
    }

    later.push_back(most_abilities_in(exam.number));
    const bool has_water = exam.has("~") && !exam.file.traits.lava;
    Abilities checked = exam.abilities;
    for (const Abilities& it : later) {
        if (it.jumps == checked.jumps && (it.swims == checked.swims || !has_water)) continue;
        checked = it;
        const Abilities relevant{it.jumps, it.swims && has_water, it.bear};
        if (!check_with(exam,
                        {it, exam.arrivals, ends_of(exam), "with " + relevant.describe() + ' '}))
            return;
    }
    if (is_arena(exam.number) && !is_survival(exam.number)) check_fight(exam);
    if (exam.number == bear_chapter_room) check_bear_chapter(exam);
}
