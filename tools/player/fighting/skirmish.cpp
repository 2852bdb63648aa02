#include "tools/player/fighting/skirmish.h"

#include "game/level/scenery/solids.h"
#include "tools/checker/body.h"
#include "tools/player/fighting/sword.h"
#include "tools/player/fighting/targets.h"

namespace {

constexpr double barrel = 20;                  // px below her origin
constexpr double range = 210, blade = 20;      // px between their boxes
constexpr double hop = 90, double_hop = 170;   // px that they lift her gun
constexpr double pellets_fall = 0.2;           // of the way that they have flown
constexpr double time_to_parry = 72;           // px between their boxes
constexpr double bears_range = 120;            // px at which the bear goes for an enemy
constexpr double before_claws = 64;            // px at which a person begins to flail
constexpr int patience = 360, suspicion = 60;  // frames without an effect
constexpr int hops_in_passing = 4;             // then she looks for a better place
constexpr int longest_hop = 60;                // frames

constexpr int swings_every = 10, stun_lasts = 25;  // frames

constexpr Foes flyers{Foe::bat, Foe::bee};
constexpr Foes shooters{Foe::shield_shooter, Foe::turret, Foe::fire_hulk};
constexpr Foes chasers =
    flyers + Foes{Foe::spider, Foe::mini_spider, Foe::slime, Foe::red_slime, Foe::hop_bot};

bool is_about_to_burst(const Enemy& it) { return it.is(Foe::red_slime) && it.hp <= 0; }
bool is_bear() { return state.beramode == 1; }

// The height at which she could hit it from where she stands, if need be with a hop.
std::optional<double> line_to(const obj_player& hero, const Enemy& it, double lift) {
    const Box body = it.box();
    const double gun = hero.y + barrel;
    const double front = std::clamp(hero.x, body.left, body.right);
    const double spread =
        equipped_weapon() == shotgun ? pellets_fall * std::abs(front - hero.x) : 0;
    if (body.top > gun + spread || body.bottom < gun - lift) return std::nullopt;
    const double line = body.bottom >= gun ? gun : (body.top + body.bottom) / 2;
    if (hero.between<Solid>({hero.x, line}, {front, line})) return std::nullopt;
    for (double up = gun - line; up > 0; up -= barrel)
        if (hero.touching<Solid>(0, -up)) return std::nullopt;
    return line;
}

// Back as far as her floor allows; none if that is not worth turning round for.
Moves retreat(const obj_player& hero, const Terrain& terrain, int side) {
    constexpr std::size_t shortest = 8, longest = 20;  // frames
    Moves moves;
    for (Body body(hero); moves.size() < longest;) {
        const int from = body.x;
        const Move move = body.move(terrain, side, false);
        if (body.x == from || body.lost || !body.stands_firm(terrain)) break;
        moves.push_back(move);
    }
    return moves.size() < shortest ? Moves{} : moves;
}

// Shots from too near cannot be parried, and what dives at her head comes level if she runs.
bool is_too_near(const Enemy& it, const obj_player& hero, double keeps_off) {
    const Box body = it.box();
    const double gap = hero.box().gap(body);
    if (it.is(flyers))
        return !it.swordstunned && gap < hop && 1.5 * (hero.y - it.y) > std::abs(it.x - hero.x);
    if (it.is(shooters + Foes{Foe::pistol_bandit, Foe::hulking_bandit}) && !is_bear() &&
        gap < keeps_off)
        return true;
    return it.is(shooters) && !is_bear() && gap < time_to_parry &&
           (it.swordstunned || it.hspeed == 0);
}

}  // namespace

bool is_shielded(const Enemy& it, const obj_player& from) {
    return it.is({Foe::shield_bandit, Foe::shield_shooter}) && !is_bear() &&
           it.blocks({.from = from.x});
}

Skirmish::Effort Skirmish::effort_at(const Enemy& it) const {
    const auto effort = efforts_.find(it.id);
    return effort == efforts_.end() ? Effort{} : effort->second;
}

// Turrets that guard tanks are tough, and go with the last tank.
bool Skirmish::is_given_up(const Enemy& it) const {
    return it.hp <= 0 || is_tank_fight(*it.world) || effort_at(it).in_vain > patience;
}

const Enemy* Skirmish::opponent(const obj_player& hero, int came_for) const {
    const Enemy* found = nullptr;
    double nearest = is_bear() ? bears_range : range;
    hero.each<Enemy>([&](const Enemy& it) {
        const double gap = hero.box().gap(it.box());
        if (gap >= nearest || (is_given_up(it) && !is_about_to_burst(it)) ||
            !hero.world->view().box().overlaps(it.box()))
            return;
        const bool hops = !is_bear() && (it.id == came_for || effort_at(it).hops < hops_in_passing);
        const double lift = !hops ? 0 : it.is(chasers) ? hop : double_hop;
        const bool swoops = gap < hop && (it.is(Foe::bee) || (it.is(Foe::bat) && it.speed() > 0));
        if (gap > blade && !swoops && !line_to(hero, it, lift)) return;
        nearest = gap;
        found = &it;
    });
    return found;
}

