#pragma once
#include "tools/player/fighting/fighter.h"
#include "tools/player/fighting/skirmish.h"
#include "tools/player/logbook.h"
#include "tools/player/moving/route.h"
#include "tools/player/running_game.h"

#include <set>

struct Boss;

// Plays from room to room: beats the enemies, takes the loot, and leaves by the door.
class Traveller {
public:
    Traveller(RunningGame& game, Logbook& log) : game_(game), log_(log), paths_(game.world) {}

    void play_on();  // for a frame, or for a visit to a menu
    bool can_pause() const;

    bool bound_for_new_zone = false;
    Person* person = nullptr;

private:
    // What she keeps in mind while she is in a room.
    struct Mind {
        int stay = -1;
        bool prepared = false, has_shopped = false;
        Tactic boss_tactic, blind_tactic = Fighter{.too_close = 100, .cuts_it_fine = false};

        Skirmish skirmish;
        Dangers dangers;
        Route route;
        std::map<int, int> tries;  // by the id of a goal
        std::set<int> struck;      // pots
        int goal = 0;
        bool arrives = false;  // at that goal, when her route ends
        int fires_until = 0;   // at that goal; 0: she does not
        int rests_until = 0, at_a_loss = 0;
        int hindered = 0;    // frames for which dangers have held her up
        int bold_until = 0;  // until then she ignores them

        // Only for a person.
        int astray_since = 0;
        const Sprite* boss_pose = nullptr;
        int startled_until = 0;  // by the boss's new pose
    };

    // traveller.cpp
    void come_in();
    void prepare();
    bool has_gone_astray(const obj_player&);
    bool is_startled(const Boss&);
    bool sees_through_boss();
    bool act_at_goal(const obj_player&);
    Buttons decide(const obj_player&);
    std::optional<Buttons> fight_boss(const obj_player&);
    void make_plans(const obj_player&);
    void keep_firing(const obj_player&);
    void find_a_landing(const obj_player&);
    void drop_route();
    bool strikes_at_things(const obj_player&);

    // caution.cpp
    bool holds_back(const obj_player&);
    bool wait_here();
    Buttons with_caution(const obj_player&, Buttons);
    void turn_aside(Moves, Route::Purpose);
    void be_hindered(int frames);
    bool is_bold() const;

    // goals.cpp
    void choose_goal(const obj_player&);
    bool is_in_bear_chapter() const;
    bool set_out(const obj_player&, std::vector<Goal>, int tries);
    bool waits_for_loot(const obj_player&);
    bool is_nearly_beaten() const;
    bool passes_by(const Instance&) const;
    std::vector<Goal> needs();
    std::vector<Goal> loot(const obj_player&);
    template <class Target> std::vector<Goal> targets();
    std::vector<Goal> shops();
    std::vector<Goal> doors_back();
    std::vector<Goal> exits_onward();

    RoomNumber room() const { return here(game_.world); }

    RunningGame& game_;
    Logbook& log_;
    Pathfinder paths_;
    Mind mind_;
    std::map<RoomNumber, int> blind_fights_;  // defeats until she sees through the boss
};
