#include "game/menus/menu_button.h"

#include "game/depths.h"
#include "game/sound.h"

constexpr double bounce_growth = 0.05;
constexpr int half_a_bounce = 3;  // frames

MenuButton::MenuButton(const Sprite& picture, const ByLayout<Point>& places, const Sound* tap_sound)
    : places(places), tap_sound_(tap_sound) {
    sprite = &picture;
    depth = depths::screen_button;
}

void MenuButton::tapped() {
    if (growth_ == 0 && !alarm_left(bounce) && !under_dialog() && takes_taps())
        set_alarm(bounce, 1);
}

void MenuButton::alarm(int which) {
    switch (which) {
    case bounce:
        if (tap_sound_) play_unless_playing(*world, *tap_sound_);
        growth_ = -bounce_growth;
        set_alarm(turn, half_a_bounce);
        break;
    case turn:
        growth_ = bounce_growth;
        set_alarm(finish, half_a_bounce);
        break;
    case finish:
        growth_ = 0;
        if (!under_dialog()) act();
        break;
    }
}

void MenuButton::step() { xscale = yscale += growth_; }

void MenuButton::before_draw() {
    const Layout layout = layout_of(*world);
    if (growth_ == 0) xscale = yscale = rest_scale[layout];
    x = world->view().x + places[layout].x;
    y = world->view().y + places[layout].y;
}
