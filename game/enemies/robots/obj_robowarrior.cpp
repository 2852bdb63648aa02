#include "game/enemies/enemy.h"
#include "game/enemies/robots/obj_hopbot.h"
#include "game/enemies/shared_hit_points.h"
#include "game/enemies/shots/obj_robowarriorbullet.h"
#include "game/sound.h"
#include "sprites/enemies.h"

namespace {

constexpr double walking_speed = 2;
constexpr int first_attack = 60, volley_frames = 10;
constexpr int rockets = 2;  // in each of the two volleys
constexpr Point muzzle{40, -2};
constexpr double rocket_speed = 10;

// clang-format off
const HpByRoom hp_by_room = with_overrides(hp_of_giants, {
    {"rm_level#", {{96, 66}}},
    {"rm_ending", {{0, 75}}},
    {"rm_endingregular", {{0, 75}}},
    {"rm_berazone#", {{1, 40}}},
    {"rm_newzone#", {{1, 80}}},
});
// clang-format on

const EnemyTraits robowarrior{
    .foe = Foe::robo_warrior,
    .name = "Robo Warrior",
    .met = &GameState::robowarriortouched,
    .floor_cells = 5,
    .sprite = spr_robotwarrior,
    .hurt_sprite = &spr_robowarriorhurt,
    .killed = &GameState::robowarriorskilled,
    .hp = &hp_by_room,
    .newgameplus_bonus = 50,
    .spawned_hp = {80, 85, 90, 80},
    .poison = 0,
    .shock = 2,
    .frost = 0,
    .coins = three_to_seven_coins,
};

// Patrols its floor, and now and then stops to fire rockets at the hero. A hop bot steers it, and
// fights on when it falls.
struct obj_robowarrior : Enemy {
    enum Alarm : int { first_volley = 1, second_volley = 2, firing_end = first_free_alarm };
    bool firing = false;

    obj_robowarrior() : Enemy(robowarrior) { hp = 45; }
    bool can_fire() const { return !swordstunned && !in_ending(); }

    void created() override {
        Enemy::created();
        set_alarm(first_volley, first_attack);
    }

    void step() override {
        die_without_hp();
        stay_in_room();
        fall_or_stand();
        turn_at_walls_and_ledges();
        if (!firing) walk(walking_speed);
        stop_if_swordstunned();
        pose_for_ending(left, left);
    }

    void alarm(int which) override {
        switch (which) {
        case first_volley:
            if (can_fire()) {
                turn_to_hero();
                fire();
            }
            set_alarm(second_volley, volley_frames);
            break;
        case second_volley:
            if (can_fire()) fire();
            set_alarm(firing_end, volley_frames);
            break;
        case firing_end:
            firing = false;
            show(spr_robotwarrior);
            set_alarm(first_volley, one_of({60, 90, 120, 150}));
            break;
        default: Enemy::alarm(which);
        }
    }

    void fire() {
        firing = true;
        fall_or_stand();  // stopped inside the floor it has just hit, it would never get out
        stop();
        show(spr_robowarriorattack);
        play_unless_playing(*world, snd_rocket);
        for (int i = 0; i < rockets; ++i) {
            auto& rocket = create<obj_robowarriorbullet>(x + muzzle.x * xscale, y + muzzle.y);
            rocket.hspeed = rocket_speed * xscale;
            rocket.vspeed = world->random.integer(-4, 4) / 2.0;
        }
    }

    void removed() override {
        Enemy::removed();
        spawn_hop_bot(*world, {x, y});
    }
};

const Named<obj_robowarrior> named;

}  // namespace
