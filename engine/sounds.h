#pragma once
#include "engine/sprite.h"

#include <unordered_map>
#include <vector>

// What is playing. The game starts, stops and asks here; the platform layer plays it.
class Sounds {
public:
    struct Voice {
        const Sound* sound;
        int id;
        bool loops;
        int frames_left;  // does not count down if it loops
        double gain;
        bool paused = false;
    };

    void play(const Sound&, bool loop = false, double gain = 1);
    bool playing(const Sound&) const;  // also at gain 0 and while paused
    void stop(const Sound&);
    void stop_effects();  // all but music
    void stop_music();
    void stop_all() { voices_.clear(); }
    void pause_all();  // what is playing now; what starts later is heard
    void resume_all();
    // For all voices of this sound, including those that start later.
    void set_gain(const Sound& sound, double gain) { gains_[&sound] = gain; }
    double gain(const Sound&) const;

    void run_frame();
    const std::vector<Voice>& voices() const { return voices_; }

private:
    std::vector<Voice> voices_;
    std::unordered_map<const Sound*, double> gains_;
    int last_id_ = 0;
};
