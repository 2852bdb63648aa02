#include "game/hud/obj_UI.h"

#include "fonts.h"
#include "game/colours.h"
#include "game/depths.h"
#include "game/drawing.h"
#include "game/hud/heart_row.h"
#include "game/hud/obj_pausebutton.h"
#include "game/hud/touch_buttons.h"
#include "game/layout.h"
#include "game/level/pickups/collectibles.h"
#include "game/level/rooms/rooms.h"
#include "game/menus/inventory/meals.h"
#include "game/player/levelling.h"
#include "game/player/obj_player.h"
#include "game/sound.h"
#include "game/state/limits.h"
#include "game/weapons/charge_shot.h"
#include "sprites/hud.h"

#include <string>

static const Named<obj_UI> named;

enum : int { levels = 0, blink = 4, refresh = 5, beep_cooldown_end = 6 };

constexpr int blink_frames = 5, beep_cooldown = 120;
constexpr int first_levels = 5, levels_frames = 15, first_refresh = 90, refresh_frames = 60;
constexpr double min_health_with_new_heart = 5;

namespace {

// Measured from corner(), below.
struct Places {
    const Sprite& frame;
    Point frame_at;
    double frame_scale;
    Point face, coin, coin_count, lamp;
    double lamp_scale;
    Box emergency_meter, experience;
    double first_heart, heart_step, heart_y, heart_scale;
    Point chicken_leg;
    double chicken_leg_scale;
};

// clang-format off
const ByLayout<Places> places{{
//   frame                   face      coin       its count   lamp             emergency meter          experience
    {spr_ui0, {-1, 0}, 0.4, {14, 12}, {203, 11}, {209, 1},   {264, 10}, 0.5, {27.5, 3, 194.5, 18.5}, {3, 22, 24, 24},
//   hearts          chicken leg
     36, 15, 12, 1,   {37, 10}, 0.5},
    {spr_ui1, {0, 0},  0.4, {13, 12}, {166, 12}, {172, 2},   {227, 11}, 0.5, {26.5, 3, 157, 18},     {2, 22, 23, 24},
     32, 12, 12, 0.8, {32, 11}, 0.5},
    {spr_ui3, {0, 0},  0.5, {16, 13}, {215, 16}, {220, 6},   {274, 14}, 0.8, {32, 7, 197, 22},       {4, 23, 27, 25},
     40, 15, 16, 1,   {40, 14}, 0.6},
    {spr_ui6, {0, 0},  0.4, {13, 12}, {215, 11}, {220, 1.5}, {280, 10}, 0.6, {28.5, 3, 193.5, 18.5}, {3, 22, 24, 24},
     36, 15, 12, 1,   {37, 10}, 0.6},
}};
// clang-format on

// A wide screen has room for it beside the view.
Point corner(const World& world) { return {world.view().x - world.sides.left, world.view().y}; }

}  // namespace

obj_UI::obj_UI() { depth = depths::hud; }

void obj_UI::created() {
    beep_on_cooldown_ = state.health <= one_heart;
    refresh_weapons();
    set_alarm(levels, first_levels);
    set_alarm(refresh, first_refresh);
    set_alarm(blink, blink_frames);
    create<obj_shootbutton>(x, y);
    create<obj_jumpbutton>(x, y);
    create<obj_swordbutton>(x, y);
    create<obj_leftbutton>(x, y);
    create<obj_rightbutton>(x, y);
    create<obj_pausebutton>(x, y);
}

void obj_UI::alarm(int which) {
    switch (which) {
    case levels:
        set_alarm(levels, levels_frames);
        gain_levels(*this);
        enter_bonus_room(*this);
        break;
    case refresh:
        refresh_weapons();
        set_alarm(refresh, refresh_frames);
        break;
    case blink:
        last_heart_white_ = !last_heart_white_;
        set_alarm(blink, blink_frames);
        break;
    case beep_cooldown_end: beep_on_cooldown_ = false; break;
    }
}

void obj_UI::step() {
    update_ham_buff();
    gather_charge();
    emergency_button_.charge();
    beep_at_last_heart();
    if (!first<obj_coinadd>()) state.coinpickup = 0;
}

void obj_UI::beep_at_last_heart() {
    if (state.health != one_heart || state.chickenlegactive == 1 || beep_on_cooldown_) return;
    if (state.emergencybuttonbought == 1 && emergency_button_.was_recently_armed()) return;
    if (state.soundmute == 1 || world->sounds.playing(snd_lowhealth)) return;
    play(*world, snd_lowhealth);
    beep_on_cooldown_ = true;
    set_alarm(beep_cooldown_end, beep_cooldown);
}

