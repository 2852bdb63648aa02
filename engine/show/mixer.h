#pragma once
#include "engine/random.h"
#include "engine/sounds.h"

#include <cstdint>
#include <memory>
#include <mutex>
#include <string>

// Mixes everything that plays. Effects are decoded once and kept; music is decoded as it plays.
class Mixer {
public:
    static constexpr int rate = 44100;

    Mixer();
    ~Mixer();
    void update(const Sounds&);
    void mix(float* stereo, int samples);  // from the audio device's own thread

private:
    struct Recording {
        int channels = 1;
        std::vector<std::int16_t> samples;  // none if its file is faulty
    };
    struct Music;
    struct Voice {
        int id = 0;
        bool loops = false;
        const Recording* recording = nullptr;  // for an effect
        std::unique_ptr<Music> music{};        // for music
        std::size_t at = 0;
        float level = 0, target = 0;  // how loud; it gets there within 20 ms, without a click
        int frames_left = 0;
        bool finished = false;
    };

    const Recording& recording(const std::string& name);
    Voice start(const Sounds::Voice&);
    static int read(Voice&, float* stereo, int samples);

    std::mutex lock_;
    std::vector<Voice> voices_;
    std::unordered_map<std::string, Recording> recordings_;
    std::unordered_map<const Sound*, int> last_takes_;
    std::vector<float> buffer_;
    Random random_;
    int last_id_ = 0;
};
