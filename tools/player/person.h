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
    int surprised,
        prepared;       // frames until she acts on what is new to her, and on what she expects
    double unsteady;    // frames by which a press is usually early or late
    double misjudges;   // the share by which she misjudges the speed of what comes at her
    double slips;       // the share of presses that go wrong
    int attention;      // dangers that she heeds at a time
    int fire_interval;  // frames from one shot to the next, at best
    int blind_fights;   // defeats until she sees through a boss, at most
    double clumsy;      // the share by which all of that is worse in her first room
};
inline constexpr Profile profiles[] = {
    {"average", 15, 9, 2.5, 0.15, 0.015, 3, 15, 2, 1.5},
    {"weak", 22, 14, 4, 0.25, 0.03, 2, 20, 4, 2},
};

// Somebody with such a profile, who learns: kinds of enemy by meeting them, a room by her defeats.
class Person {
public:
    static constexpr int gives_up_after =
        15;  // defeats in a room, which a friend then plays for her

    Person(const Profile& profile, unsigned seed) : profile_(profile) { random_.seed(seed); }
    const Profile& profile() const { return profile_; }

    void come_to(int defeats_here, bool has_been_here);
    bool knows_room() const { return knows_room_; }
    bool has_met(const std::string& kind);  // often enough; also counts this meeting
    int reaction(bool expects) const;       // frames

    double mistake() { return profile_.misjudges * practice_ * normal(); }
    int timing_error();  // frames
    int blind_fights() { return random_.integer(0, profile_.blind_fights); }
    bool chance(double share) { return random_.real(0, 1) < share; }

    Buttons press(const Buttons& meant, int now);  // what her fingers make of it

private:
    double normal();

    const Profile& profile_;
    Random random_;
    std::map<std::string, int> met_;  // by kind
    double practice_ = 1;             // her errors, as a share of her profile's
    int stays_ = 0;
    bool knows_room_ = false;
    int jumps_at_ = -1, strikes_at_ = -1, last_stroke_ = 0;  // frames
};
