#include "game/enemies/bosses/shots/obj_colossusmissile.h"
#include "game/enemies/bosses/shots/obj_finalbossprojectile.h"
#include "game/enemies/bosses/shots/obj_fireprojectile.h"
#include "game/enemies/shots/obj_bomberbomb.h"
#include "game/enemies/shots/obj_bone.h"
#include "game/enemies/shots/obj_enemybullet.h"
#include "game/enemies/shots/obj_enemybullet2.h"
#include "game/enemies/shots/obj_enemybullet3.h"
#include "game/enemies/shots/obj_firehulkflame.h"
#include "game/enemies/shots/obj_hulkingbanditbullet.h"
#include "game/enemies/shots/obj_minicolossusmissile.h"
#include "game/enemies/shots/obj_robowarriorbullet.h"
#include "game/enemies/shots/obj_shieldshooterbullet.h"
#include "game/enemies/shots/obj_trident.h"
#include "game/level/effects/popups.h"
#include "game/weapons/obj_sword.h"
#include "game/weapons/shots/obj_bullet.h"
#include "tests/armed.h"

namespace {

using Fire = EnemyShot& (*)(Scene&, Point);
template <class T> EnemyShot& make(Scene& scene, Point at) { return scene.create<T>(at.x, at.y); }

struct Range : Scene {
    obj_player& wren = hero(300);

