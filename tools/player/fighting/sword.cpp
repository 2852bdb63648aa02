#include "tools/player/fighting/sword.h"

#include "game/player/obj_player.h"
#include "game/state/state.h"

constexpr Point hilt{5, 18};         // ahead of her origin, and below
constexpr double length = 30;        // px that she relies on
constexpr double turn = 30;          // degrees a frame, from upright
constexpr Box claws{6, -4, 48, 40};  // of the bear, facing right
constexpr std::size_t frames = 4;

bool swing_hits(const obj_player& hero, std::span<const Move> moves,
                const Dangers::Danger& danger) {
    Point at{hero.x, hero.y};
    int facing = hero.facing;
    for (std::size_t frame = 0; frame <= frames && static_cast<int>(frame) < danger.lasts;
         ++frame) {
        if (frame < moves.size()) at = moves[frame].to;
        if (frame < moves.size() && moves[frame].side) facing = moves[frame].side;
        if (frame == 0) continue;
        const Box& body = danger.path[frame - 1];
        const double angle = turn * degree * static_cast<double>(frame);
        const Point from{at.x + hilt.x * facing, at.y + hilt.y},
            tip{from.x + length * std::sin(angle) * facing, from.y - length * std::cos(angle)};
        const Box paw = claws.moved(facing == right ? at.x : at.x - claws.left - claws.right, at.y);
        if (state.beramode == 1 ? paw.overlaps(body) : body.crossed_by(from, tip)) return true;
    }
    return false;
}
