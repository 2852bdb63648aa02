#include "game/level/effects/obj_screenflash.h"

#include "game/depths.h"
#include "game/sound.h"

constexpr int flash_frames = 30;
constexpr double fading = 0.1;           // a frame
constexpr double lightning_alpha = 0.5;  // it strikes far away, and often

enum : int { flash_end = 0, flash_sound = 4 };

obj_screenflash::obj_screenflash() { depth = depths::weather; }

void obj_screenflash::created() {
    set_alarm(flash_sound, 1);
    set_alarm(flash_end, flash_frames);
}

void obj_screenflash::alarm(int which) {
    if (which == flash_end) remove();
    if (which == flash_sound)
        play_unless_playing(*world, emergency ? snd_emergencybutton : snd_thunder);
}

void obj_screenflash::before_draw() {
    depth = emergency ? depths::weather : depths::rain;
    alpha = shown_ * (emergency ? 1 : lightning_alpha);
    shown_ = std::max(0.0, shown_ - fading);
}

void obj_screenflash::draw() const { draw_box(world->view().box(), white, alpha); }
