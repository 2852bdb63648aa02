#pragma once
#include "game/enemies/shots/enemy_shot.h"

#include <optional>
#include <vector>

// Hit points that a parried shot takes off, times the hero's damage multiplier. Whatever the shot,
// the claw and the prototypes lose amounts of their own, and most bosses are struck twice.
struct ParryDamage {
    struct Override {
        Foes foes;
        double damage;                  // 0: it passes through
        std::optional<double> again{};  // if the second strike differs from the first
    };
    double damage;
    std::vector<Override> overrides{};
};

constexpr Foes bosses_from_the_eagle_on{Foe::eagle, Foe::queen_bee, Foe::colossus, Foe::hovership,
                                        Foe::villain};

// A shot that the sword sends at the enemy nearest to the hero. It hurts anyone it meets on the
// way, through any shield.
struct RedirectedShot : EnemyShot {
    RedirectedShot(const EnemyShotTraits& traits, const ParryDamage& parry_damage)
        : EnemyShot(traits), parry_damage_(parry_damage) {}

protected:
    void parried() override;
    void hurt_enemies();                     // once it is parried; last in its step
    virtual void show_strike(const Enemy&);  // smoke and sound of each strike

private:
    void strike_enemy(Enemy&, double damage, double number_dx);

    const ParryDamage& parry_damage_;
};
