#include "game/enemies/shots/obj_bomberbomb.h"
#include "game/hud/obj_pausebutton.h"
#include "game/hud/obj_weapongrid.h"
#include "game/level/doors/obj_warpanywhere.h"
#include "game/level/room_files/traits.h"
#include "game/player/obj_youhavedied1.h"
#include "game/story/obj_storyscene.h"
#include "game/story/rescued.h"
#include "game/weapons/cards/card.h"
#include "sounds.h"
#include "sprites/level.h"
#include "tests/scene.h"

#include <sstream>

namespace {

constexpr double standing = floor_y - 32;

struct Story : Scene {
    obj_player& wren = hero(300);

    explicit Story(RoomNumber room = rm_level1) : Scene(room) { lay_floor(); }

    obj_storyscene* scene() const { return first<obj_storyscene>(); }
    void tap_through(int max_frames = 1000) {
        for (int frame = 0; frame < max_frames && scene(); ++frame) hold(Key::enter, 1);
    }
    Instance& put_on_floor(std::string_view kind, double x) {
        Instance& it = create(kind, x, standing);
        it.y += floor_y - it.box().bottom;
        return it;
    }
    bool heard(const Sound& sound) const {
        return std::ranges::any_of(sounds.voices(), [&](const Sounds::Voice& it) {
            return it.sound == &sound && !it.paused;
        });
    }
    bool shows(std::string_view words) const {
        for (int i = 0; i < display.size(); ++i)
            if (display[i].what == Drawing::text && display.text(display[i]) == words) return true;
        return false;
    }
};

std::vector<std::pair<RoomNumber, Talk>> all_talks() {
    std::vector<std::pair<RoomNumber, Talk>> all;
    for (const RoomNumber room : all_rooms())
        for (const Talk& it : traits_of(room).talks) all.emplace_back(room, it);
    return all;
}

TEST(Script, HasASceneForEveryTalkAndNoMistakes) {
    EXPECT_EQ(script().mistakes, std::vector<std::string>{});
    EXPECT_EQ(script().scenes.size(), all_talks().size());
    for (const auto& [room, it] : all_talks())
        EXPECT_TRUE(script().scenes.contains(it.scene)) << it.scene;
}

TEST(Script, ReportsTheLineOfAMistakeAndKeepsTheOtherScenes) {
    const std::pair<std::string, std::string> cases[] = {
        {"scene 2 | room\nwern left | Hi", "4: there is no speaker \"wern\""},
        {"scene 2 | room\nwren | Hi", "4: wren must stand left or right"},
        {"scene 2 | room\nwren left", "4: wren says nothing"},
        {"scene 2 | room\nwren left | Hi | | lump", "4: there is no note \"lump\""},
        {"scene 2 | room\nwren left | a | b | lamp | c", "4: more than 4 fields"},
        {"scene 2 | room\nwren left | Caf\xc3\xa9", "4: the fonts have plain ASCII only"},
        {"scene 2 | polka\nwren left | Hi", "3: there is no music \"polka\" for scenes"},
        {"scene | room\nwren left | Hi", "3: the scene has no number"},
        {"scene 2 | room", "3: the scene has no pages"},
        {"scene 1 | room\nwren left | Again", "3: there is a scene 1 already"},
    };
    for (const auto& [text, mistake] : cases) {
        std::istringstream file("scene 1 | mus_vodo | good\r\nvodo right | Hrrf \r\n" + text);
        const Script read = read_script(file);
        EXPECT_EQ(read.mistakes, std::vector{mistake});
        ASSERT_EQ(read.scenes.size(), 1) << text;
        EXPECT_EQ(read.scenes.at(1).pages.at(0).lines[0], "Hrrf");
    }
}

TEST(Script, FitsTheDialogueBoxOnEveryScreen) {
    for (const int view : screen_shapes) {
        Story game;
        game.shown_view = view;
        int lines = 0;
        for (const auto& [number, scene] : script().scenes) {
            open_scene(game, number);
            for (std::size_t page = 1; page <= scene.pages.size(); ++page) {
                game.scene()->nextscene = static_cast<int>(page);
                game.scene()->characterstoshow = game.scene()->characterstoshow2 = 200;
                game.draw();
                for (int i = 0; i < game.display.size(); ++i) {
                    const Drawing& it = game.display[i];
                    if (it.what != Drawing::text) continue;
                    const std::string words(game.display.text(it));
                    EXPECT_LE(it.x + it.font->width(words.c_str()), game.view().box().right - 3)
                        << words << " in view " << view;
                    ++lines;
                }
            }
            game.scene()->remove();
        }
        EXPECT_GT(lines, 300);
    }
}

TEST(Talks, OpenTheirSceneOnceAndGiveBackControl) {
    int told = 0;
    for (const auto& [room, talk] : all_talks()) {
        SCOPED_TRACE(talk.scene);
        if (!named_kinds().contains(talk.opener)) continue;
        if (room == rm_dadoza) continue;  // the store opens after these: see its tests
        Story game(room);
        Instance& opener = game.put_on_floor(talk.opener, 600);
        if (!dynamic_cast<Talker*>(&opener)) continue;  // tested with his own kind
        if (auto* prisoner = dynamic_cast<Rescued*>(&opener)) prisoner->free = true;
        state.emergencybuttonbought = 1;
        const int side = talk.hero_faces == left ? left : right;
        auto come = [&](double gap) {
            game.wren.facing = side;
            game.wren.x = 600 - side * (gap + opener.box().right - opener.x + 10);
            game.wren.y = standing - 1;
            game.wren.vsp = 0;
            game.run(40);
        };
        come(talk.reach + 1);
        ASSERT_TRUE(game.wren.has_controls());
        come(talk.reach - 1);
        ASSERT_TRUE(game.scene());
        EXPECT_EQ(game.scene()->scene().number, talk.scene);
        EXPECT_FALSE(game.wren.has_controls());

        game.tap_through();
        EXPECT_EQ(game.first<obj_weapongrid>() != nullptr, room == rm_level23);
        game.wren.remove_all<obj_weapongrid>();
        game.run(40);
        EXPECT_FALSE(game.scene());
        const bool ends_side_story = talk.scene == 42 || talk.scene == 49;
        EXPECT_TRUE(ends_side_story || game.wren.has_controls());
        save_all();
        state = {};
        load_game();
        EXPECT_EQ(scene_seen(talk.scene), !ends_side_story);
        ++told;
    }
    EXPECT_GE(told, 42);
}

TEST(Talks, AreRememberedUntilProgressIsErased) {
    constexpr int new_scene = 50;
    const Story game;
    auto is_kept = [] {
        save_all();
        state = {};
        load_game();
        return scene_seen(new_scene);
    };
    EXPECT_FALSE(is_kept());
    mark_seen(new_scene);
    EXPECT_TRUE(is_kept());
    erase_progress();
    EXPECT_FALSE(is_kept());
}

TEST(Talks, DoNotStartDuringADefeat) {
    for (int last_moment = 0;; ++last_moment) {
        Story game(rm_level3);
        game.put_on_floor("obj_zudav", 330);
        game.until([&] { return !game.wren.has_controls(); });
        game.run(last_moment);
        if (game.scene()) break;
        state.health = 1;
        game.run(20);
        EXPECT_TRUE(game.first<obj_youhavedied1>());
        EXPECT_FALSE(game.scene()) << last_moment;
    }
}

TEST(Talks, WaitUntilTheirConditionsAreMet) {
    const struct {
        RoomNumber room;
        const char* opener;
        int facing;
        double GameState::*set = nullptr;
    } cases[] = {
        {rm_level7, "obj_zudav", left},
        {rm_level23, "obj_zudav", right},
        {rm_level5, "obj_zudav", right},   // on the lower path
        {rm_level94, "obj_zudav", right},  // without the button
        {rm_level3plus, "obj_zudav", right},
        {rm_level3, "obj_zudav", right, &GameState::talkedtolloyd2},
        {rm_boss1, "obj_dadozafind", right},
        {rm_boss2, "obj_berafind", right},
    };
    for (const auto& it : cases) {
        Story game(it.room);
        if (it.set) state.*it.set = 1;
        game.wren.facing = it.facing;
        game.put_on_floor(it.opener, 310);
        game.run(60);
        EXPECT_TRUE(game.wren.has_controls()) << room_name(it.room);
    }
}

TEST(StoryScene, TypesAPageAndTurnsItOnlyWhenItCouldBeRead) {
    Story game;
    game.input.touch(1, {88, 222}, true);  // she runs
    game.run(1);
    open_scene(game, 7);
    const Page& page = game.scene()->page();
    game.run(4);
    game.input.touch(1, {88, 222}, false);
    game.run(1);
    EXPECT_TRUE(game.shows(page.lines[0].substr(0, 4)));
    game.tap({200, 100});
    EXPECT_TRUE(game.shows(page.lines[0]) && game.shows(page.lines[1]));
    game.run(20);
    game.tap({200, 100});
    EXPECT_EQ(game.scene()->nextscene, 1);  // too soon
    game.run(3);
    game.hold(Key::space, 3);
    EXPECT_FALSE(game.scene());
    game.run(3);
    EXPECT_EQ(game.wren.y, standing);  // that key didn't make her jump
}

TEST(StoryScene, TurnsAFullyTypedPageAtTheFirstTap) {
    Story game;
    open_scene(game, 2);
    for (const int page : {1, 2}) {
        EXPECT_EQ(game.scene()->nextscene, page);
        game.run(120);
        game.tap({200, 100});
    }
    EXPECT_EQ(game.scene()->nextscene, 3);
}

TEST(StoryScene, PausesAndResumesTheGame) {
    Story game;
    game.sounds.play(mus_epic, true);
    Instance &wolf = game.put_on_floor("obj_wolf", 700),
             &far_wolf = game.put_on_floor("obj_wolf", 900);
    Instance& bomb = game.create<obj_bomberbomb>(500, 100);
    game.create<obj_pausebutton>(0, 0);
    far_wolf.sleep();
    game.wren.held = true;
    int ended = 0;
    ASSERT_TRUE(open_scene(game, 2, [&] { ++ended; }));
    EXPECT_FALSE(open_scene(game, 3));
    game.hold(Key::escape, 1);
    game.hold(Key::right, 30);
    EXPECT_EQ(game.wren.x, 300);
    EXPECT_FALSE(game.wren.held || wolf.awake() || bomb.awake());
    EXPECT_FALSE(game.wren.take_hit({0}));
    EXPECT_TRUE(game.heard(mus_lloydjam) && !game.heard(mus_epic));

    game.tap_through();
    EXPECT_EQ(ended, 1);
    EXPECT_TRUE(wolf.awake() && bomb.awake() && !far_wolf.awake());
    EXPECT_TRUE(game.heard(mus_epic) && !game.sounds.playing(mus_lloydjam));
}

TEST(StoryScene, KeepsTheRoomsMusicPausedAfterACard) {
    Story game;
    game.sounds.play(mus_epic, true);
    open_scene(game, 2);
    struct AnyCard : Card {
        AnyCard() : Card(0) {}
    };
    auto& card = game.create<AnyCard>(0, 0);
    game.sounds.play(snd_weaponlevelup);
    game.run(10);
    card.remove();
    game.run(1);
    EXPECT_TRUE(game.heard(mus_lloydjam) && !game.heard(mus_epic));
    game.tap_through();
    EXPECT_FALSE(game.sounds.playing(snd_weaponlevelup));
}

TEST(StoryScene, IsNotMarkedAsSeenIfInterrupted) {
    Story game;
    game.sounds.play(mus_epic, true);
    open_scene(game, 2);
    game.enter(rm_level2);
    EXPECT_TRUE(game.heard(mus_epic) && !game.sounds.playing(mus_lloydjam));
    EXPECT_TRUE(game.wren.has_controls());
    EXPECT_FALSE(scene_seen(2));
}

TEST(StoryScene, IsHiddenBehindTheWeaponsThatItOpens) {
    Story game(rm_level23);
    game.wren.facing = left;
    const Instance& zudav = game.put_on_floor("obj_zudav", 280);
    game.run(40);
    game.tap_through();
    ASSERT_TRUE(game.first<obj_weapongrid>());
    std::vector<double> sizes;
    for (int i = 0; i < game.display.size(); ++i)
        if (game.display[i].sprite == zudav.sprite) sizes.push_back(game.display[i].look.yscale);
    EXPECT_TRUE(std::ranges::all_of(sizes, [](double it) { return it == 1; }));
}

TEST(Characters, LeaveAfterTheirSceneAndDoNotComeBack) {
    const struct {
        RoomNumber room;
        const char* kind;
        int bombs;
    } cases[] = {{rm_level38, "obj_dadozafind", 0},
                 {rm_level27, "obj_flyinveziviv", 3},
                 {rm_expansion8, "obj_flyinveziviv", 3}};
    for (const auto& it : cases) {
        SCOPED_TRACE(room_name(it.room));
        Story game(it.room);
        game.create(it.kind, 360, 400);
        game.create<obj_warpanywhere>(380, standing);  // right beside him
        game.run(40);
        game.tap_through();
        game.run(2);
        EXPECT_EQ(game.count<obj_bomberbomb>(), it.bombs);
        EXPECT_TRUE(game.first<Talker>());
        game.run(120);
        EXPECT_FALSE(game.first<Talker>());
        game.create(it.kind, 360, 400);
        EXPECT_FALSE(game.first<Talker>());
    }
}

TEST(Parents, AreFreedByTheSword) {
    Story game(rm_finalboss);
    const Ref<Instance> captives = game.put_on_floor("obj_parentsboss", 330);
    game.run(10);
    EXPECT_TRUE(captives);
    state.swing = 1;
    game.hold(Key::x, 12);
    EXPECT_FALSE(captives);
}

TEST(Characters, AreListedByRoom) {
    using Cast = std::vector<std::string>;
    EXPECT_EQ(cast_of(rm_level27), (Cast{"obj_flyinveziviv", "obj_checkpoint"}));
    EXPECT_EQ(cast_of(rm_level27plus), Cast{"obj_checkpoint"});
    EXPECT_EQ(cast_of(rm_dadoza), Cast{"obj_dadozastore"});
    EXPECT_EQ(cast_of(rm_expansionboss2), Cast{});  // he comes after the fight
}

TEST(Checkpoint, RaisesItsFlagOnceWhenSheComesNear) {
    Story game;
    const Instance& post = game.put_on_floor("obj_checkpoint", 400);
    game.run(60);
    EXPECT_EQ(post.sprite, &spr_checkpoint);
    game.hold(Key::right, 20);
    EXPECT_EQ(post.sprite, &spr_checkpointboot);
    EXPECT_TRUE(game.heard(snd_checkpointactivate));
    game.run(60);
    EXPECT_EQ(post.sprite, &spr_checkpointactive);
}

}  // namespace
