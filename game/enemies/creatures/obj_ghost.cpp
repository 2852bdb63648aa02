// The bee.
#include "game/enemies/enemy.h"
#include "game/level/scenery/solids.h"
#include "game/sound.h"
#include "sprites/effects.h"
#include "sprites/enemies.h"

namespace {

constexpr double flying_speed = 3;
constexpr double chasing_range = 220, stinging_range = 50;
constexpr Point along_walls[] = {
    {0, -flying_speed}, {0, flying_speed}, {-flying_speed, 0}, {flying_speed, 0}};

extern const HpByRoom hp_by_room;  // at the end of this file

const EnemyTraits bee{
    .foe = Foe::bee,
    .name = "Bee",
    .met = &GameState::beetouched,
    .sprite = spr_ghost,
    .hurt_sprite = &spr_ghosthurt,
    .keeps_pose = true,
    .killed = &GameState::beeskilled,
    .hp = &hp_by_room,
    .newgameplus_bonus = 10,
    .spawned_hp = {40, 45, 50, 50},
    .frost = 30,
    .explode = 1.5,
    .ice = &spr_modice,
    .shock_at = {0, 8},
    .coins = rows_of_coins({5, 9, 8, 11, 10}),
};

// Hovers until the hero is near, and then follows her: around walls, and through planks.
struct obj_ghost : Enemy {
    const Point* detour = nullptr;  // kept while the way is blocked, or it would dither at the wall

    obj_ghost() : Enemy(bee) {
        hp = 20;
        placed_by_feet = false;
    }
    bool stinging() const { return gap<obj_player>() < stinging_range; }
    bool can_move(Point by) const { return !touching<HeroBlocker>(by.x, by.y); }

    void step() override {
        die_without_hp();
        stay_in_room();
        turn_to_hero();
        if (!frozen && !webstunned && !swordstunned) chase_hero();
        apply_frost_and_poison();
        stop_if_swordstunned();
        pose_for_ending(right, right);
        if (!stunned && !swordstunned && !frozen)
            sprite = stinging() ? &spr_ghostattack : &spr_ghost;
        stop_in_web();
    }

    void chase_hero() {
        const auto* hero = first<obj_player>();
        if (!hero || gap<obj_player>() >= chasing_range) return;
        if (stinging() && hero_is_hurt()) return;
        const double share =
            flying_speed / std::max(flying_speed, std::hypot(hero->x - x, hero->y - y));
        const Point move = steer({(hero->x - x) * share, (hero->y - y) * share});
        x += move.x;
        y += move.y;
    }

    Point steer(Point wanted) {
        if (can_move(wanted)) {
            detour = nullptr;
            return wanted;
        }
        if (detour && can_move(*detour)) return *detour;
        auto gain = [&](Point move) { return move.x * wanted.x + move.y * wanted.y; };
        detour = nullptr;
        for (const Point& it : along_walls)
            if (can_move(it) && (!detour || gain(it) > gain(*detour))) detour = &it;
        return detour ? *detour : Point{};
    }

    void drop_loot() override {
        play(*world, snd_bee);
        if (!too_many_coins()) scatter_loot();
    }
};

const Named<obj_ghost> named;

// clang-format off
const HpByRoom hp_by_room{
    {"rm_level#", {
        {1, 20}, {5, 22}, {7, 23}, {10, 25}, {15, 26}, {18, 27}, {22, 28}, {25, 29}, {26, 35},
        {33, 36}, {38, 37}, {45, 38}, {59, 39}, {78, 40}, {86, 41}, {88, 42}, {90, 43}, {93, 44},
        {99, 45}, {101, 46}, {104, 47}, {106, 48}, {108, 51}}},
    {"rm_level#vodo", {{91, 43}}},
    {"rm_boss#", {{1, 22}, {2, 27}, {3, 46}, {4, 38}, {5, {39, 38, 37, 36, 36}}, {6, 50}, {7, 44}}},
    {"rm_finalboss", {{0, 45}}},
    {"rm_finalboss#", {{3, 45}}},
    {"rm_ending", {{0, 20}}},
    {"rm_endingregular", {{0, 20}}},
    {"rm_level#plus", {
        {1, 85}, {6, 86}, {11, 87}, {20, 88}, {25, 89}, {26, {89, 88, 86, 85, 84}}, {27, 89},
        {29, 90}, {35, 91}, {45, 92}, {50, 93}, {55, 94}, {60, 95}, {65, 96}, {70, 97}, {80, 98},
        {86, 99}, {87, {99, 98, 96, 95, 94}}, {88, 99}, {90, 100}, {95, 101}, {100, 102},
        {105, 103}}},
    {"rm_boss#plus", {{1, 85}, {2, 87}, {3, 61}, {4, 64}, {5, 97}, {6, 98}, {7, 101}}},
    {"rm_finalbossplus", {{0, 20}}},
    {"rm_finalboss#plus", {{3, 20}}},
    {"rm_berazone#", {{1, 10}}},
};
// clang-format on

}  // namespace