void obj_UI::before_draw() {
    x = corner(*world).x;
    y = corner(*world).y;
    emergency_button_.help_if_needed(*this);
}

void obj_UI::draw() const {
    const Places& at = places[layout_of(*world)];
    auto here = [&](Point place) { return Point{x + place.x, y + place.y}; };
    auto bar = [&](const Box& box, double percent, const BarColours& colours) {
        draw_bar(here({box.left, box.top}), here({box.right, box.bottom}), percent, colours);
    };

    draw_sprite(at.frame, 0, here(at.frame_at), sized(at.frame_scale));
    draw_sprite(spr_wrenface, 0, here(at.face));
    draw_sprite(spr_coin, 0, here(at.coin));
    draw_text(font2, std::to_string(static_cast<long>(state.score)), here(at.coin_count));
    if (state.torchactive == 1) draw_sprite(spr_lamp, 0, here(at.lamp), sized(at.lamp_scale));
    draw_emergency_meter();
    bar(at.experience, state.level < max_level ? state.experience / state.xptolevelup * 100 : 100,
        {grey, green, yellow});
    if (first<obj_player>()) draw_hearts();
    if (state.chickenlegactive == 1)
        draw_sprite(spr_chickenleg, 0, here(at.chicken_leg), sized(at.chicken_leg_scale));
}

void obj_UI::draw_emergency_meter() const {
    const Places& at = places[layout_of(*world)];
    const Box meter = at.emergency_meter.moved(x, y);
    if (state.emergencybuttonbought == 1) {
        draw_box(meter, black, 0.5);
        const double width = (meter.right - meter.left) * emergency_button_.charge_fraction();
        draw_box({meter.left, meter.top, meter.left + width, meter.bottom}, blue, 0.5);
    }
    if (!emergency_button_.is_ready()) return;
    draw_box(meter, white, emergency_button_.flash_alpha());
    draw_sprite(spr_emergencyicon, 0, {x + at.face.x, y + at.face.y});
}

void obj_UI::draw_hearts() const {
    const Places& at = places[layout_of(*world)];
    const int on_their_way =
        state.health >= min_health_with_new_heart && first<obj_heartUI>() ? 1 : 0;
    const int hearts = static_cast<int>(state.health) - 1 - on_their_way;
    Look look = sized(at.heart_scale);
    look.silhouette = hearts == 1 && last_heart_white_;
    draw_heart_row(*this, hearts, {x + at.first_heart, y + at.heart_y}, at.heart_step, look);
}

constexpr int sum_shown_for = 60;
constexpr double below_the_count = 14;

obj_coinadd::obj_coinadd() { depth = depths::hud - 1; }

void obj_coinadd::created() { set_alarm(0, sum_shown_for); }

void obj_coinadd::alarm(int) { remove(); }

// Several at once would show the same sum; the latest is enough.
void obj_coinadd::draw() const {
    const Point from = corner(*world), count = places[layout_of(*world)].coin_count;
    const int left = alarm_left(0);
    bool latest = true;
    each<obj_coinadd>([&](const obj_coinadd& it) { latest = latest && it.id <= id; });
    const bool gained = state.coinpickup > 0;
    if (latest)
        draw_text(font2, (gained ? "+" : "") + std::to_string(static_cast<long>(state.coinpickup)),
                  {from.x + count.x, from.y + count.y + below_the_count},
                  {.xscale = 0.8,
                   .yscale = 0.8,
                   .alpha = std::min(1.0, left / 15.0),
                   .tint = gained ? yellow : red});
}

constexpr int heart_flight = 50;           // frames
constexpr double winged_heart_width = 38;  // px

obj_heartUI::obj_heartUI() {
    sprite = &spr_heartui;
    depth = depths::hud - 1;
}

void obj_heartUI::created() { set_alarm(0, heart_flight); }

void obj_heartUI::alarm(int) { remove(); }

// The heart shrinks to the size of the others, slowly at first.
void obj_heartUI::draw() const {
    const Places& at = places[layout_of(*world)];
    const int slot = std::max(0, static_cast<int>(state.health) - 2) % heart_slots;
    const double flown = 1 - alarm_left(0) / static_cast<double>(heart_flight),
                 eased = flown * flown;
    const Point from = corner(*world),
                end{from.x + at.first_heart + slot * at.heart_step, from.y + at.heart_y};
    const double size = 1 - eased * (1 - at.heart_scale * spr_health.size.x / winged_heart_width);
    const double start = x - world->sideways_shift();
    draw_sprite(spr_heartui, frame, {start + (end.x - start) * eased, y + (end.y - y) * eased},
                sized(size));
}
