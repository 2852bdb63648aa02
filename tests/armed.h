#pragma once
#include "game/enemies/enemy.h"
#include "game/weapons/firing.h"
#include "tests/scene.h"

inline constexpr Sprite square{"square", "", 1, {40, 40}, {20, 20}, {-20, -20, 20, 20}};

// An enemy that stands still, takes note of hits, and holds a shield up if it has one.
struct Dummy : Enemy {
    static inline const EnemyTraits one{.foe = Foe::wolf, .sprite = square},
        another{.foe = Foe::bat, .sprite = square};
    std::optional<HitResult> answer;

    explicit Dummy(const EnemyTraits& traits = one) : Enemy(traits) { hp = 100; }
    std::optional<HitResult> guard(const Hit&) const override { return answer; }
    double lost() const { return 100 - hp; }
};
struct OtherDummy : Dummy {
    OtherDummy() : Dummy(another) {}
};

template <Foe foe> struct DummyOf : Dummy {
    static inline const EnemyTraits own{.foe = foe, .sprite = square};
    DummyOf() : Dummy(own) {}
};

// The hero on a floor, with every weapon at level 1 and a damage of 1.
struct Armed : testing::Test {
    Scene scene;
    obj_player& hero;

    Armed() : hero((scene.lay_floor(), scene.hero(100))) {
        for (const WeaponState& it : weapons) it.level = it.damage = 1;
        equip_weapon(pistol);
    }
    template <class Kind = Dummy> Dummy& add_dummy(double x) {
        return scene.create<Kind>(x, hero.y + 20);
    }
    void fire(int frames = 12) {
        fire_weapon(hero);
        scene.run(frames);
    }
};
