#include "game/weapons/shots/obj_bomb.h"

#include "game/enemies/enemy.h"
#include "game/level/effects/effects.h"
#include "game/level/scenery/solids.h"
#include "game/sound.h"
#include "sprites/weapons.h"

constexpr int fuse = 40, fuse_pictures = 4;  // frames, and pictures for each form
constexpr double fall_gravity = 0.6, hop = 5;
constexpr int sparks = 4;

static const ShotTraits thrown{.attack = Attack::bomb,
                               .sprite = spr_bomb,
                               .weapon = bomb,
                               .flashes = false,
                               .no_frost = {Foe::turret},
                               .no_poison = {Foe::turret},
                               .cannot_block = {Foe::queen_bee}};
constexpr Foe order[] = {Foe::claw,           Foe::mini_wolf, Foe::mini_spider, Foe::mini_colossus,
                         Foe::mini_hovership, Foe::mini_blob, Foe::small_blob};
constexpr Targets targets{.first = order, .last = bosses};

static const OnCollision<&obj_bomb::rebound> meets_solids;
static const OnCollision<&obj_bomb::break_gate> meets_gates;

obj_bomb::obj_bomb() : Explosive(thrown) {
    animation_speed = 0;
    gravity = fall_gravity;
}

void obj_bomb::created() {
    HeroShot::created();
    if (state.assaultrifle == 1) big = false;
    if (big) xscale = yscale = charge_factor;
    before_ = {x, y};
    show_fuse();
    set_alarm(go_off, fuse);
}

void obj_bomb::show_fuse() {
    frame = fuse_pictures * form_of(bomb) + burnt_;
    if (++burnt_ < fuse_pictures) set_alarm(burn, fuse / fuse_pictures);
}

void obj_bomb::alarm(int which) {
    if (which == blast_end) return remove();
    if (which == burn) {
        if (!blasting()) show_fuse();
        return;
    }
    if (!blasting()) set_alarm(blast_end, blast_frames);
    show_blast();
    gravity = 0;
    grow_to_blast(bomb);
    if (state.assaultrifle == 1) xscale = yscale = 1;
    play(*world, snd_explode);
}

void obj_bomb::step() {
    before_ = {x, y};
    go_off_in_water();
    for (Enemy* it : TouchedEnemies(*this, targets))
        if (!spent_) hit_enemy(*it);
}

void obj_bomb::hit_enemy(Enemy& enemy) {
    Hit hit = hit_on(enemy);
    if (!enemy.is(Foe::claw)) hit.at = {enemy.x, enemy.y};
    const HitResult result = strike(enemy, hit);
    if (did_hurt(result)) burst_sparks(*world, {x, y}, sparks);
    if (result != HitResult::missed) spend();
}

void obj_bomb::spend() {
    spent_ = true;
    set_off();
}

// Where it came from tells a floor from a wall: a fast bomb ends its move deep in either.
void obj_bomb::rebound(Solid& piece) {
    if (blasting()) return;
    if (piece.y < before_.y) return bounce<Solid>();
    y -= sunk_into<Solid>(*this);
    vspeed = -hop;
    if (!touching<Solid>()) return;
    x = before_.x;
    y = before_.y;
}

void obj_bomb::break_gate(obj_gate1& gate) {
    gate.remove();
    if (!spent_) spend();
}
