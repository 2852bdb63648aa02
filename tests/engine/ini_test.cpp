#include "engine/ini.h"
#include "tools/temporary_folder.h"

#include <gtest/gtest.h>

#include <fstream>

namespace {

struct IniFile : testing::Test {
    const TemporaryFolder folder;
    const std::filesystem::path file = folder.path / "numbers.ini";

    void put(std::string_view text) const { std::ofstream(file) << text; }
    std::string text(const std::filesystem::path& from) const {
        std::ifstream in(from);
        return {std::istreambuf_iterator<char>(in), {}};
    }
};

TEST_F(IniFile, ReadsBackExactlyWhatWasWritten) {
    const double numbers[] = {0, 1, -4, 1700, 9007199254740991, 0.1, 1 + 0.1 + 0.1 + 0.1, 1e300};
    for (double number : numbers) {
        Ini ini(file, "Save");
        ini.write("n", number);
        ini.save();
        EXPECT_EQ(Ini(file, "Save").read("n", 99), number);
    }
}

TEST_F(IniFile, KeepsKeysThatWereNotWritten) {
    put("[Save]\r\nkept = \"5.000000\"\r\nchanged=6\r\nodd=words\r\n");
    Ini ini(file, "Save");
    ini.write("changed", 7);
    ini.save();
    const Ini saved(file, "Save");
    EXPECT_EQ(saved.read("kept"), 5);
    EXPECT_EQ(saved.read("changed"), 7);
    EXPECT_EQ(saved.read("odd", 1), 1);
    EXPECT_EQ(saved.read("absent", 2), 2);
}

TEST_F(IniFile, FollowsSymbolicLinks) {
    const std::filesystem::path link = folder.path / "link.ini";
    std::filesystem::create_symlink("numbers.ini", link);
    put("[Save]\nn=1\n");
    Ini ini(link, "Save");
    ini.write("n", 2);
    ini.save();
    EXPECT_TRUE(std::filesystem::is_symlink(link));
    EXPECT_EQ(Ini(file, "Save").read("n"), 2);

    put("a picture, say");
    EXPECT_TRUE(Ini(link, "Save").was_set_aside());
    EXPECT_EQ(text(file), "a picture, say");

    std::filesystem::remove(file);
    std::filesystem::create_symlink("numbers.ini", link);
    EXPECT_TRUE(Ini(link, "Save").was_set_aside());
}

TEST_F(IniFile, SetsUnreadableFilesAside) {
    EXPECT_FALSE(Ini(file, "Save").found());
    const std::string damaged[] = {"", std::string(100, '\0'), "a picture, say"};
    for (int i = 0; i < 3; ++i) {
        put(damaged[i]);
        EXPECT_FALSE(Ini(file, "Save").found());
        EXPECT_FALSE(std::filesystem::exists(file));
        EXPECT_EQ(text(file.string() + ".unreadable" + std::to_string(i + 1)), damaged[i]);
    }
}

}  // namespace
