#include "game/enemies/bosses/shots/obj_boss5projectile.h"

#include "game/level/effects/popups.h"
#include "game/level/scenery/solids.h"
#include "game/weapons/obj_sword.h"
#include "sprites/bosses.h"

static const OnCollision<&obj_boss5projectile::break_on> breaks_on_walls;

constexpr double flying_speed = -5;  // backwards: its picture points left
constexpr std::array leftward{-30, -15, 0, 15, 30, 45, 60},
    rightward{160, 175, 180, 195, 210, 225, 240};

const EnemyShotTraits stinger{
    .sprite = spr_boss5projectile, .reach = 0, .blow = {.safe_frames = 12}, .parry_reach = 3};

obj_boss5projectile::obj_boss5projectile() : EnemyShot(stinger) {}

void obj_boss5projectile::created() {
    const auto* hero = first<obj_player>();
    const auto& rays = hero && hero->x > x ? rightward : leftward;
    angle = world->random.one_of(rays);
    launch(angle, flying_speed);
}

void obj_boss5projectile::step() {
    hurt_hero();
    if (gap<obj_sword>() <= traits.parry_reach && first<obj_parry>())
        create<obj_parry>(x, y);  // each parry gets its own sign, even while another shows
    check_parry();
    end_outside_room();
}

// They come in swarms: one that hits her dead on must leave her safe as well.
void obj_boss5projectile::after_hit() {
    if (auto* hero = first<obj_player>(); hero->x == x) hero->knocked_right = true;
    remove();
}
