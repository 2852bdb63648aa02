#include "game/enemies/enemy.h"
#include "game/enemies/shared_hit_points.h"
#include "game/level/effects/effects.h"
#include "game/level/effects/popups.h"
#include "game/sound.h"
#include "sprites/enemies.h"

namespace {

constexpr double walking_speed = 3;
constexpr double swipe_range = 20;
constexpr int swipe_frames = 14, reaching_frames = 4;  // the last of them
constexpr int swipes_every = 60;
constexpr int first_regen = 300, regen_every = 150;
constexpr double regen_hp = 5, regen_below = 150;  // hit points

const EnemyTraits ent{
    .foe = Foe::ent,
    .name = "Ent",
    .met = &GameState::enttouched,
    .floor_cells = 4,
    .sprite = spr_ent,
    .hurt_sprite = &spr_enthurt,
    .killed = &GameState::entskilled,
    .hp = &hp_of_giants,
    .newgameplus_bonus = 40,
    .spawned_hp = {75, 80, 85, 85},
    .shock = 0,
    .frost = 0,
    .explode = 2,
    .coins = three_to_seven_coins,
};

// A walking tree. It swipes at anyone who comes near, and its wounds heal over.
struct obj_ent : Enemy {
    enum Alarm : int { swipe = 1, swipe_end = 2, swipe_cooldown = 3 };
    int regencount = first_regen;

    obj_ent() : Enemy(ent) {
        hp = 45;
        mask = &spr_ent;
    }
    bool swiping() const { return sprite == &spr_entattack; }

    void step() override {
        regenerate();
        die_without_hp();
        stay_in_room();
        mask = &spr_ent;
        fall_or_stand();
        turn_at_walls(5);
        turn_at_ledges(40);
        swipe_at_hero();
        if (!swiping()) walk(walking_speed);
        stop_if_swordstunned();
        apply_frost_and_poison();
        pose_for_ending();
        // The branch hurts only while it is visible, and never touches walls.
        if (swiping() && alarm_left(swipe_end) <= reaching_frames) mask = &spr_entattack;
        stop_in_web();
    }

    void regenerate() {
        if (--regencount > 0) return;
        regencount = regen_every;
        if (hp < regen_below) hp += regen_hp;
        if (in_ending()) return;
        create<obj_entregen>(x, y);
        create<obj_entregen>(x, y);
        play_unless_playing(*world, snd_collectible);
    }

    void swipe_at_hero() {
        if (stunned || swordstunned || alarm_left(swipe_cooldown) ||
            gap<obj_player>() > swipe_range)
            return;
        facing = side_of_hero();
        set_alarm(swipe, 1);
        set_alarm(swipe_cooldown, swipes_every);
    }

    void alarm(int which) override {
        switch (which) {
        case swipe:
            if (webstunned) break;
            show(spr_entattack);
            hspeed = 0;
            set_alarm(swipe_end, swipe_frames);
            break;
        case swipe_end: show(spr_ent); break;
        default: Enemy::alarm(which);
        }
    }

    void go_up_in_smoke() override { create<obj_bigpuff>(x, y); }
};

const Named<obj_ent> named;

}  // namespace
