#pragma once
#include "engine/show/mixer.h"

// Plays the game's sounds. Browsers keep a page silent until the first tap.
class Audio {
public:
    Audio();
    Audio(const Audio&) = delete;
    void update(const Sounds&);
    void pause(bool);

private:
    void mix();

    Mixer mixer_;
    std::vector<float> buffer_;
    bool paused_ = false, effects_requested_ = false, effects_loaded_ = false;
};
