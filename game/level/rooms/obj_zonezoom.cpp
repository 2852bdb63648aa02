#include "game/level/rooms/obj_zonezoom.h"

#include "game/hud/banners.h"
#include "game/player/obj_player.h"
#include "game/state/state.h"

#include <algorithm>

constexpr int looking = 40, gliding = 110;  // frames

void obj_zonezoom::created() {
    for (View& it : world->views) it.follows = 0;
    glide_to(0);
    if (state.allowtransition != 1)  // otherwise the door she came through shows the name
        create<obj_leveltransition>(0, 0).sprite = name_of_zone(here(*world));
}

void obj_zonezoom::step() {
    if (++age_ > looking + gliding) return remove();
    const double progress = std::max(0, age_ - looking) / double(gliding);
    glide_to(progress * progress * (3 - 2 * progress));
}

void obj_zonezoom::removed() {
    auto* hero = first<obj_player>();
    if (!hero) return;
    for (View& it : world->views) {
        it.follows = hero->id;
        hero->place_view(it, true);
    }
}

void obj_zonezoom::glide_to(double part) {
    auto* hero = first<obj_player>();
    if (!hero) return;
    for (View& view : world->views) {
        View there = view, home = view;
        there.jump_to({x, y}, world->room.size);
        hero->place_view(home, true);
        view.x = there.x + (home.x - there.x) * part;
        view.y = there.y + (home.y - there.y) * part;
    }
}
