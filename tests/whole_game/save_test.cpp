#include "engine/ini.h"
#include "engine/services.h"
#include "game/hud/banners.h"
#include "game/state/weapons.h"
#include "tests/scene.h"

#include <fcntl.h>
#include <signal.h>
#include <sys/file.h>
#include <sys/wait.h>
#include <unistd.h>

#include <chrono>
#include <cstring>
#include <fstream>
#include <random>
#include <sstream>

namespace {

struct Saves : testing::Test {
    const TemporaryFolder own;
    const std::filesystem::path folder = own.path, main = folder / "savefile.ini",
                                expansion = folder / "savefile7.ini";

    void SetUp() override {
        set_save_folder(folder);
        state = {};
    }

    static void put(const std::filesystem::path& file, std::string_view values) {
        std::ofstream(file) << "[Save]\n" << values;
    }
    static std::string text(const std::filesystem::path& file) {
        std::ifstream in(file);
        return {std::istreambuf_iterator<char>(in), {}};
    }
    int files() const {
        return static_cast<int>(std::distance(std::filesystem::directory_iterator(folder), {}));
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

TEST_F(Saves, StartWithANewGame) {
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

TEST(Weapons, ReferToTheirOwnValues) {
    const WeaponState& rifle = weapons[sniperrifle];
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
    for (const auto& it : cases) {
        put(main, "");
        put(expansion, "");
        it.save();
        EXPECT_EQ(keys(main), it.main);
        EXPECT_EQ(keys(expansion), it.expansion);
    }

    // Sets nearly everything, and reads it all back.
    std::filesystem::remove(main);
    std::filesystem::remove(expansion);
    load_game();
    std::istringstream lines(text(main) + text(expansion));
    for (std::string line; std::getline(lines, line);)
        if (line.ends_with("=0") && !line.starts_with("inventory"))
            if (double* value = find_value(line.substr(0, line.find('=')))) *value = 1;
    state.timeplayed = state.weaponswapped = state.tjumpactive = 1;
    std::ranges::fill(state.inventory, 331);
    save_all();
    const std::string saved[] = {text(main), text(expansion)};
    EXPECT_EQ(keys(main, "0"), 84);  // the collectibles' flags
    state = {};
    load_game();
    save_all();
    EXPECT_EQ(text(main), saved[0]);
    EXPECT_EQ(text(expansion), saved[1]);
    EXPECT_EQ(files(), 2);
}

TEST_F(Saves, FixBadValuesAndKeepUnusualOnes) {
    const struct {
        std::string key, stored;
        const double& value;
        double loaded;
        bool damaged = true;
    } cases[] = {
        {"mostrecentcheckpoint", "36", state.mostrecentcheckpoint, 0},
        {"mostrecentcheckpoint", "201", state.mostrecentcheckpoint, 0},
        {"mostrecentcheckpoint", "0.5", state.mostrecentcheckpoint, 0},
        {"mostrecentcheckpointplus", "212", state.mostrecentcheckpointplus, 0},
        {"current_maxhp", "", state.maxhp, 4},
        {"current_level", "-3", state.level, 1},
        {"current_score", "nan", state.score, 0},
        {"xptolevelup", "0", state.xptolevelup, 50},
        {"pistollevel", "21", state.pistollevel, 20},
        {"damagemultiplier", "0", state.damagemultiplier, 1},
        {"inventory1", "335", state.inventory[1], 0},
        {"dashbought", "7", state.dashbought, 1},
        {"mostrecentcheckpoint", "35", state.mostrecentcheckpoint, 35, false},
        {"mostrecentcheckpointplus", "211", state.mostrecentcheckpointplus, 211, false},
        {"bonus3received", "3", state.bonus3received, 3, false},
        {"featherscollected", "18", state.featherscollected, 18, false},
        {"current_XP", "5000", state.experience, 5000, false},
        {"inventory1", "334", state.inventory[1], 334, false},
        {"orb24found", "1", state.orbscollected, 1, false},
    };
    load_game();
    const std::string intact = text(main).substr(std::strlen("[Save]\n"));
    for (const auto& it : cases) {
        SCOPED_TRACE(it.key + '=' + it.stored);
        put(main, it.key + '=' + it.stored + '\n' + intact);  // the first of two equal keys counts
        const int before = files();
        testing::internal::CaptureStderr();
        load_game();
        EXPECT_EQ(testing::internal::GetCapturedStderr().find(it.key) != intact.npos, it.damaged);
        EXPECT_EQ(it.value, it.loaded);
        EXPECT_EQ(files() - before, it.damaged);
        EXPECT_EQ(next_save_problem() != nullptr, it.damaged);
    }
}

TEST_F(Saves, ThatWereCutShortStillLoadAndAreBackedUpOnce) {
    load_game();
    put(expansion, "");
    save_progress();
    ASSERT_EQ(keys(expansion), 45);  // which isn't damage
    std::filesystem::resize_file(main, 3000);
    const std::string cut = text(main);
    for (int start = 0; start < 2; ++start) {
        state = {};
        load_game();
        for (const double it : {state.pistolbought, state.pistollevel, state.level, state.bowlevel})
            EXPECT_EQ(it, 1);
        EXPECT_EQ(state.xptolevelup, 50);
        EXPECT_EQ(text(main.string() + ".damaged1"), cut);
        EXPECT_EQ(next_save_problem() != nullptr, start == 0);
        EXPECT_EQ(files(), 3);
    }
}

TEST_F(Saves, ThatFailAreReportedNowAndThenAndMadeUpForLater) {
    Scene scene;
    set_save_folder(folder);
    const std::filesystem::path in_the_way = main.string() + ".new";  // stops even root
    scene.lay_floor();
    scene.hero(100);
    for (const int found : {1, 0}) {
        std::filesystem::create_directory(in_the_way);
        state.orb1found = found;
        for (int failed_before = 0; failed_before <= 10; ++failed_before) {
            testing::internal::CaptureStderr();
            save_all();
            EXPECT_NE(testing::internal::GetCapturedStderr().find("Is a directory"),
                      std::string::npos);
            scene.run(5);
            EXPECT_EQ(scene.count<obj_meanwhile>(), failed_before % 10 == 0);
            scene.run(200);
        }
        load_game();  // as the title does
        EXPECT_EQ(state.orb1found, found);

        std::filesystem::remove(in_the_way);
        save_all();
        EXPECT_EQ(Ini(main, "Save").read("orb1found"), found);
    }
}

TEST_F(Saves, ThatCannotBeReadAreReportedAndSetAside) {
    Scene scene;
    set_save_folder(folder);
    std::filesystem::create_directory(main);  // unreadable as a file, even for root
    load_game();
    EXPECT_TRUE(std::filesystem::is_directory(main.string() + ".unreadable1"));
    scene.lay_floor();
    scene.hero(100);
    scene.run(5);
    EXPECT_EQ(scene.count<obj_meanwhile>(), 1);
}

TEST_F(Saves, BelongToOneRunningGame) {
    set_save_folder(folder / "elsewhere");
    const int other_copy = open(folder.c_str(), O_RDONLY);
    ASSERT_EQ(flock(other_copy, LOCK_EX | LOCK_NB), 0);
    EXPECT_FALSE(set_save_folder(folder));
    flock(other_copy, LOCK_UN);
    EXPECT_TRUE(set_save_folder(folder));
    EXPECT_NE(flock(other_copy, LOCK_EX | LOCK_NB), 0);
    close(other_copy);
}

TEST_F(Saves, AreMadeWhenSheLeavesARoom) {
    Scene scene;
    set_save_folder(folder);
    load_game();
    scene.hero(100);
    state.score = 700;
    scene.enter(rm_level2);
    load_game();
    EXPECT_EQ(state.score, 700);
}

TEST_F(Saves, RepairMissingAndImpossibleValues) {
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

TEST_F(Saves, AreCompleteAgainAfterAFileWasLost) {
    load_game();
    std::filesystem::remove(main);
    std::filesystem::remove(expansion);
    save_values({&state.soundmute});
    save_progress();
    load_game();
    EXPECT_EQ(state.pistolbought, 1);
    EXPECT_EQ(state.bowlevel, 1);

    for (const auto& lost : {expansion, folder}) {
        std::filesystem::remove_all(lost);
        state.bowlevel = 9;
        save_all();
        load_game();
        EXPECT_EQ(state.bowlevel, 9);
    }
}

TEST_F(Saves, LeaveOutTheHamSandwichAtTheEndOfARun) {
    load_game();
    state.hamdamage = 1;
    state.damagemultiplier = 3.1;
    state.bowxp = 12;
    for (int thumbs = 0; thumbs < 2; ++thumbs) save_and_end_run();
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
    const std::string before = text(main);
    erase_progress();
    EXPECT_EQ(text(main.string() + ".erased1"), before);
    load_game();
    EXPECT_EQ(state.score, 100);
    EXPECT_EQ(state.record1found, 0);
    EXPECT_EQ(state.bowlevel, 9);
}

TEST_F(Saves, AreLoadedWheneverTheTitleOpens) {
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
