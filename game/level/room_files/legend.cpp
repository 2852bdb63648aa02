#include "game/level/room_files/legend.h"

#include "game/level/room_files/room_file.h"

#include <algorithm>

constexpr MapKind legend[] = {
    {'#', "obj_wall", Place::corner},
    {'O', "obj_boulder", Place::corner},
    {'=', "obj_platform", Place::corner},
    {'^', "obj_spikes", Place::corner},
    {'~', "obj_watersurface", Place::corner},
    {'-', "obj_waterfill", Place::corner},
    {'|', "obj_waterfall", Place::corner},
    {'X', "obj_gate1", Place::corner},
    {'Z', "obj_gate2", Place::corner},
    {'L', "obj_gate3", Place::corner},
    {'T', "obj_septictank", Place::corner},
    {'I', "obj_straightpipe", Place::corner},
    {'J', "obj_curvedpipe", Place::corner},
    {'o', "obj_coin", Place::middle},
    {'*', "obj_gem", Place::middle},
    {'+', "obj_health", Place::middle},
    {'$', "obj_treasurechest"},
    {'1', "obj_deco1", Place::corner},
    {'2', "obj_deco2", Place::corner},
    {'3', "obj_deco3", Place::corner},
    {'4', "obj_deco4", Place::corner},
    {'w', "obj_wolf"},
    {'k', "obj_knifebandit"},
    {'b', "obj_bat", Place::corner},
    {'s', "obj_slime"},
    {'p', "obj_shooter1"},
    {'x', "obj_enemy2"},
    {'e', "obj_ghost", Place::middle},
    {'h', "obj_hulkingbandit"},
    {'r', "obj_fireslime"},
    {'y', "obj_skeleton"},
    {'t', "obj_shooter2"},
    {'f', "obj_firehulk"},
    {'H', "obj_hopbot"},
    {'B', "obj_bomber"},
    {'C', "obj_circlebot", Place::corner},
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
