#include "game/weapons/obj_bullet.h"

#include "game/depths.h"
#include "game/enemies/enemy.h"
#include "game/level/effects/effects.h"
#include "game/level/scenery/solids.h"
#include "game/sound.h"
#include "game/weapons/charge_shot.h"
#include "sprites/weapons.h"

constexpr int life = 20;  // frames
constexpr double charged = 3;
constexpr int stun = 10;
constexpr int sparks = 4, rifle_sparks = 6;

obj_bullet::obj_bullet() {
    sprite = &spr_bullet;
    depth = depths::shot;
}

void obj_bullet::created() {
    big = charge_shot_ready() && state.assaultrifle != 1;
    fired_from_ = x;
    set_alarm(0, life);
}

void obj_bullet::step() {
    if (big) xscale = yscale = charged;  // whatever size the shot was given
    angle = direction();
    // One of a kind, yet one of every kind: its end does not end its step.
    for (Enemy* it : Struck(*this)) meet(*it);
}

static std::optional<Weapon> gun_in_hand() {
    for (const Weapon it : {pistol, shotgun, assaultrifle})
        if (weapons[it].equipped == 1) return it;
    return std::nullopt;  // the hero has put it away: the shot stuns, no more
}

void obj_bullet::meet(Enemy& enemy) {
    const std::optional<Weapon> gun = gun_in_hand();
    const bool rifle = gun == assaultrifle;
    burst_sparks(*world, {x, y}, rifle ? rifle_sparks : sparks);

    Hit hit{.at = {x, y}, .from = fired_from_, .shot_stun = stun};
    if (gun) {
        hit.damage = big && !rifle ? charged : 1;
        hit.mods = mods_of(*gun);
    }
    const HitResult result = gun ? hit_with(*gun, enemy, hit) : enemy.take_hit(hit);
    if (result == HitResult::missed) return;
    if (did_hurt(result)) play_unless_playing(*world, snd_impactsound2);
    remove();
}

void obj_bullet::draw() {
    draw_self();
    if (big || !touching<Solid>(hspeed / 10, 0)) return;
    create<obj_bulletspark>(x, y);
    remove();
}

void obj_bullet::removed() {
    const bool smokes = (state.pistol == 1 && state.pistollevel >= 20) ||
                        (state.shotgun == 1 && state.shotgunlevel >= 20);
    if (!smokes) return;
    auto& puff = create<obj_smallpuff>(x, y);
    puff.xscale = puff.yscale = 0.8;
}
