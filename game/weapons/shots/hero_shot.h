#pragma once
#include "engine/world.h"
#include "game/side.h"
#include "game/weapons/hit.h"

#include <optional>

// A kind of shot, and the enemies that it treats differently. All but the first two are optional.
struct ShotTraits {
    Attack attack;
    const Sprite& sprite;
    std::optional<Weapon> weapon{};  // whose damage and mods it carries, and which learns from it
    int stun = 0;                    // frames
    bool flashes = true;
    bool mods_once = false;  // each mod is used up by the first enemy it reaches, immune or not

    Foes no_flash{}, no_stun{};
    Foes no_frost{}, no_poison{}, no_shock{}, no_explode{};  // besides those below
    Foes cannot_block{};  // whose shield or pose is useless against it
};

// No shot's mods work on these, and on the next three only shock does.
constexpr Foes no_mods_work_on =
    bosses + Foes{Foe::claw, Foe::small_blob, Foe::mini_blob, Foe::mini_spider};
constexpr Foes only_shock_works_on{Foe::mini_wolf, Foe::mini_colossus, Foe::mini_hovership};
// Most shots strike these kinds first, in this order.
constexpr Foe prototypes_first[] = {Foe::claw,        Foe::small_blob,    Foe::mini_wolf,
                                    Foe::mini_spider, Foe::mini_colossus, Foe::mini_hovership,
                                    Foe::mini_blob};

// Everything that the hero fires or throws. Each kind supplies its traits and its own step():
//     for (Enemy* it : TouchedEnemies(*this))
//         if (strike(*it) != HitResult::missed) remove();
struct HeroShot : Instance {
    static constexpr double charge_factor = 3;  // times the damage and, for most, the size

    const ShotTraits& traits;
    double startx = 0;   // where it was fired
    int facing = right;  // the way she faced then
    bool big = false;    // a charge shot; kinds that can't be one clear it in created()

    explicit HeroShot(const ShotTraits&);
    void created() override;

protected:
    double damage_factor() const { return big ? charge_factor : 1; }

    // What its traits say it does to this enemy, from `startx`, with the damage number at the shot.
    // The damage is only the charge's factor: strike() multiplies it by the weapon's.
    Hit hit_on(const Enemy&) const;
    HitResult strike(Enemy&, const Hit&);
    HitResult strike(Enemy& enemy) { return strike(enemy, hit_on(enemy)); }
    HitResult strike_for(double damage, Enemy&);  // times the charge, whatever the weapon's level

    // For guns whose shot gets past a shield only while she still faces the same way as its bearer.
    Hit frontal_unless_same_facing(Hit, const Enemy&) const;
    // A shield shooter's raised shield stops even a shot that can no longer hurt anybody.
    bool at_raised_shield(const Enemy&) const;

    void snap_to_grid();
    bool far_outside_room() const;  // a shot that can't come back from there removes itself

    std::optional<Weapon> weapon_;

private:
    Mods used_mods_;
};
