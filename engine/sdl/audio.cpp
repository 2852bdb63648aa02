#include "engine/sdl/audio.h"

Audio::Audio() {
    if (SDL_InitSubSystem(SDL_INIT_AUDIO) != 0) return;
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
    if (device_) SDL_PauseAudioDevice(device_, 0);
}

Audio::~Audio() {
    if (device_) SDL_CloseAudioDevice(device_);
}

void Audio::pause(bool paused) {
    if (device_) SDL_PauseAudioDevice(device_, paused);
}

void Audio::follow(const Sounds& sounds) {
    if (device_) mixer_.follow(sounds);
}
