#include "tools/player/person.h"

#include "game/state/state.h"

#include <algorithm>
#include <cmath>

constexpr int slowest = 30;                    // frames
constexpr int familiar_from = 4;               // of a kind that she has met
constexpr double learns = 0.94, learnt = 0.6;  // per defeat in the room, and at most
constexpr int strokes_every = 10;              // frames
constexpr double rooms_to_learn_buttons = 4;   // most of it

void Person::come_to(int defeats_here, bool has_been_here) {
    practice_ = std::max(learnt, std::pow(learns, defeats_here)) *
                (1 + nature_.clumsy * std::exp(-stays_++ / rooms_to_learn_buttons));
    knows_room_ = has_been_here;
    jumps_at_ = strikes_at_ = -1;
}

bool Person::has_met(const std::string& kind) { return ++met_[kind] > familiar_from; }

int Person::reaction(bool expects) const {
    const double frames = expects ? nature_.prepared * practice_ : nature_.surprised;
    return std::min(slowest, static_cast<int>(std::lround(frames)));
}

int Person::off_beat() {
    return static_cast<int>(std::lround(nature_.unsteady * practice_ * normal()));
}

// Nearly a normal distribution, but never far off.
double Person::normal() {
    double sum = -6;
    for (int i = 0; i < 12; ++i) sum += random_.real(0, 1);
    return sum;
}

// A jump that belongs to a way is already late or early.
Hands Person::press(const Hands& meant, int now) {
    Hands hands = meant;
    if (meant.jump && !meant.rehearsed) {
        hands.jump = false;
        if (jumps_at_ < now) jumps_at_ = now + std::abs(off_beat());
    }
    if (meant.sword) {
        hands.sword = false;
        const int soonest = last_stroke_ + strokes_every;
        const bool drums = state.beramode == 1;  // with claws, nobody waits for a swing to end
        if (strikes_at_ < now && (drums || now >= soonest))
            strikes_at_ = std::max(now + std::abs(off_beat()), soonest);
    }
    if (jumps_at_ == now) hands.jump = true;
    if (strikes_at_ == now) {
        hands.sword = true;
        last_stroke_ = now;
    }
    if (hands.jump && is_in(nature_.slips)) hands.jump = false, hands.shoot = true;
    if (hands.sword && is_in(nature_.slips)) hands.sword = false, hands.jump = is_in(0.5);
    return hands;
}
