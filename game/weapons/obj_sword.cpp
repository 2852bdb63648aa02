#include "game/weapons/obj_sword.h"

#include "game/depths.h"
#include "game/enemies/enemy.h"
#include "game/level/scenery/smash.h"
#include "game/sound.h"
#include "sprites/weapons.h"

constexpr int life = 5;      // frames
constexpr double turn = 30;  // degrees a frame
constexpr double hilt_ahead = 5, hilt_below = 18;
constexpr int stun = 30;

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
    Enemy* met = nullptr;
    each_kind_touching<Enemy>([&](Enemy& it) {
        if (!met || it.traits.sword_order < met->traits.sword_order) met = &it;
    });
    if (!met) return;
    const double damage = (tier() + 2) * state.damagemultiplier;
    const Hit hit{.at = {met->x, met->y}, .from = x, .damage = damage, .sword_stun = stun};
    if (met->take_hit(hit) != HitResult::hurt) return;
    spent_ = true;
    play(*world, snd_impactsound5);
}

void obj_sword::draw() {
    constexpr const Sprite* trails[] = {&spr_swordarc1, &spr_swordarc2, &spr_swordarc3,
                                        &spr_swordarc4, &spr_swordarc5};
    draw_sprite(*trails[tier()], age_ - 1, {x, y}, {.xscale = angle > 0 ? -1.0 : 1.0});
    draw_self();
}
