#include "engine/sdl/audio.h"

constexpr int retry_interval = 60;  // frames

Audio::Audio() {
    if (SDL_InitSubSystem(SDL_INIT_AUDIO) == 0) open();
}

void Audio::open() {
    SDL_AudioSpec wanted{};
    wanted.freq = Mixer::rate;
    wanted.format = AUDIO_F32SYS;
    wanted.channels = 2;
    wanted.samples = 1024;
    wanted.userdata = &mixer_;
    wanted.callback = [](void* mixer, Uint8* to, int bytes) {
        static_cast<Mixer*>(mixer)->mix(reinterpret_cast<float*>(to),
                                        bytes / static_cast<int>(2 * sizeof(float)));
    };
    device_ = SDL_OpenAudioDevice(nullptr, 0, &wanted, nullptr, 0);
    if (device_) SDL_PauseAudioDevice(device_, paused_);
    was_open_ = was_open_ || device_;
}

Audio::~Audio() {
    if (device_) SDL_CloseAudioDevice(device_);
}

void Audio::pause(bool paused) {
    paused_ = paused;
    if (device_) SDL_PauseAudioDevice(device_, paused);
}

void Audio::update(const Sounds& sounds) {
    // A sound server that restarts leaves its old devices dead.
    if (was_open_ && ++frames_ % retry_interval == 0 &&
        SDL_GetAudioDeviceStatus(device_) == SDL_AUDIO_STOPPED) {
        if (device_) SDL_CloseAudioDevice(device_);
        open();
    }
    if (device_) mixer_.update(sounds);
}
