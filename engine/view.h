#pragma once
#include "engine/geometry.h"

#include <vector>

// A window onto the room. Sideways it keeps the instance that it follows in the middle; up and down
// it moves only when that nears an edge. An instance may place it differently.
struct View {
    Point size;
    double x = 0, y = 0;                           // its top left corner in the room
    int follows = 0;                               // an instance's id
    double margin_above = 48, margin_below = 112;  // px from it to the edges, at least

    Box box() const { return {x, y, x + size.x, y + size.y}; }
    Point centre() const { return {x + size.x / 2, y + size.y / 2}; }
    void follow(Point target, Point room);
    void jump_to(Point target, Point room);  // as if it had followed all the way there
};

// The game says what sizes its views have, and which of them fits a screen.
extern const std::vector<Point> view_sizes;
int view_for(double aspect_ratio);

// A screen may be wider than the view, which then lies in its middle. The rules ignore that: the
// screen only shows more of the room, and its buttons move outwards.
struct Sides {
    double width = 0;            // px, of each
    double left = 0, right = 0;  // how far out a button may move, clear of a phone's notch
};
