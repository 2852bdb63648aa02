#include "game/story/talks.h"

#include "game/level/rooms/checkpoints.h"
#include "game/player/obj_player.h"
#include "game/state/state.h"

#include <string>

namespace {

bool is_on_upper_way(const Instance&, const Instance& hero) { return hero.y < 448; }
bool stands_higher(const Instance& opener, const Instance& hero) { return hero.y < opener.y; }
bool has_emergency_button(const Instance&, const Instance&) {
    return state.emergencybuttonbought == 1;
}
template <RoomNumber room> bool came_from(const Instance&, const Instance&) {
    return static_cast<int>(state.levelcamefrom) == room;
}

constexpr Talk talks[] = {
    {1, rm_town, "obj_zudav", 100, either_side},
    {2, rm_level3, "obj_zudav", 40, either_side},
    {3, rm_level5, "obj_zudav", 40, right, is_on_upper_way},
    {4, rm_boss1, "obj_dadozafind", 100, right},
    {22, rm_level6, "obj_zudav", 32, left},
    {5, rm_level7, "obj_zudav", 32, right},
    {23, rm_dadoza, "obj_dadozastore", 0, either_side, came_from<rm_level11>},
    {28, rm_level14, "obj_zudav", 16, right},
    {19, rm_level19, "obj_zudav", 32, right},
    {6, rm_boss2, "obj_berafind", 50, right},
    {21, rm_level23, "obj_zudav", 32, left},
    {34, rm_dadoza, "obj_dadozastore", 0, either_side, came_from<rm_level25>},
    {38, rm_level26, "obj_zudav", 16, right},
    {7, rm_level27, "obj_flyinveziviv", 150, right},
    {27, rm_level28, "obj_zudav", 16, right},
    {39, rm_level30, "obj_zudav", 32, right},
    {26, rm_level33, "obj_zudav", 16, right},
    {8, rm_level36, "obj_zudav", 64, right},
    {9, rm_level37, "obj_flyinveziviv", 150, right},
    {10, rm_level38, "obj_dadozafind", 64, right},
    {25, rm_level47, "obj_zudav", 16, left},
    {33, rm_dadoza, "obj_dadozastore", 0, either_side, came_from<rm_level54>},
    {11, rm_level57, "obj_zudav", 64, either_side},
    {12, rm_level58, "obj_zudav", 96, either_side},
    {13, rm_level59, "obj_zudav", 16, either_side},
    {29, rm_level63, "obj_zudav", 32, right},
    {14, rm_level64, "obj_flyinveziviv", 150, right},
    {30, rm_level75, "obj_zudav", 16, right},
    {17, rm_level80, "obj_zudav", 16, right},
    {15, rm_level83, "obj_zudav", 100, right, stands_higher},
    {16, rm_level85, "obj_flyinveziviv", 128, right},
    {18, rm_level93, "obj_stunnedwren", 0, either_side},
    {20, rm_level94, "obj_zudav", 48, right, has_emergency_button},
    {40, rm_level98, "obj_zudav", 32, right},
    {35, rm_level110, "obj_flyinveziviv", 64, right},
    {36, rm_finalboss3, "obj_finalboss3", 72, either_side},
    {37, rm_endingregular, "obj_theend", 0, either_side},
    {31, rm_townplus, "obj_zudav", 32, right},
    {32, rm_level8plus, "obj_zudav", 32, right},
    {41, rm_bonus2, "obj_zudav", 32, right},
    {42, rm_berazone12, "obj_mamabear", 32, either_side},
    {43, rm_expansion1, "obj_zudav", 32, right},
    {44, rm_expansion8, "obj_flyinveziviv", 74, right},
    {45, rm_expansion11, "obj_zudav", 50, right},
    {46, rm_expansion15, "obj_zudav", 50, right},
    {47, rm_expansion21, "obj_flyinveziviv", 74, right},
    {48, rm_expansion31, "obj_zudav", 50, right},
    {49, rm_expansionboss2, "obj_flyinveziviv", 96, right},
};

// Their openers come only when something else has happened in the room.
constexpr int opened_by_latecomers[] = {waking_scene, last_scene, last_scene_of_expansion};

double* flag_of(int scene) {
    if (scene == mothers_scene || scene == last_scene_of_expansion) return nullptr;
    return find_value(scene >= first_scene_of_expansion
                          ? "expansionstory" + std::to_string(scene - first_scene_of_expansion + 1)
                          : "talkedtolloyd" + std::to_string(scene));
}

}  // namespace

bool Talk::is_within(const Instance& who) const {
    const auto* hero = who.first<obj_player>();
    return hero && !hero->is_out_of_play() && who.box().gap(hero->box()) <= reach &&
           (hero_faces == either_side || hero->facing == hero_faces) && (!also || also(who, *hero));
}

std::span<const Talk> all_talks() { return talks; }

const Talk* talk_of(const Instance& who) {
    for (const Talk& it : talks)
        if (it.room == here(*who.world) && it.opener == who.world->kind_name(who)) return &it;
    return nullptr;
}

bool scene_seen(int scene) {
    const double* flag = flag_of(scene);
    return flag && *flag == 1;
}

void mark_seen(int scene) {
    if (double* flag = flag_of(scene)) *flag = 1;
}

std::vector<std::string_view> cast_of(RoomNumber room) {
    std::vector<std::string_view> cast;
    for (const Talk& it : talks)
        if (it.room == room && !std::ranges::count(opened_by_latecomers, it.scene) &&
            !std::ranges::count(cast, it.opener))
            cast.push_back(it.opener);
    if (regular_twin(room) == rm_finalboss) cast.emplace_back("obj_parentsboss");
    if (checkpoint_in(room)) cast.emplace_back("obj_checkpoint");
    return cast;
}
