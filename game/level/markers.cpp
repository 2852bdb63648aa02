#include "game/level/markers.h"

#include "fonts.h"
#include "game/depths.h"
#include "sprites/hud.h"

constexpr double fade = 0.04;  // a frame
constexpr double text_above = 20;

Marker::Marker(double speed) : speed_(speed) {
    depth = depths::message;
    animation = 0;
}

void Marker::created() { launch(world->random.real(60, 120), speed_); }

void Marker::step() {
    alpha -= fade;
    if (alpha < -dust) remove();
}

obj_dodged::obj_dodged() : Marker(4) {}
void obj_dodged::draw() { draw_text(font2, "Dodged!", {x, y - text_above}); }

obj_heartregen::obj_heartregen() : Marker(2) {
    sprite = &spr_health;
    xscale = yscale = 0.5;
}

obj_lampused::obj_lampused() : Marker(1) { sprite = &spr_lamp; }
