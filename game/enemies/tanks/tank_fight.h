#pragma once
#include "game/level/doors/arena_exit.h"

#include <span>

extern const ArenaExit power_house_onward, power_house_back;

// What the expansion's two fights share. They have no boss: this unseen watcher waits until no tank
// is left. Then the turrets go, blasts come in waves, the music changes and the lava fades.
struct TankFight : Instance {
    using Wave = std::array<Point, 5>;  // of blasts

    TankFight(std::span<const Wave>, const Sound& win_music);
    void step() override;

protected:
    virtual void win() = 0;
    virtual void after_win(int frames) = 0;  // in every frame from the win on, counted from 0
    static bool is_a_beat(int frames);       // of the eight on which waves may come

private:
    void blast(std::size_t wave);

    std::span<const Wave> waves_;
    const Sound& win_music_;
    bool is_won_ = false;
    int since_win_ = 0;  // frames
};
