#include "game/enemies/bandits/shield.h"
#include "game/enemies/enemy.h"
#include "game/enemies/shots/obj_shieldshooterbullet.h"
#include "game/level/pickups/drops.h"
#include "game/sound.h"
#include "sprites/effects.h"
#include "sprites/enemies.h"

namespace {

constexpr double fall_gravity = 0.3;
constexpr Point muzzle{8, 4};
constexpr double bullet_speed = 10;
constexpr int first_shot_after = 120, pose_frames = 10;
constexpr double status_effects_below = 2;

extern const HpByRoom hp_by_room;  // at the end of this file

const EnemyTraits shieldshooter{
    .foe = Foe::shield_shooter,
    .name = "Shield Shooter",
    .met = &GameState::shieldshootertouched,
    .floor_cells = 1,
    .sprite = spr_shieldshooter,
    .hurt_sprite = &spr_shieldshooterhurt,
    .killed = &GameState::shieldshooterskilled,
    .hp = &hp_by_room,
    .spawned_hp = {20, 25, 30, 30},
    .shock = 2,
    .frost = 0,
    .explode = 5,
    .coins = three_to_seven_coins,
    .bonus = Bonus{.with_coins = 1, .dx = -4, .flies_like = 5, .make = Bonus::a<obj_gem>},
};

// Stands behind a shield, facing the hero, and lowers it only to fire a level shot. A hit at that
// moment keeps it down for the next.
struct obj_shieldshooter : Enemy {
    enum Alarm : int { shot = 1, shot_end = first_free_alarm };

    obj_shieldshooter() : Enemy(shieldshooter) { mask = &spr_shieldshooter; }

    void created() override {
        Enemy::created();
        set_alarm(shot, first_shot_after);
    }

    void step() override {
        die_without_hp();
        stay_in_room();
        fall_or_stand_on_any_solid(fall_gravity);
        turn_sprite(facing);
        facing = side_of_hero();
        if (stunned) sprite = traits.hurt_sprite;
        stop_if_swordstunned();
        apply_frost_and_poison();
        pose_for_ending(right, right);
        stop_in_web();
    }

    std::optional<HitResult> guard(const Hit& hit) const override {
        if (sprite != &spr_shieldshooter) return std::nullopt;
        return at_shield(hit);
    }

    void shoot() {
        show(spr_shieldshooterattack);
        create<obj_shieldshooterbullet>(x + muzzle.x * facing, y + muzzle.y).hspeed =
            bullet_speed * facing;
        play_unless_playing(*world, snd_enemyshoot);
        set_alarm(shot_end, pose_frames);
    }

    void alarm(int which) override {
        switch (which) {
        case shot:
            if (in_ending()) break;
            if (!webstunned) shoot();
            set_alarm(shot, one_of({90, 120, 150}));
            break;
        case shot_end: sprite = &spr_shieldshooter; break;
        default: Enemy::alarm(which);
        }
    }

    void draw_status_effects() const override {
        if (shocked) draw_sprite(spr_modshock, frame, {x, y + status_effects_below});
        if (poisoned) draw_sprite(spr_modpoison, frame, {x, y + status_effects_below});
    }
};

const Named<obj_shieldshooter> named;

// clang-format off
const HpByRoom hp_by_room{
    {"rm_level#", {
        {1, 49}, {4, 45}, {6, 46}, {9, 47}, {11, 48}, {15, 49}, {20, 50}, {25, 51}, {30, 52},
        {35, 53}, {40, 54}, {45, 55}, {50, 56}, {55, 57}, {60, 58}, {65, 59}, {70, 60}, {75, 61},
        {80, 63}, {84, 64}, {87, 65}, {90, 66}, {95, 67}, {96, {67, 65, 64, 63, 62}}, {97, 67},
        {100, 70}}},
    {"rm_boss#", {{1, 46}, {2, 49}, {3, 53}, {4, 57}, {5, 60}, {6, 64}, {7, 67}}},
    {"rm_ending", {{0, 49}}},
    {"rm_endingregular", {{0, 49}}},
    {"rm_finalboss", {{0, 75}}},
    {"rm_finalboss#", {{3, 75}}},
    {"rm_level#vodo", {{91, 66}}},
    {"rm_level#plus", {{1, 80}, {6, 81}, {10, 82}, {13, {49, 49, 49, 49, 49}}}},
    {"rm_boss#plus", {{1, 80}, {2, {49, 49, 49, 49, 49}}, {4, 94}, {5, {49, 49, 49, 49, 49}}}},
    {"rm_finalboss#plus", {{3, 80}}},
    {"rm_finalbossplus", {{0, 80}}},
};
// clang-format on

}  // namespace
