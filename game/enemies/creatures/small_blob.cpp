#include "game/enemies/creatures/small_blob.h"

#include "game/enemies/shots/blob_shots.h"
#include "game/sound.h"
#include "sprites/bosses.h"

constexpr double size = 0.5;
constexpr double fall_gravity = 0.3;
constexpr double mouth_ahead = 30;
constexpr int forming = 32, first_barf = 132, retching = 10, barfing = 12, dissolving = 17;

SmallBlob::SmallBlob(const EnemyTraits& traits, int blobs, double mouth_below)
    : Enemy(traits), blobs_(blobs), mouth_below_(mouth_below) {
    sprite = &spr_blobreform;
    xscale = yscale = size;
}

void SmallBlob::created() {
    Enemy::created();
    set_alarm(formed, forming);
    if (!in_ending()) set_alarm(barf, first_barf);
}

void SmallBlob::step() {
    if (out_of_hp() && !dying_) {
        dying_ = true;
        set_alarm(dissolve, 1);
    }
    stay_in_room();
    fall_or_stand_on_any_solid(fall_gravity);
    turn_to_hero();
    if (in_ending()) stop();
}

obj_player::Blow SmallBlob::touch(const obj_player& hero) const {
    obj_player::Blow blow = Enemy::touch(hero);
    if (sprite == &spr_blobreform) blow.hearts = 0;
    return blow;
}

void SmallBlob::alarm(int which) {
    if (dying_ && which != dissolve && which != death) return;
    switch (which) {
    case formed: show(spr_blobboss); break;
    case barf:
        play_unless_playing(*world, snd_carlbarf);
        show(spr_blobbossattack);
        set_alarm(spit, retching);
        break;
    case spit:
        spit_at_hero();
        set_alarm(barf_end, barfing);
        break;
    case barf_end:
        show(spr_blobboss);
        set_alarm(barf, cooldown());
        break;
    case dissolve:
        show(spr_blobdissolve);
        set_alarm(death, dissolving);
        break;
    default: Enemy::alarm(which);
    }
}

void SmallBlob::spit_at_hero() {
    const auto* hero = first<obj_player>();
    if (!hero || hero->x == x) return;
    const int side = side_of_hero();
    for (int i = 0; i < blobs_; ++i)
        create<obj_smallcarlprojectile>(x + mouth_ahead * side, y + mouth_below_);
}
