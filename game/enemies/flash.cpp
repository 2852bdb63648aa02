#include "game/enemies/flash.h"

// px² of pictures: a thirtieth of the screen, and a quarter.
constexpr double large = 4000, huge = 28000;
constexpr double pale = 0.1;  // of white: too little to count as a flash
constexpr int cooldown = 30;  // frames: leaves room for a blast or a fade in the same second

namespace {
// What was hit in this frame: many small figures are as bright as a large one.
thread_local int frame = 0;
thread_local double area = 0;
thread_local int last_large = -cooldown;  // the frame: for all figures together
}  // namespace

void Flash::update(const Instance& who, bool hit) {
    light_ = Light::none;
    if (!hit) return;
    const int now = who.world->now;
    if (frame != now) frame = now, area = 0;
    area += who.sprite->size.x * who.sprite->size.y;
    if (area >= large) {
        if (now > last_large && now - last_large < cooldown) {
            if (area < huge) light_ = Light::pale;
            return;
        }
        last_large = now;
    }
    light_ = Light::full;
}

void Flash::draw(const Instance& who) const {
    if (light_ == Light::full) return who.draw_silhouette(white);
    who.draw_self();
    if (light_ == Light::none) return;
    Look light = who.look();
    light.silhouette = true;
    light.tint = white;
    light.alpha *= pale;
    who.draw_sprite(*who.sprite, who.frame, {who.x, who.y}, light);
}
