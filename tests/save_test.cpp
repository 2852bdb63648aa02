#include "engine/services.h"
#include "game/state/weapons.h"
#include "tests/scene.h"

#include <signal.h>
#include <sys/wait.h>
#include <unistd.h>

#include <chrono>
#include <fstream>

namespace {

struct Saves : testing::Test {
    const SaveFolder own{};  // clang wants the braces
    const std::filesystem::path folder = own.path, main = folder / "savefile.ini",
                                expansion = folder / "savefile7.ini";

    void SetUp() override {
        set_save_folder(folder);
        state = {};
    }

    static void put(const std::filesystem::path& file, std::string_view values) {
        std::ofstream(file) << "[Save]\n" << values;
    }
    // How many keys the file holds, or how many with this value.
    static int keys(const std::filesystem::path& file, const std::string& value = "") {
        std::ifstream in(file);
        int found = 0;
        for (std::string line; std::getline(in, line);)
            if (const auto equals = line.find('='); equals != line.npos)
                found += value.empty() || line.substr(equals + 1) == value;
        return found;
    }
};

TEST_F(Saves, BeginWithANewGame) {
    load_game();
    EXPECT_EQ(keys(main), 800);
    EXPECT_EQ(keys(main, "0"), 711);
    EXPECT_EQ(keys(expansion), 84);
    EXPECT_EQ(keys(expansion, "0"), 84 - 1 - 3 * 6);
    EXPECT_EQ(state.score, 100);
    EXPECT_EQ(state.health, 4);
    EXPECT_EQ(state.bowxptolevelup, 50);
    EXPECT_EQ(state.hamcount, 3600);
    EXPECT_EQ(state.pistoldamage, 1);
    EXPECT_EQ(state.slimegundamage, 2);
}

TEST(Weapons, AreFoundByTheirNames) {
    const WeaponRecord& rifle = weapons[sniperrifle];
    EXPECT_EQ(&rifle.xp, &state.sniperriflexp);
    EXPECT_EQ(rifle.evolutions.size(), 6);
    EXPECT_EQ(&rifle.evolutions[1].drawchange, &state.drawchangesniperrifle7);
    ASSERT_EQ(rifle.mods.size(), 2);
    EXPECT_EQ(rifle.mods[0].mod, Mod::poison);
    EXPECT_EQ(&rifle.mods[1].activated, &state.sniperrifleexplodeactivated);
    EXPECT_EQ(&weapons[slimegun].owned, &state.slimegununlocked);
}

TEST_F(Saves, WriteTheirOwnKeysAndReadThemBack) {
    struct {
        void (*save)();
        int main, expansion;
    } const cases[] = {
        {save_progress, 309, 45},
        {save_all, 718, 82},
        {[] {
             save_values({&state.soundmute, &state.level});
         },
         2, 0},
    };
    load_game();
    // 25 everywhere, as no rule of the loader changes it
    std::string everywhere[2];
    for (int i = 0; i < 2; ++i) {
        std::ifstream in(i ? expansion : main);
        for (std::string line; std::getline(in, line);)
            if (const auto equals = line.find('='); equals != line.npos)
                everywhere[i] += line.substr(0, equals) + "=25\n";
    }
    everywhere[0] += "timeplayed=25\nweaponswapped=25\n";

    for (const auto& it : cases) {
        put(main, everywhere[0]);
        put(expansion, everywhere[1]);
        load_game();
        state.beradamage = state.damagemultiplier = 25;
        put(main, "");
        put(expansion, "");
        it.save();
        EXPECT_EQ(keys(main, "25"), it.main);
        EXPECT_EQ(keys(main), it.main);
        EXPECT_EQ(keys(expansion, "25"), it.expansion);
    }
}

TEST_F(Saves, PutRightWhatAFileLacksOrShouldNotHold) {
    put(main,
        "damagemultiplier=3.2\ncurrent_level=7\ninventory2=333\nbombcount=1\nminelevel=99\n"
        "achievedsurvival3=1\n");
    put(expansion, "");
    load_game();
    EXPECT_DOUBLE_EQ(state.damagemultiplier, 1.2);
    EXPECT_EQ(state.coinmultiply, 1);
    EXPECT_EQ(state.level, 7);
    EXPECT_EQ(state.inventory[2], 333);
    EXPECT_EQ(state.finalbladegunfound, 1);
    EXPECT_EQ(state.beradamage, 0.2);
    EXPECT_EQ(state.minedamage, 7);
    EXPECT_EQ(state.bowdamage, 3);
}

TEST_F(Saves, EmptyTheFoodSlotsWithoutTheExpansionsFile) {
    put(main, "inventory0=330\n");
    load_game();
    EXPECT_EQ(state.inventory[0], 0);
    EXPECT_EQ(state.inventorycleared, 1);
}

TEST_F(Saves, ComeBackWholeAfterTheirFileWasLost) {
    load_game();
    std::filesystem::remove(main);
    std::filesystem::remove(expansion);
    save_values({&state.soundmute});
    save_progress();
    load_game();
    EXPECT_EQ(state.pistolbought, 1);
    EXPECT_EQ(state.bowlevel, 1);
}

TEST_F(Saves, EndARunWithoutTheHamSandwich) {
    load_game();
    state.hamdamage = 1;
    state.damagemultiplier = 3.1;
    state.bowxp = 12;
    save_and_end_run();
    load_game();
    EXPECT_DOUBLE_EQ(state.damagemultiplier, 1.1);
    EXPECT_EQ(state.hamdamage, 0);
    EXPECT_EQ(state.bowxp, 12);
}

TEST_F(Saves, EraseAllButTheExpansion) {
    load_game();
    state.score = 5000;
    state.bowlevel = 9;
    state.record1found = 1;
    save_all();
    erase_progress();
    load_game();
    EXPECT_EQ(state.score, 100);
    EXPECT_EQ(state.record1found, 0);
    EXPECT_EQ(state.bowlevel, 9);
}

TEST_F(Saves, AreLoadedWheneverTheTitleOpensAndTheLoginIsMadeOnce) {
    struct Counting : GameService {
        int logins = 0;
        void log_in() override { ++logins; }
    } service;
    game_service = &service;
    const Room title{.name = "rm_start", .things = {{named_kinds().at("obj_loadsave"), 0, 0}}};
    World world;
    for (int visit = 1; visit <= 2; ++visit) {
        state.score = 0;
        state.playlist = 0;
        world.go_to(title);
        for (int frame = 0; frame < 40; ++frame) {
            EXPECT_EQ(service.logins, visit == 2 || frame > 30);
            world.run_frame();
        }
        EXPECT_EQ(state.score, 100);
        EXPECT_GE(state.playlist, 1);
        EXPECT_LE(state.playlist, 6);
    }
    game_service = &no_game_service;
}

TEST_F(Saves, SurviveAKillAtAnyMoment) {
    using namespace std::chrono;
    load_game();
    std::mt19937 random(1);
    const auto end = steady_clock::now() + seconds(5);
    while (state.timesdied < 1000 && steady_clock::now() < end) {
        const double before = state.score;
        const pid_t child = fork();
        if (child == 0)
            for (;;) {
                ++state.score, ++state.timesdied;
                save_all();
            }
        usleep(random() % 30000);
        kill(child, SIGKILL);
        waitpid(child, nullptr, 0);

        state = {};
        load_game();
        ASSERT_GE(state.score, before);
        ASSERT_EQ(state.timesdied, state.score - 100);
    }
}

}  // namespace
