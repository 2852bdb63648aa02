#pragma once
#include "game/player/obj_player.h"

// The numbers in which enemies' shots differ.
struct ShotTraits {
    const Sprite& sprite;
    double reach = 2;  // how near it must come to hurt the hero
    obj_player::Blow blow{};
    const Sound* hurt_sound;
    double parry_reach = 1;     // of the sword; 0: it cannot be parried
    double parried_speed = 10;  // back at an enemy
};

// What enemies fire. A kind writes its step from these verbs, in the order that suits it: whoever
// parries first is not hurt in the same frame.
struct EnemyShot : Instance {
    const ShotTraits& traits;
    bool tagged = false;   // the sword has caught it: from now on it is the hero's
    Ref<Instance> target;  // whom it flies at then

    explicit EnemyShot(const ShotTraits&);

protected:
    void be_parried();
    void hurt_hero();
    virtual void parried();                // flies at its target
    virtual void has_hurt() { remove(); }  // the hero
};
