#include "tools/player/moving/pathfinder.h"

#include "game/enemies/enemy.h"
#include "game/level/doors/obj_warpanywhere.h"
#include "game/level/scenery/solids.h"
#include "game/player/obj_player.h"
#include "tools/checker/body.h"
#include "tools/checker/rides.h"

constexpr double arms_length = 80, too_near = 44;  // px from the target's middle

constexpr int every = 1000;
// Most things are near, and each jump in the air makes a search ten times as long.
struct Search {
    int jumps, landings;
};
constexpr Search searches[] = {{0, 1}, {1, 3}, {2, 2}, {3, 1}, {2, every}, {3, every}},
                 on_stepping_stones[] = {{0, 1}, {1, 6}, {2, 4}, {2, every}, {3, every}};

static bool is_beside_enemy(const obj_player& hero, Point at) {
    const Box there = hero.box(at.x - hero.x, at.y - hero.y);
    bool beside = false;
    hero.each<Enemy>([&](const Enemy& it) { beside = beside || there.gap(it.box()) < too_near; });
    return beside;
}

const Terrain& Pathfinder::terrain() {
    long pieces = 0;
    world_.group<AnyOf<Solid, obj_warpanywhere, obj_watersurface>>().each_even_asleep(
        [&](const Instance& it) { pieces += it.id; });
    if (!terrain_ || pieces != pieces_ || abilities_ != abilities_now()) {
        pieces_ = pieces;
        abilities_ = abilities_now();
        terrain_.emplace(world_, abilities_);
    }
    terrain_->find_rafts(world_);
    return *terrain_;
}

std::optional<Pathfinder::Path> Pathfinder::path_to_nearest(std::vector<Goal> goals) {
    if (goals.empty()) return std::nullopt;
    const obj_player& hero = *world_.first<obj_player>();
    const Point from{hero.x, hero.y};
    const Terrain& ground = terrain();
    std::ranges::stable_sort(goals, {}, [&](const Goal& it) { return hero.box().gap(it.box); });
    const std::span<const Search> tries =
        is_person ? std::span<const Search>(on_stepping_stones) : searches;
    for (const auto [jumps, landings] : tries) {
        if (jumps > abilities_.jumps) continue;
        Reach reach(ground, {jumps}, {Reach::at(from)});
        for (int landed = 0; landed < landings && !reach.done(); ++landed) {
            reach.explore(1);
            const bool has_seen_all = landings == every && reach.done();
            for (const Goal& it : goals) {
                if ((it.manner == Goal::anywhere && !has_seen_all) || !reach.touches(it.box))
                    continue;
                const std::optional<Moves> path = path_to(reach, it);
                if (!path) continue;
                TimedPath timed = time_rides(*path, from, ground, abilities_.jumps);
                if (!timed.stranded || !timed.moves.empty())
                    return Path{it.id, std::move(timed.moves)};
            }
        }
    }
    return std::nullopt;
}

std::optional<Moves> Pathfinder::path_to(const Reach& reach, const Goal& goal) {
    if (const std::optional<Point> stand = stand_for(reach, goal))
        return reach.path_to_stand_at(*stand);
    if (goal.manner != Goal::touch) return std::nullopt;
    std::optional<Moves> path = reach.path_to(goal.box);
    const bool leads_out =
        path && !path->empty() &&
        (terrain_->at(static_cast<int>(path->back().to.y)).doors & place_at(path->back().to.x))
            .any();
    if (path && !leads_out && !can_be_survived(*path)) return std::nullopt;
    return path;
}

std::optional<Point> Pathfinder::stand_for(const Reach& reach, const Goal& goal) {
    const obj_player& hero = *world_.first<obj_player>();
    const auto [first, last] = terrain_->heights_within(goal.box);
    const Places within = places_within(goal.box.left, goal.box.right);
    std::optional<Point> best;
    double least = std::numeric_limits<double>::infinity();
    for (const auto& [y, places] : reach.standing()) {
        if (y < first || y > last) continue;
        const Places firm = places & within & ~terrain_->at(y).lane;
        for (std::size_t i = firm._Find_first(); i < firm.size(); i = firm._Find_next(i)) {
            const Point at{static_cast<double>(i) * hero_grid, static_cast<double>(y)};
            const double aside = std::abs(at.x - goal.target_x);
            if (goal.manner == Goal::keep_distance && aside < too_near) continue;
            double cost = std::hypot(at.x - hero.x, at.y - hero.y);
            if (goal.manner == Goal::keep_distance) cost += 4 * std::max(0.0, arms_length - aside);
            if (goal.manner == Goal::anywhere)
                cost = random_.real(0, 1) + is_beside_enemy(hero, at);
            if (cost < least) least = cost, best = at;
        }
    }
    return best;
}

// A path to something in the air ends in the air: can she land safely from there?
bool Pathfinder::can_be_survived(const Moves& path) const {
    if (path.empty() || path.back().stands) return true;
    Body body(*world_.first<obj_player>());
    const auto ground =
        std::find_if(path.rbegin(), path.rend(), [](auto& it) { return it.stands; });
    if (ground != path.rend()) {
        body.x = static_cast<int>(ground->to.x);
        body.y = static_cast<int>(ground->to.y);
    }
    for (auto it = ground.base(); it != path.end(); ++it) body.move(*terrain_, it->side, it->jump);
    return path_to_land(*terrain_, body, abilities_.jumps, path.back().to).has_value();
}
