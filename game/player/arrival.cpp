// How she enters a room, and leaves it.
#include "engine/services.h"
#include "game/hud/banners.h"
#include "game/level/doors/obj_warpanywhere.h"
#include "game/level/effects/effects.h"
#include "game/level/effects/popups.h"
#include "game/level/room_files/traits.h"
#include "game/level/rooms/obj_zonezoom.h"
#include "game/level/rooms/travel.h"
#include "game/player/achievements.h"
#include "game/player/bear.h"
#include "game/player/obj_player.h"
#include "game/player/progress.h"
#include "game/sound.h"
#include "game/state/saves.h"
#include "sprites/hero.h"

constexpr double max_damage_multiplier = 1.4;  // except with a ham sandwich
constexpr double bear_lift = 8;                // Wren's feet reach lower than Vodo's
constexpr int arrival = 10;                    // frames
constexpr Point out_of_sight{64, -64};

static bool shows_video_ad(RoomNumber room) {
    constexpr RoomNumber without_ads[] = {rm_start,  rm_town,   rm_level1,
                                          rm_level2, rm_ending, rm_endingregular};
    return !is_boss_room(room) && !std::ranges::count(without_ads, room);
}

static const OnCollision<&obj_player::enter> enters_doors;

void obj_player::enter(obj_warpanywhere& door) {
    if (door.shut || is_out_of_play()) return;
    const RoomNumber from = here(*world),
                     to = from == rm_survival3 ? rm_start : static_cast<RoomNumber>(door.warproom);
    const Interlude* interlude = interlude_due(from, to);
    if (!go_to_room(*world, interlude ? interlude->first : to)) return;
    if (interlude) state.warpfrommap = 1;  // the door only knows its landing in the next level
    create<FadeIn>(x, y);
    came_by_door_ = true;
    state.lastroom = door.lastroom;
    state.nextroom = door.nextroom;
    state.allowtransition = door.allowtransition;
    x = door.warpx;
    y = door.warpy;
}

void obj_player::room_started() {
    const RoomNumber room = here(*world);
    if (shows_video_ad(room)) adverts->show_video(advert_zone);
    if (state.hamdamage != 1)
        state.damagemultiplier = std::min(state.damagemultiplier, max_damage_multiplier);
    state.firing = state.rebuff = 0;
    held = false;
    update_bear_mode();
    if (state.warpfrommap == 1) {
        x = state.startx;
        y = state.starty;
        state.warpfrommap = 0;
        facing = x < world->room.size.x / 2 ? right : left;
        running_ = false;  // or the door behind her would take her for running away from it
    }
    if (is_ending(room)) {
        x = out_of_sight.x;
        y = out_of_sight.y;
    }

    world->particles.owner = id;
    camera_.snap_to(*this);
    for (View& view : world->views) view.follows = id;
    if (state.showtorch == 1) {
        state.showtorch = 0;
        create<obj_lampused>(x, y);
        play(*world, snd_lamp);
    }
    // The expansion's second room counts as new until she has been in the third.
    const double* visited_before = visited_flag(room == rm_expansion2 ? rm_expansion3 : room);
    const std::optional<Point>& first_view = traits_of(room).first_view;
    const bool first_look = first_view && visited_before && *visited_before == 0;
    if (first_look) create<obj_zonezoom>(first_view->x, first_view->y);
    const bool names_zone = first_look || (name_of_zone(room) && state.allowtransition == 1);
    if (const std::string ribbon = ribbon_text(*world);
        !ribbon.empty() && !names_zone && !first<obj_meanwhile>())
        create<obj_meanwhile>(x, y).text = ribbon;
    if (came_by_door_ && !names_zone && shows_its_name(*world)) create<obj_roomname>(x, y);
    came_by_door_ = false;
    post_scores();

    if (room != rm_ending) state.roomstart = 1;
    set_alarm(level_banner, 1);
    set_alarm(progress_save, 2);
    set_alarm(arrival_end, arrival);
}

void obj_player::update_bear_mode() {
    const RoomNumber room = here(*world);
    auto borders = [room](const Interlude& it) { return it.after == room || it.before == room; };
    if (std::ranges::any_of(interludes, borders))
        leave_bear_mode();
    else if (!std::ranges::count(bear_chapter, room))  // the rooms of Vodo's chapter let her stay
        state.beramode = traits_of(room).bear;
    if (room == bear_chapter_room && state.beramode == 1)
        create<obj_stunnedwren>(waiting_wren_spawn.x, waiting_wren_spawn.y);
}

void obj_player::leave_bear_mode() {
    state.beramode = 0;
    mask = &spr_player;
    y -= bear_lift;
}

void obj_player::room_ended() {
    const RoomNumber room = here(*world);
    if (room == rm_dadoza || is_bonus(room)) world->sounds.stop(mus_storemusic);
    world->sounds.stop(snd_beep);  // the fuse of a red slime that stays behind
    enable_controls();
    save_all();
    post_achievements();
}
