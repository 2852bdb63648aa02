#include "game/hud/touch_buttons.h"
#include "game/level/doors/obj_warpanywhere.h"
#include "game/level/effects/effects.h"
#include "game/level/rooms/obj_zonezoom.h"
#include "game/level/scenery/solids.h"
#include "game/player/moves.h"
#include "game/player/obj_player.h"
#include "game/sound.h"

constexpr double hard_landing = 8;  // px a frame
constexpr int landing_length = 10;  // frames

void obj_player::handle_input() {
    hsp = 0;
    running_ = false;
    if (world->input.anything_pressed()) remove_all<obj_zonezoom>();
    if (!has_controls()) return end_dodge();
    if (held) {  // only the sword gets her out of a web
        each<obj_swordbutton>([this](TouchButton& it) { it.act(*this); });
        return end_dodge();
    }
    each<TouchButton>([this](TouchButton& it) {
        if (it.is_shown()) it.act(*this);
    });
    if (!grounded) rolling = dashing = 0;
    state.rebuff = rolling || dashing;
    if (rolling) {
        --rolling;
        hsp = rolling_speed * dodge_side_;
    }
    if (dashing) {
        --dashing;
        hsp = dashing_speed * dodge_side_;
    }
    running_ = hsp != 0;
    if (running_) facing = hsp < 0 ? left : right;
}

void obj_player::disable_controls() {
    has_controls_ = held = running_ = false;
    hsp = 0;
    end_dodge();
    set_alarm(shot, 0);
    set_alarm(attack, 0);
}

void obj_player::end_dodge() { state.rebuff = rolling = dashing = 0; }

// If both buttons are held, the newer one wins: it has turned her already.
void obj_player::walk(int side) {
    if (hsp == 0 || facing == side) hsp = walking_speed * side;
}

bool obj_player::can_dodge() const {
    return state.dashbought == 1 && state.beramode != 1 && grounded && !rolling && !dashing &&
           !is_knocked_back();
}

void obj_player::roll(int side) {
    if (!can_dodge()) return;
    rolling = roll_length;
    dodge_side_ = side;
    play(*world, snd_roll);
}

void obj_player::dash(int side) {
    if (!can_dodge()) return;
    dashing = dash_length;
    dodge_side_ = side;
    play(*world, snd_roll);
}

bool obj_player::jump() {
    if (grounded || coyote_timer > 0) {
        vsp = -ground_jump;
        grounded = false;
        coyote_timer = 0;
    } else if (djump) {
        vsp = -double_jump;
        djump = false;
        create<obj_doublejmp>(x, y);
    } else if (tjump && state.tjumpactive == 1) {
        vsp = -triple_jump;
        tjump = false;
        create<obj_doublejmp>(x, y);
    } else {
        return false;
    }
    play(*world, snd_jump);
    return true;
}

void obj_player::apply_knockback() {
    if (state.roomstart == 1 || held || !has_controls_) return;
    if (knocked_left && !touching<Solid>(hsp, 0)) hsp = -knockback_speed;
    if (knocked_right && !touching<Solid>(hsp, 0)) hsp = knockback_speed;
    // No hit pushes her out through a door.
    if (is_knocked_back() && touching<obj_warpanywhere>(hsp, 0)) hsp = 0;
}

void obj_player::stop_at_walls() {
    if (hsp != 0 && touching<HeroBlocker>(hsp, 0)) hsp = 0;
}

double obj_player::ride_on_block() {
    const auto* block = touching<obj_movingplat>(0, 1);
    if (!block) return 0;
    hsp += block->next_move();
    stop_at_walls();
    return block->next_move();
}

void obj_player::land_or_fall(double ridden) {
    const Box body = box();
    double dy = vsp;  // until something stops her
    bool stopped = false, landed = false;
    auto stop_after = [&](double distance, bool on_floor) {
        if (stopped && std::abs(distance) >= std::abs(dy)) return;
        dy = distance;
        stopped = true;
        landed = on_floor;
    };
    y += vsp;
    each_touching<Solid>([&](const Solid& solid) {
        const Box piece = solid.box();
        if (vsp > 0 && piece.top >= body.bottom - tolerance)
            stop_after(piece.top - body.bottom, true);
        else if (solid.type != Solid::block)
            return;  // planks and stuck spikes hold her only if she falls onto them
        else if (vsp < 0 && piece.bottom <= body.top + tolerance)
            stop_after(piece.bottom - body.top, false);
        else
            stop_after(0, piece.top > body.top);  // she is inside it already
    });
    // A block moves only after she does: on its very edge she is ahead of it for a moment.
    if (const auto* block = touching<obj_movingplat>(-ridden, 0);
        block && vsp > 0 && block->box().top >= body.bottom - tolerance)
        stop_after(block->box().top - body.bottom, true);
    y -= vsp;

    // Shallow water catches her before its bottom does, however fast she falls.
    if (landed && !touching<obj_waterfill>() && touching<obj_waterfill>(0, dy)) {
        vsp = dy;
        return;
    }
    grounded = landed;
    coyote_timer = landed ? coyote_frames + 1 : std::max(0, coyote_timer - 1);
    if (!stopped) return;
    y += dy;
    if (landed && vsp >= hard_landing) {
        raise_dust(*world, {x, box().bottom});
        landing_ = landing_length;
    }
    vsp = 0;
    if (landed) djump = tjump = true;
}

void obj_player::land_on_water() {
    if (!touching<obj_waterfill>(0, vsp)) return;
    const int dy = (vsp > 0) - (vsp < 0);
    while (dy != 0 && !touching<obj_waterfill>(0, dy)) y += dy;
    vsp = 0;
    grounded = djump = tjump = true;
}

void obj_player::fall() {
    y += vsp;
    vsp = held ? 0 : vsp + hero_gravity;
    x = std::clamp(x, 1.0, world->room.size.x - 1);
}
