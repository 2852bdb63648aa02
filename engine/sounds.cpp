#include "engine/sounds.h"

void Sounds::play(const Sound& sound, bool loop, double gain) {
    voices_.push_back({&sound, ++last_id_, loop, std::max(sound.frames, 1), gain});
}

bool Sounds::playing(const Sound& sound) const {
    return std::any_of(voices_.begin(), voices_.end(),
                       [&](const Voice& it) { return it.sound == &sound; });
}

void Sounds::stop(const Sound& sound) {
    std::erase_if(voices_, [&](const Voice& it) { return it.sound == &sound; });
}

void Sounds::stop_effects() {
    std::erase_if(voices_, [](const Voice& it) { return !it.sound->music; });
}

void Sounds::stop_music() {
    std::erase_if(voices_, [](const Voice& it) { return it.sound->music; });
}

void Sounds::pause_all() {
    for (Voice& it : voices_) it.paused = true;
}

void Sounds::resume_all() {
    for (Voice& it : voices_) it.paused = false;
}

double Sounds::gain(const Sound& sound) const {
    const auto at = gains_.find(&sound);
    return at == gains_.end() ? 1 : at->second;
}

void Sounds::run_frame() {
    std::erase_if(voices_,
                  [](Voice& it) { return !it.loops && !it.paused && --it.frames_left < 0; });
}
