// The queen bee, and her hive.
#include "game/depths.h"
#include "game/enemies/bosses/boss.h"
#include "game/enemies/bosses/shots/obj_boss5projectile.h"
#include "game/level/effects/effects.h"
#include "game/level/pickups/food.h"
#include "game/level/scenery/obj_veskobg.h"
#include "game/level/scenery/solids.h"
#include "game/sound.h"
#include "sprites/bosses.h"

#include <map>

namespace {

// Places in her arena.
constexpr Point throne{736, 288}, lookout{570, 224};
constexpr double home_x = 730, dive_start_x = 576, dive_end_x = 224;
constexpr std::array<Point, 4> holes{{{704, 384}, {704, 416}, {704, 448}, {704, 480}}};
constexpr Box lid{704, 352, 800, 384};  // the blocks under her, which bar the way on

constexpr double flying_speed = 3, diving_speed = 7;
constexpr double aim_below = 20;
constexpr double crash_shaking = 15;

// Frames.
constexpr int first_rest = 60, rest = 90, name_after = 10, call_length = 240, warning_after = 60;
constexpr int max_dive = 90, stun_length = 90, gathers_herself = 30;

// What stingers do to a boulder level with the holes.
constexpr double wear_reach = 5;
constexpr int boulder_lasts = 200;  // frames

const BossTraits queen{
    .body = {.foe = Foe::queen_bee,
             .name = "Queen Shelly",
             .sprite = spr_queenbee,
             .rank = Rank::boss},
    .arena = rm_boss5,
    .hp = 700,
    .plus_hp = 1400,
    .health_bar = {0, -70, -20, -60},
    .death_music = &mus_shellydead,
    .achievement = "whdefeatboss5",
    .achieved = &GameState::achievedboss5,
    .dead = &GameState::boss5dead,
    .dead_plus = &GameState::boss5deadplus,
    .keepsake = 4,
    .platforms = {{128, 320}, {160, 320}},
    .back =
        {.door = {64, 224}, .to = rm_level70, .land = {1888, 1152}, .lastroom = 83, .nextroom = 82},
    .onward =
        {.door = {960, 384}, .to = rm_level71, .land = {128, 416}, .lastroom = 83, .nextroom = 84},
};

// The hive hides the lid and bursts with it. Boulders are scenery and have no step, so it also
// keeps count of what its stingers do to them.
struct obj_hive : Instance {
    std::map<int, int> hits;  // by the boulder's id

    obj_hive() {
        sprite = &spr_hive;
        depth = depths::character + 1;
    }

    void step() override {
        each<obj_boulder>([this](obj_boulder& boulder) {
            if (boulder.y <= lid.top || boulder.y > holes.back().y) return;
            if (boulder.gap<obj_boss5projectile>() > wear_reach) return;
            if (++hits[boulder.id] < boulder_lasts) return;
            create<obj_smallpuff>(boulder.x, boulder.y);
            boulder.give_way();
        });
    }

    void removed() override {
        for (const Point it : holes) {
            create<obj_bigpuff>(it.x + 16, it.y);
            create<obj_bigpuff>(it.x + 64, it.y - 32);
        }
    }
};

// She calls stingers from her throne, climbs, and dives at where the hero stood. Shots hurt her
// only after she has crashed into the ground.
struct obj_boss5 : Boss {
    enum Alarm : int { call = 1, climb, warn, dive, dive_end, settle, stun_end, name };
    enum class Phase { resting, calling, climbing, diving, returning };
    Phase phase = Phase::resting;
    bool has_crashed = false;  // and lies there stunned, whatever the phase
    bool odd_frame = false;
    bool has_called = false;
    Point dive_target;

    obj_boss5() : Boss(queen) { placed_by_feet = false; }

    void created() override {
        Boss::created();
        if (in_ending()) return;
        turn_sprite(left);
        set_alarm(call, first_rest);
    }

    void step() override {
        if (in_ending()) return;
        die_without_hp();  // also while her name is shown
        stay_in_room();
        odd_frame = !odd_frame;
        if (is_being_introduced()) return;

        if (phase == Phase::calling && odd_frame) call_stingers();
        if (phase == Phase::climbing) fly_up();
        if (phase == Phase::diving && !has_crashed) dive_at_target();
        if (phase == Phase::returning) fly_home();
        if (phase == Phase::resting) hold(spr_queenbee);
        if (has_crashed) hold(spr_queenbeehurt);

        turn_to_hero();
        if (phase == Phase::returning) turn_sprite(right);
    }

    void hold(const Sprite& pose) {
        sprite = &pose;
        stop();
    }

    void fly_to(Point goal, double speed, const Sprite& pose) {
        sprite = &pose;
        fly_towards(goal, speed);
    }

    void call_stingers() {
        sprite = &spr_queenbeecall;
        for (const Point it : holes) create<obj_boss5projectile>(it.x, it.y);
    }

    void fly_up() {
        fly_to(lookout, flying_speed, spr_queenbeefly);
        if (x < dive_start_x) set_alarm(dive, 1);
    }

    void dive_at_target() {
        if (sprite == &spr_queenbeehurt) return;  // still dazed
        fly_to(dive_target, diving_speed, spr_queenbeesting);
        if (touching<obj_player>() || x < dive_end_x) phase = Phase::returning;
        if (!touching<AnyOf<obj_wall, obj_boulder>>(0, vspeed)) return;
        shake_ground(crash_shaking);
        has_crashed = true;
        set_alarm(stun_end, stun_length);
    }

    void fly_home() {
        fly_to(throne, flying_speed, spr_queenbeefly);
        if (x > home_x) set_alarm(settle, 1);
    }

    void alarm(int which) override {
        const auto* hero = first<obj_player>();
        switch (which) {
        case call:
            phase = Phase::calling;
            play(*world, snd_bee);
            if (!has_called) set_alarm(name, name_after);
            has_called = true;
            set_alarm(climb, call_length);
            break;
        case name:
            introduce();
            play_unless_playing(*world, snd_buzzcry);
            break;
        case climb:
            phase = Phase::climbing;
            set_alarm(warn, warning_after);
            break;
        case warn:
            warn_hero();
            play_unless_playing(*world, snd_buzzcry);
            if (phase == Phase::diving) set_alarm(dive_end, max_dive + 1);
            break;
        case dive:
            phase = Phase::diving;
            if (hero) dive_target = {hero->x, hero->y + aim_below};
            set_alarm(dive_end, max_dive);
            break;
        case dive_end:
            if (has_crashed)
                set_alarm(dive_end, gathers_herself);
            else
                phase = Phase::returning;
            break;
        case stun_end: has_crashed = false; break;
        case settle:
            phase = Phase::resting;
            set_alarm(call, rest);
            break;
        default: Boss::alarm(which);
        }
    }

    std::optional<HitResult> guard(const Hit& hit) const override {
        if (sprite == &spr_queenbeehurt || hit.attack == Attack::sword) return std::nullopt;
        return HitResult::missed;
    }

    void drop_food() override { serve<obj_hamsandwhich>(); }

    void clear_arena() override {
        remove_all<obj_hive>();
        each<AnyOf<obj_wall, InsideCorner>>([](Instance& it) {
            if (it.box().overlaps(lid)) it.remove();
        });
        each<obj_wall>([](obj_wall& it) {
            if (it.box().gap(lid) == 0) it.room_started();  // it gets an edge where the lid was
        });
        each<obj_veskobg>([](obj_veskobg& it) {
            if (it.box().gap(lid) == 0) it.room_started();  // and loses its shadow
        });
    }
};

const Named<obj_hive, obj_boss5> named;

}  // namespace
