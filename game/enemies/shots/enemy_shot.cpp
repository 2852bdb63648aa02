#include "game/enemies/shots/enemy_shot.h"

#include "game/depths.h"
#include "game/enemies/enemy.h"
#include "game/heading.h"
#include "game/level/effects/effects.h"
#include "game/level/effects/popups.h"
#include "game/level/scenery/solids.h"
#include "game/sound.h"
#include "game/weapons/obj_sword.h"

EnemyShot::EnemyShot(const EnemyShotTraits& traits) : traits(traits) {
    sprite = &traits.sprite;
    depth = depths::shot;
}

void EnemyShot::check_parry() {
    if (gap<obj_sword>() > traits.parry_reach) return;
    if (!first<obj_parry>()) create<obj_parry>(x, y);
    if (!first<obj_parryspark>()) create<obj_parryspark>(x, y);
    is_parried = true;
    parried();
}

void EnemyShot::hurt_hero() {
    obj_player* hero = hero_in_reach();
    if (hero && !is_parried && !hero->dodges() && !hero->is_safe()) strike(*hero);
}

obj_player* EnemyShot::hero_in_reach() const {
    if (traits.reach > 0 ? gap<obj_player>() > traits.reach : !touching<obj_player>())
        return nullptr;
    auto* hero = first<obj_player>();
    return hero->just_respawned || hero->is_out_of_play() ? nullptr : hero;
}

void EnemyShot::strike(obj_player& hero) {
    obj_player::Blow blow = traits.blow;
    blow.from = x;
    hero.apply_hit(blow);
    play(*world, *traits.hurt_sound);
    hero.throw_sparks();
    after_hit();
}

void EnemyShot::fly_at(const Instance& it, double speed) {
    launch(direction_from({x, y}, {it.x, it.y}), speed);
}

void EnemyShot::fly_at_hero(double speed, double below) {
    const auto* hero = first<obj_player>();
    launch(hero ? direction_from({x, y}, {hero->x, hero->y + below}) : direction(), speed);
}

void EnemyShot::turn_towards(const Instance& it, double limit) {
    angle = turned_towards(angle, direction_from({x, y}, {it.x, it.y}), limit);
}

Enemy* EnemyShot::nearest_of(Foe foe) const {
    const auto distance = [&](const Enemy& it) { return std::hypot(it.x - x, it.y - y); };
    Enemy* found = nullptr;
    each<Enemy>([&](Enemy& it) {
        if (it.is(foe) && (!found || distance(it) < distance(*found))) found = &it;
    });
    return found;
}

void EnemyShot::end_at_walls() {
    if (touching<Solid>()) remove();
}

void EnemyShot::end_outside_room(double margin) {
    const Box it = box();
    const Point room = world->room.size;
    if ((it.right < -margin && hspeed <= 0) || (it.left > room.x + margin && hspeed >= 0) ||
        (it.bottom < -margin && vspeed <= 0 && gravity == 0) ||
        (it.top > room.y + margin && vspeed >= 0))
        remove();
}
