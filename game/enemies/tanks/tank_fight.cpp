#include "game/enemies/tanks/tank_fight.h"

#include "game/enemies/enemy.h"
#include "game/enemies/tanks/obj_septictank.h"
#include "game/level/effects/effects.h"
#include "game/level/scenery/liquids.h"
#include "game/sound.h"

constexpr int first_beat = 30, beat = 15, last_beat = 135;  // frames
constexpr double fading = 0.004;                            // a frame

TankFight::TankFight(std::span<const Wave> waves, const Sound& win_music)
    : waves_(waves), win_music_(win_music) {}

bool TankFight::is_a_beat(int frames) {
    return frames >= first_beat && frames <= last_beat && (frames - first_beat) % beat == 0;
}

void TankFight::step() {
    if (!is_won_) {
        if (first<obj_septictank>()) return;
        is_won_ = true;
        each<Enemy>([](Enemy& it) {
            if (it.is(Foe::turret)) it.remove();
        });
        win();
    }
    each<AnyOf<obj_watersurface, obj_waterfill>>(
        [](Instance& it) { it.alpha = std::max(0.0, it.alpha - fading); });
    if (since_win_ == first_beat) {
        change_music(*world, win_music_);
    }
    if (is_a_beat(since_win_)) blast(static_cast<std::size_t>((since_win_ - first_beat) / beat));
    after_win(since_win_++);
}

void TankFight::blast(std::size_t wave) {
    if (wave >= waves_.size()) return;
    for (const Point at : waves_[wave]) create<obj_bosspuff>(at.x, at.y);
}
