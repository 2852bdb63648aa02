#pragma once
#include "engine/show/mixer.h"

#include <SDL.h>

// Plays the game's sounds. Without an audio device it stays silent, which is not an error.
class Audio {
public:
    Audio();
    ~Audio();
    Audio(const Audio&) = delete;
    void update(const Sounds&);
    void pause(bool);

private:
    void open();

    Mixer mixer_;
    SDL_AudioDeviceID device_ = 0;
    bool was_open_ = false, paused_ = false;
    int frames_ = 0;
};
