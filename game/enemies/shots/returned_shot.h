#pragma once
#include "game/enemies/shots/enemy_shot.h"

// A shot that the sword sends back to whoever fired it. It passes through everybody else.
struct ReturnedShot : EnemyShot {
    ReturnedShot(const EnemyShotTraits& traits, Foe fired_by)
        : EnemyShot(traits), fired_by_(fired_by) {}
    void created() override;

protected:
    Enemy* shooter() const;  // null once it is gone
    void parried() override {}
    // Hurts the shooter if the shot has come back to him, and returns whether it has. The damage
    // multiplier doesn't apply, and no shield helps.
    bool hit_shooter(double damage);
    void steer(double limit);  // turns to the hero; once parried, sharply back and faster

private:
    const Foe fired_by_;
    Ref<Enemy> shooter_;
};
