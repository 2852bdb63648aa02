#include "tools/checker/found_paths.h"

#include "game/level/scenery/solids.h"
#include "game/player/moves.h"
#include "game/player/obj_player.h"
#include "tools/checker/rides.h"

FoundPaths::Leg::Leg(const Examination& exam, Abilities abilities, Point from,
                     Terrain::Change change, Moves path_here)
    : terrain(exam.room, abilities, change),
      reach(terrain, {abilities.jumps}, {Reach::at(from)}),
      path_here(std::move(path_here)) {
    reach.explore();
}

FoundPaths::FoundPaths(const Examination& exam, Abilities abilities, Point from,
                       Terrain::Change change)
    : number_(exam.number), abilities_(abilities), from_(from), change_(change) {
    legs_.push_back(std::make_unique<Leg>(exam, abilities, from, change, Moves{}));
    const std::optional<Abilities> found = abilities_found_in(number_);
    const VisitedRoom::Snapshot* find = exam.room.snapshot_of("obj_findpowerup");
    if (!found || !find || abilities != exam.abilities) return;
    const Leg& first = *legs_[0];
    const Point above{std::round(find->at.x / hero_grid) * hero_grid,
                      find->box.bottom - feet_below};
    if (const auto there = first.terrain.floor_below(above, static_cast<int>(cell_size)))
        if (std::optional<Moves> path = first.reach.path_to_stand_at(*there))
            legs_.push_back(std::make_unique<Leg>(exam, *found, *there, change, std::move(*path)));
}

bool FoundPaths::touches(const Box& box) const {
    return std::ranges::any_of(legs_, [&](const auto& it) { return it->reach.touches(box); });
}

bool FoundPaths::stood_at(Point at) const {
    return std::ranges::any_of(legs_, [&](const auto& it) { return it->reach.stood_at(at); });
}

template <class Ask> std::optional<Moves> FoundPaths::first_path(Ask ask) const {
    for (const auto& leg : legs_)
        if (std::optional<Moves> path = ask(leg->reach)) {
            path->insert(path->begin(), leg->path_here.begin(), leg->path_here.end());
            return path;
        }
    return std::nullopt;
}

std::optional<Moves> FoundPaths::path_to(const Box& box) const {
    return first_path([&](const Reach& it) { return it.path_to(box); });
}

std::optional<Moves> FoundPaths::path_to_stand_at(Point at) const {
    return first_path([&](const Reach& it) { return it.path_to_stand_at(at); });
}

std::map<int, Places> FoundPaths::standing() const {
    std::map<int, Places> floors;
    for (const auto& leg : legs_)
        for (const auto& [y, places] : leg->reach.standing())
            floors[y + static_cast<int>(leg->terrain.body.bottom)] |= places;
    return floors;
}

std::unique_ptr<VisitedRoom> FoundPaths::room_at_start() const {
    auto room = std::make_unique<VisitedRoom>(number_, abilities_, from_);
    room->clear_the_way();
    room->remove_exits();
    if (change_ == Terrain::gates_broken) room->first<obj_player>()->remove_all<Gate>();
    return room;
}

// Adds the waiting for rafts, which have moved on by the time she stands.
static TimedPath timed_on(const VisitedRoom& room, const Moves& path, Abilities abilities,
                          Terrain::Change change) {
    if (!room.first<obj_movingplat>()) return {path};
    return time_rides(path, room.hero(), Terrain(room, abilities, change), abilities.jumps);
}

Moves FoundPaths::timed(const Moves& path) const {
    return timed_on(*room_at_start(), path, abilities_, change_).moves;
}

FoundPaths::Played FoundPaths::play(const Moves& path, const Box& goal) const {
    const std::unique_ptr<VisitedRoom> room = room_at_start();
    const TimedPath timed = timed_on(*room, path, abilities_, change_);
    if (timed.stranded)
        return {timed.moves,
                "for 20 s no moving block takes her on from " + describe(cell_of(*timed.stranded))};
    for (const Move& it : timed.moves) room->play(it);
    if (here(*room) == number_ && legs_[0]->terrain.body_at(room->hero()).overlaps(goal))
        return {timed.moves};
    return {timed.moves, "when played, the way to it ends in " + describe(cell_of(room->hero()))};
}
