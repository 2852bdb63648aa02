#include "game/menus/pause/obj_firstpause.h"
#include "tests/scene.h"

#include <map>

namespace {

// The screen's lines from the top down, their texts from left to right.
std::vector<std::string> lines_of(const Scene& scene) {
    std::map<double, std::map<double, std::string>> texts;
    for (int i = 0; i < scene.display.size(); ++i)
        if (const Drawing& it = scene.display[i]; it.what == Drawing::text && it.text_length > 0)
            texts[it.y][it.x] = scene.display.text(it);
    std::vector<std::string> lines;
    for (const auto& [y, line] : texts) {
        lines.emplace_back();
        for (const auto& [x, text] : line) lines.back() += text + '|';
    }
    return lines;
}

TEST(Stats, ListOnlyWhatAppliesToHer) {
    using Lines = std::vector<std::string>;
    Scene scene;
    state.experience = 7;
    state.xptolevelup = 50 * 1.12 * 1.12;
    state.damagemultiplier = 1.1;
    state.featherscollected = 17;
    state.laserbought = 1;
    state.laserlevel = 20;
    state.enemieskilled = 5;
    state.circlebotskilled = 1;
    scene.create<obj_firstpause>(0, 0);
    scene.run(2);

    scene.tap("obj_statsbutton");
    const Lines player{"PLAYER STATS|COLLECTIBLES|",
                       "Level: |1|",
                       "XP/Next Level: |7     /   63|Diaries Collected: |17/16|",
                       "Max Health: |3|",
                       "Power Level: |1|",
                       "Damage Multiplier: |1.10|",
                       "Times Defeated: |0|",
                       "Sword Level: |1|"};
    EXPECT_EQ(lines_of(scene), player);
    scene.tap("obj_statsswitch");
    EXPECT_EQ(lines_of(scene), (Lines{"WEAPONS STATS|", "Pistol Level: |1|", "Laser Level: |20|"}));
    scene.tap("obj_statsswitch");
    EXPECT_EQ(lines_of(scene), (Lines{"ENEMY STATS|", "Enemies Defeated:|5|Circle Bots: |1|"}));
    scene.tap("obj_statsswitch");
    EXPECT_EQ(lines_of(scene), player);

    scene.run(15);
    scene.tap("obj_backtogame");
    scene.wake_all();
    EXPECT_EQ(scene.count<Screen>() + scene.count<ScreenPart>(), 0);
}

}  // namespace
