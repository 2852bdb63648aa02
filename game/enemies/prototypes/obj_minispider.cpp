#include "game/enemies/creatures/spider.h"
#include "sprites/bosses.h"

namespace {

constexpr double size = 0.8, leap_speed = 6;
constexpr HpByPower always_80{80, 80, 80, 80, 80};

const EnemyTraits minispider{
    .foe = Foe::mini_spider,
    .name = "Buzz Prototype",
    .met = &GameState::minispidertouched,
    .sprite = spr_boss3idle,
    .keeps_pose = true,
    .rank = Rank::prototype,
    .killed = &GameState::spiderskilled,
    .hp = &Spider::hp_by_room,
    .newgameplus_bonus = 30,
    .spawned_hp = {25, always_80, always_80, always_80},
    .poison = 0,
    .shock = 0,
    .frost = 0,
    .explode = 0,
};

struct obj_minispider : Spider {
    obj_minispider() : Spider(minispider, spr_boss3attack, leap_speed) { xscale = yscale = size; }
};

const Named<obj_minispider> named;

}  // namespace
