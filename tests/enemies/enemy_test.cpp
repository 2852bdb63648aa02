#include "game/enemies/enemy.h"
#include "game/level/effects/effects.h"
#include "game/level/effects/popups.h"
#include "game/level/pickups/drops.h"
#include "game/level/room_files/traits.h"
#include "game/level/rooms/rooms.h"
#include "game/weapons/shots/obj_stickied.h"
#include "sounds.h"
#include "sprites/bosses.h"
#include "sprites/effects.h"
#include "sprites/enemies.h"
#include "tests/scene.h"

#include <set>

namespace {

// Just above the floor, unless a test gives another y.
Enemy& spawn(Scene& scene, const char* kind, double x, double y = floor_y - 24) {
    return scene.put(kind, x, y);
}

void enter_with(Scene& scene, RoomNumber room, const char* kind) {
    scene.enter(room, {{named_kinds().at(kind), 500, 300}});
}

TEST(HitPoints, DependOnRoomPowerAndMode) {
    struct Case {
        const char* kind;
        RoomNumber room;
        int pwr, newgameplus;
        double hp;
    };
    for (const Case& it : std::initializer_list<Case>{
             {"obj_wolf", rm_level1, 1, 0, 8},
             {"obj_wolf", rm_level1, 5, 1, 4 + 12},
             {"obj_wolf", rm_level105, 2, 0, 42},
             {"obj_wolf", rm_level40plus, 5, 1, 73 + 12},
             {"obj_wolf", rm_vodo7, 1, 0, 8},
             {"obj_wolf", rm_expansion3, 1, 1, 40 + 12},
             {"obj_enemy2", rm_level55, 5, 0, 50},
             {"obj_enemy2", rm_level92vodo, 3, 0, 55},
             {"obj_enemy2", rm_expansion3, 3, 1, 40 + 30},
             {"obj_knifebandit", rm_level37plus, 5, 1, 73 + 15},
             {"obj_knifebandit", rm_level91vodo, 1, 0, 36},
             {"obj_shooter1", rm_level56, 5, 0, 31},
             {"obj_shieldbandit", rm_level96, 2, 0, 65 + 10},
             {"obj_firehulk", rm_level87plus, 4, 1, 120 + 20},
             {"obj_shooter2", rm_expansionboss2, 3, 1, 1000 - 30},
             {"obj_shooter2", rm_newzone1, 1, 1, 15},
             {"obj_bat", rm_level6, 4, 0, 9},
             {"obj_merman", rm_berazone1, 1, 1, 20 + 30},
             {"obj_skeletonwarrior", rm_berazone1, 1, 1, 15 + 45},  // a table with changes
             {"obj_robowarrior", rm_level96, 1, 0, 66},
             {"obj_robowarrior", rm_level97, 1, 0, 67},
             {"obj_minihovership", rm_expansion12, 2, 1, 30 + 20},
             {"obj_minihovership", rm_level108, 5, 0, 41},
             {"obj_minihovership", rm_level109, 5, 0, 46},
             {"obj_minicolossus", rm_expansion10, 5, 1, 92 + 15},
             {"obj_minicolossus", rm_level1, 5, 0, 100},
             {"obj_minicolossus", rm_level2, 1, 0, 20},
             {"obj_minicolossus", rm_town, 2, 0, 98},  // no row: as in the expansion
             {"obj_minicarl", rm_expansion16, 3, 1, 125},
             {"obj_wolf", rm_level1, 0, 0, 8},  // a power that no table has
             {"obj_wolf", rm_level1, 9, 0, 4},
             {"obj_wolf", rm_town, 1, 0, 10},
         }) {
        Scene scene;
        state.pwr = it.pwr;
        state.newgameplus = it.newgameplus;
        state.zone = traits_of(it.room).zone;
        enter_with(scene, it.room, it.kind);
        EXPECT_EQ(scene.first<Enemy>()->hp, it.hp) << it.kind << ' ' << room_name(it.room);
    }
}

TEST(HitPoints, InAnInsertedRoomAreThoseOfTheRoomBefore) {
    const HpByRoom table{{"rm_level#", {{1, 8}, {14, 9}}}, {"rm_level#plus", {{1, 60}}}};
    for (const auto& [room, hp] :
         {std::pair{"rm_level13b", 8}, {"rm_level14b", 9}, {"rm_level13bplus", 60}})
        EXPECT_EQ(find_hp(table, room)->by_power[0], hp) << room;
}

TEST(HitPoints, OfSpawnedEnemiesDependOnTheRound) {
    Scene scene(rm_survival2);
    state.pwr = 3;
    state.newgameplus = 1;
    EXPECT_EQ(spawn(scene, "obj_wolf", 500).hp, 33);
    EXPECT_EQ(spawn(scene, "obj_knifebandit", 500).hp, 28);
    EXPECT_EQ(spawn(scene, "obj_enemy2", 500).hp, 40);
}

struct StatusEffects : testing::Test {
    Scene scene;

