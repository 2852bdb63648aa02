#include "game/enemies/shots/obj_firehulkflame.h"

#include "game/level/effects/effects.h"
#include "game/level/scenery/solids.h"
#include "sprites/effects.h"
#include "sprites/enemies.h"

constexpr double flying_speed = 6;

const EnemyShotTraits flame_ball{.sprite = spr_firehulkflame,
                                 .blow = {.hearts = 3, .safe_frames = 20, .red_frames = 5},
                                 .parry_reach = 3};
const ParryDamage parry_damage{
    15,
    {{{Foe::blob}, 15, 1},
     {Foes{Foe::small_blob, Foe::web_spider} + bosses_from_the_eagle_on, 10}}};

obj_firehulkflame::obj_firehulkflame() : RedirectedShot(flame_ball, parry_damage) {}

void obj_firehulkflame::created() { fly_at_hero(flying_speed); }

void obj_firehulkflame::step() {
    if (touching<Solid>()) burst();
    check_parry();
    hurt_hero();
    hurt_enemies();
    end_outside_room();
}

void obj_firehulkflame::burst() {
    create<obj_smallpuff>(x, y).sprite = &spr_explosionfirehulk;
    remove();
}
