#include "game/player/obj_player.h"

#include "game/colours.h"
#include "game/depths.h"
#include "game/hud/banners.h"
#include "game/hud/save_problem.h"
#include "game/hud/touch_buttons.h"
#include "game/level/pickups/pickups.h"
#include "game/level/scenery/liquids.h"
#include "game/player/achievements.h"
#include "game/player/moves.h"
#include "game/player/obj_youhavedied1.h"
#include "game/player/progress.h"
#include "game/state/limits.h"
#include "game/state/weapons.h"
#include "game/story/obj_storyscene.h"
#include "game/weapons/firing.h"
#include "game/weapons/obj_berahitbox.h"
#include "game/weapons/obj_sword.h"
#include "game/weapons/shots/obj_energywave.h"
#include "sprites/hero.h"
#include "sprites/weapons.h"

static const Named<obj_player> named;
static const OnCollision<&obj_player::take> takes_pickups;

constexpr double web_below = 16;
constexpr double wave_behind = 15, wave_below = 7;
constexpr double soles = 32;  // px below her origin
constexpr double fast_leap = 14, leap_stretch = 0.005,
                 landing_squash = 0.009;           // of her height per px a frame
constexpr double turning = 0.55, narrowest = 0.6;  // a frame, and of her width
constexpr int firing_cycle = 10, swing_length = 9, play_time_tick = 30, first_regeneration = 300;

obj_player::obj_player() {
    sprite = mask = &spr_player;
    depth = depths::hero;
    persistent = true;
}

void obj_player::created() {
    state.health = starting_health;
    state.swing = 1;
    state.camefromdeath = state.rebuff = state.roomstart = state.coinpickup = 0;
    state.confirmitem = state.confirmeat = state.confirmslot = 0;
    state.gemsfromhouse = 0;
    if (here(*world) == rm_start) equip_weapon(pistol);
    set_alarm(play_time, play_time_tick);
    set_alarm(regeneration, first_regeneration);
}

void obj_player::alarm(int which) {
    switch (which) {
    case shot:
        if (state.beramode != 1 && !touching<obj_watersurface>()) fire_weapon(*this);
        break;
    case attack: swing(); break;
    case sword_ready: state.swing = 1; break;
    case shot_end:
        state.firing = 0;
        throwingboomerang = false;
        break;
    case knockback_end: knocked_left = knocked_right = false; break;
    case respawn_end: just_respawned = false; break;
    case arrival_end: state.roomstart = 0; break;
    case throw_end: throwing = nullptr; break;
    case progress_save:
        if (regular_twin(here(*world)) == rm_finalboss3) {
            remove_all<obj_shootbutton>();
            remove_all<obj_jumpbutton>();
        }
        record_progress(here(*world));
        post_all_zones();
        break;
    case level_banner:
        if (const Sprite* name = name_of_zone(here(*world)); name && state.allowtransition == 1)
            create<obj_leveltransition>(0, 0).sprite = name;
        break;
    case play_time:
        ++state.timeplayed;
        set_alarm(play_time, play_time_tick);
        break;
    case regeneration: regenerate(); break;
    }
}

// For developers: riches, and a level for whatever is in her hands.
void obj_player::key_pressed(Key key) {
    if (!developer || key != Key::up) return;
    for (const WeaponState& it : weapons)
        if (it.equipped == 1) it.xp += it.xptolevelup;
    state.health += 5;
    state.experience += 5000;
    state.score += 50'000'000;
}

void obj_player::step() {
    show_save_problem(*this);
    finish_respawn();
    mask = state.beramode == 1 ? &spr_beraidle : &spr_player;
    if (here(*world) != rm_start && !is_ending(here(*world))) {
        handle_input();
        if (!awake()) return;  // the weapon grid has opened and paused the game
        apply_knockback();
        stop_at_walls();
        const double ridden = ride_on_block();
        x += hsp;
        land_or_fall(ridden);
        land_on_water();
        fall();
        touch_enemies();
        update_health();
        touch_hazards();
        fireassault = (fireassault + 1) % firing_cycle;
    }
    camera_.follow(*this);
}

void obj_player::take(Pickup& pickup) {
    if (is_out_of_play() || !pickup.can_be_taken()) return;
    // Otherwise a find's card would be left behind, and the music never resume.
    if (world->is_changing_room()) return;
    pickup.collect();
    pickup.remove();
}

void obj_player::swing() {
    if (state.beramode == 1) {
        create<obj_berahitbox>(x, y);  // as often as she likes
    } else {
        if (state.swing != 1) return;
        state.swing = 0;
        create<obj_sword>(x, y);
        if (state.energywavebought == 1)
            create<obj_energywave>(x - wave_behind * facing, y + wave_below);
    }
    frame = 0;
    set_alarm(sword_ready, swing_length);
}

const Sprite& obj_player::pose() const {
    const bool bear = state.beramode == 1;
    if (first<obj_youhavedied1>()) return bear ? spr_berahurt : spr_stunnedwren;
    if (first<obj_storyscene>()) return bear ? spr_beraidle : spr_player;
    if (held) return spr_playerhit;
    if (alarm_left(attack) || alarm_left(sword_ready))
        return bear ? spr_beraattack : spr_playerslash;
    if ((is_knocked_back() || alarm_left(hurt_pose_end)) && state.roomstart != 1)
        return bear ? spr_berahurt : spr_playerhit;
    if (vsp < 0 || vsp >= 2) return bear ? spr_berajump : vsp < 0 ? spr_playerjump : spr_playerfall;
    if (throwingboomerang) return spr_playerslash;
    if (throwing) return *throwing;
    if (rolling) return spr_playerroll;
    if (dashing) return spr_playerdash;
    if (state.waterwingsunlocked == 1 && touching<obj_watersurface>(0, 1)) return spr_playerswim;
    if (running_) return bear ? spr_berarun : spr_playerrun;
    if (landing_ && !bear) return spr_playerland;
    return bear ? spr_beraidle : spr_player;
}

// A leap stretches her, a landing squashes her, and she turns within a few frames.
void obj_player::squash_and_stretch() {
    landing_ = std::max(0, landing_ - 1);
    const double leap = std::min(std::abs(vsp), fast_leap) * leap_stretch;
    stretched_ += ((grounded ? -landing_ * landing_squash : leap) - stretched_) / 2;
    turned_ += (facing - turned_) * turning;
    if (sprite == &spr_playerjump) frame = std::clamp((vsp + ground_jump) / 4, 0.0, 3.0);
    if (sprite == &spr_playerfall) frame = vsp < 6 ? 0 : vsp < 10 ? 1 : 2 + world->now / 4 % 4;
    if (sprite == &spr_playerland) frame = 2 - landing_ / 4;
}

void obj_player::before_draw() {
    const Sprite* shown = &pose();
    if (sprite != shown) {
        sprite = shown;
        frame = 0;
    }
    squash_and_stretch();
    xscale = facing;
    alpha = just_respawned && world->now % 8 < 4 && !flashing ? 0.4 : 1;
    is_red_ = flashing > 0;
    if (is_red_) --flashing;
}

void obj_player::draw() const {
    Look body = look();
    body.xscale =
        std::copysign(std::max(narrowest, std::abs(turned_)), turned_) * (1 - stretched_ / 2);
    body.yscale = 1 + stretched_;
    if (is_red_) {
        body.silhouette = true;
        body.tint = red;
    }
    draw_sprite(*sprite, frame, {x, y - soles * stretched_}, body);
    if (held) draw_sprite(spr_webtrap, 0, {x, y + web_below});
}
