#include "game/hud/obj_UI.h"
#include "game/level/doors/obj_warpanywhere.h"
#include "game/level/effects/effects.h"
#include "game/level/effects/popups.h"
#include "game/level/room_files/traits.h"
#include "game/level/rooms/obj_zonezoom.h"
#include "game/level/scenery/solids.h"
#include "game/player/contact.h"
#include "game/player/deadly_ground.h"
#include "game/player/moves.h"
#include "game/player/obj_player.h"
#include "game/player/obj_youhavedied1.h"
#include "game/sound.h"
#include "game/state/limits.h"
#include "game/story/ending.h"
#include "game/story/obj_storyscene.h"

constexpr double health_before_levels = starting_health - 1;  // each level brings one more
constexpr double out_of_water = 32;
constexpr int safe_after_respawn = 60;
constexpr int min_lost_coins = 30, max_lost_coins = 99;
constexpr int regeneration_check = 300;
constexpr int beef_hearts = 12;
constexpr int sparks = 4;

// Also during a scene, in which she cannot defend herself.
bool obj_player::is_safe() const {
    return is_knocked_back() || just_respawned || is_out_of_play() || first<obj_storyscene>();
}

bool obj_player::is_out_of_play() const {
    return first<AnyOf<obj_youhavedied1, obj_zonezoom, EndCard>>() || is_ending(here(*world));
}

bool obj_player::take_hit(const Blow& blow) {
    if (is_safe() || dodges()) return false;
    apply_hit(blow);
    if (blow.from == x) knocked_right = true;  // or it would hurt again in every frame
    return true;
}

bool obj_player::dodges() const {
    if (state.rebuff != 1) return false;
    if (!first<obj_dodged>()) create<obj_dodged>(x, y - 10);
    return true;
}

void obj_player::apply_hit(const Blow& blow) {
    state.health -= blow.hearts;
    flashing = blow.red_frames;
    if (blow.from > x) knocked_left = true;
    if (blow.from < x) knocked_right = true;
    set_alarm(knockback_end, blow.safe_frames);
    set_alarm(hurt_pose_end, blow.hurt_frames);
}

void obj_player::throw_sparks() const { burst_sparks(*world, {x, y}, sparks); }

// If several touch her at once, only the weakest counts, so a boss among its minions hurts less.
void obj_player::touch_enemies() {
    std::optional<Blow> blow;
    each_touching<HurtsOnTouch>([&](const HurtsOnTouch& it) {
        const Blow touch = it.touch(*this);
        if (touch.hearts > 0 && (!blow || touch.hearts < blow->hearts)) blow = touch;
    });
    if (blow && take_hit(*blow)) play(*world, snd_wrenhurt);
}

bool is_on_deadly_ground(const obj_player& hero) {
    const bool drowns = state.waterwingsunlocked != 1 || traits_here(*hero.world).lava;
    return (drowns && hero.gap<obj_watersurface>() <= deadly_distance) ||
           hero.gap<obj_spikes>() <= deadly_distance;
}

void obj_player::update_health() {
    if (state.health <= 1 && !first<obj_youhavedied1>()) {
        // She keeps a chicken leg that would not save her.
        if (state.chickenlegactive == 1 && !is_on_deadly_ground(*this)) {
            state.health = state.maxhp;
            state.chickenlegactive = 0;
        } else {
            create<obj_youhavedied1>(x, y);
            play(*world, snd_youhavedied);
        }
    }
    if (state.level != level_of_hearts_) {
        level_of_hearts_ = state.level;
        state.health = state.maxhp = health_before_levels + state.level;
    }
    state.maxhp = std::min(state.maxhp, max_health);
    state.health = std::clamp(state.health, 1.0, state.maxhp);
}

void obj_player::touch_hazards() {
    if (is_on_deadly_ground(*this)) state.health = 1;
    const double to_liquid = gap<obj_watersurface>();
    const bool swims = state.waterwingsunlocked == 1, wet = to_liquid <= deadly_distance;
    if (wet && swims && !splashed_) {
        create<obj_splash>(x, y + 32);
        play_unless_playing(*world, snd_splash);
        splashed_ = true;
    }
    if (to_liquid >= out_of_water) splashed_ = false;
}

void obj_player::finish_respawn() {
    if (state.camefromdeath != 1) return;
    state.camefromdeath = 0;
    // In a won arena she comes back beside the way out, and the player may still be running.
    each<obj_warpanywhere>([](obj_warpanywhere& it) { it.room_started(); });
    const double lost =
        std::min<double>(state.score, world->random.integer(min_lost_coins, max_lost_coins));
    state.score -= lost;
    state.coinpickup = -lost;
    if (lost > 0) create<obj_coinadd>(0, 0);
    knocked_left = knocked_right = held = false;
    vsp = 0;
    just_respawned = true;
    set_alarm(respawn_end, safe_after_respawn);
}

// A gap among the upgrades disables them all.
static int regeneration_time() {
    const std::array owned{state.healthregenbought, state.healthregenbought2,
                           state.healthregenbought3, state.healthregenbought4,
                           state.healthregenbought5};
    constexpr std::array times{0, 900, 750, 600, 450, 300};
    if (!std::ranges::is_sorted(owned, std::greater{})) return 0;
    return times[static_cast<std::size_t>(std::ranges::count(owned, 1))];
}

void obj_player::regenerate() {
    int next = regeneration_check;
    if (first<obj_youhavedied1>()) return set_alarm(regeneration, next);
    auto heal = [this] {
        ++state.health;
        create<obj_heartregen>(x, y);
    };
    if (const int time = regeneration_time(); time && state.health != state.maxhp) {
        heal();
        next = time;
    }
    if (state.beefregen == 1) {
        heal();
        next = regeneration_check;
        if (++hearts_from_beef_ >= beef_hearts) state.beefregen = hearts_from_beef_ = 0;
    }
    set_alarm(regeneration, next);
}
