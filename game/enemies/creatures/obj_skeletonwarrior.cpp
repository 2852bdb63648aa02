#include "game/enemies/enemy.h"
#include "game/enemies/shared_hit_points.h"
#include "game/enemies/shots/obj_bone.h"
#include "game/level/scenery/solids.h"
#include "game/sound.h"
#include "sprites/enemies.h"

namespace {

constexpr double walking_speed = 4;
constexpr double threat_range = 32;
constexpr int first_throw = 90;
constexpr Point hand{20, 5};
constexpr double turning_range = 300, turning_height = 10, floor_behind = 64;
constexpr double blind_to_the_right = 96;
constexpr int turn_cooldown_frames = 30;

const HpByRoom hp_by_room = with_overrides(hp_of_throwers, {{"rm_berazone#", {{1, 15}}}});

const EnemyTraits skeletonwarrior{
    .foe = Foe::skeleton_warrior,
    .name = "Skeleton Warrior",
    .met = &GameState::skeletonwarriortouched,
    .floor_cells = 5,
    .sprite = spr_skeletonwarrior,
    .hurt_sprite = &spr_skeletonwarriorhurt,
    .killed = &GameState::skeletonwarriorskilled,
    .hp = &hp_by_room,
    .newgameplus_bonus = 45,
    .spawned_hp = {80, 80, 80, 80},
    .poison = 0,
    .shock = 0,
    .frost = 0,
    .explode = 5,
    .coins = three_to_seven_coins,
};

// Patrols its floor and throws bones at the hero, wherever she is. Its raised arms are for show.
struct obj_skeletonwarrior : Enemy {
    enum Alarm : int { bone = first_free_alarm };

    obj_skeletonwarrior() : Enemy(skeletonwarrior) {
        hp = 50;
        mask = &spr_skeletonwarrior;
    }

    void created() override {
        Enemy::created();
        set_alarm(bone, first_throw);
    }

    void step() override {
        sprite = gap<obj_player>() <= threat_range ? &spr_skeletonwarriorattack : &traits.sprite;
        die_without_hp();
        stay_in_room();
        fall_or_stand();
        if (touching<Ground>(0, 2)) vspeed = 0;
        walk(walking_speed);
        turn_at_walls_and_ledges();
        stop_if_swordstunned();
        pose_for_ending(left, left);
        turn_on_hero_behind();
        stop_in_web();
    }

    void turn_on_hero_behind() {
        if (alarm_left(turn_cooldown) || gap<obj_player>() > turning_range) return;
        const auto& hero = *first<obj_player>();
        const bool behind = facing == right ? hero.x < x : hero.x > x + blind_to_the_right;
        if (!behind || std::abs(hero.y - y) >= turning_height) return;
        if (!sees_hero() || !touching<Solid>(-floor_behind * facing, 1)) return;
        facing = -facing;
        set_alarm(turn_cooldown, turn_cooldown_frames);
    }

    void alarm(int which) override {
        if (which != bone) return Enemy::alarm(which);
        set_alarm(bone, one_of({90, 120, 150, 180}));
        if (in_ending()) return;
        play_unless_playing(*world, snd_enemythrow);
        if (!swordstunned && !webstunned) create<obj_bone>(x + hand.x * xscale, y + hand.y);
    }
};

const Named<obj_skeletonwarrior> named;

}  // namespace
