#include "game/weapons/shots/obj_bullet.h"

#include "game/enemies/enemy.h"
#include "game/level/effects/effects.h"
#include "game/level/scenery/solids.h"
#include "game/sound.h"
#include "game/state/limits.h"
#include "sprites/weapons.h"

constexpr int life = 20;  // frames
constexpr int sparks = 4, rifle_sparks = 6;

static const ShotTraits bullet{.attack = Attack::bullet,
                               .sprite = spr_bullet,
                               .stun = 10,
                               .no_flash = {Foe::villain},
                               .no_stun = {Foe::claw}};

obj_bullet::obj_bullet() : HeroShot(bullet) {}

void obj_bullet::created() {
    HeroShot::created();
    if (state.assaultrifle == 1) big = false;
    set_alarm(0, life);
}

void obj_bullet::step() {
    if (big) xscale = yscale = charge_factor;  // whatever size the shot was given
    angle = direction();
    // It hits one enemy of every kind that it touches: a removed bullet still finishes its step.
    for (Enemy* it : TouchedEnemies(*this))
        if (!it->is(Foe::shield_shooter)) hit_enemy(*it);
    // The shield shooter is met a step early, in front of his shield.
    for (Enemy* it : TouchedEnemies(*this, {.offset = {hspeed, vspeed}}))
        if (it->is(Foe::shield_shooter)) hit_enemy(*it);
}

static std::optional<Weapon> gun_in_hand() {
    for (const Weapon it : {pistol, shotgun, assaultrifle})
        if (weapons[it].equipped == 1) return it;
    return std::nullopt;  // the hero has put it away: the shot only stuns
}

void obj_bullet::hit_enemy(Enemy& enemy) {
    if (at_raised_shield(enemy)) return remove();
    weapon_ = gun_in_hand();
    const bool rifle = weapon_ == assaultrifle;
    burst_sparks(*world, {x, y},
                 (rifle ? rifle_sparks : sparks) / (enemy.is(Foe::old_wolf) ? 2 : 1));

    Hit hit = frontal_unless_same_facing(hit_on(enemy), enemy);
    if (rifle) hit.damage = 1;
    if (!weapon_) hit.damage = 0;
    const HitResult result = strike(enemy, hit);
    if (result == HitResult::missed) return;
    if (did_hurt(result)) play_unless_playing(*world, snd_impactsound2);
    remove();
}

void obj_bullet::draw() const {
    if (sprite == &spr_bullet && tint != white)  // the blue one can't be tinted
        draw_sprite(spr_palebullet, 0, {x, y}, look());
    else
        draw_self();
}

void obj_bullet::before_draw() {
    if (big || !touching<Solid>(hspeed / 10, 0)) return;
    create<obj_bulletspark>(x, y);
    remove();
}

void obj_bullet::removed() {
    const bool smokes = (state.pistol == 1 && state.pistollevel >= max_level) ||
                        (state.shotgun == 1 && state.shotgunlevel >= max_level);
    if (!smokes) return;
    auto& puff = create<obj_smallpuff>(x, y);
    puff.xscale = puff.yscale = 0.8;
}
