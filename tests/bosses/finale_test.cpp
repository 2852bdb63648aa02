// The last fight, the roof, and the endings through to the title.
#include "game/enemies/bosses/shots/obj_finalbosslaser.h"
#include "game/story/ending.h"
#include "game/story/obj_storyscene.h"
#include "sounds.h"
#include "tests/fight.h"

#include <map>

namespace {

struct Finale : Arena {
    // She is about as strong as players are by the time they get here.
    explicit Finale(RoomNumber room, int view = 0) : Arena(room, view) {
        const bool plus = room != regular_twin(room) || room == rm_ending;
        state.regular = !plus;
        state.newgameplus = plus;
        state.level = plus ? 19 : 13;
        state.assaultriflebought = 1;
        state.assaultriflelevel = plus ? 20 : 14;
        set_damage(assaultrifle);
        equip_weapon(assaultrifle);
        for (const auto& it : weapons[assaultrifle].evolutions) it.drawchange = 0;
        state.damagemultiplier = 1.4;
        state.healthregenbought = state.healthregenbought2 = state.healthregenbought3 = 1;
        state.healthregenbought4 = state.healthregenbought5 = plus;
        state.tjumpactive = 1;
        run(30);
    }

    obj_player& wren() { return *first<obj_player>(); }
    void tap_through_scene() {
        for (int taps = 0; first<obj_storyscene>() && taps < 500; ++taps) tap(Point{200, 100});
    }
    std::vector<const Sound*> music() const {
        std::vector<const Sound*> heard;
        for (const Sounds::Voice& it : sounds.voices())
            if (!it.paused && std::string_view(it.sound->name).starts_with("mus_"))
                heard.push_back(it.sound);
        return heard;
    }
};

TEST(Veziviv, FollowsHisAttackPattern) {
    Finale game(rm_finalboss);
    std::map<std::string_view, int> fired;
    std::vector<double> bursts;
    int newest = 0;
    const int planks = game.count<obj_platform>();
    for (int frame = 0; frame < 200 + 2 * 520; ++frame) {
        state.health = state.maxhp;
        game.run_frame();
        game.group<EnemyShot>().each([&](const Instance& it) {
            if (it.id <= newest) return;
            newest = it.id;
            if (++fired[game.kind_name(it)] % 9 == 1 &&
                dynamic_cast<const obj_finalbosslaser*>(&it))
                bursts.push_back(game.boss().x);
        });
    }
    EXPECT_EQ(fired["obj_finalbossprojectile"], 12);
    EXPECT_EQ(fired["obj_finalbossplatformmissile"], 6);
    EXPECT_EQ(fired["obj_finalbosslaser"], 54);
    EXPECT_EQ(bursts, (std::vector<double>{384, 224, 632, 384, 224, 632}));
    EXPECT_LE(game.count<obj_platform>(), planks - 4);
}

TEST(Veziviv, HurtsHerThroughARollOncePerBolt) {
    Scene scene;
    scene.lay_floor();
    auto& hero = scene.hero(300);
    state.health = state.maxhp = 4;
    scene.run(20);
    const double health = state.health;
    for (int i = 0; i < 2; ++i) scene.create<obj_finalbosslaser>(340, hero.y + 16).fly(180);
    hero.rolling = 20;
    state.rebuff = 1;
    scene.run(12);
    EXPECT_EQ(state.health, health - 2);
    EXPECT_EQ(scene.count<obj_finalbosslaser>(), 0);
}

TEST(Veziviv, CanBeBeatenAndLeavesTheWayOpen) {
    for (const RoomNumber room : {rm_finalboss, rm_finalbossplus})
        for (const int view : screen_shapes) {
            Finale game(room, view);
            FightReport fight = play_fight(game, tactic_for(room));
            for (int tries = 1; !fight.won && tries < 5; ++tries) {  // it is a close fight
                game.until([&] { return state.health > 1; });
                ASSERT_EQ(game.boss().hp, game.boss().max_hp);
                fight = play_fight(game, tactic_for(room));
            }
            ASSERT_TRUE(fight.won && fight.hero_in_view) << fight;
            EXPECT_GE(fight.boss_in_view, 0.9) << "view " << view;
            EXPECT_EQ(room == rm_finalboss ? state.boss8dead : state.boss8deadplus, 1);
            EXPECT_EQ(game.count<EnemyShot>(), 0);
            game.run(120);
            EXPECT_FALSE(game.newest("obj_vezivivdeath"));
            for (int frame = 0; frame < 900 && here(game) == room; ++frame) {
                const obj_player& hero = game.wren();
                const bool low = hero.y > 384;  // then up through the last gap in the gallery
                const bool leaps = low || (hero.grounded && !hero.touching<Solid>(24, 1)) ||
                                   hero.touching<HeroBlocker>(8, 0);
                Buttons{.side = low && hero.x > 648 ? left : right,
                        .jump = leaps && hero.vsp >= 0 && frame % 2 == 0}
                    .press(game.input);
                game.run_frame();
            }
            EXPECT_EQ(here(game), room == rm_finalboss ? rm_finalboss3 : rm_finalboss3plus);
        }
}

TEST(Veziviv, BeatsAPlayerWhoOnlyStandsAndFires) {
    for (const Point place :
         {Point{140, 384}, {272, 320}, {340, 384}, {432, 384}, {560, 320}, {720, 544}}) {
        Finale game(rm_finalboss);
        game.wren().x = place.x;
        game.wren().y = place.y;
        game.wren().facing = place.x < game.boss().x ? right : left;
        play_fight(game, [&](const obj_player&) { return Buttons{.shoot = true}; });
        EXPECT_EQ(state.health, 1) << place.x;
    }
}

TEST(Veziviv, GuardsHerParentsWhileHeFights) {
    Finale game(rm_finalboss);
    game.wren().x = 408;
    for (const bool beaten : {false, true}) {
        if (beaten) game.boss().remove();
        game.hold(Key::x, 5);
        game.run(30);
        EXPECT_EQ(!game.newest("obj_parentsboss"), beaten);
    }
}

TEST(TheRoof, EndsWithOneSwordStroke) {
    for (const RoomNumber room : {rm_finalboss3, rm_finalboss3plus}) {
        const bool regular = room == rm_finalboss3;
        Finale game(room);
        const Ref<Enemy> villain = *game.first<Enemy>();
        game.input.press(Key::right);
        game.until([&] { return game.wren().x > villain->x - 100; });
        game.run(5);
        EXPECT_EQ(game.first<obj_storyscene>() != nullptr, regular);
        game.tap_through_scene();
        game.until([&] { return game.wren().x > villain->x - 28; });
        game.input.release(Key::right);

        game.input.press(Key::x);
        EXPECT_LT(game.until([&] { return villain->gravity > 0; }), 10);
        EXPECT_EQ(game.until([&] { return here(game) != room; }), 90);
        EXPECT_EQ(here(game), regular ? rm_endingregular : rm_ending);
    }
}

TEST(TheRoof, SavesTheFinishedStoryAtOnce) {
    for (const RoomNumber room : {rm_finalboss3, rm_finalboss3plus}) {
        Finale game(room);
        const TemporaryFolder saves;
        set_save_folder(saves.path);
        save_all();
        game.first<Enemy>()->take_hit({.attack = Attack::sword});
        state = {};
        load_game();
        EXPECT_EQ(state.achievedbeatregulargame, room == rm_finalboss3);
    }
}

TEST(Endings, PassHarmlessEnemiesAndLeadToTheTitle) {
    for (const RoomNumber room : {rm_endingregular, rm_ending}) {
        Finale game(room);
        const bool first_time = room == rm_endingregular;
        state.talkedtolloyd37 = !first_time;
        const double health = state.health;
        std::map<int, Point> places;
        game.group<Enemy>().each([&](const Instance& it) { places[it.id] = {it.x, it.y}; });
        places.erase(game.newest("obj_finalboss3")->id);

        game.until([&] {
            EXPECT_EQ(game.count<EnemyShot>(), 0);
            EXPECT_EQ(game.music(), std::vector{&mus_endcredits});
            return testing::Test::HasFailure() || game.newest("obj_finalboss3")->y > 3229;
        });
        EXPECT_EQ(state.health, health);
        EXPECT_EQ(game.view().y, 2984);
        for (const auto& [id, place] : places) {
            const Instance* it = game.find(id);
            ASSERT_TRUE(it) << place.y;
            EXPECT_LT(std::hypot(it->x - place.x, it->y - place.y), 1) << game.kind_name(*it);
        }

        game.run(5);
        EXPECT_EQ(game.first<obj_storyscene>() != nullptr, first_time);
        game.tap_through_scene();
        EXPECT_EQ(game.first<obj_theend2>() != nullptr, first_time);
        game.run(100);
        game.tap(Point{200, 100});
        EXPECT_EQ(here(game), room);  // too early
        game.run(20);
        game.tap(Point{200, 100});
        EXPECT_EQ(here(game), rm_start);
        EXPECT_FALSE(game.sounds.playing(mus_endcredits));
        EXPECT_EQ(game.count<obj_player>(), 1);
    }
}

TEST(ExpansionEnding, RunsUntilAKeyIsPressed) {
    Finale game(rm_expansionending);
    game.run(1200);
    EXPECT_EQ(game.count<obj_theend3>(), 1);
    EXPECT_GT(game.view().x, 0);
    game.hold(Key::space, 2);
    EXPECT_EQ(here(game), rm_start);
    EXPECT_FALSE(game.sounds.playing(mus_qadventure));
}

}  // namespace
