#include "tools/player/moving/route.h"

#include "game/level/scenery/solids.h"
#include "game/player/obj_player.h"

void Route::take(Moves moves, Purpose purpose) {
    moves_ = std::move(moves);
    done_ = 0;
    purpose_ = purpose;
    pressed_.clear();
    late_jumps_.clear();
    for (const Move& it : moves_)
        pressed_.push_back(
            {.side = it.side, .jump = it.jump && (!person || is_ride), .planned = true});
    if (person && !is_ride) add_timing_errors();
}

// Every jump and every turn comes a little early or late.
void Route::add_timing_errors() {
    const int count = static_cast<int>(moves_.size());
    auto at = [this](int frame) -> Buttons& { return pressed_[static_cast<std::size_t>(frame)]; };
    for (int i = 1; i < count; ++i) {
        const int side = moves_[static_cast<std::size_t>(i)].side,
                  before = moves_[static_cast<std::size_t>(i) - 1].side;
        if (side == before) continue;
        const int off = person->timing_error();
        for (int late = i; late < std::min(count, i + off); ++late) at(late).side = before;
        for (int early = std::max(0, i + off); early < i; ++early) at(early).side = side;
    }
    int last = -1;
    for (int i = 0; i < count; ++i) {
        if (!moves_[static_cast<std::size_t>(i)].jump) continue;
        const int off = i == 0 ? std::abs(person->timing_error()) / 2 : person->timing_error();
        last = std::clamp(i + off, std::min(last + 1, count - 1), count - 1);
        at(last).jump = true;
        late_jumps_.emplace_back(i, last);
    }
}

void Route::drop() {
    const std::span<const Move> rest = ahead();
    if (const auto landing = std::ranges::find_if(rest, &Move::stands); landing != rest.end())
        aim = landing->to;
    take({}, goal);
}

// A raft carries her, and her route does not say where to.
bool Route::is_left_by(const obj_player& hero) const {
    if (done_ == 0 || has_ended() || is_about_to_jump()) return false;
    const Move& last = moves_[done_ - 1];
    if (last.stands && hero.grounded && hero.touching<obj_movingplat>(0, 1))
        return Body(hero).knockback_frames > 0;
    return std::abs(last.to.x - hero.x) >= hero_grid || std::abs(last.to.y - hero.y) >= 1;
}

bool Route::is_about_to_jump() const {
    return std::ranges::any_of(
        late_jumps_, [this](const auto& it) { return done_ > it.first && done_ <= it.second; });
}

Buttons Route::follow(Buttons buttons) {
    const Buttons next = has_ended() ? Buttons{} : pressed_[done_++];
    buttons.side = next.side;
    buttons.jump = next.jump;
    buttons.planned = next.planned;
    return buttons;
}
