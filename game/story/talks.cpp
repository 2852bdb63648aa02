#include "game/story/talks.h"

#include "game/player/obj_player.h"
#include "game/state/state.h"

#include <string>

namespace {

// What else must be true before some scenes open.
bool is_time_for(int scene, const Instance& opener, const Instance& hero) {
    constexpr double upper_way = 448;
    const auto came_from = static_cast<RoomNumber>(state.levelcamefrom);
    switch (scene) {
    case 3: return hero.y < upper_way;
    case 15: return hero.y < opener.y;
    case 20: return state.emergencybuttonbought == 1;
    case 23: return came_from == rm_level11;
    case 34: return came_from == rm_level25;
    case 33: return came_from == rm_level54;
    default: return true;
    }
}

// Their openers come only when something else has happened in the room.
constexpr int opened_by_latecomers[] = {waking_scene, last_scene, last_scene_of_expansion};

double* flag_of(int scene) {
    return find_value(scene >= first_scene_of_expansion && scene < last_scene_of_expansion
                          ? "expansionstory" + std::to_string(scene - first_scene_of_expansion + 1)
                          : "talkedtolloyd" + std::to_string(scene));
}

}  // namespace

bool opens(const Talk& talk, const Instance& who) {
    const auto* hero = who.first<obj_player>();
    return hero && !hero->is_out_of_play() && who.box().gap(hero->box()) <= talk.reach &&
           (talk.hero_faces == either_side || hero->facing == talk.hero_faces) &&
           is_time_for(talk.scene, who, *hero);
}

std::optional<Talk> talk_of(const Instance& who) {
    for (const Talk& it : traits_here(*who.world).talks)
        if (it.opener == who.world->kind_name(who)) return it;
    return {};
}

bool is_scene(int number) {
    return number == mothers_scene || number == last_scene_of_expansion || flag_of(number);
}

bool scene_seen(int scene) {
    const double* flag = flag_of(scene);
    return flag && *flag == 1;
}

void mark_seen(int scene) {
    if (double* flag = flag_of(scene)) *flag = 1;
}

std::vector<std::string> cast_of(RoomNumber room) {
    std::vector<std::string> cast;
    for (const Talk& it : traits_of(room).talks)
        if (!std::ranges::count(opened_by_latecomers, it.scene) &&
            !std::ranges::count(cast, it.opener))
            cast.push_back(it.opener);
    if (regular_twin(room) == rm_finalboss) cast.emplace_back("obj_parentsboss");
    if (room == rm_finalboss3plus) cast.emplace_back("obj_finalboss3");  // without his last words
    if (traits_of(room).checkpoint) cast.emplace_back("obj_checkpoint");
    return cast;
}
