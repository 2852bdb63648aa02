#include "game/weapons/obj_sword.h"

#include "game/depths.h"
#include "game/enemies/enemy.h"
#include "game/level/scenery/smash.h"
#include "game/sound.h"
#include "sprites/weapons.h"

constexpr int life = 5;      // frames
constexpr double turn = 30;  // degrees a frame
constexpr double hilt_ahead = 5, hilt_below = 18;
constexpr int stun = 30, bee_stun = 75;

// Of the kinds that a swing meets at once it hurts the first.
constexpr Foe order[] = {Foe::boss7claw,  Foe::smallcarl,    Foe::miniwolf,
                         Foe::minispider, Foe::minicolossus, Foe::minihovership,
                         Foe::minicarl,   Foe::knifebandit,  Foe::ghost};
constexpr Targets targets{.first = order, .spared = {}};

static int tier() { return static_cast<int>(std::clamp(state.sword, 0.0, 4.0)); }

obj_sword::obj_sword() { depth = depths::shot; }

void obj_sword::created() {
    set_alarm(0, life);
    decochoose_ = world->random.whole(0, 4);
    play(*world, world->random.one_in(2) ? snd_sword : snd_sword2);
}

void obj_sword::step() {
    constexpr const Sprite* blades[] = {&spr_sword1, &spr_sword2, &spr_sword3, &spr_sword4,
                                        &spr_sword5};
    const auto* hero = first<obj_player>();
    if (!hero) return;
    sprite = blades[tier()];
    x = hero->x + hilt_ahead * hero->facing;
    y = hero->y + hilt_below;
    angle -= turn * hero->facing;
    ++age_;
    if (!spent_) strike();
    smash_decoration(*this, decochoose_);
}

void obj_sword::strike() {
    for (Enemy* it : Struck(*this, targets)) {
        if (spent_) return;
        const HitResult result = it->take_hit({.attack = Attack::sword,
                                               .at = {it->x, it->y},
                                               .from = x,
                                               .damage = (tier() + 2) * state.damagemultiplier,
                                               .sword_stun = it->is(Foe::ghost) ? bee_stun : stun});
        spent_ = result == HitResult::hurt || result == HitResult::blocked;
        if (did_hurt(result)) play(*world, snd_impactsound5);
    }
}

void obj_sword::draw() {
    constexpr const Sprite* trails[] = {&spr_swordarc1, &spr_swordarc2, &spr_swordarc3,
                                        &spr_swordarc4, &spr_swordarc5};
    draw_sprite(*trails[tier()], age_ - 1, {x, y}, {.xscale = angle > 0 ? -1.0 : 1.0});
    draw_self();
}
