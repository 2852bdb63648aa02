#pragma once
#include "game/player/obj_player.h"
#include "game/weapons/foe.h"
#include "sounds.h"

struct Enemy;

// What differs between enemies' shots.
struct EnemyShotTraits {
    const Sprite& sprite;
    double reach = 2;  // how near it must come to hurt the hero; 0: they must overlap
    obj_player::Blow blow{};
    const Sound* hurt_sound = &snd_impactsound2;
    double parry_reach = 1;     // of the sword
    double parried_speed = 10;  // back at an enemy
};

// What enemies fire. A kind builds its step from these verbs, in the order that suits it: one that
// checks for the sword first spares the hero in that frame. A removed shot still finishes its step.
struct EnemyShot : Instance {
    const EnemyShotTraits& traits;
    bool is_parried = false;  // from then on it is the hero's

    explicit EnemyShot(const EnemyShotTraits&);
    void alarm(int) override { remove(); }

protected:
    enum Alarm : int { end = 0, first_free_alarm };

    void check_parry();
    virtual void parried() { remove(); }

    void hurt_hero();                       // unless it is hers, she dodges or she is safe
    obj_player* hero_in_reach() const;      // the two halves of hurt_hero(),
    void strike(obj_player&);               // for kinds with rules of their own
    virtual void after_hit() { remove(); }  // on the hero

    void fly_at(const Instance&, double speed);
    void fly_at_hero(double speed, double below = 0);
    // Turns only its picture, by `limit` degrees at most.
    void turn_towards(const Instance&, double limit);
    Enemy* nearest_of(Foe) const;

    void end_at_walls();
    void end_outside_room(double margin = 200);  // once it cannot come back
};
