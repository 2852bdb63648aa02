#include "engine/show/fit_to_screen.h"
#include "game/enemies/enemy.h"
#include "game/hud/heart_row.h"
#include "game/hud/obj_UI.h"
#include "game/hud/obj_pausebutton.h"
#include "game/hud/obj_weapongrid.h"
#include "game/level/effects/obj_screenflash.h"
#include "game/level/rooms/rooms.h"
#include "game/state/limits.h"
#include "game/weapons/cards/card.h"
#include "tests/scene.h"

namespace {

struct WeaponButton : testing::Test {
    Scene scene;
    Point button, on_shotgun{175, 70}, on_laser{224, 140}, beside{224, 10};

    WeaponButton() {
        scene.lay_floor();
        scene.hero(500);
        scene.create("obj_weaponswap", 0, 0);
        state.pistolbought = state.shotgunbought = state.bombbought = 1;
        equip_weapon(pistol);
        scene.run(2);
        button = {scene.view().size.x - 68, 28};
    }
    void touch(Point at, int frames) {
        scene.input.touch(0, at, true);
        scene.run(frames);
    }
    void release(Point at) {
        scene.input.touch(0, at, false);
        scene.run(12);
    }
    bool open() const { return scene.count<obj_weapongrid>(); }
};

TEST_F(WeaponButton, TakesTheNextWeaponWhenTapped) {
    for (const Weapon weapon : {shotgun, bomb, pistol}) {
        touch(button, 3);
        release(button);
        EXPECT_FALSE(open());
        EXPECT_EQ(equipped_weapon(), weapon);
    }
}

TEST_F(WeaponButton, PausesTheGameAndShowsAllWeaponsWhenHeld) {
    touch(button, 60);
    EXPECT_TRUE(open());
    EXPECT_EQ(scene.count<Instance>(), 1);
    release(button);
    EXPECT_TRUE(open());

    touch(on_shotgun, 2);
    release(on_shotgun);
    EXPECT_FALSE(open());
    EXPECT_EQ(equipped_weapon(), shotgun);
    EXPECT_GT(scene.count<Instance>(), 1);
}

TEST_F(WeaponButton, IsNotInterruptedByADefeat) {
    touch(button, 17);
    state.health = 1;
    touch(button, 130);
    EXPECT_TRUE(open());
    EXPECT_EQ(scene.count<Instance>(), 1);
}

TEST_F(WeaponButton, TakesTheWeaponThatAThumbSlidesTo) {
    touch(button, 30);
    touch(on_shotgun, 5);
    release(on_shotgun);
    EXPECT_EQ(equipped_weapon(), shotgun);
}

TEST_F(WeaponButton, TakesNoWeaponThatSheDoesNotOwn) {
    for (const Point place : {on_laser, beside}) {
        touch(button, 30);
        release(button);
        touch(place, 2);
        release(place);
        EXPECT_FALSE(open());
        EXPECT_EQ(equipped_weapon(), pistol);
    }
}

TEST_F(WeaponButton, WorksWithKeysToo) {
    scene.input.press(Key::c);
    scene.run(30);
    EXPECT_TRUE(open());
    scene.hold(Key::right, 1);
    scene.hold(Key::right, 1);
    scene.input.release(Key::c);
    scene.run(12);
    EXPECT_FALSE(open());
    EXPECT_EQ(equipped_weapon(), bomb);
}

struct AnyCard : Card {
    AnyCard() : Card(0) {}
};

TEST_F(WeaponButton, IgnoresAPressCutShortByACard) {
    touch(button, 3);
    auto& card = scene.create<AnyCard>(0, 0);
    scene.run(20);
    release(button);
    card.remove();
    scene.run(2);
    EXPECT_EQ(equipped_weapon(), pistol);
}

TEST_F(WeaponButton, IgnoresTheTapThatClosesACard) {
    scene.create<obj_pausebutton>(0, 0);
    scene.run(2);
    for (const Point place : {button, Point{scene.view().size.x - 24, 24}}) {
        scene.create<AnyCard>(0, 0);
        scene.run(2);
        touch(place, 3);
        release(place);
        EXPECT_FALSE(scene.first<Screen>());
        EXPECT_EQ(equipped_weapon(), pistol);
    }
}

TEST(HeartRow, ShowsAsManyHeartsAsSheHas) {
    Scene scene;
    scene.hero(100);
    scene.create<obj_UI>(0, 0);
    state.maxhp = max_health;
    for (const int hearts : {1, 3, 11, 12, 22}) {
        state.health = hearts + 1;
        scene.run(1);
        int shown = 0;
        for (int i = 0; i < scene.display.size(); ++i) {
            const Sprite* sprite = scene.display[i].sprite;
            shown += sprite == &spr_health ? 1 : sprite == &spr_metalhealth ? 2 : 0;
        }
        EXPECT_EQ(shown, hearts);
    }
}

TEST(WeaponLevelUp, AppearsUnderTheWeaponOnAWideScreenToo) {
    Scene scene;
    fit_to_screen(scene, {844, 390});
    scene.hero(100);
    const Instance& weapon = scene.create("obj_weaponswap", 0, 0);
    state.drawweaponlevelup = 1;
    scene.create<obj_UI>(0, 0);
    scene.run(9);
    double left = 0;
    for (int i = 0; i < scene.display.size(); ++i)
        if (scene.display[i].sprite == &spr_weaponlevelup) left = scene.display[i].x;
    EXPECT_NEAR(left + spr_weaponlevelup.size.x / 2, weapon.x, 10);
}

constexpr Sprite square{"square", "", 1, {20, 20}, {10, 10}, {-10, -10, 10, 10}};
struct Bystander : Enemy {
    static inline const EnemyTraits traits_of_all{
        .foe = Foe::wolf, .sprite = square, .killed = &GameState::wolfkilled};
    Bystander() : Enemy(traits_of_all) {}
};

TEST(EmergencyButton, ClearsTheWholeScreenOnceAtTheLastHeart) {
    for (const RoomNumber room : {rm_level3, rm_boss1}) {
        Scene scene(room);
        scene.room.size = {2048, 512};
        fit_to_screen(scene, {844, 390});
        scene.lay_floor(0, 2048);
        auto& hero = scene.hero(500);
        scene.view().follows = hero.id;
        state.emergencybuttonbought = 1;
        state.emergencybuttoncount = 7199;
        state.xptolevelup = 50;
        scene.create<obj_UI>(0, 0);
        auto& far = scene.create<Bystander>(900, hero.y);
        scene.run(5);
        const double at_the_edge = scene.screen_box().right - 10;
        scene.create<Bystander>(at_the_edge, hero.y);
        scene.run(5);
        EXPECT_EQ(scene.count<Bystander>(), 2);

        state.health = 2;
        scene.run(3);
        const bool cleared = room == rm_level3;
        EXPECT_EQ(scene.count<Bystander>(), cleared ? 1 : 2);
        EXPECT_EQ(scene.count<obj_screenflash>(), cleared);
        EXPECT_EQ(state.wolfkilled, cleared);
        far.x = at_the_edge;
        scene.run(600);
        EXPECT_EQ(scene.count<Bystander>(), cleared ? 1 : 2);
    }
}

}  // namespace
