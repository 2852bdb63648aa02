#include "engine/world.h"

#include <gtest/gtest.h>

#include <functional>

namespace {

// Writes down what happens to it, with the frame, and does as the test says.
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
    void draw() override { note("draw"); }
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

TEST(Alarms, FireInTheirFrameWhoeverSetThem) {
    World world;
    auto& probe = world.create<Probe>(0, 0);
    auto& younger = world.create<Probe>(0, 0);
    probe.set_alarm(0, 2);
    probe.set_alarm(1, 2);
    probe.set_alarm(5, 3);
    younger.set_alarm(3, 2);
    probe.on_alarm = [&](int which) {
        if (which != 0) return;
        probe.set_alarm(1, 4);    // due in this frame: fires now, and again when told
        probe.set_alarm(5, 0);    // cancelled
        younger.set_alarm(3, 1);  // another's: put off by a frame
    };
    for (int i = 0; i < 8; ++i) world.run_frame();
    EXPECT_EQ(alarms_of(probe), (Log{"0@2", "1@2", "1@6"}));
    EXPECT_EQ(alarms_of(younger), (Log{"3@3"}));
}

TEST(Alarms, StandStillDuringSleep) {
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

TEST(Frame, NewcomersJoinWithTheNextPhaseAndTheRemovedGetNothingMore) {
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
    EXPECT_EQ(from_alarm->log, (Log{"step@1", "draw@1"}));
    EXPECT_EQ(from_step->log, Log{"draw@1"});
    EXPECT_EQ(sleeper.log, Log{"draw@1"});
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
struct Traveller : Placed {
    Traveller() { carried = true; }
};
std::unique_ptr<Instance> make_placed() { return std::make_unique<Placed>(); }
std::unique_ptr<Instance> make_traveller() { return std::make_unique<Traveller>(); }

TEST(Room, StandsBeforeItsFirstEventAndIsLeftWithoutRemovals) {
    World world;
    world.create<Placed>(0, 0).sleep();
    auto& traveller = world.create<Traveller>(0, 0);
    const Room next{.name = "next",
                    .things = {{make_placed, 7, 0, {{"weight", 7}}}, {make_placed, 9, 0}}};
    world.go_to({.name = "forgotten"});
    world.go_to(next);
    Placed::log.clear();
    world.run_frame();
    EXPECT_EQ(world.room.name, "next");
    EXPECT_EQ(world.first<Placed>(), &traveller);
    // The request came before the first phase, and what is removed at the start takes no part.
    EXPECT_EQ(Placed::log, (Log{"ended 1", "created 3", "created 3", "game 3", "game 3", "game 3",
                                "started 3", "started 3", "removed 3", "started 2"}));

    Placed::log.clear();
    world.go_to({.name = "last", .things = {{make_traveller, 5, 0}}});
    world.run_frame();
    EXPECT_EQ(Placed::log, (Log{"ended 2", "ended 2", "created 1", "started 1"}));
    EXPECT_EQ(world.first<Traveller>()->x, 5);  // the room's own takes the arriving one's place
}

TEST(Queries, ScenerySearchedByPlaceGivesTheAnswersOfAFullSearch) {
    World world;
    std::vector<Block*> blocks;
    for (int i = 0; i < 600; ++i) {
        const double x = world.random.real(-300, 900), y = world.random.real(-300, 900);
        blocks.push_back(i % 3 ? &world.create<Stone>(x, y) : &world.create<Block>(x, y));
        blocks.back()->xscale = world.random.real(-12, 12);  // the creator's writes count
    }
    world.run_frame();
    auto& asker = world.create<Block>(0, 0);
    for (int i = 0; i < 2000; ++i) {
        const double dx = world.random.whole(-320, 920), dy = world.random.whole(-320, 920);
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
}

TEST(Motion, ANegativeSpeedFliesBackwards) {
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
    EXPECT_NEAR(shot.x, 62, dust);
}

}  // namespace
