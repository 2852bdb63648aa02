#include "game/level/pickups/finds.h"
#include "game/hud/obj_UI.h"
#include "game/level/doors/obj_warpanywhere.h"
#include "game/level/pickups/food.h"
#include "game/level/room_files/room_file.h"
#include "game/level/rooms/obj_zonezoom.h"
#include "game/state/weapons.h"
#include "game/weapons/cards/obj_foundweapon.h"
#include "game/weapons/cards/obj_weaponchange.h"
#include "game/weapons/obj_sword.h"
#include "sounds.h"
#include "tests/scene.h"

#include <fstream>
#include <set>

namespace {

struct Finds : testing::Test {
    Scene scene;
    obj_player* hero = nullptr;

    void stand_in(RoomNumber room) {
        scene.enter(room);
        scene.lay_floor();
        hero = scene.first<obj_player>();
        if (!hero) hero = &scene.hero(500);
        hero->x = 500;
        hero->y = floor_y - 32;
    }
    template <class Kind = obj_foundweapon> void close_card() {
        scene.run(100);
        scene.hold(Key::x, 1);
        EXPECT_FALSE(scene.count<Kind>());
        scene.run(20);
    }
};

TEST_F(Finds, UpgradesAreGrantedOnceAndNeverLowerAValue) {
    const struct {
        RoomNumber room;
        const double& value;
        double becomes;
    } cases[] = {{rm_level20, state.tjumpactive, 1},
                 {rm_level56, state.pwr, 3},
                 {rm_level30, state.pwr, 3},
                 {rm_level38plus, state.finalpistolfound, 1},
                 {rm_level44, state.damagemultiplier, 1.1}};
    for (const auto& it : cases) {
        SCOPED_TRACE(room_name(it.room));
        stand_in(it.room);
        hero->remove_all<obj_zonezoom>();
        auto& find = scene.create("obj_findpowerup", hero->x, hero->y + 16);
        find.x += hero->box().right + 16 - find.box().left;
        scene.run(5);
        EXPECT_FALSE(scene.count<obj_foundweapon>());
        --find.x;
        scene.run(1);
        EXPECT_TRUE(scene.count<obj_foundweapon>());
        close_card();
        EXPECT_DOUBLE_EQ(it.value, it.becomes);
        EXPECT_TRUE(scene.create("obj_findpowerup", 800, hero->y).gone());
    }
    load_game();  // strength is saved before she leaves its room
    EXPECT_EQ(state.strengthupgradebought, 1);
    EXPECT_DOUBLE_EQ(state.damagemultiplier, 1.1);
}

TEST_F(Finds, AWeaponIsEquippedAndItsCardWaitsForANewPress) {
    stand_in(rm_level3);
    auto& gun = scene.create("obj_shotgun", 700, hero->y);
    EXPECT_EQ(scene.count<obj_pickupflare>(), 1);
    scene.sounds.play(mus_zave, true);
    gun.x = 500;
    scene.input.press(Key::right);
    scene.run(2);
    EXPECT_EQ(state.shotgunbought, 1);
    EXPECT_EQ(equipped_weapon(), shotgun);
    EXPECT_EQ(scene.count<Instance>(), 1);  // the card
    const double x = hero->x;
    for (int i = 0; i < 8; ++i) {
        scene.input.touch(0, {50, 50}, i % 2 == 0);
        scene.run(10);
    }
    scene.input.touch(0, {50, 50}, true);
    scene.run(60);
    EXPECT_EQ(scene.count<obj_foundweapon>(), 1);
    EXPECT_TRUE(scene.sounds.voices()[0].paused);
    EXPECT_EQ(hero->x, x);
    scene.input.touch(1, {50, 50}, true);
    scene.run(2);
    EXPECT_EQ(scene.count<obj_foundweapon>(), 0);
    EXPECT_FALSE(scene.sounds.voices()[0].paused);
    EXPECT_GT(hero->x, x);

    scene.create("obj_shotgun", 700, hero->y);
    EXPECT_EQ(scene.count<Find>(), 0);
}

TEST_F(Finds, AreNotCollectedWhenADoorTakesHer) {
    stand_in(rm_level3);
    scene.create<obj_warpanywhere>(500, hero->y).warproom = rm_level2;
    scene.create("obj_shotgun", 500, hero->y);
    scene.sounds.play(mus_sassy);
    scene.run(1);
    EXPECT_EQ(here(scene), rm_level2);
    EXPECT_EQ(state.shotgunbought, 0);
    EXPECT_FALSE(scene.sounds.voices()[0].paused);
}

TEST_F(Finds, FinalFormsCountAsFoundOnceTaken) {
    const struct {
        const char* kind;
        RoomNumber room;
        Weapon weapon;
        double owned;
    } cases[] = {
        {"obj_shotgun", rm_level48plus, shotgun, 1},
        {"obj_sniperrifle", rm_level105plus, sniperrifle, 0},
        {"obj_pickupfireball", rm_expansion21, fireball, 1},
    };
    for (const auto& it : cases) {
        stand_in(it.room);
        scene.create(it.kind, 700, hero->y);
        EXPECT_EQ(weapons[it.weapon].finalfound, 0);
        scene.enter(it.room);  // leaving takes nothing
        EXPECT_EQ(weapons[it.weapon].finalfound, 0);
        stand_in(it.room);
        scene.create(it.kind, 500, hero->y);
        scene.run(1);
        EXPECT_EQ(weapons[it.weapon].finalfound, 1);
        EXPECT_EQ(weapons[it.weapon].owned, it.owned);
        for (int weapon = 0; weapon < weapon_count; ++weapon)
            EXPECT_EQ(weapons[weapon].equipped, weapon == it.weapon);  // it alone is in her hands
        close_card();
    }
    stand_in(rm_level48plus);
    state.finalshotgunfound = 0;
    scene.create("obj_shotgun", 700, hero->y);
    scene.create("obj_laser", 500, hero->y);
    scene.run(1);
    EXPECT_EQ(state.finalshotgunfound, 1);
}

// Counts the cards with text, and checks that it fits on the screen.
struct Reader {
    int with_text = 0;

