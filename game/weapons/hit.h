#pragma once
#include "engine/geometry.h"
#include "game/state/weapons.h"
#include "game/weapons/foe.h"

#include <array>
#include <functional>
#include <span>

struct Enemy;
struct Instance;

enum class Attack {
    bullet,  // of pistol, shotgun and assault rifle
    sniper_bullet,
    sword,
    energy_wave,
    bear_swipe,
    parried_shot,
    bomb,
    blade,
    laser,
    flame,
    mine,
    rocket,
    boomerang,
    spike,
    arrow,
    web,
    slime,
};

using Mods = SetOf<Mod>;
Mods mods_of(Weapon);  // that are switched on

// What an attack does to one enemy. Where the attack treats some kinds apart, it says so here;
// what a kind does about all attacks stands in its guard().
struct Hit {
    Attack attack = Attack::bullet;
    Point at;           // where the damage number shows
    double from = 0;    // the x that it came from, for those with a shield
    double damage = 0;  // without any it flashes and stuns all the same
    Mods mods{};
    int shot_stun = 0, sword_stun = 0;  // frames
    bool flashes = true;
    bool unguardable = false;  // no shield or pose helps against it
};

enum class HitResult {
    hurt,
    grazed,   // hurt, but a swing is not spent on it
    blocked,  // the attack ends at a shield
    missed    // it goes on as if nobody were there
};
inline bool did_hurt(HitResult it) { return it == HitResult::hurt || it == HitResult::grazed; }

// A hit with what this weapon takes off now, times `hit.damage`. The weapon learns from each that
// hurts.
HitResult hit_with(Weapon, Enemy&, Hit hit);
void learn_from_hit(Weapon);  // for a hit whose damage is not the weapon's

// Whom an attack can strike, and in which order.
struct Targets {
    std::span<const Foe> first{};  // then all others, as Foe lists them,
    Foes last{};                   // but these after the rest
    Foes spared{Foe::hovership, Foe::beaten_villain};
    Point ahead{};  // how far from its own place the attack feels for them
};

// Of each kind the oldest enemy that an attack touches, in the order in which it strikes them:
//     for (Enemy* it : Struck(*this)) meet(*it);
// They are settled beforehand, so a hit may end the attack or set off another. An enemy that the
// attack `passes` by doesn't hide others of its kind.
class Struck {
public:
    explicit Struck(const Instance& attack, const Targets& = {},
                    const std::function<bool(const Enemy&)>& passes = {});

    Enemy* const* begin() const { return enemies_.data(); }
    Enemy* const* end() const { return enemies_.data() + size_; }
    Enemy* first() const { return size_ ? enemies_[0] : nullptr; }

private:
    std::array<Enemy*, static_cast<std::size_t>(Foe::count)> enemies_;
    std::size_t size_ = 0;
};
