// Enemies that shoot or throw from the ground, and the two with shields.
#include "game/enemies/enemy.h"
#include "game/enemies/shots/enemy_shot.h"
#include "game/level/rooms/rooms.h"
#include "tests/scene.h"

#include <functional>

namespace {

// The hero at x 300, and an enemy on her floor.
struct Duel : Scene {
    obj_player& wren = hero(300);
    Enemy& enemy;

    Duel(const char* kind, double x, RoomNumber room = rm_level1)
        : Scene(room), enemy(put_on_floor(kind, x)) {
        lay_floor();
        enemy.hp = 100;
        state.health = state.maxhp = 20;
    }
    // Waits until the enemy has fired, or for longer than any enemy takes.
    EnemyShot* next_shot(const std::function<void()>& meanwhile = [] {}) {
        for (int frame = 0; frame < 160 && !first<EnemyShot>(); ++frame) {
            meanwhile();
            run_frame();
        }
        return first<EnemyShot>();
    }
};

TEST(Gunmen, HoldTheirFireForTheirOwnReasons) {
    enum Reason { none, far, wall, sword, frost, ending };
    const struct {
        const char* kind;
        SetOf<Reason> holds_fire;
    } cases[] = {{"obj_shooter1", {sword, frost, ending}},
                 {"obj_shieldshooter", {ending}},
                 {"obj_hulkingbandit", {far, wall, sword, frost, ending}},
                 {"obj_skeleton", {sword, ending}},
                 {"obj_firehulk", {ending}},
                 {"obj_shooter2", {far, wall, sword, ending}}};
    for (const auto& it : cases)
        for (const Reason reason : {none, far, wall, sword, frost, ending}) {
            const double x = reason == far ? 700 : 550;
            Duel duel(it.kind, x, reason == ending ? rm_ending : rm_level1);
            if (reason == wall) duel.raise_wall(352, 3);
            const EnemyShot* shot = duel.next_shot([&] {
                duel.enemy.x = x;
                if (reason == sword)
                    duel.enemy.take_hit(
                        {.attack = Attack::sword, .sword_stun = 30, .unblockable = true});
                if (reason == frost)
                    duel.enemy.take_hit({.mods = {Mod::frost}, .unblockable = true});
            });
            EXPECT_EQ(!shot, it.holds_fire.has(reason)) << it.kind << ' ' << reason;
        }
}

TEST(Gunmen, FaceHerAndHitHerOnTheirFloor) {
    for (const auto& [kind, hearts] : {std::pair{"obj_shooter1", 1},
                                       {"obj_shieldshooter", 1},
                                       {"obj_hulkingbandit", 2},
                                       {"obj_skeleton", 1},
                                       {"obj_firehulk", 3},
                                       {"obj_shooter2", 1}})
        for (const int side : {left, right}) {
            const double x = 300 - 150 * side;
            Duel duel(kind, x);
            duel.enemy.facing = side;
            ASSERT_TRUE(duel.next_shot([&] { duel.enemy.x = x; })) << kind;
            EXPECT_EQ(duel.enemy.xscale, side) << kind;
            duel.enemy.remove();
            const double before = state.health;
            duel.run(30);
            EXPECT_EQ(before - state.health, hearts) << kind;
        }
}

TEST(PistolBandit, StandsStillForTwoShotsAndDrowns) {
    Duel duel("obj_shooter1", 500);
    ASSERT_TRUE(duel.next_shot());
    const double x = duel.enemy.x;
    duel.run(10);
    EXPECT_EQ(duel.count<EnemyShot>(), 2);
    duel.run(9);
    EXPECT_EQ(duel.enemy.x, x);
    duel.run(1);
    EXPECT_LT(duel.enemy.x, x);

    duel.create<obj_watersurface>(x - 16, floor_y - 32);
    duel.run(2);
    EXPECT_EQ(state.pistolthugskilled, 1);
}

TEST(ShieldBandit, IsHurtOnlyFromBehind) {
    const struct {
        Attack attack;
        double from_ahead;
        bool stunned;
        HitResult result;
    } cases[] = {{Attack::bullet, -50, false, HitResult::hurt},
                 {Attack::bullet, 50, false, HitResult::blocked},
                 {Attack::bullet, 50, true, HitResult::blocked},
                 {Attack::bullet, 0, false, HitResult::blocked},
                 {Attack::laser, 50, false, HitResult::missed},
                 {Attack::flame, -5, false, HitResult::hurt},
                 {Attack::flame, -5, true, HitResult::blocked}};
    for (const auto& it : cases)
        for (const int side : {left, right}) {
            Duel duel("obj_shieldbandit", 700);
            duel.enemy.facing = side;
            duel.run(1);
            duel.enemy.stunned = it.stunned;
            const Hit hit{.attack = it.attack, .from = duel.enemy.x + it.from_ahead * side};
            EXPECT_EQ(duel.enemy.take_hit(hit), it.result) << &it - cases << ' ' << side;
        }
}

TEST(ShieldShooter, LowersHisShieldToFireAndUnderQuickHits) {
    Duel duel("obj_shieldshooter", 900);
    const auto hit_after = [&](int frames) {
        duel.run(frames);
        return duel.enemy.take_hit({.shot_stun = 10});
    };
    EXPECT_EQ(hit_after(119), HitResult::blocked);
    EXPECT_EQ(hit_after(1), HitResult::hurt);
    for (int i = 0; i < 3; ++i) EXPECT_EQ(hit_after(9), HitResult::hurt);
    EXPECT_EQ(hit_after(10), HitResult::blocked);
}

TEST(Turret, IsGoneOnceItsFightIsWon) {
    for (const int won : {0, 1}) {
        Scene scene;
        state.expansionboss1dead = won;
        scene.enter(rm_expansionboss1, {{named_kinds().at("obj_shooter2"), 500, 300}});
        EXPECT_EQ(scene.count<Enemy>(), 1 - won);
        EXPECT_EQ(state.enemieskilled + state.turretskilled, 0);
    }
}

}  // namespace
