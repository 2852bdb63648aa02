#include "engine/web/audio.h"

#include <emscripten.h>
#include <emscripten/eventloop.h>

// clang-format off
EM_JS(void, open_audio, (int rate), {
    const audio = Module.audio = new AudioContext({sampleRate: rate});
    Module.heard = 0;
    for (const tap of ["touchend", "mouseup", "keydown"])  // before full screen uses the tap up
        addEventListener(tap, () => audio.resume(), true);
    document.addEventListener("visibilitychange",
                              () => document.hidden ? audio.suspend() : audio.resume());
});

// So many samples are missing until a tenth of a second is ahead.
EM_JS(int, samples_wanted, (), {
    const audio = Module.audio;
    if (audio.state != "running") return -1;
    return Math.max(0, Math.round((audio.currentTime + 0.1 - Module.heard) * audio.sampleRate));
});

EM_JS(void, sound, (const float* stereo, int samples), {
    const audio = Module.audio;
    const piece = audio.createBuffer(2, samples, audio.sampleRate);
    for (let side = 0; side < 2; ++side) {
        const to = piece.getChannelData(side);
        for (let i = 0; i < samples; ++i) to[i] = HEAPF32[(stereo >> 2) + 2 * i + side];
    }
    const source = audio.createBufferSource();
    source.buffer = piece;
    source.connect(audio.destination);
    const from = Math.max(Module.heard, audio.currentTime);
    source.start(from);
    Module.heard = from + samples / audio.sampleRate;  // up to then there is sound
});
// clang-format on

// A clock of its own: where pictures come slowly, the sound still has no gaps.
Audio::Audio() {
    open_audio(Mixer::rate);
    constexpr double often = 20;  // ms
    emscripten_set_interval([](void* it) { static_cast<Audio*>(it)->mix(); }, often, this);
}

void Audio::follow(const Sounds& sounds) {
    if (samples_wanted() >= 0) mixer_.follow(sounds);
}

void Audio::mix() {
    const int samples = std::min(samples_wanted(), Mixer::rate / 10);
    if (samples <= 0) return;
    buffer_.resize(static_cast<std::size_t>(2 * samples));
    mixer_.mix(buffer_.data(), samples);
    sound(buffer_.data(), samples);
}
