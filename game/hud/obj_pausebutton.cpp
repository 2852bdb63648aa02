#include "game/hud/obj_pausebutton.h"

#include "game/depths.h"
#include "game/menus/pause/obj_firstpause.h"
#include "game/player/obj_youhavedied1.h"
#include "game/story/obj_storyscene.h"
#include "sprites/hud.h"

constexpr Point from_corner{24, 24};  // the upper right one

obj_pausebutton::obj_pausebutton() {
    sprite = &spr_pausebutton;
    depth = depths::button;
}

// A scene or a defeat covers it and takes every tap.
void obj_pausebutton::tapped() {
    if (!first<AnyOf<obj_storyscene, obj_youhavedied1>>()) create<obj_firstpause>(x, y);
}

void obj_pausebutton::key_pressed(Key key) {
    if (key == Key::escape) tapped();
}

void obj_pausebutton::before_draw() {
    const View& view = world->view();
    x = view.x + view.size.x - from_corner.x + world->sides.right;
    y = view.y + from_corner.y;
    frame = world->input.touching(box()) != nullptr;
}
