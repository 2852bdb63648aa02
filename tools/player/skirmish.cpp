#include "tools/player/skirmish.h"

#include "game/enemies/shots/enemy_rocket.h"
#include "game/level/scenery/solids.h"
#include "tools/player/landing.h"

namespace {

constexpr double barrel = 20;                         // px below her origin
constexpr double range = 190, blade = 22;             // px between their boxes
constexpr double hop = 90, double_hop = 170;          // px that they lift her gun
constexpr double leaps_from = 48;                     // px between their boxes
constexpr double bears_range = 120;                   // from where he goes for somebody
constexpr int patience = 240, suspicion = 60;         // frames without an effect
constexpr int rocket_warning = 10, longest_hop = 60;  // frames

constexpr Foes flyers{Foe::bat, Foe::ghost};
constexpr Foes come_by_themselves =
    flyers + Foes{Foe::enemy2, Foe::minispider, Foe::slime, Foe::fireslime, Foe::hopbot};

bool is_about_to_burst(const Enemy& it) { return it.is(Foe::fireslime) && it.hp <= 0; }
bool is_bear() { return state.beramode == 1; }
int side_of(const Instance& it, const obj_player& hero) { return it.x < hero.x ? left : right; }

// The height at which she could hit it from where she stands, if need be from a hop.
std::optional<double> line_to(const obj_player& hero, const Enemy& it, double lift) {
    const Box body = it.box();
    const double gun = hero.y + barrel;
    if (body.top > gun || body.bottom < gun - lift) return std::nullopt;
    const double line = body.bottom >= gun ? gun : (body.top + body.bottom) / 2;
    const double front = std::clamp(hero.x, body.left, body.right);
    if (hero.between<Solid>({hero.x, line}, {front, line})) return std::nullopt;
    for (double up = gun - line; up > 0; up -= barrel)
        if (hero.touching<Solid>(0, -up)) return std::nullopt;
    return line;
}

bool comes_at(const obj_player& hero, const EnemyShot& it, int frames, double margin) {
    if (it.tagged) return false;
    for (int frame = 0; frame <= frames; ++frame)
        if (hero.box().gap(it.box(it.hspeed * frame, it.vspeed * frame)) <= margin) return true;
    return false;
}

bool can_step(const obj_player& hero, const Terrain& terrain, int side) {
    Body body(hero);
    body.move(terrain, side, false);
    return body.x != Body(hero).x && body.stands() && !body.lost;
}

}  // namespace

bool Skirmish::is_given_up(const Enemy& it) const {
    const auto effort = efforts_.find(it.id);
    return it.hp <= 0 || (effort != efforts_.end() && effort->second.in_vain > patience);
}

const Enemy* Skirmish::opponent(const obj_player& hero) {
    const Enemy* found = nullptr;
    double nearest = is_bear() ? bears_range : range;
    hero.each<Enemy>([&](const Enemy& it) {
        const double gap = hero.box().gap(it.box());
        if (gap >= nearest || (is_given_up(it) && !is_about_to_burst(it)) ||
            !hero.world->view().box().overlaps(it.box()))
            return;
        if (gap > blade &&
            !line_to(hero, it,
                     is_bear()                   ? 0
                     : it.is(come_by_themselves) ? hop
                                                 : double_hop) &&
            !(it.is(flyers) && it.speed() > 0 && gap < hop))
            return;
        nearest = gap;
        found = &it;
    });
    return found;
}

Hands Skirmish::fight(const obj_player& hero, const Enemy& enemy, const Terrain& terrain) {
    Effort& effort = efforts_[enemy.id];
    const int now = hero.world->now, since = now - std::exchange(effort.last_frame, now),
              spent = since <= longest_hop ? since : 1;
    effort.in_vain = enemy.hp < effort.least_hp ? 0 : effort.in_vain + spent;
    effort.least_hp = std::min(effort.least_hp, enemy.hp);

    const int side = side_of(enemy, hero);
    const double gap = hero.box().gap(enemy.box());
    const bool above = enemy.box().bottom < hero.y + barrel;
    // If leaping over him does not help, she waits for him to turn round.
    const bool shielded = enemy.is(Foe::shieldbandit) && enemy.facing != side &&
                          hero.world->now / (2 * patience) % 2 == 0;
    const bool closes_in =
        !above && (is_bear() ? gap > blade / 2
                             : effort.in_vain > suspicion && gap > leaps_from / 2 &&
                                   !enemy.is({Foe::shieldshooter, Foe::shieldbandit}));
    Hands hands = in_passing(hero);
    if (hero.facing != side || (closes_in && can_step(hero, terrain, side))) hands.side = side;
    if (above && gap > blade)
        hands.jump = !enemy.is(come_by_themselves) || effort.in_vain > suspicion;
    if (is_about_to_burst(enemy))
        hands = {.side = gap < hop && can_step(hero, terrain, -side) ? -side : 0};
    if (shielded && gap < leaps_from) hands.side = side, hands.jump = true;
    hopped_for_ = hands.jump && !shielded ? enemy.id : 0;
    if (hands.jump) {
        Body body(hero);
        body.move(terrain, hands.side, true);
        if (!body.lands(terrain, shielded ? side : 0)) hands = in_passing(hero);
    }
    return hands;
}

Hands Skirmish::in_passing(const obj_player& hero) const {
    Hands hands{.sword = hero.held};
    hero.each<Enemy>([&](const Enemy& it) {
        const double gap = hero.box().gap(it.box());
        const bool ahead = side_of(it, hero) == hero.facing;
        if (gap < (ahead ? blade : blade / 4)) hands.sword = true;
        if (ahead && gap < range && line_to(hero, it, 0)) hands.shoot = true;
    });
    hero.each<EnemyShot>(
        [&](const EnemyShot& it) { hands.sword = hands.sword || comes_at(hero, it, 3, 8); });
    return hands;
}

bool Skirmish::hops_higher(const obj_player& hero) {
    if (hero.grounded || hero.vsp < 0) return false;
    const Instance* it = hero.world->find(std::exchange(hopped_for_, 0));
    return it && hero.djump && it->box().bottom < hero.y + barrel;
}

bool Skirmish::must_hop(const obj_player& hero) const {
    bool must = false;
    hero.each<EnemyRocket>(
        [&](const EnemyShot& it) { must = must || comes_at(hero, it, rocket_warning, 2); });
    return must;
}

// Level with it or a hop below it, and no wall between them.
Goal Skirmish::approach(const obj_player& hero, const Enemy& it) const {
    constexpr double stride = 16;
    const Box body = it.box();
    const double line = (body.top + body.bottom) / 2,
                 farthest = (is_bear() ? bears_range : range) - 3 * stride;
    auto free_to = [&](int side) {
        double far = 0;
        while (far < farthest && !hero.at<Solid>({it.x + side * (far + stride), line}))
            far += stride;
        return it.x + side * std::max(0.0, far - stride);
    };
    const bool walks = it.touching<Solid>(0, 2) || is_bear();
    const double below = it.is(flyers) ? 1.5 * hop : walks ? -4 : double_hop - 2 * barrel;
    return {it.id,
            {free_to(left), body.bottom - 8, free_to(right), body.bottom + below},
            Goal::besiege};
}
