#include "game/level/pickups/food.h"
#include "game/level/room_files/room_file.h"
#include "game/level/rooms/travel.h"
#include "game/level/scenery/solids.h"
#include "game/menus/inventory/meals.h"
#include "game/menus/inventory/obj_inventorymenu.h"
#include "game/menus/pause/obj_firstpause.h"
#include "game/menus/shop/obj_dadozastoremenu.h"
#include "game/player/obj_youhavedied1.h"
#include "game/story/obj_storyscene.h"
#include "game/story/talker.h"
#include "tests/scene.h"

namespace {

// On the usual screen.
constexpr Point beef{44, 62}, oranges{119, 62}, ham{190, 62}, chicken{261, 62}, milk{332, 62},
    charge{406, 62}, lamp{44, 137}, regeneration{406, 137}, sword{44, 212}, multiplier{406, 212};
constexpr Point first_slot{137, 72}, pistol_frost{302, 60}, pistol_shock{360, 60};

struct StoreScene : Scene {
    explicit StoreScene(RoomNumber room = rm_dadoza) {
        erase_progress();
        load_game();
        create<obj_player>(0, 0);
        state.warpfrommap = 1;
        go_to_room(*this, room);
        run(12);
    }

    void press(Key key) {
        hold(key, 1);
        run(9);
    }
    template <class Done> bool walk(Key key, Done done) {
        input.press(key);
        for (int frame = 0; frame < 200 && !done(); ++frame) run_frame();
        input.release(key);
        run_frame();
        return done();
    }
    bool walk_to_the_store(Key key = Key::right) {
        return walk(key, [this] { return first<obj_dadozastoremenu>() != nullptr; });
    }
    // Buys it if possible, and returns what it cost. The dialog is gone afterwards.
    double buy(Point item) {
        const double before = state.score;
        tap(item);
        press(Key::enter);
        if (first<Dialog>()) press(Key::escape);
        return before - state.score;
    }
    void open(const char* page) {
        hold(Key::escape, 20);
        tap("obj_inventorybutton");
        tap(page);
        run(15);
    }
};

void restart() {
    state = {};
    load_game();
}

TEST(Store, SellsEachItemUntilItIsSoldOutAndSavesAtOnce) {
    const struct {
        Point item;
        std::vector<double> prices;
        const char* value;
        double afterwards;
    } cases[] = {
        {beef, std::vector(6, 600.0), "inventory5", 331},
        {oranges, std::vector(6, 100.0), "inventory5", 332},
        {ham, std::vector(6, 800.0), "inventory5", 333},
        {chicken, std::vector(6, 1500.0), "inventory5", 330},
        {milk, std::vector(6, 700.0), "inventory5", 334},
        {charge, {1500, 4000, 8000}, "emergencylevel3", 1},
        {lamp, {50}, "torchactive", 1},
        {regeneration, {1000, 10000, 25000, 35000, 45000}, "healthregenbought5", 1},
        {sword, {500, 2500, 8000, 20000}, "sword", 4},
        {multiplier, {5000}, "coinmultiply", 2},
    };
    for (const auto& it : cases) {
        SCOPED_TRACE(it.prices[0]);
        StoreScene game;
        ASSERT_TRUE(game.walk_to_the_store());
        for (const double price : it.prices) {
            state.score = price - 1;
            EXPECT_EQ(game.buy(it.item), 0);
            state.score = price;
            EXPECT_EQ(game.buy(it.item), price);
        }
        state.score = 99999;
        EXPECT_EQ(game.buy(it.item), 0);
        restart();
        EXPECT_EQ(*find_value(it.value), it.afterwards);
        EXPECT_EQ(state.score, 0);
    }
}

TEST(Store, IgnoresTapsUnderADialog) {
    StoreScene game;
    state.score = 5000;
    game.walk_to_the_store();
    game.hold(Key::escape, 2);  // the back button has begun to move
    game.tap(lamp);
    game.tap(ham);
    game.run(10);
    EXPECT_TRUE(game.first<obj_dadozastoremenu>());
    EXPECT_EQ(game.count<Dialog>(), 1);
    game.press(Key::enter);
    EXPECT_EQ(state.score, 4950);
}

TEST(Store, OpensOnceForEachApproach) {
    StoreScene game;
    game.walk_to_the_store();
    game.press(Key::escape);
    game.hold(Key::left, 15);
    game.hold(Key::right, 15);
    EXPECT_FALSE(game.first<Screen>());
    game.hold(Key::left, 18);
    EXPECT_TRUE(game.walk_to_the_store());
}

TEST(Store, OpensAfterDadozasScene) {
    for (const auto& [from, scene] :
         {std::pair{rm_level11, 23}, {rm_level25, 34}, {rm_level54, 33}}) {
        StoreScene game;
        state.levelcamefrom = from;
        ASSERT_TRUE(game.walk(Key::right, [&] { return game.first<obj_storyscene>() != nullptr; }));
        for (int tap = 0; tap < 100 && !game.first<Screen>(); ++tap) game.press(Key::space);
        EXPECT_TRUE(scene_seen(scene));
        ASSERT_TRUE(game.first<obj_dadozastoremenu>());
        game.press(Key::escape);
        game.hold(Key::left, 30);
        EXPECT_TRUE(game.walk_to_the_store());
    }
}

// The town, with a side door to the left of where she stands.
struct SideDoor : StoreScene {
    obj_player& hero = *first<obj_player>();
    const Point door{hero.x - 32, hero.y};
    RoomFile town = *read_room_file(rm_town);

