#pragma once
#include "engine/random.h"
#include "tools/player/buttons.h"

#include <map>
#include <string>
#include <string_view>

// What sets a person apart from the tireless player, who sees things at once, presses on the exact
// frame and gets her hearts back.
struct Profile {
    std::string_view name;
    int surprised_reaction;   // frames until she acts on what is new to her
    int prepared_reaction;    // the same for what she expects
    double timing_spread;     // frames by which a press is usually early or late
    double speed_error;       // the share by which she misjudges the speed of what comes at her
    double slip_chance;       // the share of presses that go wrong
    int attention;            // dangers that she heeds at a time
    int fire_interval;        // frames from one shot to the next, at best
    int blind_fights;         // defeats until she sees through a boss, at most
    double beginner_penalty;  // the share by which all of that is worse in her first room
};
inline constexpr Profile profiles[] = {
    {"average", 15, 9, 2.5, 0.15, 0.015, 3, 15, 2, 1.5},
    {"weak", 22, 14, 4, 0.25, 0.03, 2, 20, 4, 2},
};

// A person with such a profile, who learns: enemies by meeting them, a room by being beaten there.
class Person {
public:
    static constexpr int gives_up_after = 15;  // defeats; then the tireless player takes over

    Person(const Profile& profile, unsigned seed) : profile_(profile) { random_.seed(seed); }
    const Profile& profile() const { return profile_; }

    void come_in(int defeats_here, bool has_been_here);
    bool knows_room() const { return knows_room_; }
    bool meet(const std::string& kind);  // true once she is used to it
    int reaction(bool expects) const;    // frames

    double speed_error() { return profile_.speed_error * error_scale_ * normal(); }
    int timing_error();  // frames
    int blind_fights() { return random_.integer(0, profile_.blind_fights); }
    bool chance(double share) { return random_.real(0, 1) < share; }

    Buttons press(const Buttons& meant, int now);  // with her delays and slips

private:
    double normal();

    const Profile& profile_;
    Random random_;
    std::map<std::string, int> met_;  // by kind
    double error_scale_ = 1;          // shrinks as she learns
    int stays_ = 0;
    bool knows_room_ = false;
    int jumps_at_ = -1, strikes_at_ = -1, last_swing_ = 0;  // frames
};
