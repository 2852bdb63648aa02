#include "game/player/bear.h"

#include "game/depths.h"
#include "game/layout.h"
#include "game/player/obj_player.h"
#include "game/player/progress.h"
#include "game/state/state.h"
#include "game/story/obj_storyscene.h"
#include "game/story/talks.h"
#include "sprites/effects.h"
#include "sprites/hero.h"

constexpr int bear_after = 1, wren_after = 3, pan_after = 60;  // frames
constexpr Point pan_speed{-2, 3};
constexpr ByLayout<Point> pan_end{{{0, 992}, {0, 992}, {0, 900}, {0, 984}}};
constexpr double sparks_below = 16;

static constexpr Sprite lying{"lying", "", 1, {48, 20}, {34, -12}, {-34, 12, 14, 32}};

const Interlude* interlude_due(RoomNumber from, RoomNumber to) {
    for (const Interlude& it : interludes)
        if (it.after == from && it.before == to && *visited_flag(to) == 0) return &it;
    return nullptr;
}

enum : int { place_bear = 0, pan = 1, place_wren = 2 };

void obj_beratransition::created() {
    state.beramode = 1;
    wake_everything();  // the view passes over ground that is far from both of them
    set_alarm(place_bear, bear_after);
    set_alarm(place_wren, wren_after);
    set_alarm(pan, pan_after);
}

void obj_beratransition::alarm(int which) {
    switch (which) {
    case place_bear:
        for (View& it : world->views) it.follows = 0;
        if (auto* bear = first<obj_player>()) bear->x = bear_spawn.x, bear->y = bear_spawn.y;
        break;
    case place_wren: create<obj_stunnedwren>(fallen_wren_spawn.x, fallen_wren_spawn.y); break;
    case pan: moving = true; break;
    }
}

void obj_beratransition::step() {
    const auto* bear = first<obj_player>();
    if (!moving || !bear) return;
    View& view = world->view();
    const Point end = pan_end[layout_of(*world)];
    if (view.x >= end.x) view.x += pan_speed.x;
    if (view.y <= end.y) view.y += pan_speed.y;
    if (view.x > end.x || view.y < end.y) return;
    for (View& it : world->views) it.follows = bear->id;
    remove();
}

static const OnCollision<&obj_stunnedwren::wake_up> wakes_up;

obj_stunnedwren::obj_stunnedwren() {
    sprite = &spr_stunnedwren;
    mask = &lying;
    depth = depths::character;
}

void obj_stunnedwren::wake_up(obj_player& hero) {
    if (hero.is_out_of_play()) return;
    hero.leave_bear_mode();
    if (!scene_seen(waking_scene)) open_scene(*world, waking_scene);
    remove();
}

void obj_stunnedwren::draw() const {
    draw_self();
    draw_sprite(spr_modshock, world->now, {x, y + sparks_below});
}
