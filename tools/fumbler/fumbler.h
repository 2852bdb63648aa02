#pragma once
#include "engine/world.h"

#include <random>

// Presses whatever comes to hand, as a little brother does: now he runs and shoots, now he tries
// every button in a menu, now he just mashes the keys.
class Fumbler {
public:
    explicit Fumbler(unsigned seed) : dice_(seed) {}

    void play(World&);   // the input for one frame
    void leave(World&);  // the same, when he tries to get out of menus, cards and scenes
    int below(double end) { return static_cast<int>(dice_() % static_cast<unsigned>(end)); }
    bool one_in(int times) { return below(times) == 0; }

private:
    enum Mood { runs, browses, mashes, mood_count };

    void run(Input&);
    void browse(World&);
    void mash(World&);

    std::mt19937 dice_;
    Mood mood_ = runs;
};
