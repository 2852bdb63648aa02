#include "game/player/bear.h"
#include "game/enemies/enemy.h"
#include "game/level/pickups/drops.h"
#include "game/level/scenery/decorations.h"
#include "game/level/scenery/scenery.h"
#include "game/story/obj_storyscene.h"
#include "game/weapons/obj_berahitbox.h"
#include "tests/room_folder.h"
#include "tests/scene.h"

namespace {

// Any kind of enemy, except that it does nothing.
struct Prey : Enemy {
    static inline EnemyTraits as{.foe = Foe::wolf, .sprite = whole_cell};
    bool shielded = false;

    Prey() : Enemy(as) { hp = 100; }
    std::optional<HitResult> guard(const Hit&) const override {
        return shielded ? std::optional(HitResult::blocked) : std::nullopt;
    }
    obj_player::Blow touch(const obj_player&) const override { return {.hearts = 0}; }
    int stun_left() const { return alarm_left(sword_stun_end); }
};

obj_player& bear_in(Scene& scene) {
    scene.lay_floor();
    obj_player& bear = scene.hero(500);
    state.beramode = 1;
    scene.run(10);
    return bear;
}

TEST(BearSwipe, HurtsInEachFrame) {
    const struct {
        Foe foe;
        double sword;
        bool shielded;
        double lost;
        int stun;
    } cases[] = {
        {Foe::wolf, 0, false, 7, 10},           {Foe::wolf, 3, false, 35, 10},
        {Foe::wolf, 4, false, 35, 10},          {Foe::spider, 0, false, 7, 5},
        {Foe::spider, 1, false, 21, 10},        {Foe::spider, 4, false, 35, 15},
        {Foe::skeleton, 0, false, 7, 8},        {Foe::blob, 2, false, 28, 0},
        {Foe::claw, 3, false, 70, 0},           {Foe::small_blob, 3, false, 7, 0},
        {Foe::mini_wolf, 3, false, 0, 0},       {Foe::shield_bandit, 0, true, 7, 10},
        {Foe::shield_shooter, 0, false, 7, 10}, {Foe::shield_shooter, 3, true, 0, 0},
    };
    for (const auto& it : cases) {
        SCOPED_TRACE(&it - cases);
        Scene scene;
        obj_player& bear = bear_in(scene);
        state.sword = it.sword;
        state.damagemultiplier = 1.4;
        Prey::as.foe = it.foe;
        auto& ahead = scene.create<Prey>(530, floor_y - 32);
        const auto& behind = scene.create<Prey>(450, floor_y - 32);
        ahead.shielded = it.shielded;
        bear.strike();
        scene.run(7);
        EXPECT_EQ(ahead.stun_left(), it.stun);
        EXPECT_EQ(scene.count<obj_berahitbox>(), !(it.shielded && it.lost == 0));
        scene.run(10);
        EXPECT_EQ(100 - ahead.hp, it.lost);
        EXPECT_EQ(behind.hp, 100);
    }
}

TEST(BearButtons, HaveClawsInPlaceOfTheGun) {
    Scene scene;
    scene.lay_floor();
    scene.hero(500);
    scene.create("obj_weaponswap", 0, 0);
    scene.run(1);
    const auto* gun = scene.first<obj_shootbutton>();
    const Point on_screen{gun->x - scene.view().x, gun->y - scene.view().y};
    state.beramode = 1;
    scene.hold(Key::c, 30);  // would show her weapons, and stop the game
    scene.tap(on_screen);
    EXPECT_EQ(scene.count<obj_berahitbox>(), 1);
}

TEST(BearSwipe, OpensChests) {
    Scene scene;
    obj_player& bear = bear_in(scene);
    const Ref<Instance> closed = scene.create("obj_treasurechest", 540, floor_y - 16);
    bear.strike();
    scene.run(25);
    EXPECT_FALSE(closed);
    EXPECT_GT(scene.count<Drop>(), 0);
}

TEST(BearSwipe, BreaksEveryDecorationItTouches) {
    const struct {
        RoomNumber room;
        int left;
    } cases[] = {{rm_berazone11, 0}, {rm_level99, 2}};  // the same pictures in both
    for (const auto& it : cases) {
        Scene scene(it.room);
        obj_player& bear = bear_in(scene);
        scene.create<obj_deco3>(500, floor_y - 32).room_started();
        scene.create<obj_deco4>(532, floor_y - 32).room_started();
        bear.strike();
        scene.run(1);
        EXPECT_EQ(scene.count<Decoration>(), it.left);
    }
}

struct BearRooms : RoomFolder {
    // An empty hall with its floor at 352, and a cellar.
    void draw(RoomNumber room, const std::string& things = "") const {
        std::string text = trait_lines(room) + "start 128 320\nmap\n";
        for (int row = 0; row < 40; ++row)
            text += std::string(40, row == 11 || row >= 36 ? '#' : '.') + '\n';
        write(room_name(room), text + '\n' + things);
    }
    static obj_player& start_in(Scene& scene, RoomNumber room) {
        auto& hero = scene.create<obj_player>(0, 0);
        state.warpfrommap = 1;
        scene.go_to(load_room(room).value());
        scene.run(20);
        return hero;
    }
};
using Interludes = BearRooms;
using BearChapter = BearRooms;
using Lamp = BearRooms;

TEST_F(Interludes, ArePlayedUntilSheHasReachedTheNextLevel) {
    for (const Interlude& it : interludes) {
        const std::string door =
            std::string("door 200,320 land=600,320 to=") + room_name(it.before);
        draw(it.after, door);
        draw(it.first, door);
        draw(it.before);
        Scene scene;
        const obj_player& hero = start_in(scene, it.after);
        auto walk_through_the_door = [&] {
            const RoomNumber from = here(scene);
            for (int i = 0; i < 60 && here(scene) == from; ++i) scene.hold(Key::right, 1);
            scene.run(20);
            return std::tuple(here(scene), state.beramode, hero.x, hero.box().bottom);
        };
        EXPECT_EQ(walk_through_the_door(), std::tuple(it.first, 1, 128, 352));
        EXPECT_EQ(walk_through_the_door(), std::tuple(it.before, 0, 600, 352));
        state.warpfrommap = 1;
        scene.go_to(load_room(it.after).value());
        scene.run(20);
        EXPECT_EQ(walk_through_the_door(), std::tuple(it.before, 0, 600, 352));
    }
}

TEST_F(BearChapter, RunsFromTheCardUntilSheWakesWren) {
    draw(rm_level93, "obj_findpowerup 770,320\ndoor 300,1120 to=rm_level91vodo land=start");
    draw(rm_level91vodo, "door 300,320 to=rm_level93 land=start");
    for (const int view : screen_shapes) {
        SCOPED_TRACE(view);
        Scene scene;
        scene.shown_view = view;
        const bool told_before = view == 6;
        state.talkedtolloyd18 = told_before;
        const obj_player& hero = start_in(scene, rm_level93);
        scene.hold(Key::right, 260);
        scene.hold(Key::x, 1);  // closes the card
        scene.run(3);
        const Box resting = scene.view().box();
        scene.run(50);
        ASSERT_EQ(state.beramode, 1);
        EXPECT_EQ(scene.view().x, resting.left);
        EXPECT_TRUE(resting.overlaps(scene.first<obj_stunnedwren>()->box()));
        scene.run(330);
        EXPECT_EQ(scene.view().follows, hero.id);
        EXPECT_TRUE(scene.view().box().contains({hero.x, hero.y}));

        scene.hold(Key::right, 300);
        EXPECT_EQ(here(scene), rm_level93);
        EXPECT_EQ(state.beramode, 0);
        EXPECT_FALSE(scene.count<obj_stunnedwren>());
        EXPECT_EQ(scene.count<obj_storyscene>(), !told_before);
        EXPECT_EQ(hero.has_controls(), told_before);
        for (int taps = 0; taps < 100 && scene.count<obj_storyscene>(); ++taps) {
            scene.tap(Point{200, 100});
            scene.run(30);
        }
        EXPECT_TRUE(hero.has_controls());
        EXPECT_EQ(state.talkedtolloyd18, 1);
        EXPECT_EQ(hero.box().bottom, 352);
    }
}

TEST_F(Lamp, IsUsedUpOnlyWhereADefeatWouldSendHerBack) {
    const struct {
        RoomNumber room;
        double checkpoint_plus, lamp;
        RoomNumber back_in;
        double lamp_left;
    } cases[] = {
        {rm_level23, 0, 0, rm_level20, 0},
        {rm_level23, 0, 1, rm_level23, 0},
        {rm_level20, 0, 1, rm_level20, 1},  // its own checkpoint
        {rm_level12plus, 4, 0, rm_level10plus, 0},
        {rm_level12plus, 202, 0, rm_level12plus, 0},
        {rm_expansion17, 206, 0, rm_expansion16, 0},
        {rm_expansion17, 206, 1, rm_expansion17, 0},
        {rm_expansionboss1, 205, 1, rm_expansionboss1, 1},
        {rm_boss3, 0, 1, rm_boss3, 1},
        {rm_bonus1, 0, 1, rm_bonus1, 1},
        {rm_newzone2, 4, 1, rm_newzone2, 1},
        {rm_vodo2, 0, 1, rm_vodo2, 1},
    };
    for (const auto& it : cases) {
        SCOPED_TRACE(room_name(it.room));
        draw(it.room);
        draw(it.back_in);
        Scene scene;
        obj_player& hero = start_in(scene, it.room);
        state.mostrecentcheckpoint = 8;
        state.mostrecentcheckpointplus = it.checkpoint_plus;
        state.torchactive = it.lamp;
        hero.x = 600;
        state.health = 1;
        scene.run(130);
        EXPECT_EQ(here(scene), it.back_in);
        EXPECT_EQ(hero.x, 128);
        EXPECT_EQ(state.torchactive, it.lamp_left);
    }
}

TEST_F(Lamp, WorksEvenIfTwoThumbsTapAtOnce) {
    draw(rm_level23);
    draw(rm_level20);
    Scene scene;
    start_in(scene, rm_level23);
    state.mostrecentcheckpoint = 8;
    state.torchactive = 1;
    state.health = 1;
    scene.run(40);
    for (const bool down : {true, false}) {
        for (const int finger : {0, 1}) scene.input.touch(finger, {100.0 + finger, 100}, down);
        scene.run_frame();
    }
    EXPECT_EQ(here(scene), rm_level23);
}

}  // namespace
