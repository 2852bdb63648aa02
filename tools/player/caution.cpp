// How the traveller keeps out of harm's way, and when she stops caring.
#include "game/level/scenery/solids.h"
#include "tools/checker/roads.h"
#include "tools/player/fighting/evasion.h"
#include "tools/player/traveller.h"

constexpr int warning = 12;            // frames before a hit in which she does something about it
constexpr int a_detour = 20;           // frames of hindrance that a detour counts as
constexpr double clear_of_rafts = 32;  // px
constexpr int longest_hindrance = 5 * second, boldness_lasts = 2 * second;
constexpr int loses_patience_after = 4 * minute, moods_last = 15 * second;

static bool stands_still(const Dangers::Danger& it) {
    return it.path[0] == it.path[1] && dynamic_cast<const Enemy*>(it.what);
}

// She faces what her sword can stop, waits for what will pass, and runs or jumps out of the way of
// everything else. True if she only puts off her next move.
bool Traveller::holds_back(const obj_player& hero) {
    const Route& route = mind_.route;
    const std::span<const Move> moves = route.ahead();
    const bool stands = hero.grounded && Body(hero).knockback_frames == 0,
               takes_off = stands && !moves.empty() && !moves[0].stands;
    const Dangers::Collision hit = mind_.dangers.first_collision(hero, moves);
    if (hit.frame >= (takes_off ? Dangers::horizon : warning) || is_bold() ||
        hero.touching<obj_movingplat>(0, 1))
        return false;
    if (route.is_for(Route::goal)) be_hindered(1);

    if (stands && !route.is_for(Route::safety)) {
        const Dangers::Collision hit_here = mind_.dangers.first_collision(hero, {});
        if (hit_here.frame >= warning) {
            if (!route.is_for(Route::goal) || !stands_still(*hit.with)) return wait_here();
        } else if (hit_here.with->yields_to_sword) {
            const int side = side_of(*hit_here.with->what, hero);
            if (hero.facing == side) return wait_here();
            turn_aside(Body(hero).step(paths_.terrain(), side), Route::fight);
            return false;
        }
    }
    const std::size_t foreseen = std::min<std::size_t>(moves.size(), Dangers::horizon);
    const Point aim = moves.empty() ? Point{hero.x, hero.y} : moves[foreseen - 1].to;
    std::optional<Moves> out = evasion(hero, paths_.terrain(), mind_.dangers, hit.frame, aim);
    if (out && stands && out->size() == 1 && out->front().side == 0) return wait_here();
    if (out) turn_aside(std::move(*out), Route::safety);
    return false;
}

// Her route to a goal can wait, unless it was timed for a raft.
bool Traveller::wait_here() {
    const Terrain& terrain = paths_.terrain();
    auto nears_a_lane = [&](const Move& move) {
        return std::ranges::any_of(terrain.rafts, [&](const Raft& it) {
            return it.lane().gap(terrain.body_at(move.to)) < clear_of_rafts;
        });
    };
    if (mind_.route.is_for(Route::goal)) {
        if (std::ranges::none_of(mind_.route.ahead(), nears_a_lane)) return true;
        mind_.rests_until = game_.world.now + a_detour;
    }
    turn_aside({}, Route::fight);
    return true;
}

// She sticks to the tactic for a boss, but parries in time and gets out of the way in between.
Buttons Traveller::with_caution(const obj_player& hero, Buttons buttons) {
    Route& route = mind_.route;
    const Terrain& terrain = paths_.terrain();
    if (!route.is_for(Route::safety)) {
        drop_route();
        const Body body(hero);
        const Manoeuvre meant{buttons.side, warning / 2, body.jumps_used + buttons.jump};
        route.take(body.make(terrain, meant).value_or(Moves{}), Route::fight);
    }
    const auto [hit_in, by] = mind_.dangers.first_collision(hero, route.ahead());
    if (hit_in < warning && !(by->yields_to_sword && side_of(*by->what, hero) == hero.facing))
        if (auto out = evasion(hero, terrain, mind_.dangers, hit_in, {hero.x, hero.y}))
            route.take(std::move(*out), Route::safety);
    buttons.sword = mind_.skirmish.attacks(hero, mind_.dangers, route.ahead()).sword;
    return route.is_for(Route::safety) ? route.follow(buttons) : buttons;
}

// Turning aside does not count as a failed try.
void Traveller::turn_aside(Moves moves, Route::Purpose purpose) {
    if (mind_.route.is_for(Route::goal)) {
        --mind_.tries[mind_.goal];
        be_hindered(a_detour);
    }
    drop_route();
    mind_.route.take(std::move(moves), purpose);
}

void Traveller::be_hindered(int frames) {
    mind_.hindered += frames;
    if (mind_.hindered <= longest_hindrance) return;
    mind_.hindered = 0;
    mind_.bold_until = game_.world.now + boldness_lasts;
}

// If being careful gets her nowhere, she just runs for a while.
bool Traveller::is_bold() const {
    const int frames = game_.stay.frames;
    return game_.world.now < mind_.bold_until ||
           (frames > loses_patience_after && !is_survival(room()) && frames / moods_last % 2 == 0);
}
