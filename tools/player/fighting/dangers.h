#pragma once
#include "tools/checker/reach.h"
#include "tools/player/person.h"

#include <span>

struct obj_player;

// Everything that could hurt her within the next half second, if it keeps moving as it does. Like
// any player, she only knows of what has been on the screen for a moment. A person goes by how
// things were a moment ago, misjudges their speed a little, and heeds only the nearest ones.
class Dangers {
public:
    static constexpr int horizon = 32;  // frames

    struct Danger {
        const Instance* what;
        bool yields_to_sword;
        std::array<Box, horizon> path;  // where it will be, frame by frame
        int lasts;                      // frames of `path` that are filled in
    };
    void watch(const obj_player&, Person*);  // in every frame
    const std::vector<Danger>& all() const { return all_; }

    struct Collision {
        int frame = horizon;
        const Danger* with = nullptr;
    };
    // The first danger that she meets if she makes these moves and then stands still.
    Collision first_collision(const obj_player&, std::span<const Move>) const;
    static int collision_frame(const obj_player&, std::span<const Move>, const Danger&,
                               double within);

private:
    struct Glimpse {
        Point at, speed;
    };
    struct Sighting {
        int since, last;  // frames
        Point at;
        bool is_familiar = false;  // its kind
        double speed_error = 0;
        std::array<Glimpse, horizon> glimpses{};  // one per frame, the latest ones
    };
    void heed_nearest(const obj_player&, int attention);
    std::map<int, Sighting> sightings_;  // by id
    std::vector<Danger> all_;
};
