// Checks that a careful player gets to every way out and to everything that can be found, and that
// nobody gets past a find that the road ahead needs.
#include "game/level/pickups/collectibles.h"
#include "game/level/pickups/finds.h"
#include "game/player/bear.h"
#include "game/story/talks.h"
#include "tools/checker/found_paths.h"

namespace {

constexpr Box in_its_cell{8, 8, 24, 24};

struct Goal {
    enum Worth {
        needed,    // she must get there with what she has
        treasure,  // may lie behind a gate, or wait until she comes back
        trifle     // the same, and its path is not played
    };
    std::string name;
    Box box;
    Worth worth;
};

const VisitedRoom::Snapshot* find_in(const Examination& exam) {
    const auto weapon = weapon_in(exam.number);
    return exam.room.snapshot_of(weapon ? weapon->kind : "obj_findpowerup");
}

std::vector<Goal> goals_in(const Examination& exam) {
    std::vector<Goal> goals;
    for (const Examination::Exit& it : exam.exits) goals.push_back({it.name, it.box, Goal::needed});
    auto add = [&](const VisitedRoom::Snapshot* it, Goal::Worth worth) {
        if (it) goals.push_back({describe(it->kind, it->in_file), it->box, worth});
    };
    add(find_in(exam), Goal::needed);
    add(exam.room.snapshot_of("obj_checkpoint"), Goal::needed);
    for (const char* kind : collectibles_in(exam.number))
        add(exam.room.snapshot_of(kind), Goal::treasure);
    exam.each_cell([&](int column, int row, char letter) {
        if (exam.is_one_of("o*+$", column, row))
            goals.push_back({exam.describe_cell(column, row),
                             in_its_cell.moved(column * cell_size, row * cell_size),
                             letter == '$' ? Goal::treasure : Goal::trifle});
    });
    return goals;
}

// False if there is no path. One that fails in the game is a fault of its own.
bool try_goal(Examination& exam, const FoundPaths& paths, const Goal& goal) {
    if (goal.worth == Goal::trifle) return paths.touches(goal.box);
    const std::optional<Moves> path = paths.path_to(goal.box);
    if (!path) return false;
    const FoundPaths::Played played = paths.play(*path, goal.box);
    if (!played.mishap.empty()) exam.fault(goal.name + " is not reached: " + played.mishap);
    if (exam.report.road.empty() && std::ranges::any_of(exam.exits, [&](const auto& it) {
            return it.box == goal.box && it.way == Link::onward;
        }))
        exam.report.road = played.moves;
    return true;
}

void add_floors(Examination& exam, const FoundPaths& paths) {
    for (const auto& [y, places] : paths.standing()) exam.report.careful[y] |= places;
}

void check_goals(Examination& exam, const FoundPaths& paths) {
    std::vector<Goal> missed;
    for (const Goal& it : goals_in(exam))
        if (!try_goal(exam, paths, it)) missed.push_back(it);

    const Terrain::Change gates = exam.has_gates() ? Terrain::gates_broken : Terrain::none;
    if (!missed.empty() && gates != Terrain::none) {
        const FoundPaths opened(exam, exam.abilities, exam.arrivals[0], gates);
        add_floors(exam, opened);
        std::erase_if(missed, [&](const Goal& it) {
            if (!try_goal(exam, opened, it)) return false;
            if (it.worth == Goal::needed) exam.fault(it.name + " lies behind a gate");
            return true;
        });
    }
    const Abilities most = most_abilities_in(exam.number);
    if (!missed.empty() && is_story(exam.number) && most != exam.abilities) {
        const FoundPaths later(exam, most, exam.arrivals[0], gates);
        std::erase_if(missed, [&](const Goal& it) {
            if (it.worth == Goal::needed || !try_goal(exam, later, it)) return false;
            exam.note(it.name + " waits until she comes back with " + most.describe());
            return true;
        });
    }
    for (const Goal& it : missed)
        exam.fault(it.name + " cannot be reached with " + exam.abilities.describe());
}

// She comes back from the next room, an arena or the store.
void check_way_back(Examination& exam, Point from) {
    const Abilities abilities = abilities_found_in(exam.number).value_or(exam.abilities);
    const FoundPaths paths(exam, abilities, from);
    for (const Examination::Exit& it : exam.exits) {
        const std::string name = "from " + describe("the arrival point", from) + ", " + it.name;
        if (!try_goal(exam, paths, {name, it.box, Goal::needed}))
            exam.fault(name + " cannot be reached");
    }
}

// Without these the road ahead would end, or a bonus room would be pointless.
std::optional<Goal> unmissable_in(const Examination& exam) {
    const RoomNumber room = exam.number;
    const auto weapon = weapon_in(room);
    if (!abilities_found_in(room) && room != bear_chapter_room && !is_bonus(room) &&
        !(weapon && weapon->weapon == bow && !weapon->is_final))
        return std::nullopt;
    if (const VisitedRoom::Snapshot* find = find_in(exam))
        return Goal{describe(find->kind, find->in_file), reach_of_find(*find)};
    for (const Talk& it : traits_of(room).talks)
        if (const VisitedRoom::Snapshot* who = exam.room.snapshot_of(it.opener))
            return Goal{describe(who->kind, who->in_file),
                        grown(who->box, it.reach / std::sqrt(2))};
    return std::nullopt;
}

void check_unmissable(Examination& exam) {
    const std::optional<Goal> find = unmissable_in(exam);
    if (!find) return;
    const Abilities abilities =
        abilities_found_in(exam.number) ? exam.abilities : most_abilities_in(exam.number);
    Terrain without(exam.room, abilities, Terrain::gates_broken);
    without.avoid(find->box);
    Reach reach(without, {abilities.jumps, false}, {Reach::at(exam.arrivals[0])});
    reach.explore();
    for (const Examination::Exit& it : exam.exits)
        if (it.way == Link::onward && reach.touches(it.box))
            exam.fault(find->name +
                       " can be missed: put it in a low tunnel that is the only way on");
}

void check_bear_chapter(Examination& exam, const FoundPaths& wrens) {
    const VisitedRoom::Snapshot* find = find_in(exam);
    if (find && !find->box.contains({fallen_wren_spawn.x, fallen_wren_spawn.y + 16}))
        exam.fault(describe("the find must be", fallen_wren_spawn));

    const Abilities bear{.bear = true};
    const Terrain terrain(exam.room, bear);
    const auto start = terrain.floor_below(*exam.file.start, static_cast<int>(cell_size)),
               cellar = terrain.floor_below(bear_spawn, static_cast<int>(2 * cell_size));
    if (start && !FoundPaths(exam, bear, *start).touches(terrain.body_at(waiting_wren_spawn)))
        exam.fault(describe("the bear's 2 jumps do not get her to Wren", waiting_wren_spawn));
    if (!cellar) return exam.fault(describe("the cellar has no floor", bear_spawn));
    if (!exam.cellar_door) return;

    const FoundPaths below(exam, bear, *cellar);
    add_floors(exam, below);
    if (!try_goal(exam, below, {exam.cellar_door->name, exam.cellar_door->box, Goal::needed}))
        exam.fault(exam.cellar_door->name + " cannot be reached from the cellar");
    Reach anything(terrain, {3, false}, {Reach::at(*cellar)});
    anything.explore();
    if (exam.reaches_exit(anything) || wrens.touches(exam.cellar_door->box))
        exam.fault("the cellar must be sealed off from the rest of the room");
}

}  // namespace

void check_paths(Examination& exam) {
    const FoundPaths paths(exam, exam.abilities, exam.arrivals[0]);
    add_floors(exam, paths);
    check_goals(exam, paths);
    for (std::size_t i = 1; i < exam.arrivals.size(); ++i) check_way_back(exam, exam.arrivals[i]);
    check_unmissable(exam);
    check_meetings(exam, paths);
    if (exam.number == bear_chapter_room) check_bear_chapter(exam, paths);
    if (is_arena(exam.number)) check_arena(exam, paths);
}
