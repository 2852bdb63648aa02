#pragma once
#include "game/enemies/shots/enemy_shot.h"

#include <optional>
#include <vector>

// Hit points that a parried shot takes off, times the hero's damage multiplier. Whatever the shot,
// the claw and the prototypes lose amounts of their own, and most bosses are struck twice.
struct Payback {
    struct Exception {
        Foes foes;
        double damage;                  // 0: it passes through
        std::optional<double> again{};  // if the second strike differs from the first
    };
    double damage;
    std::vector<Exception> exceptions{};
};

constexpr Foes bosses_from_the_eagle_on{Foe::eagle, Foe::queen_bee, Foe::colossus, Foe::hovership,
                                        Foe::villain};

// A shot that the sword sends at the enemy nearest to the hero. It hurts anyone it meets on the
// way, through any shield.
struct RedirectedShot : EnemyShot {
    RedirectedShot(const EnemyShotTraits& traits, const Payback& payback)
        : EnemyShot(traits), payback_(payback) {}

protected:
    void parried() override;
    void hurt_enemies();                    // once it is parried; last in its step
    virtual void has_struck(const Enemy&);  // smoke and sound of each strike

private:
    void strike_enemy(Enemy&, double damage, double number_dx);

    const Payback& payback_;
};
