#include "game/weapons/shots/obj_mine.h"

#include "game/enemies/enemy.h"
#include "game/level/effects/effects.h"
#include "game/level/scenery/solids.h"
#include "game/sound.h"
#include "sprites/effects.h"
#include "sprites/weapons.h"

constexpr int settling = 2, arming = 10, blinking = 10, lifetime = 600;  // frames
constexpr double fall_gravity = 0.3;
constexpr double charged_size = 2;
constexpr int sparks = 4;

static const ShotTraits placed{.attack = Attack::mine,
                               .sprite = spr_placedmine,
                               .weapon = mine,
                               .flashes = false,
                               .no_frost = {Foe::turret},
                               .cannot_block = {Foe::queen_bee, Foe::shield_bandit}};
constexpr Foe order[] = {Foe::claw,          Foe::knife_bandit,   Foe::mini_wolf, Foe::mini_spider,
                         Foe::mini_colossus, Foe::mini_hovership, Foe::mini_blob, Foe::small_blob};
constexpr Targets targets{.first = order, .last = bosses};

obj_mine::obj_mine() : Explosive(placed) { animation_speed = 0; }

void obj_mine::created() {
    HeroShot::created();
    if (big) xscale = yscale = charged_size;
    show_light();
    set_alarm(arm, arming);
    set_alarm(blink, settling);
    set_alarm(click, settling);
    set_alarm(give_up, lifetime);
}

// Each form has a dark picture and a lit one; the last has only one.
void obj_mine::show_light() {
    if (!blasting()) frame = std::min(2 * form_of(mine) + lit_, spr_placedmine.frames - 1);
}

void obj_mine::alarm(int which) {
    switch (which) {
    case go_off:
        show_blast();
        grow_to_blast(mine);
        set_alarm(blast_end, blast_frames);
        restart_sound(*world, snd_explode);
        break;
    case blast_end: remove(); break;
    case arm: armed_ = true; break;
    case blink:
        lit_ = !lit_;
        show_light();
        set_alarm(blink, blinking);
        break;
    case click: play(*world, snd_mine); break;
    case give_up: set_off(); break;
    }
}

void obj_mine::step() {
    if (far_outside_room() && y > 0) return remove();
    go_off_in_water();
    gravity = touching<Solid>(0, 1) ? 0 : fall_gravity;
    if (gravity == 0) vspeed = 0;
    if (armed_ && !spent_) strike_all();
}

// The first hit makes it flare up, and the flare reaches further for the kinds that come after.
void obj_mine::strike_all() {
    const TouchedEnemies touched(*this, targets);
    const auto* victim = std::ranges::find_if(touched, [&](Enemy* it) { return hit_enemy(*it); });
    if (victim == touched.end() || (*victim)->is(Foe::claw)) return;
    bool comes_after = false;
    for (Enemy* it : TouchedEnemies(*this, targets)) {
        if (comes_after) hit_enemy(*it);
        if (it->is((*victim)->traits.foe)) comes_after = true;
    }
}

bool obj_mine::hit_enemy(Enemy& enemy) {
    const HitResult result = strike(enemy);
    if (result == HitResult::blocked) remove();
    if (!did_hurt(result)) return false;
    burst_sparks(*world, {x, y}, sparks);
    play(*world, snd_explode2);
    sprite = &spr_explosion;
    spent_ = true;
    set_off();
    return true;
}
