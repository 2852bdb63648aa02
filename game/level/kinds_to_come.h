#pragma once
#include <string_view>

// Kinds that room files already name and that nobody has made yet. The loader leaves them out and
// says so. Whoever makes one takes it off this list.
constexpr std::string_view kinds_to_come[] = {
    "obj_assaultrifle", "obj_bat",           "obj_bladegun",        "obj_bomber",
    "obj_boomerang",    "obj_checkpoint",    "obj_circlebot",       "obj_collectfeather",
    "obj_collectfenn",  "obj_collectorb",    "obj_collectrecord",   "obj_dadozafind",
    "obj_enemyintro",   "obj_ent",           "obj_findpowerup",     "obj_firehulk",
    "obj_fireslime",    "obj_flamethrower",  "obj_gate1",           "obj_gate2",
    "obj_gate3",        "obj_ghost",         "obj_hopbot",          "obj_hulkingbandit",
    "obj_laser",        "obj_merman",        "obj_movingplat",      "obj_pickupbomb",
    "obj_pickupbow",    "obj_pickupmine",    "obj_robowarrior",     "obj_rocketlauncher",
    "obj_shieldbandit", "obj_shieldshooter", "obj_shooter1",        "obj_shooter2",
    "obj_shotgun",      "obj_skeleton",      "obj_skeletonwarrior", "obj_slime",
    "obj_sniperrifle",  "obj_spikegun",      "obj_treasurechest",   "obj_trex",
    "obj_zudav",
};