    Range() {
        lay_floor();
        state.health = state.maxhp = 10;
        state.dashbought = 1;
        run(3);
    }
    // Its shield stops whatever can be stopped.
    template <Foe foe> Dummy& dummy(double x) {
        Dummy& it = create<DummyOf<foe>>(x, floor_y - 32);
        it.answer = HitResult::blocked;
        return it;
    }
    void swing() { create<obj_sword>(wren.x, wren.y); }
};

TEST(EnemyShot, HurtsOnceUnlessDodgedOrParried) {
    enum Defence { none, just_hurt, dodge, dodge_just_hurt, sword };
    const struct {
        Fire fire;
        Defence defence;
        double hearts;
        bool flies_on, says_dodged, says_parry;
    } cases[] = {{make<obj_enemybullet>, none, 1, false, false, false},
                 {make<obj_enemybullet>, just_hurt, 0, true, false, false},
                 {make<obj_enemybullet>, dodge, 0, true, true, false},
                 {make<obj_enemybullet>, dodge_just_hurt, 0, true, true, false},
                 {make<obj_enemybullet>, sword, 0, true, false, true},
                 {make<obj_enemybullet3>, sword, 1, false, false, true},
                 {make<obj_firehulkflame>, none, 3, false, false, false},
                 {make<obj_fireprojectile>, dodge_just_hurt, 0, true, false, false},
                 {make<obj_trident>, just_hurt, 1, false, false, false},
                 {make<obj_trident>, dodge, 0, true, true, false},
                 {make<obj_bomberbomb>, dodge, 1, true, false, false},
                 {make<obj_bomberbomb>, just_hurt, 0, true, false, false},
                 {make<obj_hulkingbanditbullet>, sword, 2, true, false, false},
                 {make<obj_hulkingbanditbullet>, dodge_just_hurt, 0, true, true, false},
                 {make<obj_robowarriorbullet>, dodge_just_hurt, 0, true, false, false}};
    for (const auto& it : cases) {
        Range range;
        range.dummy<Foe::wolf>(600);
        if (it.defence == dodge || it.defence == dodge_just_hurt) range.wren.roll(right);
        if (it.defence == sword) range.swing();
        if (it.defence == just_hurt || it.defence == dodge_just_hurt)
            range.wren.apply_hit({.from = 0});
        const double before = state.health;

        const Ref<EnemyShot> shot{it.fire(range, {range.wren.x + 8, range.wren.y + 16})};
        shot->launch(180, 1);
        range.run(2);
        SCOPED_TRACE(&it - cases);
        EXPECT_EQ(before - state.health, it.hearts);
        ASSERT_EQ(static_cast<bool>(shot), it.flies_on);
        EXPECT_EQ(range.count<obj_dodged>() == 1, it.says_dodged);
        EXPECT_EQ(range.count<obj_parry>() == 1, it.says_parry);
        if (it.says_parry && it.flies_on) {
            EXPECT_NEAR(shot->speed(), 10, tolerance);
            EXPECT_GT(shot->hspeed, 0);
        }
    }
}

TEST(EnemyShot, HurtsThroughAnyShieldWhenParried) {
    const struct {
        Fire fire;
        Dummy& (Range::*foe)(double x);
        double damage;  // under a multiplier of 2
        bool stuns;
    } cases[] = {{make<obj_enemybullet>, &Range::dummy<Foe::shield_bandit>, 20, true},
                 {make<obj_enemybullet>, &Range::dummy<Foe::hovership>, 40, true},
                 {make<obj_enemybullet2>, &Range::dummy<Foe::blob>, 22, true},
                 {make<obj_firehulkflame>, &Range::dummy<Foe::fire_hulk>, 30, true},
                 {make<obj_firehulkflame>, &Range::dummy<Foe::mini_blob>, 2, true},
                 {make<obj_bone>, &Range::dummy<Foe::skeleton>, 20, true},
                 {make<obj_bone>, &Range::dummy<Foe::claw>, 20, false},
                 {make<obj_fireprojectile>, &Range::dummy<Foe::eagle>, 20, true},
                 {make<obj_fireprojectile>, &Range::dummy<Foe::mini_wolf>, 0, false},
                 {make<obj_minicolossusmissile>, &Range::dummy<Foe::colossus>, 2, true},
                 {make<obj_shieldshooterbullet>, &Range::dummy<Foe::shield_shooter>, 50, false},
                 {make<obj_shieldshooterbullet>, &Range::dummy<Foe::wolf>, 0, false},
                 {make<obj_finalbossprojectile>, &Range::dummy<Foe::villain>, 50, false},
                 {make<obj_colossusmissile>, &Range::dummy<Foe::colossus>, 20, false}};
    for (const auto& it : cases) {
        Range range;
        state.damagemultiplier = 2;
        range.dummy<Foe::ent>(20);  // further from her
        Dummy& enemy = (range.*it.foe)(500);
        range.swing();
        it.fire(range, {range.wren.x + 26, range.wren.y + 16}).launch(180, 4);
        bool stunned = false;
        for (int frame = 0; frame < 120; ++frame) {
            range.run_frame();
            stunned |= enemy.swordstunned;
        }
        SCOPED_TRACE(&it - cases);
        EXPECT_EQ(100 - enemy.hp, it.damage);
        EXPECT_EQ(stunned, it.stuns);
        EXPECT_EQ(state.health, 10);
        EXPECT_EQ(range.count<EnemyShot>(), 0);
    }
}

TEST(HomingShot, FindsHerFromAnywhere) {
    for (const Fire fire : {make<obj_minicolossusmissile>, make<obj_finalbossprojectile>,
                            make<obj_colossusmissile>}) {
        Range range;
        range.dummy<Foe::colossus>(900);
        range.dummy<Foe::villain>(900);
        fire(range, {550, 300});
        range.run(150);
        EXPECT_EQ(state.health, 9);
        EXPECT_EQ(range.count<EnemyShot>(), 0);
    }
}

TEST(Explosion, HurtsOnceAndEnds) {
    Range range;
    range.create<obj_bomberbomb>(range.wren.x + 45, range.wren.y).burst_from_slime();
    range.run(12);
    EXPECT_EQ(state.health, 9);
    range.run(30);
    EXPECT_EQ(range.count<EnemyShot>(), 0);

    range.create<obj_hulkingbanditbullet>(range.wren.x + 25 * 8 + 15, range.wren.y).hspeed = -8;
    range.run(24);
    EXPECT_EQ(state.health, 9);
    range.run(12);
    EXPECT_EQ(state.health, 7);
    EXPECT_EQ(range.count<EnemyShot>(), 0);
}

TEST(EnemyShot, IsRemovedOnceItHasLeftTheRoom) {
    Scene scene;
    for (const Fire fire :
         {make<obj_enemybullet>, make<obj_trident>, make<obj_firehulkflame>, make<obj_bone>,
          make<obj_fireprojectile>, make<obj_shieldshooterbullet>, make<obj_bomberbomb>})
        for (const double direction : {0, 90, 180, 270})
            fire(scene, {500, 300}).launch(direction, 8);
    scene.run(300);
    EXPECT_EQ(scene.count<EnemyShot>(), 0);
}

TEST(Trident, BreaksHerShotsAndFliesOn) {
    Range range;
    range.create<obj_trident>(500, range.wren.y);
    range.create<obj_bullet>(400, range.wren.y).hspeed = 10;
    range.run(10);
    EXPECT_EQ(range.count<obj_bullet>(), 0);
    EXPECT_EQ(range.count<obj_trident>(), 1);
}

}  // namespace
