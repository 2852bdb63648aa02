#include "tools/checker/body.h"

#include "game/player/obj_player.h"
#include "game/state/state.h"

namespace {

constexpr int longest_flight = 150, longest_steering = 72, steering_step = 3;  // frames
constexpr int jumps_again_at[] = {0, 6, 12};       // speeds of her fall, px a frame
constexpr double on_an_edge = 60, for_a_jump = 8;  // each is as bad as landing this many px off

bool has(const Places& places, int x) {
    const auto bit = static_cast<std::size_t>(x / hero_grid);
    return bit < places.size() && places[bit];
}

bool carries(const Terrain& terrain, int x, int y, int age) {
    const Terrain::Row& here = terrain.at(y);
    return (has(here.floor, x) && !has(here.lane, x)) ||
           std::ranges::any_of(terrain.rafts, [&](const Raft& it) {
               return it.start.top == y + terrain.body.bottom &&
                      it.after(age).contains({static_cast<double>(x), it.start.top});
           });
}

}  // namespace

Body::Body(const obj_player& hero)
    : x(static_cast<int>(hero.x)),
      y(static_cast<int>(hero.y)),
      speed(static_cast<int>(hero.vsp)),
      jumps_used(hero.grounded ? 0
                 : hero.djump  ? 1
                 : hero.tjump  ? 2
                               : 3),
      coyote_timer(hero.coyote_timer) {
    if (state.roomstart == 1 || !hero.is_knocked_back()) return;
    knockback_frames = std::max(0, hero.alarm_left(obj_player::knockback_end) - 1);
    knockback_side = hero.knocked_right ? right : left;
}

bool Body::stands_firm(const Terrain& terrain) const {
    return stands() && has(terrain.at(y).middle, x);
}

Move Body::move(const Terrain& terrain, int side, bool jump) {
    ++age;
    if (jump && coyote_timer > 0) jumps_used = 0;
    if (jump) speed = -jump_speeds[std::min(jumps_used++, 2)];
    coyote_timer = jump ? 0 : std::max(0, coyote_timer - 1);
    const int step = (knockback_frames > 0 ? knockback_side : side) * walking_speed;
    knockback_frames = std::max(0, knockback_frames - 1);
    if (!has(terrain.at(y).walls, x + step)) x += step;

    jumps_used = std::max(jumps_used, 1);
    for (const int end = y + speed; y != end; y += speed > 0 ? 1 : -1) {
        auto bumps = [&](const Terrain::Edge& it) { return has(it.places, x); };
        if (speed > 0 && carries(terrain, x, y, age))
            jumps_used = 0, coyote_timer = coyote_frames + 1;
        if (stands() ||
            (speed < 0 &&
             std::ranges::any_of(terrain.bottoms(y + static_cast<int>(terrain.body.top)), bumps))) {
            speed = 0;
            break;
        }
    }
    speed += hero_gravity;
    lost =
        lost || y > terrain.size.y || has(terrain.at(y).deadly, x) || has(terrain.at(y).doors, x);
    return {side, jump, {static_cast<double>(x), static_cast<double>(y)}, stands()};
}

std::optional<Moves> Body::make(const Terrain& terrain, const Manoeuvre& it) const {
    Body body = *this;
    Moves moves;
    for (int frame = 0; frame < longest_flight && !body.lost; ++frame) {
        const bool jump = body.jumps_used < it.jumps && body.speed >= it.jumps_at;
        moves.push_back(body.move(terrain, frame < it.steers_for ? it.side : 0, jump));
        const bool walks_on = stands() && it.jumps == 0 && frame + 1 < it.steers_for;
        if (body.stands() && body.knockback_frames == 0 && !body.lost && !walks_on) return moves;
    }
    return std::nullopt;
}

Moves Body::step(const Terrain& terrain, int side) const {
    return make(terrain, {side, 1}).value_or(Moves{});
}

bool Body::lands(const Terrain& terrain, int side) {
    for (int frame = 0; frame < longest_flight && !lost && (!stands() || knockback_frames); ++frame)
        move(terrain, side, false);
    return !lost;
}

std::optional<Moves> path_to_land(const Terrain& terrain, const Body& body, int jumps, Point aim) {
    std::optional<Moves> best;
    double least = std::numeric_limits<double>::infinity();
    auto consider = [&](const Manoeuvre& it) {
        std::optional<Moves> moves = body.make(terrain, it);
        if (!moves) return;
        const Point end = moves->back().to;
        const bool firm = has(terrain.at(static_cast<int>(end.y)).middle, static_cast<int>(end.x));
        const double cost = std::hypot(end.x - aim.x, end.y - aim.y) + (firm ? 0 : on_an_edge) +
                            for_a_jump * it.jumps;
        if (cost >= least) return;
        least = cost;
        best = std::move(moves);
    };
    for (int frames = 0; frames <= longest_steering; frames += steering_step)
        for (const int side : {left, right}) {
            consider({side, frames, 0, 0});
            for (int used = body.jumps_used + 1; used <= jumps; ++used)
                for (const int speed : jumps_again_at) consider({side, frames, used, speed});
        }
    return best;
}
