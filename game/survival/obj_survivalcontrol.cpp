#include "game/survival/obj_survivalcontrol.h"

#include "fonts.h"
#include "game/depths.h"
#include "game/enemies/enemy.h"
#include "game/level/doors/arena_exit.h"
#include "game/level/pickups/finds.h"
#include "game/level/scenery/solids.h"
#include "game/player/achievements.h"
#include "game/player/obj_player.h"
#include "game/state/saves.h"
#include "game/survival/rewards.h"

#include <string>

namespace {

constexpr int before_first_wave = 90, between_waves = 91, before_reward = 90;  // frames
constexpr int banner_frames = 180, locked_frames = 30;
constexpr int first_refill = 10, refill_every = 5;  // waves
constexpr double astray = 200;                      // px outside the room
constexpr double deepest_in_floor = 16;
constexpr double banner_above = 50, banner_left = 20, refill_above = 70, refill_left = 28;
constexpr double margin = 4;  // between these words and the screen's edge
constexpr double below_hud = 26;
constexpr Point shaft_place{468, 192}, blade_gun_place{494, 512};

bool refills(int wave) {
    return wave >= first_refill && wave <= last_wave && wave % refill_every == 0;
}

struct obj_survivalcontrol2 : obj_survivalcontrol {
    obj_survivalcontrol2() : obj_survivalcontrol(round2) {}
};
struct obj_survivalcontrol3 : obj_survivalcontrol {
    obj_survivalcontrol3() : obj_survivalcontrol(round3) {}
};
const Named<obj_survivalcontrol, obj_survivalcontrol2, obj_survivalcontrol3> named;

}  // namespace

obj_survivalcontrol::obj_survivalcontrol(const Round& round) : round(round) {
    depth = depths::message - 1;  // over the damage numbers
}

void obj_survivalcontrol::created() {
    set_alarm(first_wave, before_first_wave);
    place_flares(1);
}

void obj_survivalcontrol::alarm(int which) {
    switch (which) {
    case first_wave:
        remove_all<obj_pickupflare>();
        wave = 1;
        spawn_due_ = shows_banner_ = true;
        set_alarm(banner_end, banner_frames);
        break;
    case banner_end: shows_banner_ = clear_locked_ = false; break;
    case cleared:
        save_all();
        set_alarm(next_wave, between_waves);
        set_alarm(unlock, between_waves + locked_frames);
        set_alarm(banner_end, between_waves + banner_frames);
        clear_locked_ = true;
        if (wave > 0 && wave < last_wave) place_flares(wave + 1);
        break;
    case unlock: wave_locked_ = false; break;
    case next_wave: advance(); break;
    case reward:
        create<obj_gemspawner>(round.fountain.x, round.fountain.y)
            .set_alarm(obj_gemspawner::run_dry, round.fountain_frames);
        ArenaExit{round.exit, round.next_room, round.landing}.open(*world);
        break;
    case blade_gun:
        create<obj_lightshaft>(shaft_place.x, shaft_place.y);
        spawn_blade_gun(*world, blade_gun_place);
        break;
    }
}

void obj_survivalcontrol::advance() {
    remove_all<obj_pickupflare>();
    if (wave > last_wave) return;
    if (!wave_locked_) {
        if (++wave > last_wave) return;
        shows_banner_ = wave_locked_ = true;
        refill_due_ = refills(wave);
    }
    spawn_due_ = true;
}

// The cheat key beats the wave.
void obj_survivalcontrol::key_pressed(Key key) {
    if (!developer || key != Key::cheat) return;
    remove_all<Enemy>();
    set_alarm(banner_end, 1);
    set_alarm(cleared, 1);
}

void obj_survivalcontrol::step() {
    if (std::exchange(refill_due_, false)) state.health = state.maxhp;
    if (std::exchange(spawn_due_, false)) return spawn();
    remove_strays();
    if (wave == 0 || wave > last_wave || first<Enemy>()) return;
    if (!clear_locked_) set_alarm(cleared, 1);
    if (wave == last_wave && !is_won_) finish();
}

void obj_survivalcontrol::place_flares(int coming_wave) {
    const auto moved = round.moved_flares.find(coming_wave);
    for (const Squad& squad : round.wave(coming_wave))
        for (Spot spot : squad.spots) {
            if (moved != round.moved_flares.end())
                for (const Spot& other : moved->second)
                    if (other.point == spot.point) spot = other;
            const Point at = round.place(spot);
            create<obj_pickupflare>(at.x, at.y);
        }
}

void obj_survivalcontrol::spawn() {
    for (const Squad& squad : round.wave(wave))
        for (const Spot& spot : squad.spots) {
            const Point at = round.place(spot);
            auto& enemy = static_cast<Enemy&>(world->create(kind_of(squad.foe), at.x, at.y));
            enemy.flashing = true;
            // An ent is too tall for its point, and would take the floor round its feet for a wall.
            if (enemy.touching<Solid>() && !enemy.touching<Solid>(0, -deepest_in_floor))
                while (enemy.touching<Solid>()) --enemy.y;
        }
}

// An enemy who has got out could never be beaten, and the wave would never end.
void obj_survivalcontrol::remove_strays() {
    const Point size = world->room.size;
    each<Enemy>([&](Enemy& it) {
        if (std::max({-it.x, -it.y, it.x - size.x, it.y - size.y}) >= astray) it.remove();
    });
}

void obj_survivalcontrol::finish() {
    is_won_ = true;
    set_alarm(reward, before_reward);
    if (&round == &round3) set_alarm(blade_gun, 1);
    post_achievement(round.achievement, state.*round.achieved);
}

void obj_survivalcontrol::draw() const {
    const auto* hero = first<obj_player>();
    if (!hero) return;
    const double first_line_above = !is_won_ && refills(wave) ? refill_above : banner_above;
    auto say = [&](const std::string& text, double to_left, double above) {
        const Box seen = world->screen_box();
        const double last = seen.right - margin - font2.width(text.c_str());
        draw_text(font2, text,
                  {std::clamp(hero->x - to_left, seen.left + margin, last),
                   std::max(hero->y, seen.top + below_hud + first_line_above) - above});
    };
    if (is_won_) {
        say(round.complete, round.complete_left, banner_above);
    } else if (shows_banner_) {
        say("WAVE " + std::to_string(wave), banner_left, banner_above);
        if (refills(wave)) say("Health Refill", refill_left, refill_above);
    }
}
