#pragma once
#include "game/enemies/shots/enemy_shot.h"

// A shot that the sword sends back to whoever fired it. It passes through everybody else.
struct ReturnedShot : EnemyShot {
    ReturnedShot(const EnemyShotTraits& traits, Foe shooter)
        : EnemyShot(traits), shooter_(shooter) {}
    void created() override;

protected:
    Enemy* home() const;  // null once the shooter is gone
    void parried() override {}
    // Hurts the shooter if the shot has come back to him, and returns whether it has. The damage
    // multiplier doesn't apply, and no shield helps.
    bool strike_home(double damage);
    void steer(double limit);  // turns to the hero; once parried, sharply home and faster

private:
    const Foe shooter_;
    Ref<Enemy> home_;
};
