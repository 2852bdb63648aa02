#pragma once
#include "engine/world.h"

#include <bitset>
#include <map>
#include <optional>
#include <unordered_map>
#include <vector>

// Where the hero can get to in a room, whatever the player presses.
//
// Sideways she moves by a step of her lattice or not at all, so that one bit stands for each x, and
// a whole row of places for everybody at the same height who falls equally fast. A frame of all of
// them together is a handful of shifts and masks.
using Places = std::bitset<1024>;

struct Move {
    int side = 0;
    bool jump = false;
};
using Tape = std::vector<Move>;  // a frame each

// What the hero meets at each height, from the collision boxes of the room as it stands.
class Terrain {
public:
    explicit Terrain(const World&);

    struct Level {
        Places walls, water, deadly, doors;
        Places floor;   // she stands there,
        Places middle;  // and not with her heels only
    };
    void avoid(const Box&);  // as if it were deadly
    const Level& at(int y) const;
    // Pieces of the same height side by side, filed by their upper and by their lower edge.
    struct Edge {
        int opposite;
        Places places;
    };
    const std::vector<Edge>& tops(int y) const;
    const std::vector<Edge>& bottoms(int y) const;

    Point size;
    Places everywhere;

private:
    void mark(const Box&, Places Level::*what, double near = 0);

    std::vector<Level> levels_;
    std::vector<std::vector<Edge>> tops_, bottoms_;
};

Places place_at(double x);
Places places_within(double left, double right);  // where her box overlaps these pixels

// All the ways from some places on which she stands.
class Reach {
public:
    struct Skill {
        int jumps = 2;
        // A player with some slack jumps with ground under her middle, again near the top of an
        // arc, and keeps away from spikes. Else every input on every frame counts.
        bool careful = true;
    };
    struct Standing {
        int y;
        Places places;
    };

    Reach(const Terrain&, Skill, std::vector<Standing> from);
    void explore(int landings = 1000);  // goes on from where it stopped
    bool done() const { return next_.empty(); }

    bool was_at(Point) const;  // with her origin
    bool touches(const Box&) const;
    std::optional<Tape> way_to(const Box&) const;  // of the fewest landings

    const std::map<int, Places>& standing() const { return standing_; }
    std::vector<Standing> floors() const;  // without a gap each
    Places fell_out, rose_out, left_sideways, caught_in_water;

private:
    struct State {
        int jumps_used, speed, y;
    };
    struct Cause {
        State before;
        Places places;
        bool jumped, walked;
    };
    struct Arrival {
        State at;
        Places places;
        int cause;  // -1: she starts there
    };

    Places path_at(int y) const;  // where she walks
    void walk(std::vector<Standing>&);
    std::size_t walk_back(std::size_t x, int y, std::ptrdiff_t arrival, Tape&) const;
    void take_frame(const State&, const Places&, int jumps_used, int speed, bool jumps);
    void arrive(const State&, Places);
    void land(int y, Places);
    Places& seen(const State&);

    const Terrain& terrain_;
    Skill skill_;
    std::vector<Standing> next_;
    std::unordered_map<int, Places> seen_;
    std::array<std::vector<std::vector<Standing>>, 4> moving_;  // by jumps used and speed
    std::map<int, Places> standing_;
    std::vector<Places> covered_;  // by height
    std::vector<Cause> causes_;
    std::vector<Arrival> arrivals_;
};
