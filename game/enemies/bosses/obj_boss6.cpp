// The colossus: a tower that learned to walk.
#include "game/enemies/bosses/boss.h"
#include "game/enemies/bosses/shots/obj_colossusmissile.h"
#include "game/level/effects/effects.h"
#include "game/level/pickups/food.h"
#include "game/sound.h"
#include "sprites/bosses.h"

namespace {

constexpr double rushing_speed = 8, walking_speed = 3, fall_gravity = 0.3;
constexpr double rush_ends_at = 150, walk_ends_at = 50;  // from the hero: then it swings
// The x between which a rush may begin, and those that stop it.
constexpr double rushes_from = 320, rushes_right_until = 640, left_bound = 256, right_bound = 704;
constexpr double slam_shaking = 15;
constexpr Point rack{-100, -50};  // where missiles start, whichever way it faces
constexpr int max_missiles = 21;

// Frames.
constexpr int arrives_after = 10, name_after = 15, first_rush_after = 90;
constexpr int slam_after = 20, swing_length = 28, aiming = 30, barrage_length = 180;
constexpr int missile_every = 20, walk_length = 30;

const BossTraits colossus{
    .body = {.foe = Foe::colossus,
             .name = "The Colossus",
             .sprite = spr_boss4swing,
             .rank = Rank::boss},
    .arena = rm_boss6,
    .hp = 2000,
    .plus_hp = 3000,
    .health_bar = {0, -100, -20, -90},
    .death_music = &mus_buzzdead,
    .achievement = "whdefeatboss6",
    .achieved = &GameState::achievedboss6,
    .dead = &GameState::boss6dead,
    .dead_plus = &GameState::boss6deadplus,
    .keepsake = 5,
    .barriers = {{92, 192}, {92, 224}, {92, 256}, {896, 192}, {896, 224}, {896, 256}},
    .back =
        {.door = {64, 256}, .to = rm_level83, .land = {1376, 416}, .lastroom = 100, .nextroom = 97},
    .onward =
        {.door = {960, 256}, .to = rm_level85, .land = {128, 96}, .lastroom = 100, .nextroom = 101},
};

// It rushes up to the hero, slams the ground, fires missiles that her sword can send back, and
// walks after her.
struct obj_boss6 : Boss {
    enum Alarm : int { rush = 1, swing, aim, barrage, slam, follow, arrive = 9, name = 11 };
    bool rushing = false, firing = false;
    bool following = false;  // even while it swings
    int missile_timer = 0;

    obj_boss6() : Boss(colossus) {}

    void created() override {
        Boss::created();
        y += 8;
        turn_sprite(left);
        if (in_ending()) {
            x += 96;
            y -= 2;
            sprite = &spr_boss4;
            return;
        }
        play(*world, snd_colossus);
        set_alarm(arrive, arrives_after);
        set_alarm(name, name_after);
        set_alarm(rush, first_rush_after);
    }

    void step() override {
        if (!common_step()) return;
        missile_timer = (missile_timer + 1) % missile_every;
        if (!firing) fall_or_stand_on_any_solid(fall_gravity);
        turn_to_hero();
        const auto* hero = first<obj_player>();
        if (!hero) return;
        if (rushing) rush_at(*hero);
        if (x <= left_bound || x >= right_bound) hspeed = 0;
        if (firing) fire();
        if (following) walk_after(*hero);
    }

    void rush_at(const obj_player& hero) {
        if (x >= rushes_from && hero.x < x)
            hspeed = -rushing_speed;
        else if (x >= rushes_from && x <= rushes_right_until)
            hspeed = rushing_speed;
        if (gap<obj_player>() <= rush_ends_at) set_alarm(swing, 1);
    }

    void fire() {
        sprite = &spr_boss4missile;
        if (missile_timer == 1 && count<obj_colossusmissile>() < max_missiles)
            create<obj_colossusmissile>(x + rack.x, y + rack.y);
    }

    void walk_after(const obj_player& hero) {
        if (hero.x != x) walk(walking_speed);
        if (gap<obj_player>() <= walk_ends_at) set_alarm(swing, 1);
    }

    // At the ends of its hall it can't rush, and waits for her, but not while she shoots at it.
    HitResult apply_hit(const Hit& hit) override {
        if (rushing && hspeed == 0 && !is_being_introduced()) set_alarm(swing, 1);
        return Boss::apply_hit(hit);
    }

    // It arrives with a slam, which must not go on until its first rush.
    void animation_ended() override {
        if (sprite == &spr_boss4swing && !alarm_left(aim)) sprite = &spr_boss4;
    }

    void alarm(int which) override {
        switch (which) {
        case arrive: shake_ground(0); break;  // it staggers her, but not the view
        case name: introduce(); break;
        case rush:
            following = false;
            rushing = true;
            break;
        case swing:
            hspeed = 0;
            rushing = false;
            show(spr_boss4swing);
            set_alarm(slam, slam_after);
            set_alarm(aim, swing_length);
            break;
        case slam:
            create<obj_screenshake>(x, y).shaking = slam_shaking;
            play_unless_playing(*world, snd_colossushitground);
            break;
        case aim:
            rushing = false;
            sprite = &spr_boss4missile;
            set_alarm(barrage, aiming);
            break;
        case barrage:
            stop();
            firing = true;
            set_alarm(follow, barrage_length);
            break;
        case follow:
            firing = false;
            following = true;
            sprite = &spr_boss4;
            hspeed = 0;
            set_alarm(rush, walk_length);
            break;
        default: Boss::alarm(which);
        }
    }

    void drop_food() override { serve<obj_hamsandwhich>(); }
};

const Named<obj_boss6> named;

}  // namespace
