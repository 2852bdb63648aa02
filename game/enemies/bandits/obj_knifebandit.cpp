#include "game/enemies/enemy.h"
#include "game/enemies/shared_hit_points.h"
#include "game/sound.h"
#include "sprites/effects.h"
#include "sprites/enemies.h"

namespace {

constexpr double walking_speed = 4;
constexpr double stab_range = 20, stab_height = 10;
constexpr int stab_frames = 15;
constexpr double turning_range = 150, turning_height = 10;

const EnemyTraits knifebandit{
    .foe = Foe::knife_bandit,
    .name = "Knife Bandit",
    .met = &GameState::knifebandittouched,
    .floor_cells = 4,
    .sprite = spr_knifebandit,
    .hurt_sprite = &spr_knifebandithurt,
    .killed = &GameState::knifebanditskilled,
    .hp = &hp_of_knife_bandits,
    .newgameplus_bonus = 15,
    .spawned_hp = {25, 30, 35, 35},
    .ice = &spr_modicemedium,
    .shock_ahead = 4,
    .heart_odds = 0,
    .coins = {{{0, 2, -2}, {0, 2, -2, 4}, {0, 2, -2}, {0, 2, -2, 4, -4}, {0, 2, -2, 4, -4}}},
    .puff_below = 4,
};

// Patrols his floor and stabs anyone level with him. The knife itself hurts only then.
struct obj_knifebandit : Enemy {
    enum Alarm : int { stab = 1, stab_end = 2 };
    bool stabbing = false;

    obj_knifebandit() : Enemy(knifebandit) { mask = &spr_knifebandit; }

    void step() override {
        mask = sprite == &spr_knifebanditattack ? sprite : &spr_knifebandit;
        stab_at_hero();
        die_without_hp();
        stay_in_room();
        fall_or_stand();
        turn_at_walls(5);
        turn_at_ledges(35);
        walk(walking_speed);
        stop_if_swordstunned();
        apply_frost_and_poison();
        pose_for_ending(left, left);
        pause_beside_hurt_hero();
        turn_to_hero_behind(turning_range, turning_height);
        stop_in_web();
    }

    void stab_at_hero() {
        const auto* hero = first<obj_player>();
        if (!hero || stabbing || swordstunned || gap<obj_player>() > stab_range ||
            std::abs(hero->y - y) >= stab_height)
            return;
        stabbing = true;
        set_alarm(stab, 1);
    }

    void alarm(int which) override {
        switch (which) {
        case stab:
            if (!webstunned) {
                play_unless_playing(*world, snd_sword);
                sprite = &spr_knifebanditattack;
            }
            set_alarm(stab_end, stab_frames);
            break;
        case stab_end:
            stabbing = false;
            sprite = &spr_knifebandit;
            break;
        default: Enemy::alarm(which);
        }
    }
};

const Named<obj_knifebandit> named;

}  // namespace
