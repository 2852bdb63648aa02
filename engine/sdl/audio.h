#pragma once
#include "engine/show/mixer.h"

#include <SDL.h>

// Makes the game's sounds heard. Without an audio device it is quiet, and no fault.
class Audio {
public:
    Audio();
    ~Audio();
    Audio(const Audio&) = delete;
    void follow(const Sounds&);
    void pause(bool);

private:
    void open();

    Mixer mixer_;
    SDL_AudioDeviceID device_ = 0;
    bool was_open_ = false, paused_ = false;
    int frames_ = 0;
};
