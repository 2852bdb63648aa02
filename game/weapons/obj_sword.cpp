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
constexpr double first_damage = 2;     // and one more for each better blade
constexpr double claw_damage = 10;     // with any blade
constexpr double old_wolf_reach = 16;  // he is hit from this much further away, on either side

// Of the kinds that a swing touches at the same time, it hurts the first.
constexpr Foe order[] = {Foe::claw,        Foe::small_blob,    Foe::mini_wolf,
                         Foe::mini_spider, Foe::mini_colossus, Foe::mini_hovership,
                         Foe::mini_blob,   Foe::knife_bandit,  Foe::bee};
constexpr Targets targets{.first = order, .spared = {Foe::old_wolf}};

constexpr Foes never_stunned{Foe::claw, Foe::small_blob, Foe::mini_blob};  // like the bosses
constexpr Foes silent = never_stunned + Foes{Foe::old_wolf};

void play_swordsound(World& world) { play(world, world.random.one_in(2) ? snd_sword : snd_sword2); }

static int tier() { return static_cast<int>(std::clamp(state.sword, 0.0, 4.0)); }

obj_sword::obj_sword() { depth = depths::shot; }

void obj_sword::created() {
    set_alarm(0, life);
    prize_choice_ = choose_prize(world->random);
    play_swordsound(*world);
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
    cut_enemies();
    smash_decoration(*this, prize_choice_);
}

void obj_sword::cut_enemies() {
    for (Enemy* it : TouchedEnemies(*this, targets))
        if (!spent_ || it->is(Foe::shield_shooter)) cut(*it);  // hurt by every frame of a swing
    for (const double dx : {old_wolf_reach, -old_wolf_reach})
        for (Enemy* it : TouchedEnemies(*this, {.offset = {dx, 0}}))
            if (!spent_ && it->is(Foe::old_wolf)) cut(*it);
}

void obj_sword::cut(Enemy& enemy) {
    const bool claw = enemy.is(Foe::claw);
    const HitResult result = enemy.take_hit(
        {.attack = Attack::sword,
         .at = {enemy.x, enemy.y},
         .from = x,
         .damage = (claw ? claw_damage : first_damage + tier()) * state.damagemultiplier,
         .sword_stun = enemy.is(never_stunned) ? 0
                       : enemy.is(Foe::bee)    ? bee_stun
                                               : stun});
    // A swing that a shield stops can still hit others; the mini wolf ends it even while dying.
    if ((result == HitResult::hurt && !claw) || enemy.is(Foe::mini_wolf)) spent_ = true;
    if (did_hurt(result) && !enemy.is(silent))
        play(*world, enemy.is(Foe::hovership) ? snd_laserwall : snd_impactsound5);
}

void obj_sword::draw() const {
    constexpr const Sprite* trails[] = {&spr_swordarc1, &spr_swordarc2, &spr_swordarc3,
                                        &spr_swordarc4, &spr_swordarc5};
    draw_sprite(*trails[tier()], age_ - 1, {x, y}, {.xscale = angle > 0 ? -1.0 : 1.0});
    draw_self();
}
