#pragma once
#include "game/player/moves.h"
#include "tools/checker/terrain.h"

#include <map>
#include <unordered_map>

constexpr int jump_speeds[] = {ground_jump, double_jump, triple_jump};

// What is pressed in one frame, and where that takes her.
struct Move {
    int side = 0;
    bool jump = false;
    Point to{};
    bool stands = false;
};
using Moves = std::vector<Move>;

// Where the hero can get to from some places where she stands, whatever the player presses.
//
// One row of places stands for every hero at the same height who falls equally fast and has as many
// jumps left. A frame for all of them together is a handful of shifts and masks.
class Reach {
public:
    struct Skill {
        int jumps = 2;
        // A careful player jumps with ground under her middle, jumps again near the top of an arc,
        // and keeps away from spikes. Otherwise every input in every frame counts.
        bool careful = true;
    };
    struct Standing {
        int y;
        Places places;
    };
    static Standing at(Point it) { return {static_cast<int>(it.y), place_at(it.x)}; }

    Reach(const Terrain&, Skill, std::vector<Standing> from);
    void explore(int landings = 1000);  // continues from where it stopped
    bool done() const { return next_.empty(); }
    const std::vector<Standing>& landed() const { return next_; }  // where explore() continues

    bool was_at(Point) const;  // with her origin
    bool stood_at(Point) const;
    bool touches(const Box&) const;
    std::optional<Moves> path_to(const Box&) const;  // with the fewest landings; only if careful
    std::optional<Moves> path_to_stand_at(Point) const;

    const std::map<int, Places>& standing() const { return standing_; }
    std::vector<Standing> floors() const;  // each without a gap

    // The first place where each of these happens to her.
    std::optional<Point> fell_out, rose_out, left_sideways, caught_in_water;

private:
    struct State {
        int jumps_used, speed, y;
        bool stands() const { return jumps_used == 0 && speed == hero_gravity; }
    };
    struct Cause {
        State before;
        Places places;
        bool jumped, walked;
    };
    struct Arrival {
        State at;
        Places places;
        int cause;    // -1: she starts there
        int earlier;  // in the same state; -1: none
    };
    struct Seen {
        Places places;
        int latest = -1;  // arrival
    };

    Places walkable_at(int y) const;
    void walk(const std::vector<Standing>&);
    void go_on(const State&, const Places&);
    void take_frame(const State&, const Places&, int jumps_used, int speed, bool jumps);
    void arrive(const State&, Places);
    void land(int y, Places);
    void record(const State&, const Places&);
    int key(const State&) const;
    std::vector<Standing>& moving(int jumps_used, int speed);

    const Arrival& first_arrival(const State&, std::size_t x) const;
    std::size_t walk_back(std::size_t x, const Arrival& walk, Moves&) const;
    Moves path_from_start(State, std::size_t x) const;

    const Terrain& terrain_;
    Skill skill_;
    std::vector<Standing> next_;
    std::unordered_map<int, Seen> seen_;
    std::array<std::vector<std::vector<Standing>>, 4> moving_;  // by jumps used and speed
    std::map<int, Places> standing_;
    std::vector<Places> covered_;  // by height
    Places sides_;                 // of the room
    std::vector<Cause> causes_;
    std::vector<Arrival> arrivals_;
};
