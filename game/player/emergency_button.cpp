#include "game/player/emergency_button.h"

#include "game/enemies/enemy.h"
#include "game/level/effects/effects.h"
#include "game/level/effects/obj_screenflash.h"
#include "game/level/rooms/rooms.h"
#include "game/sound.h"
#include "game/state/limits.h"

constexpr int armed_after = 1, armed_every = 500;  // frames
constexpr double flash_fading = 0.03;

// In frames. Each Quick Charge from the store shortens it.
static double goal() {
    if (state.emergencylevel1 != 1) return 7199;
    if (state.emergencylevel2 != 1) return 6799;
    return state.emergencylevel3 != 1 ? 6199 : 5199;
}

EmergencyButton::EmergencyButton()
    : goal_shown_(goal()), charges_(state.emergencybuttonbought == 1) {}

void EmergencyButton::charge() {
    const bool was_full = state.emergencybuttoncount >= goal();
    if (arms_in_ > 0 && --arms_in_ == 0 && was_full) armed_ = true;  // unless it just went off
    if (cooldown_ > 0) --cooldown_;
    if (charges_ && !was_full) ++state.emergencybuttoncount;
    if (state.emergencybuttoncount >= goal() && cooldown_ == 0) {
        arms_in_ = armed_after;
        cooldown_ = armed_every;
    }
    if (armed_) flash_alpha_ -= flash_fading;
}

double EmergencyButton::charge_fraction() const {
    return std::clamp(state.emergencybuttoncount / goal_shown_, 0.0, 1.0);
}

bool EmergencyButton::is_ready() const {
    return armed_ && state.emergencybuttoncount >= goal_shown_;
}

void EmergencyButton::help_if_needed(const Instance& by) {
    if (armed_ && state.emergencybuttonbought == 1 && state.health == one_heart &&
        !is_boss_room(here(*by.world)))
        go_off(by);
}

void EmergencyButton::go_off(const Instance& by) {
    armed_ = false;
    flash_alpha_ = 1;
    state.emergencybuttoncount = 0;
    const View& view = by.world->view();
    if (!by.first<obj_screenflash>()) by.create<obj_screenflash>(view.x, view.y).emergency = true;
    if (const auto* hero = by.first<obj_player>()) {
        auto& puff = by.create<obj_bigpuff>(hero->x, hero->y);
        puff.xscale = puff.yscale = 4;
    }
    by.world->sounds.stop(snd_beep);
    by.each<Enemy>([seen = by.world->screen_box()](Enemy& it) {
        if (seen.contains({it.x, it.y})) it.wipe_out();
    });
}
