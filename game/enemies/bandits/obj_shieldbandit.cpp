#include "game/enemies/enemy.h"
#include "game/state/state.h"
#include "sprites/effects.h"
#include "sprites/enemies.h"

namespace {

constexpr double walking = 4, falling = 0.3;
constexpr double turning_range = 100, turning_height = 10;
constexpr int turning_lock = 150;  // frames
constexpr int hp_bonus = 10;       // in every mode, for those who stand there when the room starts

extern const RoomTable hp_by_room;  // at the end of this file

const EnemyTraits shieldbandit{
    .foe = Foe::shieldbandit,
    .sprite = spr_shieldbandit,
    .hurt_sprite = &spr_shieldshooterhurt,
    .killed = &GameState::shieldbanditskilled,
    .hp = &hp_by_room,
    .late_hp = {50, 55, 60, 60},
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
        fall_or_stand(falling);
        turn_at_walls(5);
        if (!stunned) turn_at_ledges(50, 10);
        walk(walking);
        pause_for_hurt_hero();
        obey_frost_and_poison();
        stop_if_stunned();
        stop_if_swordstunned();
        parade(left, left);
        // He looks over one shoulder only.
        if (facing == right) turn_back_to_hero(turning_range, turning_height, turning_lock);
        stop_in_web();
    }

    void pause_for_hurt_hero() {  // however far she is
        const auto* hero = first<obj_player>();
        if (hero && (hero->invulnerable || hero->invulnerable2)) hspeed = 0;
    }

    void stop_if_stunned() {
        if (!stunned) return;
        sprite = traits.hurt_sprite;
        stop();
    }

    std::optional<HitResult> guard(const Hit& hit) const override {
        if (comes_from_behind(hit) && !(hit.attack == Attack::flame && stunned))
            return std::nullopt;
        const bool goes_on = hit.attack == Attack::sword || hit.attack == Attack::laser;
        return goes_on ? HitResult::missed : HitResult::blocked;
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

const Named<obj_shieldbandit> named{"obj_shieldbandit"};

// clang-format off
const RoomTable hp_by_room{
    {"rm_level#", {
        {1, 45}, {6, 46}, {9, 47}, {11, 48}, {15, 49}, {20, 50}, {25, 51}, {30, 52}, {35, 53},
        {40, 54}, {45, 55}, {50, 56}, {55, 57}, {60, 58}, {65, 59}, {70, 60}, {75, 61}, {80, 63},
        {84, 64}, {87, 65}, {90, 66}, {95, 67}, {96, {67, 65, 64, 63, 62}}, {97, 67}, {100, 70}}},
    {"rm_boss#", {{1, 46}, {2, 49}, {3, 53}, {4, 57}, {5, 60}, {6, 64}, {7, 67}}},
    {"rm_ending", {{0, 45}}},
    {"rm_endingregular", {{0, 45}}},
    {"rm_finalboss", {{0, 75}}},
    {"rm_finalboss#", {{3, 75}}},
    {"rm_level#vodo", {{91, 66}}},
    {"rm_level#plus", {
        {1, 80}, {6, 81}, {10, 82}, {15, 83}, {18, 82}, {20, 83}, {25, 84}, {30, 85}, {35, 86},
        {38, 87}, {41, 88}, {46, 89}, {50, 90}, {54, 91}, {56, 92}, {58, 94}, {60, 95}, {65, 96},
        {69, 97}, {72, 98}, {77, 99}, {80, 98}, {81, 100}, {85, 101}, {89, 100}, {90, 104},
        {95, 105}, {96, 104}, {97, 105}, {98, 106}, {99, 108}, {101, 106}, {102, 107}, {105, 110},
        {109, 108}, {110, 110}}},
    {"rm_boss#plus", {{1, 80}, {2, 83}, {3, 86}, {4, 94}, {5, 97}, {6, 100}, {7, 105}}},
    {"rm_finalboss#plus", {{3, 80}}},
    {"rm_finalbossplus", {{0, 80}}},
};
// clang-format on

}  // namespace
