#include "game/level/room_files/legend.h"

#include <algorithm>

using Place::corner, Place::middle, Place::ceiling;
using enum Fill;

constexpr MapKind legend[] = {
    {'#', "obj_wall", corner, wall},
    {'O', "obj_boulder", corner, wall},
    {'=', "obj_platform", corner, plank},
    {'^', "obj_spikes", corner, spikes},
    {'~', "obj_watersurface", corner, liquid},
    {'-', "obj_waterfill", corner, liquid},
    {'|', "obj_waterfall", corner},
    {'X', "obj_gate1", corner, wall},
    {'Z', "obj_gate2", corner, wall},
    {'L', "obj_gate3", corner, wall},
    {'T', "obj_septictank", corner, tank},
    {'I', "obj_straightpipe", corner, tank},
    {'J', "obj_curvedpipe", corner, tank},
    {'o', "obj_coin", middle},
    {'*', "obj_gem", middle},
    {'+', "obj_health", middle},
    {'$', "obj_treasurechest"},
    {'1', "obj_deco1", corner},
    {'2', "obj_deco2", corner},
    {'3', "obj_deco3", corner},
    {'4', "obj_deco4", corner},
    {'w', "obj_wolf"},
    {'k', "obj_knifebandit"},
    {'b', "obj_bat", ceiling},
    {'s', "obj_slime"},
    {'p', "obj_shooter1"},
    {'x', "obj_enemy2"},
    {'e', "obj_ghost", middle},
    {'h', "obj_hulkingbandit"},
    {'r', "obj_fireslime"},
    {'y', "obj_skeleton"},
    {'t', "obj_shooter2"},
    {'f', "obj_firehulk"},
    {'H', "obj_hopbot"},
    {'B', "obj_bomber"},
    {'C', "obj_circlebot", corner},
    {'S', "obj_shieldbandit"},
    {'D', "obj_shieldshooter"},
    {'E', "obj_ent"},
    {'M', "obj_merman"},
    {'Y', "obj_skeletonwarrior"},
    {'R', "obj_robowarrior"},
};

const MapKind* find_letter(char letter) {
    const auto* at = std::find_if(std::begin(legend), std::end(legend),
                                  [&](const MapKind& it) { return it.letter == letter; });
    return at == std::end(legend) ? nullptr : at;
}

const char* kind_on_map(char letter) {
    const MapKind* it = find_letter(letter);
    return it ? it->kind : nullptr;
}

static Fill fill(char letter) {
    const MapKind* it = find_letter(letter);
    return it ? it->fill : nothing;
}

bool is_wall(char letter) { return fill(letter) == wall; }
bool is_ground(char letter) { return is_wall(letter) || fill(letter) == plank; }
bool is_tank(char letter) { return fill(letter) == tank; }
bool is_air(char letter) { return is_tank(letter) || fill(letter) == nothing; }
bool hides_back_wall(char letter) { return fill(letter) != nothing && fill(letter) != spikes; }
