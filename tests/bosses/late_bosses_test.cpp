// The queen bee, the colossus and the hovership.
#include "game/enemies/bosses/obj_boss7claw.h"
#include "game/enemies/bosses/shots/obj_boss5projectile.h"
#include "game/enemies/bosses/shots/obj_colossusmissile.h"
#include "game/enemies/shots/beams.h"
#include "game/level/doors/obj_warpanywhere.h"
#include "game/level/effects/effects.h"
#include "sprites/bosses.h"
#include "tests/boss_fight.h"

#include <set>

namespace {

TEST(LateBosses, CanBeBeatenInPlainView) {
    const struct {
        RoomNumber arena, back, on;
        int level, gun, sword;
        double GameState::*dead;
    } fights[] = {
        {rm_boss5, rm_level70, rm_level71, 10, 9, 2, &GameState::boss5dead},
        {rm_boss6, rm_level83, rm_level85, 11, 11, 3, &GameState::boss6dead},
        {rm_boss7, rm_level98, rm_level99, 12, 13, 3, &GameState::boss7dead},
        {rm_boss5plus, rm_level70plus, rm_level71plus, 17, 19, 4, &GameState::boss5deadplus},
        {rm_boss6plus, rm_level83plus, rm_level85plus, 18, 20, 4, &GameState::boss6deadplus},
        {rm_boss7plus, rm_level98plus, rm_level99plus, 19, 20, 4, &GameState::boss7deadplus}};
    for (const auto& it : fights) {
        SCOPED_TRACE(room_name(it.arena));
        BossFight scene(it.arena, it.level, 1);
        equip_weapon(assaultrifle);
        weapons[assaultrifle].level = it.gun;
        weapons[assaultrifle].xptolevelup = 1e6;
        set_damage(assaultrifle);
        state.sword = it.sword;
        // She can dash only against the colossus: the other two players' quick taps would count as
        // dashes.
        state.dashbought = regular_twin(it.arena) == rm_boss6;
        const FightReport fight = play_fight(scene, tactic_for(it.arena));
        EXPECT_TRUE(fight.won && fight.hero_in_view && fight.boss_in_view >= 0.9) << fight;
        EXPECT_EQ(state.*it.dead, 1);
        std::vector<double> doors;
        scene.hero().each<obj_warpanywhere>([&](auto& door) { doors.push_back(door.warproom); });
        EXPECT_EQ(doors, (std::vector<double>{double(it.back), double(it.on)}));
    }
}

TEST(QueenBee, CrashesIntoStoneUnlessSheHitsTheHero) {
    for (const bool steps_aside : {true, false}) {
        BossFight scene(rm_boss5);
        const Boss& queen = scene.boss();
        scene.run_until([&] { return queen.sprite == &spr_queenbeefly; });
        scene.run_until([&] {
            scene.put_hero({360, 288});  // on the plank
            return queen.sprite == &spr_queenbeesting;
        });
        if (steps_aside) scene.put_hero({100, 224});
        scene.run_until([&] { return queen.sprite != &spr_queenbeesting; });
        EXPECT_EQ(queen.sprite, &spr_queenbeefly) << "a plank is not stone";

        scene.run_until([&] { return queen.sprite == &spr_queenbeecall; });
        scene.run_until([&] {
            scene.put_hero({540, 352});  // on the stumps
            return queen.sprite == &spr_queenbeesting;
        });
        if (steps_aside) scene.put_hero({100, 224});
        scene.run_until([&] { return queen.sprite != &spr_queenbeesting; });
        const int dazed = scene.run_until([&] { return queen.sprite == &spr_queenbeefly; });
        EXPECT_TRUE(steps_aside ? dazed >= 90 && dazed <= 120 : dazed == 0) << dazed;
    }
}

TEST(QueenBee, FiresFromEveryHoleAndWearsDownTheCover) {
    BossFight scene(rm_boss5);
    const int boulders = scene.count<obj_boulder>();
    scene.run_until([&] { return scene.count<obj_boss5projectile>() > 0; });
    scene.run(7);
    EXPECT_GE(scene.count<obj_boss5projectile>(), 14);
    EXPECT_GT(scene.run_until([&] { return scene.count<obj_boulder>() < boulders; }), 200);
}

// With a slow gun the fight outlasts the rubble.
TEST(QueenBee, AlwaysLeavesSomeCover) {
    BossFight scene(rm_boss5);
    scene.hero().remove_all<obj_boulder>();
    scene.put_hero({464, 384});
    int stung = 0;
    scene.run_until([&] {
        stung += scene.hero().is_safe();
        return scene.boss().sprite == &spr_queenbeefly;
    });
    EXPECT_EQ(stung, 0);
}

TEST(Colossus, FiresNineMissilesAfterEachSlam) {
    BossFight scene(rm_boss6);
    const Boss& colossus = scene.boss();
    scene.run_until([&] { return colossus.hspeed == -8; });
    scene.run_until([&] { return colossus.sprite == &spr_boss4swing; });
    EXPECT_NEAR(colossus.gap<obj_player>(), 142, 8);
    EXPECT_EQ(scene.run_until([&] { return scene.count<obj_screenshake>() > 0; }), 20);
    std::set<int> missiles;
    const int frames = scene.run_until([&] {
        colossus.each<obj_colossusmissile>([&](Instance& it) { missiles.insert(it.id); });
        return colossus.sprite == &spr_boss4;
    });
    EXPECT_EQ(frames, 8 + 30 + 180);
    EXPECT_EQ(missiles.size(), 9);
}

TEST(Colossus, WaitsAtTheEndsOfItsHallUntilItIsHit) {
    for (const auto& [x, hero_x] : {std::pair{300, 700}, {710, 160}}) {
        BossFight scene(rm_boss6);
        Boss& colossus = scene.boss();
        colossus.x = x;
        scene.hero().x = hero_x;
        scene.run(600);
        EXPECT_TRUE(colossus.x == x && colossus.sprite == &spr_boss4);
        colossus.take_hit({.damage = 1});
        scene.run_until([&] { return scene.first<obj_colossusmissile>(); });
    }
}

TEST(Hovership, SinksWhenStruckAndLiftsHerWhenItRises) {
    BossFight scene(rm_boss7);
    Boss& ship = scene.boss();
    scene.run(21);
    scene.kill(Foe::claw);
    scene.run_until([&] { return scene.first<obj_boss7missile>(); });
    const Hit cut{.attack = Attack::sword, .damage = 2};
    ship.take_hit(cut);
    scene.put_hero({ship.x, ship.y - 40});
    scene.run(60);
    EXPECT_FALSE(scene.first<obj_boss7missile>());
    EXPECT_GT(ship.y, 400);
    EXPECT_EQ(ship.take_hit(cut), HitResult::hurt);
    EXPECT_EQ(scene.run_until([&] { return !ship.stunned; }), 30);
    scene.run(8);
    EXPECT_NEAR(scene.hero().box().bottom, ship.y, tolerance);
    EXPECT_EQ(scene.run_until([&] { return ship.take_hit(cut) == HitResult::hurt; }), 112);
    EXPECT_LT(ship.y, 390);
}

TEST(Hovership, FliesFasterTheMoreItIsHurt) {
    const std::tuple<RoomNumber, double, double> cases[] = {
        {rm_boss7, 400, 4},      {rm_boss7, 399.5, 4},   {rm_boss7, 399, 5},    {rm_boss7, 99, 8},
        {rm_boss7plus, 1000, 4}, {rm_boss7plus, 799, 6}, {rm_boss7plus, 400, 7}};
    for (const auto& [arena, hp, speed] : cases) {
        BossFight scene(arena);
        scene.run(21);
        scene.kill(Foe::claw);
        scene.run(200);
        scene.boss().hp = hp;
        scene.run(1);
        EXPECT_EQ(std::abs(scene.boss().hspeed), speed) << hp;
    }
}

TEST(Claw, LowersHerIntoTheLava) {
    Arena arena(rm_boss7);
    EXPECT_FALSE(play_fight(
                     arena, [](const obj_player&) { return Buttons{}; }, 600)
                     .won);
    EXPECT_EQ(state.health, 1);
    EXPECT_NEAR(arena.first<obj_player>()->x, 1024, 6);
    EXPECT_NEAR(arena.boss().x, 352, 6);
}

TEST(Claw, DropsHerGentlyAndClearOfWalls) {
    for (const Foe broken : {Foe::claw, Foe::hovership}) {
        BossFight scene(rm_boss7);
        obj_player& hero = scene.hero();
        scene.put_hero({120, 480});
        scene.run_until([&] { return hero.x > 200; });
        ASSERT_TRUE(hero.touching<obj_boulder>());
        scene.kill(broken);
        EXPECT_FALSE(scene.first<obj_boss7claw>() || hero.touching<HeroBlocker>());
        EXPECT_LE(hero.vsp, 1);
    }
}

}  // namespace
