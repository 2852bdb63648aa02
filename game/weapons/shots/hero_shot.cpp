#include "game/weapons/shots/hero_shot.h"

#include "game/depths.h"
#include "game/enemies/enemy.h"
#include "game/player/obj_player.h"
#include "game/weapons/charge_shot.h"

constexpr double lost_beyond = 200;  // px outside the room
constexpr double grid = 2;           // px

HeroShot::HeroShot(const ShotTraits& traits) : traits(traits), weapon_(traits.weapon) {
    sprite = &traits.sprite;
    depth = depths::shot;
}

void HeroShot::created() {
    startx = x;
    big = charge_shot_ready(*world);
    if (const auto* hero = first<obj_player>()) facing = hero->facing;
}

static Mods withheld(const ShotTraits& shot, Foe foe) {
    Mods mods;
    for (const auto& [mod, from] : {std::pair{Mod::frost, shot.no_frost + only_shock_works_on},
                                    {Mod::poison, shot.no_poison + only_shock_works_on},
                                    {Mod::shock, shot.no_shock},
                                    {Mod::explode, shot.no_explode + only_shock_works_on}})
        if ((from + no_mods_work_on).has(foe)) mods = mods + Mods{mod};
    return mods;
}

Hit HeroShot::hit_on(const Enemy& enemy) const {
    const Foe foe = enemy.traits.foe;
    return {.attack = traits.attack,
            .at = {x, y},
            .from = startx,
            .damage = damage_factor(),
            .mods = weapon_ ? mods_of(*weapon_) - withheld(traits, foe) - used_mods_ : Mods{},
            .shot_stun = traits.no_stun.has(foe) ? 0 : traits.stun,
            .flashes = traits.flashes && !traits.no_flash.has(foe),
            .unblockable = traits.cannot_block.has(foe)};
}

HitResult HeroShot::strike(Enemy& enemy, const Hit& hit) {
    const HitResult result = weapon_ ? hit_with(*weapon_, enemy, hit) : enemy.take_hit(hit);
    if (traits.mods_once && did_hurt(result)) used_mods_ = used_mods_ + hit.mods;
    return result;
}

HitResult HeroShot::strike_for(double damage, Enemy& enemy) {
    Hit hit = hit_on(enemy);
    hit.damage *= damage;
    const HitResult result = enemy.take_hit(hit);
    if (weapon_ && did_hurt(result)) gain_xp(*weapon_);
    return result;
}

Hit HeroShot::frontal_unless_same_facing(Hit hit, const Enemy& enemy) const {
    const auto* hero = first<obj_player>();
    if ((hero ? hero->facing : facing) != enemy.facing) hit.from = enemy.x + enemy.facing;
    return hit;
}

bool HeroShot::at_raised_shield(const Enemy& enemy) const {
    return enemy.is(Foe::shield_shooter) && enemy.blocks(hit_on(enemy));
}

void HeroShot::snap_to_grid() {
    x = grid * std::round(x / grid);
    y = grid * std::round(y / grid);
}

bool HeroShot::far_outside_room() const {
    const Point room = world->room.size;
    return !box().overlaps(
        {-lost_beyond, -lost_beyond, room.x + lost_beyond, room.y + lost_beyond});
}
