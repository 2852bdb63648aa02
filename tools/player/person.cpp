#include "tools/player/person.h"

#include "game/state/state.h"

#include <algorithm>
#include <cmath>

constexpr int slowest = 30;                              // frames
constexpr int familiar_after = 4;                        // meetings with a kind of enemy
constexpr double after_a_defeat = 0.94, at_least = 0.6;  // the share of her errors that is left
constexpr int swings_every = 10;                         // frames
constexpr double rooms_to_learn_buttons = 4;  // until two thirds of beginner_penalty are gone

void Person::come_in(int defeats_here, bool has_been_here) {
    error_scale_ = std::max(at_least, std::pow(after_a_defeat, defeats_here)) *
                   (1 + profile_.beginner_penalty * std::exp(-stays_++ / rooms_to_learn_buttons));
    knows_room_ = has_been_here;
    jumps_at_ = strikes_at_ = -1;
}

bool Person::meet(const std::string& kind) { return ++met_[kind] > familiar_after; }

int Person::reaction(bool expects) const {
    const double frames =
        expects ? profile_.prepared_reaction * error_scale_ : profile_.surprised_reaction;
    return std::min(slowest, static_cast<int>(std::lround(frames)));
}

int Person::timing_error() {
    return static_cast<int>(std::lround(profile_.timing_spread * error_scale_ * normal()));
}

// Nearly a normal distribution, but never far off.
double Person::normal() {
    double sum = -6;
    for (int i = 0; i < 12; ++i) sum += random_.real(0, 1);
    return sum;
}

// A planned jump is already late or early.
Buttons Person::press(const Buttons& meant, int now) {
    Buttons buttons = meant;
    if (meant.jump && !meant.planned) {
        buttons.jump = false;
        if (jumps_at_ < now) jumps_at_ = now + std::abs(timing_error());
    }
    if (meant.sword) {
        buttons.sword = false;
        const int soonest = last_swing_ + swings_every;
        const bool mashes = state.beramode == 1;  // with claws, nobody waits for a swing to end
        if (strikes_at_ < now && (mashes || now >= soonest))
            strikes_at_ = std::max(now + std::abs(timing_error()), soonest);
    }
    if (jumps_at_ == now) buttons.jump = true;
    if (strikes_at_ == now) {
        buttons.sword = true;
        last_swing_ = now;
    }
    if (buttons.jump && chance(profile_.slip_chance)) buttons.jump = false, buttons.shoot = true;
    if (buttons.sword && chance(profile_.slip_chance))
        buttons.sword = false, buttons.jump = chance(0.5);
    return buttons;
}
