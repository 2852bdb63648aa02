#pragma once
#include "tools/player/archer.h"
#include "tools/player/session.h"
#include "tools/player/skirmish.h"

#include <deque>
#include <set>

// Plays from room to room: beats who is there, takes what can be had, and goes on by the door.
class Traveller {
public:
    explicit Traveller(Session& game) : game_(game), paths_(game.world) {}

    void play_on();  // for a frame, or for an errand

private:
    // What she keeps in mind while she is in a room.
    struct Visit {
        int stay = -1;
        bool prepared = false;
        Tactic boss_tactic;
        Archer archer;
        Skirmish skirmish;
        std::map<int, int> tries;  // by the id of a goal
        std::set<int> struck;      // pots
        std::deque<Move> way;
        std::optional<Move> last_move;
        std::optional<Point> aim;  // where she meant to land
        int goal = 0;
        int hesitated = 0, rests_until = 0, at_a_loss = 0;
    };

    // traveller.cpp
    void arrive();
    void prepare();
    Hands decide(const obj_player&);
    std::optional<Hands> shoot_tanks(const obj_player&);
    Hands on_the_ground(const obj_player&);
    void find_a_landing(const obj_player&);
    bool is_off_her_way(const obj_player&) const;
    bool would_jump_into_somebody(const obj_player&) const;
    void drop_way();
    Hands follow_way(const obj_player&);
    bool strikes_at_things(const obj_player&);

    // goals.cpp
    void choose_way(const obj_player&);
    std::vector<Goal> spoils(const obj_player&);
    std::vector<Goal> shops();
    std::vector<Goal> ways_on();
    Goal somewhere_near(const obj_player&);

    Session& game_;
    Pathfinder paths_;
    Visit visit_;
    Random whims_;  // her own: the game's numbers stay as they would be
    std::set<RoomNumber> searched_, shopped_from_;
    std::map<RoomNumber, int> defeats_;
};
