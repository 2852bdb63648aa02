#include "tools/player/fighting/evasion.h"

#include "game/player/obj_player.h"
#include "tools/checker/body.h"

constexpr int steerings[] = {0, 4, 10, 18, 30};  // frames
constexpr int worth_it = 6;                      // frames by which it must put off the hit
// Each is as bad as ending up this many px from her aim.
constexpr double for_a_frame_sooner_hit = 100, for_a_jump = 24, for_a_change_of_floor = 1.5;

std::optional<Moves> evasion(const obj_player& hero, const Terrain& terrain, const Dangers& dangers,
                             int hit_in, Point aim) {
    const Body body(hero);
    std::optional<Moves> best;
    double least = std::numeric_limits<double>::infinity();
    auto consider = [&](const Manoeuvre& it) {
        std::optional<Moves> moves = body.make(terrain, it);
        if (!moves) return;
        const int safe_for = dangers.first_collision(hero, *moves).frame;
        const Point end = moves->back().to;
        const double cost = std::abs(end.x - aim.x) +
                            for_a_change_of_floor * std::abs(end.y - aim.y) +
                            for_a_jump * it.jumps - for_a_frame_sooner_hit * safe_for;
        if (safe_for < std::min(hit_in + worth_it, Dangers::horizon) || cost >= least) return;
        least = cost;
        best = std::move(moves);
    };
    for (int jumps = body.jumps_used; jumps <= abilities_now().jumps; ++jumps)
        for (const int frames : steerings)
            for (const int side : {left, right})
                if (frames > 0 || side == left) consider({side, frames, jumps});
    return best;
}
