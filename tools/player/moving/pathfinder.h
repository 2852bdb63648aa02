#pragma once
#include "tools/checker/reach.h"

struct Goal {
    enum Manner {
        touch,
        stand,          // with her body in the box
        keep_distance,  // the same, and not too near to target_x
        anywhere        // the same, at a random place
    };
    int id;  // of the instance that she wants
    Box box;
    Manner manner = touch;
    double target_x = 0;
};

// Finds her way in the running game, as the room checker does.
class Pathfinder {
public:
    explicit Pathfinder(const World& world) : world_(world) {}

    const Terrain& terrain();  // as it is now
    bool is_person = false;    // prefers small jumps to great leaps

    struct Path {
        int goal;  // its id
        Moves moves;
    };
    // To the one that takes the fewest jumps, from where she stands.
    std::optional<Path> path_to_nearest(std::vector<Goal>);

private:
    std::optional<Moves> path_to(const Reach&, const Goal&);
    std::optional<Point> stand_for(const Reach&, const Goal&);
    bool can_be_survived(const Moves&) const;

    const World& world_;
    std::optional<Terrain> terrain_;
    Abilities abilities_;
    Random random_;    // her own, so that the game's random numbers stay the same
    long pieces_ = 0;  // the sum of the ids of everything that the terrain was made from
};
