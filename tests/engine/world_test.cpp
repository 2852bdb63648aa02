#include "engine/world.h"

#include <gtest/gtest.h>

#include <functional>

namespace {

// Logs its events with their frames, and does what the test says.
struct Probe : Instance {
    std::vector<std::string> log;
    std::function<void(int)> on_alarm = [](int) {};
    std::function<void()> on_step = [] {}, on_removed = [] {};

    void note(const std::string& what) { log.push_back(what + '@' + std::to_string(world->now)); }
    void alarm(int which) override {
        note(std::to_string(which));
        on_alarm(which);
    }
    void step() override {
        note("step");
        on_step();
    }
    void before_draw() override { note("before_draw"); }
    void removed() override {
        note("removed");
        on_removed();
    }
};

constexpr Sprite square{"square", "", 1, {10, 10}, {0, 0}, {0, 0, 10, 10}};
struct Block : Instance {
    Block() { sprite = &square; }
};
struct Stone : Block {
    Stone() { scenery = true; }
};

using Log = std::vector<std::string>;

Log alarms_of(const Probe& probe) {
    Log alarms;
    for (const auto& entry : probe.log)
        if (std::isdigit(entry[0])) alarms.push_back(entry);
    return alarms;
}

TEST(Alarms, FireInTheFrameTheyWereSetFor) {
    World world;
    auto& probe = world.create<Probe>(0, 0);
    auto& younger = world.create<Probe>(0, 0);
    probe.set_alarm(0, 2);
    probe.set_alarm(1, 2);
    probe.set_alarm(5, 3);
    younger.set_alarm(3, 2);
    probe.on_alarm = [&](int which) {
        if (which != 0) return;
        probe.set_alarm(1, 4);    // due in this frame: fires now, and again in four
        probe.set_alarm(5, 0);    // cancelled
        younger.set_alarm(3, 1);  // another instance's: postponed by a frame
    };
    for (int i = 0; i < 8; ++i) world.run_frame();
    EXPECT_EQ(alarms_of(probe), (Log{"0@2", "1@2", "1@6"}));
    EXPECT_EQ(alarms_of(younger), (Log{"3@3"}));
}

TEST(Alarms, PauseDuringSleep) {
    World world;
    auto& probe = world.create<Probe>(0, 0);
    probe.set_alarm(0, 3);
    world.run_frame();
    probe.sleep();
    for (int i = 0; i < 10; ++i) world.run_frame();
    EXPECT_EQ(probe.world->group<Probe>().first(), nullptr);
    probe.wake();
    for (int i = 0; i < 3; ++i) world.run_frame();
    EXPECT_EQ(alarms_of(probe), (Log{"0@13"}));
}

TEST(Alarms, AreNumberedFromZeroTo63) {
    World world;
    auto& probe = world.create<Probe>(0, 0);
    EXPECT_EQ(probe.alarm_left(40), 0);
    probe.set_alarm(12, 1);
    probe.set_alarm(11, 1);
    probe.on_alarm = [&](int which) {
        probe.set_alarm(63, which == 11 ? 2 : probe.alarm_left(63));
    };
    for (int i = 0; i < 4; ++i) world.run_frame();
    EXPECT_EQ(alarms_of(probe), (Log{"11@1", "12@1", "63@3"}));
    for (const int none : {-1, 64}) {
        EXPECT_THROW(probe.set_alarm(none, 1), std::out_of_range);
        EXPECT_EQ(probe.alarm_left(none), 0);
    }
}

// Changes itself and others in every way that counts, between queries and in the middle of them.
struct Jostler : Block {
    static inline int met = 0;