    SideDoor() : StoreScene(rm_town) {
        town.things = {{"door", door.x, door.y, {{"to", "rm_dadoza"}, {"land", "start"}}}};
        go_to(build_room(town));
        run(15);
    }
    bool walk_into(RoomNumber room, Key key) {
        return walk(key, [&] { return here(*this) == room; });
    }
};

TEST(Store, BothExitsLeadBackToTheSideDoor) {
    for (const Key way : {Key::left, Key::right}) {
        SideDoor game;
        ASSERT_TRUE(game.walk_into(rm_dadoza, Key::left));
        game.hero.remove_all<Talker>();
        game.run(15);
        EXPECT_TRUE(game.walk_into(rm_town, way));
        EXPECT_EQ(game.hero.x, game.door.x + 64);
        EXPECT_EQ(game.hero.y, game.door.y);
    }
}

TEST(Store, DoorsDoNotTakeHerBackWhileSheRunsOn) {
    SideDoor game;
    game.hold(Key::left, 120);
    EXPECT_EQ(here(game), rm_dadoza);
    game.hold(Key::right, 20);
    game.run(1);
    EXPECT_TRUE(game.walk_into(rm_town, Key::left));

    game.go_to(build_room(game.town));  // past the side door to the wall, and back
    EXPECT_TRUE(game.walk(Key::left, [&] { return game.hero.x < game.door.x - 40; }));
    game.run(5);
    EXPECT_TRUE(game.walk(Key::right, [&] { return game.hero.x > game.door.x + 40; }));
    EXPECT_EQ(here(game), rm_town);
}

TEST(Mods, AreBoughtInTheStoreAndActiveOneAtATime) {
    using Both = std::pair<double, double>;
    auto on = [] { return Both{state.pistolfrostactivated, state.pistolshockactivated}; };
    StoreScene game;
    game.open("obj_inventoryweaponmodbutton");
    game.tap(pistol_frost);
    EXPECT_EQ(on(), Both(0, 0));
    for (int screen = 0; screen < 3; ++screen) game.hold(Key::escape, 30);

    state.score = 2000;
    game.walk_to_the_store();
    game.tap("obj_dadozamodmenubutton");
    EXPECT_EQ(game.buy(pistol_frost), 600);
    EXPECT_EQ(game.buy(pistol_frost), 0);
    EXPECT_EQ(game.buy(pistol_shock), 600);
    EXPECT_EQ(on(), Both(0, 1));
    for (int screen = 0; screen < 2; ++screen) game.press(Key::escape);

    game.open("obj_inventoryweaponmodbutton");
    game.tap(pistol_frost);
    EXPECT_EQ(on(), Both(1, 0));
    game.tap(pistol_frost);
    EXPECT_EQ(on(), Both(0, 0));
}

TEST(Food, IsEatenOnlyWhenItHelps) {
    const struct {
        FoodCode food;
        const char* value;
        double afterwards;
    } cases[] = {{chicken_leg, "chickenlegactive", 1},
                 {roast_beef, "beefregen", 1},
                 {orange_slices, "health", 5},
                 {ham_sandwich, "damagemultiplier", 3},
                 {glass_of_milk, "health", 5}};
    for (const auto& it : cases) {
        SCOPED_TRACE(it.food);
        StoreScene game;
        state.maxhp = 5;
        state.health = 2;
        state.inventory[0] = it.food;
        game.open("obj_inventoryfoodmenubutton");
        game.tap(first_slot);
        game.press(Key::escape);
        EXPECT_EQ(state.inventory[0], +it.food);
        game.tap(first_slot);
        game.press(Key::enter);
        EXPECT_EQ(state.inventory[0], 0);
        EXPECT_EQ(*find_value(it.value), it.afterwards);

        state.inventory[0] = it.food;
        game.tap(first_slot);
        EXPECT_FALSE(game.first<Dialog>());
    }
}

TEST(Food, EveryHamSandwichLastsAMinute) {
    StoreScene game;
    for (int meal = 0; meal < 2; ++meal) {
        meal_of(ham_sandwich)->eat();
        game.run(ham_buff_frames - 1);
        EXPECT_EQ(state.damagemultiplier, 1 + ham_buff);
        game.run(60);
        EXPECT_EQ(state.damagemultiplier, 1);
    }
}

TEST(Food, AChickenLegIsKeptIfItCannotSaveHer) {
    StoreScene game;
    obj_player& hero = *game.first<obj_player>();
    state.chickenlegactive = 1;
    auto& spikes = game.create<obj_spikes>(hero.x - 16, hero.y);
    game.run(3);
    spikes.remove();
    game.press(Key::escape);
    EXPECT_TRUE(game.first<obj_youhavedied1>());  // and no pause menu
    game.run(150);
    EXPECT_EQ(state.chickenlegactive, 1);

    state.health = 1;
    game.run(2);
    EXPECT_EQ(state.health, state.maxhp);
    EXPECT_EQ(state.chickenlegactive, 0);
}

TEST(Inventory, ClosesScreenByScreenOrAtOnce) {
    for (const char* page : {"obj_inventoryfoodmenubutton", "obj_inventoryweaponmodbutton"}) {
        StoreScene game;
        game.create<obj_orangeslices>(240, 360);
        game.open(page);
        game.hold(Key::escape, 30);
        EXPECT_TRUE(game.first<obj_inventorymenu>());
        game.hold(Key::escape, 30);
        EXPECT_TRUE(game.first<obj_firstpause>());
        game.tap("obj_inventorybutton");
        game.run(15);
        game.tap("obj_backtogame");
        game.wake_all();
        EXPECT_EQ((game.count<AnyOf<Screen, ScreenPart>>()), 0);
        EXPECT_EQ(game.count<Food>(), 1);
    }
}

}  // namespace
