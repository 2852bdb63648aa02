#include "game/player/achievements.h"

#include "engine/services.h"
#include "game/level/pickups/collectibles.h"
#include "game/state/limits.h"
#include "game/state/weapons.h"

#include <algorithm>

namespace {

struct Achievement {
    const char* name;  // as the game service knows it
    double goal;
    const double& count;
    double& posted;
};

const Achievement achievements[] = {
    {"wh25wolves", 25, state.wolfkilled, state.defeated25wolves},
    {"wh100wolves", 100, state.wolfkilled, state.defeated100wolves},
    {"wh25knife", 25, state.knifebanditskilled, state.defeated25knifebandits},
    {"wh100knife", 100, state.knifebanditskilled, state.defeated100knifebandits},
    {"wh25pistolbandits", 25, state.pistolthugskilled, state.defeated25pistolbandits},
    {"wh100pistolbandits", 100, state.pistolthugskilled, state.defeated100pistolbandits},
    {"wh25bats", 25, state.batskilled, state.defeated25bats},
    {"wh100bats", 100, state.batskilled, state.defeated100bats},
    {"wh25slimes", 25, state.greenslimeskilled, state.defeated25slimes},
    {"wh100slimes", 100, state.greenslimeskilled, state.defeated100slimes},
    {"wh25fireslimes", 25, state.fireslimeskilled, state.defeated25fireslimes},
    {"wh100fireslimes", 100, state.fireslimeskilled, state.defeated100fireslimes},
    {"wh25hulkingbandits", 25, state.hulkingbanditskilled, state.defeated25hulkingbandits},
    {"wh100hulkingbandits", 100, state.hulkingbanditskilled, state.defeated100hulkingbandits},
    {"wh25bees", 25, state.beeskilled, state.defeated25bees},
    {"wh100bees", 100, state.beeskilled, state.defeated100bees},
    {"wh25spiders", 25, state.spiderskilled, state.defeated25spiders},
    {"wh100spiders", 100, state.spiderskilled, state.defeated100spiders},
    {"wh25skeletons", 25, state.skeletonskilled, state.defeated25skeletons},
    {"wh100skeletons", 100, state.skeletonskilled, state.defeated100skeletons},
    {"wh25firehulks", 25, state.firehulkskilled, state.defeated25firehulks},
    {"wh100firehulks", 100, state.firehulkskilled, state.defeated100firehulks},
    {"wh25bombers", 25, state.bomberskilled, state.defeated25bombers},
    {"wh50bombers", 50, state.bomberskilled, state.defeated50bombers},
    {"wh25circlebot", 25, state.circlebotskilled, state.defeated25circlebots},
    {"wh50circlebots", 50, state.circlebotskilled, state.defeated50circlebots},
    {"wh25robowarriors", 25, state.robowarriorskilled, state.defeated25robowarriors},
    {"wh100robowarrios", 100, state.robowarriorskilled, state.defeated100robowarriors},
    {"wh25ents", 25, state.entskilled, state.defeated25ents},
    {"wh100ents", 100, state.entskilled, state.defeated100ents},
    {"wh25mermen", 25, state.mermanskilled, state.defeated25mermen},
    {"wh100mermen", 100, state.mermanskilled, state.defeated100mermen},
    {"wh25shieldshooter", 25, state.shieldshooterskilled, state.defeated25shieldshooters},
    {"wh100shieldshooter", 100, state.shieldshooterskilled, state.defeated100shieldshooters},
    {"wh25shieldbandit", 25, state.shieldbanditskilled, state.defeated25shieldbandits},
    {"wh100shieldbandits", 100, state.shieldbanditskilled, state.defeated100shieldbandits},
    {"wh25hopbots", 25, state.hopbotskilled, state.defeated25hopbots},
    {"wh100hopbots", 100, state.hopbotskilled, state.defeated100hopbots},
    {"wh25skeletonwarrior", 25, state.skeletonwarriorskilled, state.defeated25skeletonwarriors},
    {"wh100skeletonwarriors", 100, state.skeletonwarriorskilled, state.defeated100skeletonwarriors},
    {"wh500enemies", 500, state.enemieskilled, state.achieved500enemies},
    {"wh1000enemies", 1000, state.enemieskilled, state.achieved1000enemies},
    {"whdied100times", 100, state.timesdied, state.achieveddied100times},
    {"whdied500times", 250, state.timesdied, state.achieveddied500times},
};

constexpr Weapon guns[] = {spikegun, boomerang, shotgun, bladegun, flamethrower, assaultrifle,
                           rocket,   laser,     bomb,    mine,     sniperrifle};

void post(const char* name, bool earned, double& posted) {
    if (earned) post_achievement(name, posted);
}

}  // namespace

void post_achievement(const char* name, double& posted) {
    if (posted != 0 || !game_service->available()) return;
    game_service->post_achievement(name, 100);
    posted = 1;
}

void post_achievements() {
    for (const Achievement& it : achievements) post(it.name, it.count >= it.goal, it.posted);
    auto complete = [](const char* series, double count) {
        return count >= wanted_for_bonus(series);
    };
    post("whfindallorbs", complete("orb", state.orbscollected), state.achievedfindorbs);
    post("whfindalldiaries", complete("diary", state.featherscollected), state.achievedfinddiaries);
    post("whfindallrecords", complete("record", state.recordscollected), state.achievedfindrecords);
    post("whfindallmementos", complete("memento", state.mementoscollected),
         state.achievedfindmementos);

    auto owned = [](Weapon gun) { return weapons[gun].owned == 1; };
    auto mastered = [&](Weapon gun) { return owned(gun) && weapons[gun].level >= max_level; };
    post("whfindallguns", std::ranges::all_of(guns, owned), state.achievedallguns);
    post("whmaxallguns", std::ranges::all_of(guns, mastered), state.achievedmaxallguns);
}

void post_all_zones() {
    const bool entered_all = state.level1visited == 1 && state.level6visited == 1 &&
                             state.level20visited == 1 && state.level37visited == 1 &&
                             state.level58visited == 1 && state.level71visited == 1 &&
                             state.level85visited == 1 && state.level99visited == 1;
    post("whunlockallzones", entered_all, state.achievedunlockedallzones);
}

void post_scores() {
    const std::pair<const char*, double> scores[] = {{"timeingame", state.timeplayed},
                                                     {"timesdefeated", state.timesdied},
                                                     {"enemiesdefeated", state.enemieskilled}};
    for (auto [leaderboard, score] : scores)
        if (game_service->available()) game_service->post_score(leaderboard, score);
}
