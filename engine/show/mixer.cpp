#include "engine/show/mixer.h"

#include "engine/log.h"

#include <vorbis/vorbisfile.h>

#include <cmath>
#include <set>

constexpr float fade = Mixer::rate / 50.F;  // 20 ms

namespace {

// An open sound file. If it cannot be used, the log says why.
class OggFile {
public:
    explicit OggFile(const std::string& path) : path_(path) {
        const int fault = ov_fopen(path.c_str(), &file_);
        open_ = fault == 0;
        if (!open_) {
            log_problem(fault == -1 ? "cannot be opened" : "not an Ogg Vorbis file");
            return;
        }
        const vorbis_info& info = *ov_info(&file_, -1);
        if (info.rate == Mixer::rate && info.channels <= 2) return;
        log_problem("has " + std::to_string(info.channels) + " channels of " +
                    std::to_string(info.rate) + " Hz instead of one or two of 44100");
        ov_clear(&file_);
        open_ = false;
    }
    ~OggFile() {
        if (open_) ov_clear(&file_);
    }
    OggFile(const OggFile&) = delete;

    explicit operator bool() const { return open_; }
    int channels() { return ov_info(&file_, -1)->channels; }
    void rewind() { ov_pcm_seek(&file_, 0); }

    // Reads up to `max_count` samples per channel, and returns how many it got; 0 at the end.
    int read(float**& samples, int max_count) {
        int section = 0;
        long count = OV_HOLE;
        while (count == OV_HOLE) count = ov_read_float(&file_, &samples, max_count, &section);
        return static_cast<int>(std::max(count, 0L));
    }

private:
    void log_problem(const std::string& fault) const { log(path_ + ": " + fault); }

    std::string path_;
    OggVorbis_File file_{};
    bool open_ = false;
};

// Loud passages where many sounds meet are compressed instead of clipped.
float limited(float sample) {
    constexpr float threshold = .7F, headroom = 1 - threshold;
    const float size = std::abs(sample);
    return size <= threshold
               ? sample
               : std::copysign(threshold + headroom * std::tanh((size - threshold) / headroom),
                               sample);
}

}  // namespace

struct Mixer::Music {
    OggFile file;
};

Mixer::Mixer() = default;
Mixer::~Mixer() = default;

const Mixer::Recording& Mixer::recording(const std::string& name) {
    const auto [entry, is_new] = recordings_.try_emplace(name);
    Recording& it = entry->second;
    if (!is_new) return it;
    OggFile file("assets/sounds/" + name + ".ogg");
    if (!file) return it;
    it.channels = file.channels();
    float** samples = nullptr;
    while (const int count = file.read(samples, 4096))
        for (int i = 0; i < count; ++i)
            for (int channel = 0; channel < it.channels; ++channel)
                it.samples.push_back(static_cast<std::int16_t>(
                    std::lround(std::clamp(samples[channel][i], -1.F, 1.F) * 32767)));
    return it;
}

Mixer::Voice Mixer::start(const Sounds::Voice& playing) {
    const Sound& sound = *playing.sound;
    Voice voice{.id = playing.id, .loops = playing.loops};
    if (sound.music) {
        voice.music.reset(new Music{OggFile(std::string("assets/music/") + sound.name + ".ogg")});
        voice.finished = !voice.music->file;
        return voice;
    }
    int& take = last_takes_[&sound];  // never the same twice in a row
    take = sound.takes > 1 ? (take - 1 + random_.integer(1, sound.takes - 1)) % sound.takes + 1 : 1;
    voice.recording = &recording(sound.name + (take > 1 ? '~' + std::to_string(take) : ""));
    voice.finished = voice.recording->samples.empty();
    return voice;
}

void Mixer::update(const Sounds& sounds) {
    std::vector<Voice> started;       // outside the lock, while the others play on
    std::set<const Sound*> starting;  // copies that start together would only be louder
    for (const Sounds::Voice& it : sounds.voices())
        if (it.id > last_id_ && starting.insert(it.sound).second) started.push_back(start(it));
    const std::scoped_lock hold(lock_);
    std::move(started.begin(), started.end(), std::back_inserter(voices_));

    for (Voice& voice : voices_) {
        const auto playing = std::find_if(sounds.voices().begin(), sounds.voices().end(),
                                          [&](const auto& it) { return it.id == voice.id; });
        if (playing == sounds.voices().end()) {
            // What the game counts as finished may still be heard for a moment.
            const bool ended = !voice.loops && voice.frames_left < 6;
            if (!ended) voice.target = 0;
            if (voice.level == 0) voice.finished = true;
            continue;
        }
        voice.frames_left = playing->frames_left;
        voice.target =
            playing->paused ? 0 : static_cast<float>(sounds.gain(*playing->sound) * playing->gain);
        if (voice.id > last_id_ && voice.recording) voice.level = voice.target;  // no fade-in
    }
    if (!sounds.voices().empty()) last_id_ = std::max(last_id_, sounds.voices().back().id);
    std::erase_if(voices_, [](const Voice& it) { return it.finished; });
}

int Mixer::read(Voice& voice, float* stereo, int samples) {
    int filled = 0;
    if (voice.recording) {
        const auto& [channels, from] = *voice.recording;
        while (filled < samples) {
            if (voice.at == from.size()) {
                if (!voice.loops) break;
                voice.at = 0;
            }
            for (int side = 0; side < 2; ++side)
                stereo[2 * filled + side] =
                    static_cast<float>(from[voice.at + static_cast<std::size_t>(side % channels)]) /
                    32768;
            voice.at += static_cast<std::size_t>(channels);
            ++filled;
        }
        return filled;
    }
    OggFile& file = voice.music->file;
    const int right = file.channels() - 1;
    for (bool rewound = false; filled < samples;) {
        float** from = nullptr;
        const int count = file.read(from, samples - filled);
        if (count == 0) {
            if (!voice.loops || rewound) break;  // a file without samples ends here
            file.rewind();
        }
        rewound = count == 0;
        for (int i = 0; i < count; ++i, ++filled) {
            stereo[2 * filled] = from[0][i];
            stereo[2 * filled + 1] = from[right][i];
        }
    }
    return filled;
}

void Mixer::mix(float* stereo, int samples) {
    const std::scoped_lock hold(lock_);
    std::fill_n(stereo, 2 * samples, 0.F);
    buffer_.resize(static_cast<std::size_t>(2 * samples));
    for (Voice& voice : voices_) {
        if (voice.finished || (voice.level == 0 && voice.target == 0)) continue;  // it is silent
        const int count = read(voice, buffer_.data(), samples);
        for (int i = 0; i < count; ++i) {
            voice.level += std::clamp(voice.target - voice.level, -1 / fade, 1 / fade);
            stereo[2 * i] += buffer_[static_cast<std::size_t>(2 * i)] * voice.level;
            stereo[2 * i + 1] += buffer_[static_cast<std::size_t>(2 * i + 1)] * voice.level;
        }
        voice.finished = count < samples;
    }
    for (int i = 0; i < 2 * samples; ++i) stereo[i] = limited(stereo[i]);
}
