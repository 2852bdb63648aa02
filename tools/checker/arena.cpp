// Checks that a fight can be won from where she can get to, and that its barriers hold until then.
#include "game/level/scenery/decorations.h"
#include "game/level/scenery/solids.h"
#include "game/player/obj_player.h"
#include "game/side.h"
#include "game/story/talks.h"
#include "game/weapons/shots/obj_bowarrow.h"
#include "tools/checker/found_paths.h"

#include <set>

namespace {

constexpr Point arrow_starts{8, 15};  // from her origin
constexpr int arrow_frames = 24;      // about a screen's width
constexpr double jump_height = 3 * cell_size;

// In survival enemies get to every ledge, so she must, too; and no pit may end a round.
void check_survival(Examination& exam, const FoundPaths& paths) {
    exam.each_cell([&](int column, int row, char) {
        if (exam.is_one_of("^~", column, row))
            exam.fault(exam.describe_cell(column, row) + " must go: a survival arena has no pits");
        const Point above{(column + 0.5) * cell_size, (row - 1) * cell_size};
        if (row > 0 && exam.is_ground(column, row) && !exam.is_ground(column, row - 1) &&
            !paths.stood_at(above))
            exam.fault("2 jumps do not reach the ledge in row " + std::to_string(row));
    });
}

void check_barriers(Examination& exam, const VisitedRoom& fight) {
    auto boulders = [](const World& it) { return it.first<obj_player>()->count<obj_boulder>(); };
    if (boulders(fight) == boulders(exam.room)) return;
    const Abilities most = most_abilities_in(exam.number);
    const Terrain terrain(fight, most);
    Reach early(terrain, {most.jumps, false}, {Reach::at(exam.arrivals[0])});
    early.explore();
    std::vector<Box> barred;  // a door's place, or a prisoner
    for (const Examination::Exit& it : exam.exits) barred.push_back(it.box);
    for (const std::string_view kind : cast_of(exam.number))
        if (const VisitedRoom::Snapshot* it = fight.snapshot_of(kind)) barred.push_back(it->box);
    if (std::ranges::all_of(barred, [&](const Box& it) { return early.touches(it); }))
        exam.fault("she gets past the boulders before the boss is beaten");
}

// The tank that an arrow from the first bow hits, if no ground stops it first.
const Instance* tank_hit(const obj_player& hero, Point from, int side) {
    Point at{from.x + side * arrow_starts.x, from.y + arrow_starts.y};
    for (int frame = 0; frame < arrow_frames; ++frame) {
        if (const Instance* tank = hero.at<obj_mallatohnzonedeco>(at)) return tank;
        if (hero.at<Solid>(at)) break;
        at.x += side * obj_bowarrow::flying_speed;
        at.y += frame * obj_bowarrow::sinking;
    }
    return nullptr;
}

// Checks that she can hit every tank from a floor, or from a single jump above it.
void check_tanks(Examination& exam, const VisitedRoom& fight) {
    const auto& hero = *fight.first<obj_player>();
    if (!hero.first<obj_mallatohnzonedeco>()) return;
    const Terrain terrain(fight, exam.abilities);
    Reach reach(terrain, {exam.abilities.jumps}, {Reach::at(exam.arrivals[0])});
    reach.explore();
    std::set<const Instance*> hit;
    for (const auto& floor : reach.standing())
        for (double x = cell_size / 2; x < terrain.size.x; x += cell_size) {
            const auto y = static_cast<double>(floor.first);
            if (!reach.stood_at({x, y})) continue;
            for (Point from{x, y}; from.y >= y - jump_height; from.y -= cell_size / 2) {
                if ((terrain.at(static_cast<int>(from.y)).walls & place_at(x)).any()) break;
                for (const int side : {left, right}) hit.insert(tank_hit(hero, from, side));
            }
        }
    hero.each<obj_mallatohnzonedeco>([&](const Instance& it) {
        if (!hit.contains(&it))
            exam.fault("no arrow from dry ground reaches " + describe("the tank", {it.x, it.y}));
    });
}

}  // namespace

void check_arena(Examination& exam, const FoundPaths& from_start) {
    if (is_survival(exam.number)) return check_survival(exam, from_start);
    const VisitedRoom fight(exam.number);
    check_barriers(exam, fight);
    check_tanks(exam, fight);
}