    void jostle(Instance* it) const {
        if (!it) return;
        Random& dice = world->random;
        switch (dice.integer(0, 9)) {
        case 0: it->xscale = dice.integer(-6, 5) * 2 + 1; break;
        case 1: it->angle = 90 * dice.integer(0, 3); break;
        case 2: it->sleep(); break;
        case 3:
            it->remove();
            create<Jostler>(0, 0).x = x;
            break;
        default: it->x = x + dice.integer(-9, 9), it->y = y + dice.integer(-9, 9);
        }
    }
    void ask(bool again) const {
        std::vector<int> expected, found;
        world->group<Block>().each_read_only([&](const Instance& it) {
            if (&it != this && box().overlaps(it.box())) expected.push_back(it.id);
        });
        each_touching<Block>([&](const Block& it) {
            found.push_back(it.id);
            if (again) ask(false);
        });
        ASSERT_EQ(found, expected);
        met += static_cast<int>(found.size());
    }
    void step() override {
        x = world->random.integer(-50, 250), y = world->random.integer(-50, 150);
        ask(true);
        jostle(world->find(id - world->random.integer(1, 50)));
        jostle(first<Jostler>() == this ? nullptr : first<Jostler>());
        jostle(nearest<Jostler>());
        jostle(touching<Jostler>(30, 0));
        each_touching<Jostler>(0, 30, [&](Jostler& it) { jostle(&it); });
        if (id % 50 == 0) each<Jostler>([](Jostler& it) { it.y += 20; });
        ask(true);
    }
};

TEST(Queries, StayExactInAMovingCrowd) {
    World world;
    for (int i = 0; i < 150; ++i) world.create<Jostler>(i, i);
    Jostler::met = 0;
    for (int frame = 0; frame < 20 && !HasFailure(); ++frame) {
        world.wake_all();
        world.run_frame();
    }
    EXPECT_GT(Jostler::met, 1000);
}

TEST(Events, ReachNewInstancesInTheNextPhaseButNoRemovedOnes) {
    World world;
    auto& creator = world.create<Probe>(0, 0);
    auto& victim = world.create<Probe>(0, 0);
    auto& sleeper = world.create<Probe>(0, 0);
    sleeper.sleep();
    Probe *from_alarm = nullptr, *from_step = nullptr;
    creator.set_alarm(0, 1);
    creator.on_alarm = [&](int) { from_alarm = &creator.create<Probe>(0, 0); };
    creator.on_step = [&] {
        if (from_step) return;
        sleeper.wake();
        from_step = &creator.create<Probe>(0, 0);
        victim.on_removed = [&] { EXPECT_EQ(creator.count<Probe>(), 5); };  // still counts
        victim.remove();
        victim.remove();
        EXPECT_EQ(creator.count<Probe>(), 4);
        EXPECT_EQ(victim.log, Log{"removed@1"});
    };
    const int victims_id = victim.id;
    world.run_frame();
    EXPECT_EQ(from_alarm->log, (Log{"step@1", "before_draw@1"}));
    EXPECT_EQ(from_step->log, Log{"before_draw@1"});
    EXPECT_EQ(sleeper.log, Log{"before_draw@1"});
    EXPECT_EQ(world.find(victims_id), nullptr);
    EXPECT_EQ(world.find(creator.id), &creator);
}

struct Placed : Block {
    static inline Log log;
    double weight = 0;
    void note(const std::string& what) {
        log.push_back(what + ' ' + std::to_string(count<Placed>()));
    }

