// The fire hulk, which players know as Balor.
#include "game/enemies/creatures/skeleton.h"
#include "game/enemies/enemy.h"
#include "game/enemies/shots/obj_firehulkflame.h"
#include "game/level/effects/effects.h"
#include "game/level/pickups/food.h"
#include "game/sound.h"
#include "sprites/effects.h"
#include "sprites/enemies.h"

namespace {

constexpr double walking_speed = 4;
constexpr int first_breath_after = 30, pose_frames = 8;

const EnemyTraits firehulk{
    .foe = Foe::fire_hulk,
    .name = "Balor",
    .met = &GameState::firehulktouched,
    .floor_cells = 5,
    .sprite = spr_firehulk,
    .hurt_sprite = &spr_firehulkhurt,
    .killed = &GameState::firehulkskilled,
    .hp = &skeleton_hp_by_room,
    .newgameplus_bonus = 20,
    .spawned_hp = {60, 65, 70, 70},
    .poison = 0,
    .shock = 0,
    .frost = 30,
    .explode = 0,
    .ice = &spr_modicebig,
    .heart_odds = 6,
    .coins = rows_of_coins({5, 7, 9, 9, 11}),
    .bonus = Bonus{.with_coins = 4, .dx = 10, .flies_like = 12, .make = Bonus::a<obj_glassofmilk>},
};
constexpr Bonus twin_coin{
    .with_coins = 1, .dx = -4, .flies_like = 5, .make = Bonus::a<obj_silvercoin>};

// Paces its floor, always facing the hero, and breathes balls of flame at her. No wall, stun or
// frost stops that.
struct obj_firehulk : Enemy {
    enum Alarm : int { breath = 1, breath_end = 2 };

    obj_firehulk() : Enemy(firehulk) { mask = &spr_firehulk; }

    void created() override {
        Enemy::created();
        set_alarm(breath, first_breath_after);
    }

    void step() override {
        die_without_hp();
        stay_in_room();
        fall_or_stand();
        turn_at_walls_and_ledges();
        walk(walking_speed);
        apply_frost_and_poison();
        stop_if_swordstunned();
        turn_sprite(side_to_face());
        pose_for_ending(side_to_face(), left);
        stop_in_web();
    }

    int side_to_face() const {
        const auto* hero = first<obj_player>();
        return hero && hero->x == x ? facing : side_of_hero();
    }

    void alarm(int which) override {
        switch (which) {
        case breath:
            if (in_ending()) break;
            show(spr_firehulkattack);
            create<obj_firehulkflame>(x, y);
            play_unless_playing(*world, snd_enemythrow);
            set_alarm(breath_end, pose_frames);
            set_alarm(breath, one_of({30, 45, 60, 75, 90}));
            break;
        case breath_end: show(spr_firehulk); break;
        case shot_stun_end: stunned = false; break;  // it keeps its pose
        default: Enemy::alarm(which);
        }
    }

    void draw() const override {
        draw_sprite(spr_magicfire, frame, {x, y});
        Enemy::draw();
    }

    void drop_loot() override {
        const bool with_twin = coindrop_ == twin_coin.with_coins && !too_many_coins();
        Enemy::drop_loot();
        if (with_twin)
            twin_coin.make(*this, {x + twin_coin.dx, y - loot_height})
                .fly_off(twin_coin.flies_like);
    }

    void go_up_in_smoke() override { create<obj_bigpuff>(x, y); }
};

const Named<obj_firehulk> named;

}  // namespace
