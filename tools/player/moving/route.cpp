#include "tools/player/moving/route.h"

#include "game/level/scenery/solids.h"
#include "game/player/obj_player.h"

void Route::take(Tape tape, Purpose purpose) {
    tape_ = std::move(tape);
    done_ = 0;
    purpose_ = purpose;
}

void Route::drop() {
    const std::span<const Move> rest = ahead();
    if (const auto landing = std::ranges::find_if(rest, &Move::stands); landing != rest.end())
        aim = landing->to;
    take({}, goal);
}

// Who stands on a raft is carried, and her way does not say where to.
bool Route::is_left_by(const obj_player& hero) const {
    if (done_ == 0 || has_ended()) return false;
    const Move& last = tape_[done_ - 1];
    if (last.stands && hero.grounded && hero.touching<obj_movingplat>(0, 1))
        return Body(hero).pushed > 0;
    return std::abs(last.to.x - hero.x) >= lattice || std::abs(last.to.y - hero.y) >= 1;
}

Hands Route::follow(Hands hands) {
    const Move move = has_ended() ? Move{} : tape_[done_++];
    hands.side = move.side;
    hands.jump = move.jump;
    return hands;
}