    void created() override { note("created"); }
    void fields(Fields& set) override { set("weight", weight); }
    void game_started() override { note("game"); }
    void room_started() override {
        note("started");
        if (weight == 7) remove();
    }
    void step() override { note("step"); }
    void removed() override { note("removed"); }
    void room_ended() override { note("ended"); }
};
struct Persistent : Placed {
    Persistent() { persistent = true; }
};
std::unique_ptr<Instance> make_placed() { return std::make_unique<Placed>(); }
std::unique_ptr<Instance> make_persistent() { return std::make_unique<Persistent>(); }

TEST(Room, IsCompleteBeforeItsFirstEvent) {
    World world;
    world.create<Placed>(0, 0).sleep();
    auto& persistent = world.create<Persistent>(0, 0);
    const Room next{.name = "next",
                    .things = {{make_placed, 7, 0, {{"weight", 7}}}, {make_placed, 9, 0}}};
    world.go_to({.name = "forgotten"});
    world.go_to(next);
    Placed::log.clear();
    world.run_frame();
    EXPECT_EQ(world.room.name, "next");
    EXPECT_EQ(world.first<Placed>(), &persistent);
    // The room changes right after the first phase, so nothing has stepped yet.
    EXPECT_EQ(Placed::log, (Log{"ended 1", "created 3", "created 3", "game 3", "game 3", "game 3",
                                "started 3", "started 3", "removed 3", "started 2"}));

    Placed::log.clear();
    world.go_to({.name = "last", .things = {{make_persistent, 5, 0}}});
    world.run_frame();
    EXPECT_EQ(Placed::log, (Log{"ended 2", "ended 2", "created 1", "started 1"}));
    EXPECT_EQ(world.first<Persistent>()->x, 5);  // the room's own replaces the persistent one
}

TEST(Queries, FindTheSameSceneryAsAFullSearch) {
    World world;
    std::vector<Block*> blocks;
    for (int i = 0; i < 600; ++i) {
        const double x = world.random.real(-300, 900), y = world.random.real(-300, 900);
        blocks.push_back(i % 3 ? &world.create<Stone>(x, y) : &world.create<Block>(x, y));
        blocks.back()->xscale = world.random.real(-12, 12);  // changes right after creation count
    }
    world.run_frame();
    auto& asker = world.create<Block>(0, 0);
    for (int i = 0; i < 2000; ++i) {
        const double dx = world.random.integer(-320, 920), dy = world.random.integer(-320, 920);
        Block* expected = nullptr;
        for (Block* block : blocks)
            if (!expected && asker.box(dx, dy).overlaps(block->box())) expected = block;
        ASSERT_EQ(asker.touching<Block>(dx, dy), expected);
    }
}

TEST(Queries, EdgesThatMeetDoNotOverlap) {
    World world;
    auto& left = world.create<Block>(0, 0);
    auto& right = world.create<Stone>(10, 0);
    EXPECT_EQ(left.touching<Stone>(), nullptr);
    EXPECT_EQ(left.touching<Stone>(1, 0), &right);
    EXPECT_EQ(left.touching<Stone>(0.1 + 0.2 - 0.3, 0), nullptr);  // not quite 0
    EXPECT_EQ(left.gap<Stone>(), 0);
    EXPECT_EQ(left.gap<Probe>(), std::numeric_limits<double>::infinity());
    EXPECT_EQ(left.between<Stone>({-5, 5}, {9, 5}), nullptr);
    EXPECT_EQ(left.between<Stone>({-5, 5}, {12, 5}), &right);
    EXPECT_EQ(left.between<Stone>({10, -5}, {10, 15}), &right);  // a line between the two
}

TEST(Motion, IsBackwardsAtNegativeSpeed) {
    World world;
    auto& shot = world.create<Block>(100, 100);
    shot.launch(0, -32);
    world.run_frame();
    EXPECT_EQ(shot.x, 68);
    EXPECT_EQ(shot.direction(), 0);
    shot.hspeed = -10;
    EXPECT_EQ(shot.direction(), 180);
    shot.friction = 4;
    world.run_frame();
    EXPECT_NEAR(shot.x, 62, tolerance);
}

struct Ball : Block {
    void step() override { bounce<Stone>(); }
};

TEST(Motion, BounceReversesOnlyTheBlockedSpeed) {
    const struct {
        Point from, speed, becomes;
    } cases[] = {
        {{50, 50}, {3, 4}, {3, 4}},     {{80, 50}, {6, 1}, {-6, 1}},  // a wall ahead
        {{60, 80}, {3, 6}, {3, -6}},                                  // a floor of several pieces
        {{88, 88}, {6, 6}, {-6, -6}},                                 // both
        {{-13, -13}, {6, 6}, {-6, -6}},                               // the corner of a block
        {{95, 50}, {0, 0}, {0, 0}},  // made inside a wall: it stays there
    };
    World world;
    world.create<Stone>(0, 0);
    for (int i = 0; i < 10; ++i) {
        world.create<Stone>(100, i * 10);
        world.create<Stone>(i * 10, 100);
    }
    for (const auto& [from, speed, becomes] : cases) {
        auto& ball = world.create<Ball>(from.x, from.y);
        ball.hspeed = speed.x, ball.vspeed = speed.y;
        for (int i = 0; i < 4; ++i) {
            world.run_frame();
            EXPECT_EQ(ball.touching<Stone>() != nullptr, from.x == 95);
        }
        EXPECT_EQ(ball.hspeed, becomes.x) << from.x << ',' << from.y;
        EXPECT_EQ(ball.vspeed, becomes.y) << from.x << ',' << from.y;
        EXPECT_LT(std::hypot(ball.x - from.x, ball.y - from.y), 40);
        ball.remove();
    }
}

struct Film : Block {
    int ends = 0;
    bool torn = false;
    void before_draw() override {
        if (torn) remove();
    }
    void animation_ended() override {
        ++ends;
        EXPECT_FALSE(gone());
    }
};

TEST(Animation, EndsAfterItsLastFrameOrWithItsInstance) {
    constexpr Sprite strip{"strip", "", 12, {10, 10}, {}, {}, 0.6};
    World world;
    auto& film = world.create<Film>(0, 0);
    film.sprite = &strip;
    for (int round = 1; round <= 3; ++round) {
        for (int i = 0; i < 20; ++i) {
            EXPECT_EQ(film.ends, round - 1);
            world.run_frame();
        }
        EXPECT_EQ(film.ends, round);
    }
    auto& torn = world.create<Film>(0, 0);
    torn.torn = true;
    world.run_frame();
}

TEST(Boxes, TurnWithTheirInstance) {
    constexpr Sprite plank{"plank", "", 1, {40, 4}, {20, 2}, {-20, -2, 20, 2}};
    World world;
    auto& turned = world.create<Block>(0, 0);
    turned.sprite = &plank;
    turned.angle = 45;  // rises to the right
    auto& other = world.create<Stone>(0, 0);
    const struct {
        Point at;
        double angle;
        bool touches;
    } cases[] = {
        {{5, -15}, 0, true},    // on the plank's upper end
        {{5, 5}, 0, false},     // below it, inside the upright box around it
        {{-15, 5}, 0, true},    // on its lower end
        {{5, 0}, 90, true},     // turned itself: now it covers (5, -10) to (15, 0)
        {{10, 18}, 45, false},  // beside it, edge along edge
    };
    for (const auto& [at, angle, touches] : cases) {
        other.x = at.x, other.y = at.y, other.angle = angle;
        EXPECT_EQ(turned.touching<Stone>() != nullptr, touches) << at.x << ',' << at.y;
        EXPECT_EQ(other.touching<Block>() != nullptr, touches) << at.x << ',' << at.y;
    }
    EXPECT_TRUE(turned.covers({10, -10}));
    EXPECT_FALSE(turned.covers({10, 10}));
    EXPECT_EQ(other.between<Block>({0, 5}, {10, 15}), nullptr);
    EXPECT_EQ(other.between<Block>({0, 5}, {0, -5}), &turned);
    EXPECT_EQ(world.create<Probe>(10, -10).touching<Block>(), &turned);  // without a picture
    EXPECT_EQ(world.create<Probe>(10, 10).touching<Block>(), nullptr);
}

struct Button : Block {
    int taps = 0, anywhere = 0;
    void alarm(int) override { x += 100; }
    void tapped() override { ++taps; }
    void tapped_anywhere() override { ++anywhere; }
};

TEST(Touch, TapsWhatWasDrawnUnderTheFinger) {
    World world;
    world.view().x = 200;
    auto& lower = world.create<Button>(250, 50);
    auto& upper = world.create<Button>(250, 50);
    auto& sleeper = world.create<Button>(250, 50);
    auto& elsewhere = world.create<Button>(300, 50);
    upper.alpha = 0;
    world.run_frame();
    sleeper.sleep();
    upper.set_alarm(0, 1);  // moves away before the tap is reported
    auto& undrawn = world.create<Button>(250, 50);
    world.input.touch(0, {55, 55}, true);  // a tap between two frames lasts one frame
    world.input.touch(0, {55, 55}, false);
    world.run_frame();
    EXPECT_TRUE(world.input.fingers[0].pressed && world.input.fingers[0].down);
    EXPECT_EQ(world.input.fingers[0].at.x, 255);
    EXPECT_EQ(lower.taps, 0);
    undrawn.x = 0;
    upper.x = 250;
    upper.set_alarm(0, 1);
    auto& late = world.create<Button>(250, 50);
    world.run_frame();
    EXPECT_TRUE(world.input.fingers[0].released && !world.input.fingers[0].down);
    EXPECT_EQ(lower.taps, 1);
    EXPECT_EQ(upper.taps, 1);
    EXPECT_EQ(late.taps, 0);
    EXPECT_EQ(sleeper.taps + sleeper.anywhere, 0);
    EXPECT_EQ(elsewhere.taps, 0);
    EXPECT_EQ(elsewhere.anywhere, 1);
    world.run_frame();
    EXPECT_EQ(lower.taps, 1);
}

TEST(Touch, DoesNotReachWhatItWakes) {
    struct Lid : Block {
        bool opens_at_once = false;  // otherwise when the finger lifts
        void step() override {
            if (opens_at_once && world->input.anything_pressed()) wake_everything();
        }
        void tapped() override { wake_everything(); }
    };
    for (const bool at_once : {false, true}) {
        World world;
        world.create<Lid>(50, 50).opens_at_once = at_once;
        auto& covered = world.create<Button>(50, 50);
        world.run_frame();
        covered.sleep();
        for (const bool down : {true, false, true, false}) {
            EXPECT_EQ(covered.taps + covered.anywhere, 0);
            world.input.touch(0, {55, 55}, down);
            world.run_frame();
        }
        EXPECT_EQ(covered.taps, 1);
        EXPECT_EQ(covered.anywhere, 1);
    }
}

TEST(Views, FollowTheHeroAndStopAtTheRoomsEdges) {
    World world;
    world.room.size = {2000, 1000};
    auto& hero = world.create<Block>(1000, 500);
    for (View& it : world.views) it.follows = hero.id;
    world.run_frame();
    for (const View& it : world.views) {
        EXPECT_EQ(it.centre().x, 1000);
        EXPECT_TRUE(it.box().contains({hero.x, hero.y}));
    }
    const double height = world.view().y;
    hero.y -= 20;  // a small jump leaves the view still
    world.run_frame();
    EXPECT_EQ(world.view().y, height);
    hero.x = 1990, hero.y = 990;
    world.run_frame();
    EXPECT_EQ(world.view().box().right, 2000);
    EXPECT_EQ(world.view().box().bottom, 1000);
    hero.x = 100;
    hero.sleep();
    world.view().x = -50;  // code that moves it may go past the edges
    world.run_frame();
    EXPECT_EQ(world.view().x, -50);
}

TEST(Particles, PauseWhileTheirOwnerSleepsAndEndWithTheRoom) {
    World world;
    constexpr ParticleType spark{.sprite = &square, .life = {20, 4}};
    world.particles.burst(spark, 100, 100, 5);  // nobody owns them
    auto& owner = world.create<Probe>(0, 0);
    world.particles.owner = owner.id;
    world.run_frame();
    EXPECT_EQ(world.display.size(), 0);
    world.particles.burst(spark, 100, 100, 5);
    world.run_frame();
    EXPECT_EQ(world.display.size(), 5);
    owner.sleep();
    for (int i = 0; i < 30; ++i) world.run_frame();
    EXPECT_EQ(world.display.size(), 0);
    owner.wake();
    world.run_frame();
    EXPECT_EQ(world.display.size(), 5);
    for (int i = 0; i < 20; ++i) world.run_frame();
    EXPECT_EQ(world.display.size(), 0);
    world.particles.burst(spark, 100, 100, 5);
    world.go_to({.name = "next"});
    world.run_frame();
    EXPECT_EQ(world.display.size(), 0);
}

TEST(Sounds, PlayToTheirEndUnlessPausedOrStopped) {
    constexpr Sound jump{"jump", 10}, tune{"tune", 10, 1, true};
    Sounds sounds;
    auto pass = [&](int frames) {
        while (frames--) sounds.run_frame();
    };
    sounds.set_gain(jump, 0);
    sounds.play(jump);
    sounds.play(tune, true);
    EXPECT_TRUE(sounds.playing(jump));  // at once and at any gain
    pass(5);
    sounds.pause_all();
    pass(100);
    EXPECT_TRUE(sounds.playing(jump));
    sounds.play(jump);  // started later: heard, and over by the time the others resume
    pass(11);
    EXPECT_EQ(sounds.voices().size(), 2U);
    sounds.resume_all();
    pass(11);
    EXPECT_FALSE(sounds.playing(jump));
    EXPECT_TRUE(sounds.playing(tune));
    sounds.stop(tune);
    EXPECT_FALSE(sounds.playing(tune));
    EXPECT_EQ(sounds.gain(jump), 0);
}

}  // namespace
