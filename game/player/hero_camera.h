#pragma once
#include "engine/view.h"
#include "game/side.h"

#include <vector>

struct obj_player;

// Where the view is while it follows the hero. It looks ahead in the direction she is going, rests
// on the floor she stands on, looks down where she is about to drop, leans towards a boss, and
// stays inside the bounds of an obj_viewhold. Whatever else it wants, it never loses her.
class HeroCamera {
public:
    void snap_to(const obj_player&);  // as if she had been standing there for a while
    void follow(const obj_player&);   // once a frame, when she has moved
    void aim(View&, const obj_player&);

private:
    // One for each shape of the screen.
    struct Viewport {
        Point size, corner, speed;
    };

    void choose_side(const obj_player&);
    void choose_floor(const obj_player&);
    void rest_on(const obj_player&, Point feet, bool climbs);
    Point goal(const obj_player&, Point size) const;

    std::vector<Viewport> viewports_;
    Point last_;  // where she was in the last frame
    int side_ = right;
    int turned_ = 0;  // px run, or frames stood, facing the other way
    double ahead_ = 0;
    double stood_ = 0;      // the floor that she stands on, or did last,
    bool climbed_ = false;  // and whether she came up to it
    double floor_ = 0;      // the one that the view rests on
};
