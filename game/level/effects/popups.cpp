#include "game/level/effects/popups.h"

#include "fonts.h"
#include "game/colours.h"
#include "game/depths.h"
#include "game/drawing.h"
#include "sprites/effects.h"
#include "sprites/hud.h"

constexpr double fade = 0.04;                  // a frame
constexpr double text_above = 20, margin = 4;  // to the screen's edge
constexpr double number_size = 0.75, number_above = 14, below_hud = 22;

Popup::Popup(double speed) : speed_(speed) {
    depth = depths::message;
    animation_speed = 0;
}

void Popup::created() { launch(world->random.real(60, 120), speed_); }

void Popup::step() {
    alpha -= fade;
    if (alpha < -tolerance) remove();
}

void Popup::draw_words(const Font& font, const char* words, const Look& look) const {
    const double last = world->screen_box().right - margin - font.width(words);
    const double top = std::max(y - text_above, world->view().y + below_hud);
    draw_text(font, words, {std::min(x, last), top}, look);
}

obj_damage::obj_damage() : Popup(4) { tint = red; }

// Two significant figures are enough at a glance.
void obj_damage::draw() const {
    char text[16];
    std::snprintf(text, sizeof text, damage < 10 ? "%.2g" : "%.0f", damage);
    const double top = std::max(y - lift - number_above, world->view().y + below_hud);
    draw_text(font2, text, {x, top}, {.xscale = number_size, .yscale = number_size, .tint = tint});
}

obj_damage2::obj_damage2() { tint = white; }
void obj_damage2::created() { vspeed = -4; }

obj_dodged::obj_dodged() : Popup(4) {}
void obj_dodged::draw() const { draw_words(font2, "Dodged!"); }

obj_parry::obj_parry() : Popup(4) {}
void obj_parry::draw() const { draw_words(font2, "Parry!"); }

obj_heartregen::obj_heartregen() : Popup(2) {
    sprite = &spr_health;
    xscale = yscale = 0.5;
}

obj_entregen::obj_entregen() : Popup(4) {
    sprite = &spr_enthealth;
    xscale = yscale = 0.5;
}

obj_lampused::obj_lampused() : Popup(1) { sprite = &spr_lamp; }
