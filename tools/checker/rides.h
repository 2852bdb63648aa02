#pragma once
#include "tools/checker/reach.h"

// A way over lanes says where she boards and leaves each raft, but not when. This adds the waiting.
struct TimedWay {
    Moves moves;
    std::optional<Point> stranded;  // no moment is right to go on from there
};
TimedWay time_rides(const Moves& way, Point from, const Terrain&, int jumps);
