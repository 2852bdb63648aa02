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
    bullet,  // pistol, shotgun and assault rifle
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
Mods mods_of(Weapon);  // those switched on

// What an attack does to one enemy. An attack that treats some kinds differently says so here; what
// a kind does about any attack is in its guard().
struct Hit {
    Attack attack = Attack::bullet;
    Point at;           // where the damage number shows
    double from = 0;    // the x that it came from, which matters to a shield
    double damage = 0;  // with none it still flashes and stuns
    Mods mods{};
    int shot_stun = 0, sword_stun = 0;  // frames
    bool flashes = true;
    bool unblockable = false;  // no shield or pose helps against it
};

enum class HitResult {
    hurt,
    blocked,  // the attack ends at a shield
    missed    // the attack continues as if nobody were there
};
inline bool did_hurt(HitResult it) { return it == HitResult::hurt; }

// A hit for this weapon's current damage, times `hit.damage`. The weapon learns from every hit that
// hurts.
HitResult hit_with(Weapon, Enemy&, Hit hit);
void gain_xp(Weapon);  // for a hit whose damage is not the weapon's

// Which enemies an attack can strike, and in what order.
struct Targets {
    std::span<const Foe> first{};  // then all others, as Foe lists them,
    Foes last{};                   // but these after the rest
    Foes spared{Foe::hovership, Foe::beaten_villain};
    Point offset{};  // how far from itself the attack looks for them
};

// The oldest enemy of each kind that an attack touches, in the order in which it strikes them:
//     for (Enemy* it : TouchedEnemies(*this)) hit_enemy(*it);
// The list is fixed beforehand, so a hit may end the attack or set off another. An enemy that the
// attack `passes` by doesn't hide others of its kind.
class TouchedEnemies {
public:
    explicit TouchedEnemies(const Instance& attack, const Targets& = {},
                            const std::function<bool(const Enemy&)>& passes = {});

    Enemy* const* begin() const { return enemies_.data(); }
    Enemy* const* end() const { return enemies_.data() + size_; }
    Enemy* first() const { return size_ ? enemies_[0] : nullptr; }

private:
    std::array<Enemy*, static_cast<std::size_t>(Foe::count)> enemies_;
    std::size_t size_ = 0;
};