    void read(const Scene& scene) {
        const Box screen = scene.view().box();
        bool any = false;
        for (int i = 0; i < scene.display.size(); ++i) {
            const Drawing& it = scene.display[i];
            if (it.what != Drawing::text) continue;
            const std::string text(scene.display.text(it));
            any = true;
            EXPECT_GE(it.x, screen.left) << text;
            EXPECT_LE(it.x + it.font->width(text.c_str()), screen.right) << text;
        }
        with_text += any;
    }
};

TEST_F(Finds, EveryCardFitsOnEveryScreen) {
    Reader found, evolved;
    for (const int view : screen_shapes) {
        scene.shown_view = view;
        for (const RoomNumber room : all_rooms()) {
            scene.room.number = room;
            auto& card = scene.create<obj_foundweapon>(0, 0);
            scene.draw();
            found.read(scene);
            card.remove();
        }
        for (int weapon = 0; weapon < weapon_count; ++weapon)
            for (const auto& it : weapons[weapon].evolutions) {
                weapons[weapon].level = it.level;
                auto& card = scene.create<obj_weaponchange>(0, 0);
                card.weapon = static_cast<Weapon>(weapon);
                scene.run(155);
                evolved.read(scene);
                card.remove();
            }
    }
    EXPECT_EQ(found.with_text, 4 * 43);
    EXPECT_EQ(evolved.with_text, 4 * 75);
}

TEST_F(Finds, EachNewFormShowsItsCardOnceSheHasLanded) {
    stand_in(rm_level3);
    scene.create<obj_UI>(0, 0);
    equip_weapon(shotgun);
    state.shotgunlevel = 5;
    state.pistollevel = 7;
    state.bomblevel = 5;
    state.drawchangepistol7 = state.drawchangebomb5 = 1;
    hero->vsp = -14;
    scene.run(20);
    EXPECT_EQ(scene.count<obj_weaponchange>(), 0);
    for (const Weapon weapon : {pistol, bomb}) {
        scene.run(60);
        ASSERT_EQ(scene.count<obj_weaponchange>(), 1);
        EXPECT_EQ(scene.first<obj_weaponchange>()->weapon, weapon);
        close_card<obj_weaponchange>();
    }
    scene.run(60);
    EXPECT_EQ(scene.count<obj_weaponchange>(), 0);
}

TEST_F(Finds, ChestsDropOneOfEightPrizes) {
    using Prize = std::array<int, 4>;  // silver coins, gems, hearts, food
    const std::set<Prize> regular{{9, 2, 0, 0}, {2, 0, 1, 0}, {7, 2, 0, 0}, {3, 1, 1, 0},
                                  {7, 1, 0, 0}, {7, 0, 1, 0}, {2, 1, 2, 0}, {0, 0, 0, 1}},
        plus{{6, 5, 0, 0}, {0, 2, 1, 0}, {3, 6, 0, 0}, {2, 2, 1, 0},
             {3, 5, 0, 0}, {3, 4, 1, 0}, {0, 3, 2, 0}, {0, 0, 0, 1}};
    for (const bool new_game_plus : {false, true}) {
        stand_in(rm_level3);
        state.newgameplus = new_game_plus;
        std::set<Prize> seen;
        for (int i = 0; i < 200; ++i) {
            auto& chest = scene.create("obj_treasurechest", 900, floor_y - 16);
            scene.run(2);
            EXPECT_FALSE(chest.gone());
            scene.create<obj_sword>(0, 0);
            hero->x = 880;
            scene.run(21);
            hero->x = 500;
            scene.run(2);
            seen.insert({scene.count<obj_silvercoin>(), scene.count<obj_gem>(),
                         scene.count<obj_health>(), scene.count<Food>()});
            hero->remove_all<AnyOf<Pickup, obj_sword>>();
        }
        EXPECT_EQ(seen, new_game_plus ? plus : regular);
    }
}

TEST_F(Finds, CollectiblesAreSavedAtOnce) {
    stand_in(rm_level49);
    scene.create("obj_collectrecord", 500, hero->y);
    scene.create("obj_collectorb", 500, hero->y);  // none is hidden here
    scene.run(5);
    EXPECT_EQ(state.record17found, 1);
    EXPECT_EQ(state.recordscollected, 1);
    EXPECT_EQ(state.orbscollected, 0);
    load_game();
    EXPECT_EQ(state.record17found, 1);
    EXPECT_EQ(state.recordscollected, 1);
    EXPECT_TRUE(scene.create("obj_collectrecord", 500, hero->y).gone());
}

TEST_F(Finds, ACompleteSeriesOpensItsBonusRoomAndStartsAgain) {
    struct Folder : TemporaryFolder {
        Folder() { set_room_folder(path); }
        ~Folder() { set_room_folder("assets/rooms"); }
        void write(const std::string& room) const {
            std::ofstream(path / (room + ".txt")) << "start 64 64\nmap\n....\n....\n....\n####\n";
        }
    } folder;
    folder.write("rm_level9");

    stand_in(rm_level9);
    state.xptolevelup = 50;
    state.recordscollected = 20;
    state.record1found = state.record20found = 1;
    save_values({&state.record1found, &state.record20found});
    state.featherscollected = 17;
    state.bonus3received = 3;  // the game was closed in there
    scene.create<obj_UI>(0, 0);
    scene.run(60);
    EXPECT_EQ(here(scene), rm_level9);  // the bonus rooms are still closed
    EXPECT_EQ(state.bonus1received, 0);

    folder.write("rm_bonus1");
    folder.write("rm_bonus3");
    for (const RoomNumber bonus : {rm_bonus1, rm_bonus3}) {
        scene.run(60);
        ASSERT_EQ(here(scene), bonus);
        hero = scene.first<obj_player>();
        scene.create("obj_bonuslevelend", hero->x, hero->y);
        scene.run(2);
        EXPECT_EQ(here(scene), rm_level9);
    }
    scene.run(60);
    EXPECT_EQ(here(scene), rm_level9);
    EXPECT_EQ(state.recordscollected + state.featherscollected, 0);
    EXPECT_EQ(state.record1found + state.record20found, 0);
    EXPECT_EQ(state.bonus1received + state.bonus3received, 0);
    load_game();  // recounts what the file has as found
    EXPECT_EQ(state.recordscollected, 0);

    folder.write("rm_bonus2");
    state.orbscollected = 24;
    auto expect_taken_there = [&](bool taken, const std::vector<RoomNumber>& from) {
        for (const RoomNumber room : from) {
            scene.enter(room);
            scene.create<obj_UI>(0, 0);
            scene.run(20);
            EXPECT_EQ(here(scene), taken ? rm_bonus2 : room) << room_name(room);
        }
    };
    expect_taken_there(true, {rm_dadoza});
    expect_taken_there(false, {rm_level9, rm_level9plus});  // she left it by the map
    state.bonuslevelreturn = 0;                             // she closed the game in there
    expect_taken_there(false, {rm_dadoza, rm_survival1, rm_expansion3});
    expect_taken_there(true, {rm_level9plus});
}

}  // namespace
