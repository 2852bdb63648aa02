#include "game/enemies/bosses/boss.h"
#include "game/level/doors/obj_warpanywhere.h"
#include "game/level/doors/store_doors.h"
#include "game/level/pickups/food.h"
#include "game/level/scenery/solids.h"
#include "game/sound.h"
#include "game/story/rescued.h"
#include "sprites/bosses.h"
#include "sprites/level.h"

namespace {

constexpr double walking_speed = 3, lunging_speed = 5;
constexpr double wounded_below = 120;  // hit points: limps from then on
constexpr double wall_reach = 20, left_wall_reach = 25,
                 above_floor = 10;                    // where it feels for walls
constexpr double lunge_range = 64, lunge_line = 300;  // above it the ledges are safe
constexpr int red_frames = 5;                         // of a hero it touches

const BossTraits old_wolf{
    .body = {.foe = Foe::old_wolf,
             .name = "Mallatohn",
             .sprite = spr_mallatohn,
             .rank = Rank::boss},
    .arena = rm_boss1,
    .hp = 200,
    .plus_hp = 1000,
    .health_bar = {0, -50, 20, -40},
    .contact_damage = 1,
    .death_music = &mus_direwolfdead,
    .achievement = "whdefeatboss1",
    .achieved = &GameState::achievedboss1,
    .dead = &GameState::boss1dead,
    .dead_plus = &GameState::boss1deadplus,
    .keepsake = 0,
    .barriers = {{640, 192}},
    .back = {.door = {64, 224}, .to = rm_level5, .land = {1344, 352}, .lastroom = 6, .nextroom = 5},
    .onward =
        {.door = {704, 256}, .to = rm_dadoza, .land = {128, 352}, .lastroom = 6, .nextroom = 7},
};

struct Pose {
    const Sprite &whole, &wounded;
};
const Pose idle{spr_mallatohn, spr_wolfhurtidle}, howl{spr_wolfhowl, spr_wolfhurthowl},
    growl{spr_calmgrowl, spr_hurtgrowl}, bite{spr_wolfbite, spr_wolfhurtbite};

// A giant old dire wolf. It paces between the walls of its pit, and growls and lunges at a hero who
// comes near on the ground.
struct obj_trex : Boss {
    enum Alarm : int { cry = 2, warn = 4, lunge = 7, lunge_end = 8, name = 10, ready = 11 };
    int pacing = 0;           // the side it walks towards
    bool has_bitten = false;  // from then on walls stop it
    bool lunged = false;      // it must catch its breath

    obj_trex() : Boss(old_wolf) {}

    void created() override {
        Boss::created();
        y -= 16;
        if (in_ending()) {
            x -= 20;
            return;
        }
        show_pose(howl, left);
        set_alarm(cry, 40);
    }

    void show_pose(const Pose& pose, int side) {
        const Sprite* shown = hp < wounded_below ? &pose.wounded : &pose.whole;
        if (sprite != shown) frame = 0;
        sprite = shown;
        facing = side;
        xscale = side;
    }

    void step() override {
        if (!common_step()) return;
        fall_or_stand();
        pace();
        lunge_at_hero();
    }

    void pace() {
        if (pacing == right) {
            show_pose(idle, right);
            hspeed = walking_speed;
            if (touching<Solid>(wall_reach, -above_floor)) hspeed = 0, pacing = left;
        }
        if (has_bitten && touching<Solid>(wall_reach, -above_floor)) hspeed = 0;
        if (pacing == left) {
            show_pose(idle, left);
            hspeed = -walking_speed;
            if (touching<Solid>(-left_wall_reach, -above_floor)) hspeed = 0, pacing = right;
        }
        if (has_bitten && touching<Solid>(-wall_reach, -above_floor)) hspeed = 0;
        const bool stands = hspeed == 0 && (sprite == &idle.whole || sprite == &idle.wounded);
        if (stands) frame = 0;  // or it would walk on the spot
    }

    void lunge_at_hero() {
        const auto* hero = first<obj_player>();
        if (!hero || lunged || hero->y <= lunge_line || hero->x == x) return;
        if (gap<obj_player>() >= lunge_range) return;
        lunged = true;
        pacing = 0;
        set_alarm(warn, 1);
    }

    void intro_ended() override {
        lunged = false;
        pacing = right;
    }

    int hero_side() const {
        const auto* hero = first<obj_player>();
        return hero && hero->x != x ? side_of_hero() : 0;
    }

    void alarm(int which) override {
        switch (which) {
        case cry:
            play(*world, snd_wolfhowl);
            hspeed = 0;
            set_alarm(name, 13);
            break;
        case name:
            hspeed = 0;  // or it would walk out of its pit as its name is shown
            introduce();
            break;
        case warn:
            if (is_being_introduced()) break;
            show_pose(growl, hero_side() ? hero_side() : facing);
            hspeed = 0;
            set_alarm(lunge, 40);
            break;
        case lunge:
            if (is_being_introduced()) break;
            has_bitten = true;
            play(*world, snd_wolfbite);
            show_pose(bite, facing);
            hspeed = lunging_speed * facing;
            set_alarm(lunge_end, 10);
            break;
        case lunge_end:
            show_pose(idle, facing);
            hspeed = 0;
            pacing = hero_side();
            set_alarm(ready, 90);
            break;
        case ready: lunged = false; break;
        default: Boss::alarm(which);
        }
    }

    obj_player::Blow touch(const obj_player& hero) const override {
        obj_player::Blow blow = Boss::touch(hero);
        blow.red_frames = red_frames;
        return blow;
    }

    void drop_food() override { create<obj_chickenleg>(x - 21, y - 35).fly_off(6); }

    void clear_arena() override {
        remove_all<obj_spikes>();
        if (auto* prisoner = first<obj_dadozafind>()) prisoner->free = true;
    }

    // The way on leads to the store, which remembers which rooms it lies between.
    void removed() override {
        Boss::removed();
        if (in_ending()) return;
        each<obj_warpanywhere>([](obj_warpanywhere& it) {
            if (it.warproom == rm_dadoza) it.sprite = &spr_storedoor;
        });
        set_default_store_exits(in_plus_arena());
    }
};

const Named<obj_trex> named;

}  // namespace
