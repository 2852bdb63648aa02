#include "game/enemies/bandits/shield.h"
#include "game/enemies/enemy.h"
#include "game/enemies/shared_hit_points.h"
#include "game/state/state.h"
#include "sprites/effects.h"
#include "sprites/enemies.h"

namespace {

constexpr double walking_speed = 4, fall_gravity = 0.3;
constexpr double turning_range = 100, turning_height = 10;
constexpr int turning_cooldown = 150;  // frames
constexpr int hp_bonus = 10;  // in every mode, for those already there when the room starts

const EnemyTraits shieldbandit{
    .foe = Foe::shield_bandit,
    .name = "Shield Bandit",
    .met = &GameState::shieldbandittouched,
    .floor_cells = 5,
    .sprite = spr_shieldbandit,
    .hurt_sprite = &spr_shieldshooterhurt,
    .killed = &GameState::shieldbanditskilled,
    .hp = &hp_of_giants,
    .spawned_hp = {50, 55, 60, 60},
    .shock = 0,
    .frost = 60,
    .explode = 5,
    .ice = &spr_modicebig,
    .heart_odds = 6,
    .coins = rows_of_coins({3, 5, 9, 8, 12}),
};

// Patrols his floor behind a shield, and is hurt only from behind. Every hit holds him still for
// the next.
struct obj_shieldbandit : Enemy {
    obj_shieldbandit() : Enemy(shieldbandit) {}

    void room_started() override {
        Enemy::room_started();
        hp += hp_bonus;
    }

    void step() override {
        die_without_hp();
        die_in_water();
        stay_in_room();
        fall_or_stand(fall_gravity);
        turn_at_walls(5);
        if (!stunned) turn_at_ledges(50, 10);
        walk(walking_speed);
        if (hero_is_hurt()) hspeed = 0;  // however far away she is
        apply_frost_and_poison();
        stop_if_stunned();
        stop_if_swordstunned();
        pose_for_ending(left, left);
        // Facing left, he doesn't notice her behind him.
        if (facing == right) turn_to_hero_behind(turning_range, turning_height, turning_cooldown);
        stop_in_web();
    }

    void stop_if_stunned() {
        if (!stunned) return;
        sprite = traits.hurt_sprite;
        stop();
    }

    std::optional<HitResult> guard(const Hit& hit) const override {
        if (comes_from_behind(hit) && !(hit.attack == Attack::flame && stunned))
            return std::nullopt;
        return at_shield(hit);
    }

    bool comes_from_behind(const Hit& hit) const {
        // His picture turns a frame after he has looked back.
        constexpr SetOf<Attack> blades{Attack::sword, Attack::energy_wave};
        constexpr SetOf<Attack> go_by_picture = blades + SetOf<Attack>{Attack::bomb, Attack::flame};
        const double front = go_by_picture.has(hit.attack) ? xscale : facing;
        if (hit.from == x) return front < 0 && blades.has(hit.attack);
        return (x - hit.from) * front > 0;
    }

    void alarm(int which) override {
        if (which == shot_stun_end) swordstunned = false;
        Enemy::alarm(which);
    }
};

const Named<obj_shieldbandit> named;

}  // namespace
