#include "game/level/rooms/obj_zonezoom.h"

#include "game/hud/banners.h"
#include "game/player/obj_player.h"
#include "game/state/state.h"

#include <algorithm>

constexpr int looking = 40, gliding = 110;  // frames

void obj_zonezoom::created() {
    for (View& it : world->views) it.follows = 0;
    look(0);
    if (state.allowtransition != 1)  // else her door brings the banner
        create<obj_leveltransition>(0, 0).sprite = name_of_zone(here(*world));
}

void obj_zonezoom::step() {
    if (++age_ > looking + gliding) return remove();
    const double part = std::max(0, age_ - looking) / double(gliding);
    look(part * part * (3 - 2 * part));
}

void obj_zonezoom::removed() {
    auto* hero = first<obj_player>();
    if (!hero) return;
    for (View& it : world->views) {
        it.follows = hero->id;
        hero->lead(it, true);
    }
}

void obj_zonezoom::look(double part) {
    auto* hero = first<obj_player>();
    if (!hero) return;
    for (View& it : world->views) {
        View there = it, home = it;
        there.jump_to({x, y}, world->room.size);
        hero->lead(home, true);
        it.x = there.x + (home.x - there.x) * part;
        it.y = there.y + (home.y - there.y) * part;
    }
}

std::optional<Point> prospect_of(RoomNumber room) {
    constexpr struct {
        RoomNumber room;
        Point at;
    } prospects[] = {
        {rm_level1, {1856, 416}},     {rm_level1plus, {1856, 424}},  {rm_level6, {1792, 480}},
        {rm_level20, {1632, 896}},    {rm_level37, {1536, 480}},     {rm_level58, {2316, 384}},
        {rm_level71, {1920, 416}},    {rm_level85, {1120, 640}},     {rm_level99, {928, 544}},
        {rm_expansion2, {2336, 316}}, {rm_expansion16, {2112, 256}},
    };
    for (const auto& it : prospects)
        if (it.room == room) return it.at;
    for (const auto& it : prospects)
        if (it.room == regular_twin(room)) return it.at;
    return {};
}
