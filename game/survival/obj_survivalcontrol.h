#pragma once
#include "game/survival/rounds.h"

// Runs a round of survival: flares, a wave, a save when it is beaten, and so on to the reward. The
// hero's defeat does not end it, but no save remembers the wave.
struct obj_survivalcontrol : Instance {
    enum Alarm : int { first_wave, banner_end, cleared, unlock, next_wave, reward, blade_gun };

    const Round& round;
    int wave = 0;  // from 1, also through the pause after it; beyond the last when all is over

    explicit obj_survivalcontrol(const Round& = round1);
    void created() override;
    void alarm(int which) override;
    void key_pressed(Key) override;
    void step() override;
    void draw() const override;

private:
    void advance();
    void place_flares(int coming_wave);
    void spawn();
    void remove_strays();
    void finish();

    bool shows_banner_ = false;
    bool spawn_due_ = false;
    bool refill_due_ = false;
    bool clear_locked_ = false;  // the next wave can't count as beaten yet
    bool wave_locked_ = false;   // a wave has only just begun, and is not skipped
    bool is_won_ = false;
};