// A shield bandit needs no footwork: she jumps out of his way, and he shows her his back.
Moves Skirmish::footwork(const obj_player& hero, const Enemy& enemy, const Terrain& terrain) {
    Effort& effort = efforts_[enemy.id];
    const int now = hero.world->now, since = now - std::exchange(effort.last_frame, now);
    effort.in_vain =
        enemy.hp < effort.least_hp ? 0 : effort.in_vain + (since <= longest_hop ? since : 1);
    effort.least_hp = std::min(effort.least_hp, enemy.hp);

    const int side = side_of(enemy, hero);
    const double gap = hero.box().gap(enemy.box()), above = hero.y + barrel - enemy.box().bottom;
    // A shield shooter seldom gives her a chance.
    const bool in_doubt = effort.in_vain > suspicion && !enemy.is(Foe::shield_shooter);
    if (is_about_to_burst(enemy)) return gap < hop ? Body(hero).step(terrain, -side) : Moves{};
    if (is_too_near(enemy, hero, keeps_off) && !in_doubt)
        if (Moves away = retreat(hero, terrain, -side); !away.empty()) return away;
    if (hero.facing != side) return Body(hero).step(terrain, side);
    if (above > 0) {
        if (!in_doubt && (gap <= blade || enemy.is(chasers))) return {};
        ++effort.hops;
        return Body(hero).make(terrain, {.jumps = above > hop ? 2 : 1}).value_or(Moves{});
    }
    const bool closes_in = (is_bear() || in_doubt) && gap > blade / 2 && !is_shielded(enemy, hero);
    return closes_in ? Body(hero).step(terrain, side) : Moves{};
}

// The sword only holds them off, as long as her gun does the rest.
Buttons Skirmish::attacks(const obj_player& hero, const Dangers& dangers,
                          std::span<const Move> moves) {
    const int since_swing = hero.world->now - last_swing_;
    const int facing = moves.empty() || moves[0].side == 0 ? hero.facing : moves[0].side;
    Buttons buttons{.sword = hero.held};
    hero.each<Enemy>([&](const Enemy& it) {
        if (side_of(it, hero) == facing && hero.box().gap(it.box()) < range && line_to(hero, it, 0))
            buttons.shoot = true;
    });
    for (const Dangers::Danger& danger : dangers.all()) {
        const auto* enemy = dynamic_cast<const Enemy*>(danger.what);
        const bool is_held_off = enemy && enemy->swordstunned && buttons.shoot && !is_bear() &&
                                 since_swing < stun_lasts && !enemy->is(Foe::hulking_bandit);
        const bool flails = keeps_off > 0 && enemy && danger.yields_to_sword &&
                            side_of(*enemy, hero) == facing &&
                            hero.box().gap(enemy->box()) < (is_bear() ? before_claws : blade);
        const bool is_worth_it =
            enemy ? !is_held_off && !is_shielded(*enemy, hero)
                  : danger.yields_to_sword &&
                        Dangers::collision_frame(hero, moves, danger, blade / 2) < Dangers::horizon;
        buttons.sword = buttons.sword || flails || (is_worth_it && swing_hits(hero, moves, danger));
    }
    buttons.sword = buttons.sword && since_swing >= swings_every;
    if (buttons.sword) last_swing_ = hero.world->now;
    return buttons;
}

// A place level with the enemy or a hop below it, with no wall between them.
Goal Skirmish::approach(const obj_player& hero, const Enemy& enemy, bool has_failed) const {
    constexpr double stride = 16;
    const Box body = enemy.box();
    const double line = (body.top + body.bottom) / 2,
                 farthest = (is_bear() ? bears_range : range) - 3 * stride;
    auto free_to = [&](int side) {
        double far = 0;
        while (far < farthest && !hero.at<Solid>({enemy.x + side * (far + stride), line}))
            far += stride;
        return enemy.x + side * std::max(0.0, far - stride);
    };
    const bool walks = enemy.touching<Solid>(0, 2) || is_bear();
    const double below = enemy.is(flyers) ? 1.5 * hop : walks ? -4 : double_hop - 2 * barrel;
    return {enemy.id,
            {free_to(left), body.bottom - 8, free_to(right), body.bottom + below},
            has_failed ? Goal::anywhere : Goal::keep_distance,
            enemy.x};
}
