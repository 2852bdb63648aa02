#pragma once
#include "engine/world.h"

// What a player did in a frame, as a row of numbers.
struct Moment {
    double room = 0;
    double health = 0;             // at the end of the frame
    double held = 0, pressed = 0;  // one bit per key
    struct Thumb {
        double x = 0, y = 0, down = 0;
    } thumbs[2];
};

// record.cpp and play_back.cpp add something to each frame, by means of the linker's --wrap.
void frame(World&) asm("__wrap__ZN5World9run_frameEv");
void real_frame(World&) asm("__real__ZN5World9run_frameEv");