    StatusEffects() { scene.lay_floor(); }
    void hit(Enemy& enemy, Mod mod) { enemy.take_hit({.mods = {mod}}); }
    // The frames in which the enemy loses a point.
    std::vector<int> losses(Enemy& enemy, int frames) {
        std::vector<int> all;
        for (int i = 1; i <= frames; ++i) {
            const double before = enemy.hp;
            scene.run_frame();
            if (enemy.hp < before) all.push_back(i);
        }
        return all;
    }
};

TEST_F(StatusEffects, PoisonAndShockTickUntilDeath) {
    Enemy& wolf = spawn(scene, "obj_wolf", 500);
    hit(wolf, Mod::poison);
    EXPECT_EQ(losses(wolf, 65), (std::vector<int>{1, 31, 61}));
    hit(wolf, Mod::poison);  // hurts at once, and restarts the interval
    EXPECT_EQ(losses(wolf, 35), (std::vector<int>{1, 31}));
    EXPECT_TRUE(wolf.poisoned);

    Enemy& spider = spawn(scene, "obj_enemy2", 800);
    hit(spider, Mod::poison);
    EXPECT_TRUE(losses(spider, 35).empty());
    hit(spider, Mod::shock);
    EXPECT_EQ(losses(spider, 35), (std::vector<int>{1, 31}));
    hit(spider, Mod::explode);
    const double before = spider.hp;
    scene.run(2);
    EXPECT_EQ(spider.hp, before - 3);
}

TEST_F(StatusEffects, FrostLastsFromTheLatestHit) {
    Enemy& bandit = spawn(scene, "obj_knifebandit", 500);
    scene.run(5);
    hit(bandit, Mod::frost);
    scene.run(40);
    const double x = bandit.x;
    hit(bandit, Mod::frost);
    scene.run(45);
    EXPECT_TRUE(bandit.frozen);
    EXPECT_EQ(bandit.x, x);
    EXPECT_EQ(scene.count<obj_iceshard>(), 0);
    scene.view().jump_to({x, bandit.y}, scene.room.size);
    scene.run(1);
    EXPECT_FALSE(bandit.frozen);
    EXPECT_EQ(scene.count<obj_iceshard>(), 9);
    int shown = 0;  // ice shards seen coming out of him
    for (int i = 0; i < scene.display.size(); ++i)
        if (const Drawing& it = scene.display[i]; it.sprite == &spr_modicemedium)
            shown += it.part.moved(it.x - it.sprite->origin.x, it.y - it.sprite->origin.y)
                         .overlaps({x - 12, bandit.y - 8, x + 12, bandit.y + 8});
    EXPECT_EQ(shown, 9);
    scene.run(1);
    EXPECT_NE(bandit.x, x);
}

TEST(Death, ComesOnceAtZeroHitPointsAndLeavesLoot) {
    Scene scene;
    scene.lay_floor();
    Enemy& wolf = spawn(scene, "obj_wolf", 500);
    wolf.hp = 2;
    wolf.take_hit({.at = {wolf.x, wolf.y}, .damage = 2});
    wolf.take_hit({.at = {wolf.x, wolf.y}, .damage = 2});
    EXPECT_EQ(scene.count<obj_damage>(), 2);
    scene.run(1);
    EXPECT_EQ(scene.count<Enemy>(), 1);
    scene.run(1);
    EXPECT_EQ(scene.count<Enemy>(), 0);
    EXPECT_EQ(scene.count<obj_XPorb>(), 1);
    EXPECT_GE(scene.count<obj_silvercoin>(), 5);
    EXPECT_EQ(scene.count<obj_smallpuff>(), 1);
    EXPECT_EQ(state.wolfkilled, 1);
    EXPECT_EQ(state.enemieskilled, 1);
}

TEST(Death, LeavesNoCoinsIfTwentyAreLyingAround) {
    for (const int lie_there : {19, 20}) {
        Scene scene;
        for (int i = 0; i < lie_there; ++i) scene.create<obj_silvercoin>(100, 100);
        spawn(scene, "obj_knifebandit", 500).hp = 0;
        scene.run(2);
        EXPECT_EQ(scene.count<obj_silvercoin>() > lie_there, lie_there < 20);
        EXPECT_EQ(scene.count<obj_XPorb>(), 1);
    }
}

TEST(Death, LeavesNoCoinInTheWallBesideIt) {
    for (unsigned seed = 0; seed < 10; ++seed) {
        Scene scene;
        scene.random.seed(seed);
        scene.lay_floor();
        scene.raise_wall(512, 3);
        scene.put_on_floor("obj_shooter2", 500).hp = 0;
        scene.run(90);
        EXPECT_GT(scene.count<obj_silvercoin>(), 0);
        scene.group<obj_silvercoin>().each(
            [](const Instance& it) { EXPECT_EQ(it.box().bottom, floor_y) << it.x; });
    }
}

TEST(Spider, DrownsWithItsLoot) {
    Scene scene;
    for (double x = 400; x < 600; x += 32) scene.create<obj_watersurface>(x, floor_y);
    Enemy& spider = spawn(scene, "obj_enemy2", 500, floor_y - 100);
    EXPECT_EQ(spider.hp, 40);
    for (int i = 0; i < 60 && scene.count<Enemy>(); ++i) scene.run_frame();
    EXPECT_EQ(state.spiderskilled, 1);
    EXPECT_GE(scene.count<obj_silvercoin>(), 5);
    scene.run(60);
    EXPECT_EQ(scene.count<obj_silvercoin>(), 0);
}

TEST(Wolf, PatrolsBetweenWallAndLedge) {
    Scene scene;
    scene.lay_floor(320, 704);
    scene.create<obj_wall>(320, floor_y - 32);
    Enemy& wolf = spawn(scene, "obj_wolf", 500);
    double leftmost = 1024, rightmost = 0;
    for (int i = 0; i < 400; ++i, scene.run_frame()) {
        leftmost = std::min(leftmost, wolf.box().left);
        rightmost = std::max(rightmost, wolf.x);
    }
    EXPECT_NEAR(leftmost, 352 + 8, 8);
    EXPECT_NEAR(rightmost, 704 - 24, 8);
    EXPECT_EQ(wolf.box().bottom, floor_y);
}

TEST(Wolf, TurnsAtWallsAfterALongFall) {
    Scene scene;
    scene.lay_floor();
    for (const double x : {320, 704}) scene.create<obj_wall>(x, floor_y - 32);
    Enemy& wolf = spawn(scene, "obj_wolf", 500, 100);
    scene.run(400);
    EXPECT_EQ(wolf.box().bottom, floor_y);
    EXPECT_GT(wolf.x, 352);
    EXPECT_LT(wolf.x, 704);
}

TEST(Wolf, FallsOnceItsWebIsGone) {
    Scene scene;
    scene.lay_floor();
    Enemy& wolf = spawn(scene, "obj_wolf", 500, 200);
    auto& web = scene.create<obj_stickied>(500, 200);
    scene.run(10);
    EXPECT_NEAR(wolf.y, 200, 10);
    web.remove();
    scene.run(40);
    EXPECT_EQ(wolf.box().bottom, floor_y);
}

TEST(Patrols, GoOnForeverEvenOnAShortLedge) {
    for (const char* kind : {"obj_wolf", "obj_miniwolf", "obj_knifebandit", "obj_shooter1",
                             "obj_shieldbandit", "obj_merman", "obj_ent", "obj_skeleton"}) {
        Scene scene;
        scene.lay_floor(416, 608);
        Enemy& it = scene.put_on_floor(kind, 500);
        scene.run(500);
        double leftmost = it.x, rightmost = it.x;
        for (int frame = 0; frame < 100; ++frame, scene.run_frame()) {
            leftmost = std::min(leftmost, it.x);
            rightmost = std::max(rightmost, it.x);
        }
        EXPECT_NEAR(it.box().bottom, floor_y, 1) << kind;
        EXPECT_GT(rightmost - leftmost, 20) << kind;
    }
}

TEST(DefaultTraits, LetAnEnemyFreezeThawAndDie) {
    static const EnemyTraits bare{.foe = Foe::wolf, .sprite = spr_wolf};
    struct Bare : Enemy {
        Bare() : Enemy(bare) {}
        void step() override {
            die_without_hp();
            stop_if_swordstunned();
        }
    };
    Scene scene;
    auto& enemy = scene.create<Bare>(100, 100);
    enemy.take_hit({.mods = {Mod::frost}, .sword_stun = 5});
    scene.run(2);
    EXPECT_TRUE(enemy.frozen);
    scene.run(bare.frost);
    EXPECT_FALSE(enemy.frozen);
    enemy.take_hit({.damage = enemy.hp});
    scene.run(2);
    EXPECT_EQ(scene.count<Enemy>(), 0);
    EXPECT_EQ(state.enemieskilled, 1);
}

TEST(Prototype, LeavesTenOrElevenCoinsAndSomeGems) {
    std::set<std::pair<int, int>> coins_and_gems;
    for (int seed = 0; seed < 40; ++seed) {
        Scene scene;
        scene.random.seed(seed);
        spawn(scene, "obj_minispider", 500).hp = 0;
        scene.run(2);
        coins_and_gems.emplace(scene.count<obj_silvercoin>(), scene.count<obj_gem>());
    }
    EXPECT_EQ(coins_and_gems, (std::set<std::pair<int, int>>{{10, 1}, {10, 2}, {10, 3}, {11, 3}}));
}

TEST(MiniWolf, HowlsBeforeItDiesAndLeavesGems) {
    Scene scene;
    scene.lay_floor();
    Enemy& wolf = spawn(scene, "obj_miniwolf", 500);
    wolf.hp = 0;
    scene.run(2);
    wolf.take_hit({.attack = Attack::sword, .damage = 5, .sword_stun = 30});
    EXPECT_EQ(wolf.hp, 0);
    const double x = wolf.x;
    scene.run(39);
    EXPECT_EQ(wolf.x, x);
    EXPECT_EQ(scene.count<obj_silvercoin>(), 0);
    scene.run(1);
    EXPECT_EQ(scene.count<Enemy>(), 0);
    EXPECT_GE(scene.count<obj_silvercoin>(), 10);
    EXPECT_GE(scene.count<obj_gem>(), 1);
    EXPECT_EQ(scene.count<obj_minibosspuff>(), 1);
}

TEST(MiniWolf, FinishesItsBiteAndStandsStillWhileItHowls) {
    Scene scene;
    scene.lay_floor();
    Enemy& wolf = spawn(scene, "obj_miniwolf", 500);
    scene.hero(580);
    scene.until(100, [&] { return wolf.sprite == &spr_wolfhurtbite; });
    wolf.hp = 0;
    scene.run(2);
    scene.create<obj_wall>(wolf.box().right + 2, floor_y - 32);
    const double side = wolf.xscale;
    EXPECT_LT(scene.until(12, [&] { return scene.sounds.playing(snd_direwolfbite); }), 12);
    EXPECT_EQ(wolf.sprite, &spr_wolfhurthowl);
    scene.run(20);
    EXPECT_EQ(wolf.xscale, side);
}

TEST(MiniWolf, StaysOutOfTheWallOnWhichSheStands) {
    Scene scene;
    scene.lay_floor();
    for (const double x : {608, 640, 672}) scene.raise_wall(x, 2);
    scene.hero(624).y -= 64;
    for (const double x : {540, 550, 560, 570}) {
        Enemy& wolf = spawn(scene, "obj_miniwolf", x);
        wolf.facing = right;
        scene.run(60);
        EXPECT_LT(wolf.x, 608) << x;
        wolf.remove();
    }
}

TEST(Spider, LeapsAtHerWhenSheComesNear) {
    Scene scene;
    scene.lay_floor();
    Enemy& spider = spawn(scene, "obj_enemy2", 500, floor_y - 14);
    auto& hero = scene.hero(800);
    scene.run(60);
    EXPECT_EQ(spider.x, 500);
    hero.x = 640;
    double highest = spider.y;
    for (int i = 0; i < 40; ++i, scene.run_frame()) highest = std::min(highest, spider.y);
    EXPECT_GT(spider.x, 550);
    EXPECT_LT(highest, floor_y - 50);
}

TEST(KnifeBandit, ReachesFurtherWhileItStabs) {
    Scene scene;
    scene.lay_floor();
    Enemy& bandit = spawn(scene, "obj_knifebandit", 500, floor_y - 28);
    auto& hero = scene.hero(600);
    const double reach = bandit.box().right - bandit.x;
    while (state.health == 4 && bandit.x < 700) scene.run_frame();
    EXPECT_EQ(state.health, 3);
    EXPECT_GT(bandit.box().right - bandit.x, reach);
    EXPECT_TRUE(hero.knocked_right);  // pushed away from it
    const double x = bandit.x;
    scene.run(5);
    EXPECT_EQ(bandit.x, x);  // it waits for her to recover
}

}  // namespace
