#include "game/enemies/flash.h"

constexpr double large = 4000;  // px² of a picture, a thirtieth of the screen
constexpr double pale = 0.25;

void Flash::draw(const Instance& who) {
    const Point size = who.sprite->size;
    if (size.x * size.y < large || who.world->now - last_ >= apart) {
        last_ = who.world->now;
        return who.draw_silhouette(white);
    }
    who.draw_self();
    Look light = who.look();
    light.flat = true;
    light.tint = white;
    light.alpha *= pale;
    who.draw_sprite(*who.sprite, who.frame, {who.x, who.y}, light);
}
