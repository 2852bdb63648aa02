#pragma once
#include "tools/checker/reach.h"

// A path over lanes says where she boards and leaves each raft, but not when. This adds the
// waiting.
struct TimedPath {
    Moves moves;
    std::optional<Point> stranded;  // no moment is right to go on from there
};
TimedPath time_rides(const Moves& path, Point from, const Terrain&, int jumps);
