// Tanks, their pipes, and the expansion's two fights against them.
#include "game/enemies/tanks/obj_prototypeobject.h"
#include "game/enemies/tanks/pipes.h"
#include "game/level/doors/obj_warpanywhere.h"
#include "game/story/obj_storyscene.h"
#include "tests/tank_arena.h"

namespace {

void break_all_tanks(Scene& scene) { scene.first<obj_player>()->remove_all<obj_septictank>(); }

TEST(Pipes, BurstOneAfterAnotherFromTheirTank) {
    Scene scene(rm_expansion11);
    auto& tank = scene.create<obj_septictank>(320, 288);
    scene.create("obj_curvedpipe", 320, 320);
    for (const Point at : {Point{352, 320}, {384, 320}, {352, 352}, {448, 320}})
        scene.create("obj_straightpipe", at.x, at.y);
    scene.run(1);
    tank.remove();
    for (const int standing : {5, 4, 3, 1, 1}) {
        scene.run(9);
        EXPECT_EQ(scene.count<Pipe>(), standing);
        scene.run(1);
    }
}

TEST(PowerHouse, CanBeWonWithANewBowAndStaysWon) {
    TankArena arena(rm_expansionboss1);
    const int turrets = arena.count<Enemy>();
    EXPECT_EQ(arena.count<obj_warpanywhere>(), 0);
    ASSERT_TRUE(arena.win(round_the_power_house));
    arena.run(1);
    EXPECT_EQ(state.expansionboss1dead, 1);
    EXPECT_GT(arena.count<obj_watersurface>(), 0);
    arena.run(220);

    for (const char* visit : {"after the win", "on a later visit"}) {
        SCOPED_TRACE(visit);
        EXPECT_EQ((arena.count<AnyOf<Enemy, Pipe, obj_septictank>>()), 0);
        EXPECT_EQ((arena.count<AnyOf<obj_watersurface, obj_waterfill>>()), 0);
        EXPECT_EQ(arena.count<obj_warpanywhere>(), 2);
        EXPECT_EQ(state.turretskilled, turrets);
        state.warpfrommap = 1;
        go_to_room(arena, rm_expansionboss1);
        arena.run(2);
    }
    const std::vector<Waypoint> through_the_culvert{
        {9, 27}, {13, 30}, {24, 32}, {27, 30}, {30, 27}};
    EXPECT_TRUE(arena.play(through_the_culvert));
}

TEST(TankFights, StartAgainAfterADefeatUnlessWon) {
    for (const auto& [room, way] : {std::pair{rm_expansionboss1, round_the_power_house},
                                    {rm_expansionboss2, round_the_machine}}) {
        TankArena arena(room);
        const double start = arena.first<obj_player>()->x;
        const int tanks = arena.count<obj_septictank>(), pipes = arena.count<Pipe>();
        ASSERT_TRUE(arena.play({way[0], way[1]}));
        EXPECT_EQ(arena.count<obj_septictank>(), tanks - 1);
        arena.lose();
        EXPECT_EQ(here(arena), room);
        EXPECT_EQ(arena.first<obj_player>()->x, start);
        EXPECT_EQ(arena.count<obj_septictank>(), tanks);
        EXPECT_EQ(arena.count<Pipe>(), pipes);
        break_all_tanks(arena);
        arena.lose();
        EXPECT_EQ(arena.count<obj_septictank>(), 0);
    }
}

TEST(TankFights, LoseOnlyTurretsToTheEmergencyButton) {
    TankArena arena(rm_expansionboss2);
    const int tanks = arena.count<obj_septictank>(), turrets = arena.count<Enemy>();
    auto& hero = *arena.first<obj_player>();
    hero.x = 1000;
    arena.run(2);
    state.emergencybuttonbought = 1;
    state.emergencybuttoncount = 8000;
    state.health = 2;
    arena.run(5);
    EXPECT_LT(arena.count<Enemy>(), turrets);
    EXPECT_EQ(arena.count<obj_septictank>(), tanks);
    EXPECT_EQ(arena.count<obj_prototypeobject>(), 1);
}

TEST(BigPrototype, ExplodesInViewAndLeavesChestsOnLedges) {
    TankArena arena(rm_expansionboss2);
    const obj_player& hero = *arena.first<obj_player>();
    const obj_prototypeobject& machine = *arena.first<obj_prototypeobject>();
    break_all_tanks(arena);
    arena.run(120);
    EXPECT_TRUE(arena.view().box().contains({machine.x, machine.y}));
    arena.run(1);
    EXPECT_TRUE(arena.view().box().contains({hero.x, hero.y}));
    arena.run(40);
    EXPECT_EQ(arena.count<obj_prototypeobject>(), 0);

    const auto chests = arena.all_called("obj_treasurechest");
    EXPECT_EQ(chests.size(), 14);
    for (const Instance* it : chests)
        EXPECT_TRUE(it->touching<Solid>(0, 1) && !it->touching<Solid>()) << it->x << ',' << it->y;

    arena.run(88);
    EXPECT_GT(arena.count<obj_watersurface>(), 0);
    arena.run(1);
    EXPECT_EQ(arena.count<obj_watersurface>(), 0);
}

TEST(BigPrototype, CanBeBeatenWithANewBowAndLeadsToTheEnding) {
    TankArena arena(rm_expansionboss2);
    ASSERT_TRUE(arena.win(round_the_machine));
    arena.run(600);
    EXPECT_EQ(state.expansionboss2dead, 1);
    EXPECT_EQ(here(arena), rm_expansionboss2);

    arena.play({{41, 28}, {43.5, 25}, {45.5, 23}});
    arena.run(10);
    ASSERT_TRUE(arena.first<obj_storyscene>());
    for (const RoomNumber next : {rm_expansionending, rm_start}) {
        for (int taps = 0; taps < 100 && here(arena) != next; ++taps) {
            arena.tap({200, 120});
            arena.run(30);
        }
        EXPECT_EQ(here(arena), next);
    }
}

}  // namespace
