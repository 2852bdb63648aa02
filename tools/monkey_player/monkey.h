#pragma once
#include "engine/world.h"

#include <random>

// Presses whatever comes to hand: now it runs and shoots, now it tries every button in a menu, now
// it just mashes the keys.
class Monkey {
public:
    explicit Monkey(unsigned seed) : dice_(seed) {}

    void play(World&);   // the input for one frame
    void leave(World&);  // the same, when it tries to get out of menus, cards and scenes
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
