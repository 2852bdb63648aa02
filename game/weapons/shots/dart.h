#pragma once
#include "game/weapons/shots/hero_shot.h"

// A shot that is spent on the first thing it hits, and harmless once she has put its weapon away:
// the sniper's bullet, the arrow, the web and the slime.
struct Dart : HeroShot {
    using HeroShot::HeroShot;
    void draw() const override;  // not until it has left her

protected:
    void fly();             // point first, until a wall stops it or it is lost
    void strike_enemies();  // one of each kind: a removed shot still finishes its step
    virtual void after_hit(const Enemy&) {}
};

ShotTraits dart_traits(Attack, const Sprite&, Weapon);
