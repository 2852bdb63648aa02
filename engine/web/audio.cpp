#include "engine/web/audio.h"

#include <emscripten.h>
#include <emscripten/eventloop.h>

// clang-format off
// Browsers keep a page silent until the first tap, so the first tap opens the audio.
EM_JS(void, open_audio_on_tap, (int rate), {
    const open = () => {
        // After a phone call, an iPhone's audio may claim to run with its clock stopped: a new
        // one runs.
        const is_stuck = Module.audio && Module.audio.state == "running" &&
                         performance.now() - Module.ticked > 500;
        if (is_stuck) Module.audio.close();
        if (is_stuck || !Module.audio) {
            Module.audio = new AudioContext({sampleRate: rate});
            Module.scheduled = Module.time = 0;
        }
        Module.audio.resume();
    };
    for (const tap of ["touchend", "mouseup", "keydown"])  // before full screen uses up the tap
        addEventListener(tap, open, true);
});
EM_JS(void, pause_audio, (bool paused), {
    if (Module.audio) paused ? Module.audio.suspend() : Module.audio.resume();
});

// All effects come in one file, once the player has something to look at.
EM_JS(void, fetch_effects, (bool* loaded), {
    fetch_file("sounds.tar").then(file => file.arrayBuffer()).then(data => {
        const text = (from, length) => UTF8ArrayToString(new Uint8Array(data, from, length), 0);
        FS.mkdirTree("/assets/sounds");
        for (let at = 0, size; text(at, 100); at += 512 + Math.ceil(size / 512) * 512) {
            size = parseInt(text(at + 124, 12), 8);
            FS.writeFile("/assets/" + text(at, 100), new Uint8Array(data, at + 512, size));
        }
        HEAPU8[loaded] = 1;
    });
});

// How many samples it takes to be a tenth of a second ahead; -1 while nothing can be heard.
EM_JS(int, samples_wanted, (), {
    const audio = Module.audio;
    if (!audio || audio.state != "running") return -1;
    if (audio.currentTime != Module.time) Module.ticked = performance.now();
    Module.time = audio.currentTime;
    return Math.max(0, Math.round((audio.currentTime + 0.1 - Module.scheduled) * audio.sampleRate));
});

EM_JS(void, play_samples, (const float* stereo, int samples), {
    const audio = Module.audio;
    const piece = audio.createBuffer(2, samples, audio.sampleRate);
    for (let side = 0; side < 2; ++side) {
        const to = piece.getChannelData(side);
        for (let i = 0; i < samples; ++i) to[i] = HEAPF32[(stereo >> 2) + 2 * i + side];
    }
    const source = audio.createBufferSource();
    source.buffer = piece;
    source.connect(audio.destination);
    const from = Math.max(Module.scheduled, audio.currentTime);
    source.start(from);
    Module.scheduled = from + samples / audio.sampleRate;
});
// clang-format on

// Mixes on its own timer, so that a low frame rate leaves no gaps in the sound.
Audio::Audio() {
    open_audio_on_tap(Mixer::rate);
    constexpr double interval = 20;  // ms
    emscripten_set_interval([](void* it) { static_cast<Audio*>(it)->mix(); }, interval, this);
}

void Audio::pause(bool paused) {
    paused_ = paused;
    pause_audio(paused);
}

void Audio::update(const Sounds& sounds) {
    if (!std::exchange(effects_requested_, true)) fetch_effects(&effects_loaded_);
    if (effects_loaded_ && samples_wanted() >= 0) mixer_.update(sounds);
}

void Audio::mix() {
    const int samples = std::min(samples_wanted(), Mixer::rate / 10);
    if (samples <= 0 || paused_) return;
    buffer_.resize(static_cast<std::size_t>(2 * samples));
    mixer_.mix(buffer_.data(), samples);
    play_samples(buffer_.data(), samples);
}
