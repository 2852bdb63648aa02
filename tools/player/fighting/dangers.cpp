#include "tools/player/fighting/dangers.h"

#include "game/enemies/bosses/boss.h"
#include "game/enemies/shots/enemy_rocket.h"
#include "game/enemies/shots/obj_bomberbomb.h"
#include "game/level/scenery/solids.h"
#include "tools/checker/visit.h"
#include "tools/player/fighting/skirmish.h"

namespace {

constexpr int reaction = 4;                // frames
constexpr int used_to_after = 60;          // frames
constexpr double margin = 3;               // px between their boxes
constexpr double fastest = 20;             // px a frame: anything faster has been moved there
constexpr double turns_before_ledge = 32;  // px

bool yields_to_sword(const obj_player& hero, const Instance& it) {
    const Box body = it.box(), hers = hero.box();
    const double above = hers.top - body.bottom,
                 aside = std::max(body.left - hers.right, hers.left - body.right);
    if (above > aside && above > -margin) return false;  // the sword hardly reaches over her head
    if (const auto* enemy = dynamic_cast<const Enemy*>(&it))
        return (enemy->is(Rank::regular) || enemy->is(Rank::prototype)) &&
               !is_shielded(*enemy, hero);
    return state.beramode != 1 && !dynamic_cast<const EnemyRocket*>(&it) &&
           !dynamic_cast<const obj_bomberbomb*>(&it);
}

// Ground ends a shot and stops a walker, which also stays on its floor.
void predict(Dangers::Danger& danger, Point speed, bool is_shot, Point way = {}) {
    const Instance& it = *danger.what;
    const bool collides = (speed.x != 0 || speed.y != 0) && !it.touching<Solid>(),
               walks = !is_shot && collides && speed.y == 0 && it.touching<Solid>(0, 2);
    for (danger.lasts = 0; danger.lasts < Dangers::horizon; ++danger.lasts) {
        if (!walks) speed.y += it.gravity;
        if (collides && it.touching<Solid>(way.x + speed.x, way.y + speed.y)) {
            if (is_shot && it.gravity == 0) return;
            (it.touching<Solid>(way.x, way.y + speed.y) ? speed.y : speed.x) = 0;
        }
        if (walks && speed.x != 0 &&
            !it.touching<Solid>(way.x + std::copysign(turns_before_ledge, speed.x), 30))
            speed.x = 0;
        way = {way.x + speed.x, way.y + speed.y};
        danger.path[static_cast<std::size_t>(danger.lasts)] = it.box(way.x, way.y);
    }
}

}  // namespace

void Dangers::watch(const obj_player& hero, Person* person) {
    const int now = hero.world->now;
    const Box screen = hero.world->view().box();
    all_.clear();
    auto notice = [&](const Instance& threat, bool is_shot) {
        if (!screen.overlaps(threat.box())) return;
        Sighting& seen = sightings_.try_emplace(threat.id, Sighting{now, now, {threat.x, threat.y}})
                             .first->second;
        Point speed{threat.x - seen.at.x, threat.y - seen.at.y};
        if (is_shot || now - seen.last != 1 || std::hypot(speed.x, speed.y) > fastest)
            speed = {threat.hspeed, threat.vspeed};
        if (person && seen.since == now) {
            seen.is_familiar = person->meet(hero.world->kind_name(threat));
            seen.speed_error = person->speed_error();
        }
        const bool was_away = now - seen.last > 1;
        seen.last = now;
        seen.at = {threat.x, threat.y};
        if (!person) {
            if (now - seen.since < reaction) return;
            all_.push_back({&threat, yields_to_sword(hero, threat)});
            return predict(all_.back(), speed, is_shot);
        }
        if (was_away) seen.since = now;
        seen.glimpses[static_cast<std::size_t>(now % horizon)] = {seen.at, speed};
        const bool expects = seen.is_familiar &&
                             (is_shot || person->knows_room() || now - seen.since > used_to_after);
        const int late = person->reaction(expects);
        if (now - seen.since < late) return;
        const Glimpse& then = seen.glimpses[static_cast<std::size_t>((now - late) % horizon)];
        const double fall = is_shot ? threat.gravity * late : 0;
        const Point seen_speed{then.speed.x * (1 + seen.speed_error),
                               then.speed.y * (1 + seen.speed_error)};
        all_.push_back({&threat, yields_to_sword(hero, threat)});
        predict(all_.back(), {seen_speed.x, seen_speed.y + fall}, is_shot,
                {then.at.x + seen_speed.x * late - threat.x,
                 then.at.y + (seen_speed.y + fall / 2) * late - threat.y});
    };
    hero.each<HurtsOnTouch>([&](const HurtsOnTouch& it) {
        // She also keeps clear of a boss that is only harmless while its name is shown.
        const auto* boss = dynamic_cast<const Boss*>(&it);
        if (it.touch(hero).hearts > 0 || (boss && boss->fight.contact_damage > 0))
            notice(it, false);
    });
    hero.each<EnemyShot>([&](const EnemyShot& it) {
        if (!it.is_parried) notice(it, true);
    });
    if (person) heed_nearest(hero, person->profile().attention);
}

void Dangers::heed_nearest(const obj_player& hero, int attention) {
    std::ranges::sort(all_, {}, [&](const Danger& it) { return hero.box().gap(it.what->box()); });
    if (std::ssize(all_) > attention) all_.resize(static_cast<std::size_t>(attention));
}

int Dangers::collision_frame(const obj_player& hero, std::span<const Move> moves,
                             const Danger& danger, double within) {
    const Box standing = hero.box();
    Box body = standing;
    for (int frame = 0; frame < danger.lasts; ++frame) {
        const auto i = static_cast<std::size_t>(frame);
        if (i < moves.size()) body = standing.moved(moves[i].to.x - hero.x, moves[i].to.y - hero.y);
        if (frame + 1 >= hero.alarm_left(obj_player::knockback_end) &&
            grown(body, within).overlaps(danger.path[i]))
            return frame;
    }
    return horizon;
}

Dangers::Collision Dangers::first_collision(const obj_player& hero,
                                            std::span<const Move> moves) const {
    Collision first;
    for (const Danger& it : all_)
        if (const int frame = collision_frame(hero, moves, it, margin); frame < first.frame)
            first = {frame, &it};
    return first;
}
