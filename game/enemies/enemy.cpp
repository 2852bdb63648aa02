#include "game/enemies/enemy.h"

#include "game/depths.h"
#include "game/level/effects/effects.h"
#include "game/level/effects/popups.h"
#include "game/level/pickups/drops.h"
#include "game/level/room_files/traits.h"
#include "game/level/rooms/sleeping.h"
#include "game/level/scenery/solids.h"
#include "game/sound.h"
#include "sprites/effects.h"

constexpr double max_number_lift = 40;  // px above the hit
constexpr int tick = 30;                // frames between ticks of poison or shock
constexpr int coin_cap = 20, prototype_coin_cap = 40;
const std::vector<double> prototype_coins{0, 2, -2, 4, -4, 0, 2, -2, 4, -4};
constexpr int prototype_gems[] = {3, 3, 1, 2, 3};
constexpr int first_gem = 8;               // gems fly with the coins from this one on
constexpr std::size_t with_twin_coin = 1;  // in this pattern
constexpr int twin_coin = 4;               // this coin drops twice

CoinPatterns rows_of_coins(const std::array<int, 5>& coins) {
    CoinPatterns patterns;
    for (std::size_t i = 0; i < patterns.size(); ++i) {
        patterns[i] = {0, 2, -2, 4, -4, i < 3 ? -10.0 : 11.0, 6, -6, 8, -8, -11, 10, -10};
        patterns[i].resize(static_cast<std::size_t>(coins[i]));
    }
    return patterns;
}

// Reads the traits from a throwaway instance of each kind.
const std::vector<EnemyKind>& enemy_kinds() {
    static const std::vector<EnemyKind> kinds = [] {
        std::vector<EnemyKind> found;
        for (const auto& [name, make] : named_kinds()) {
            const std::unique_ptr<Instance> made = make();
            if (const auto* it = dynamic_cast<const Enemy*>(made.get()))
                found.push_back({name, it->traits});
        }
        return found;
    }();
    return kinds;
}

std::string_view kind_of(Foe foe) {
    return std::ranges::find(enemy_kinds(), foe, [](const EnemyKind& it) { return it.traits.foe; })
        ->name;
}

Enemy::Enemy(const EnemyTraits& traits) : traits(traits) {
    sprite = &traits.sprite;
    depth = depths::enemy;
    placed_by_feet = true;
    sleeps_beyond = sleeping_distance::enemies;
}

void Enemy::created() {
    coindrop_ = static_cast<std::size_t>(world->random.integer(0, std::ssize(traits.coins) - 1));
    drops_heart_ = traits.heart_odds && world->random.one_in(traits.heart_odds);

    const RoomNumber room = here(*world);
    if (state.zone == expansion_zone || is(Rank::prototype)) hp = traits.spawned_hp.back().now();
    constexpr std::array arenas{rm_survival1, rm_survival2, rm_survival3};
    if (const auto it = std::ranges::find(arenas, room); it != arenas.end())
        hp = traits.spawned_hp[static_cast<std::size_t>(it - arenas.begin())].now();
}

void Enemy::room_started() {
    if (const HpByPower* found = traits.hp ? find_hp(*traits.hp, world->room.name) : nullptr)
        hp = found->now();
    if (state.newgameplus == 1) hp += traits.newgameplus_bonus;
}

HitResult Enemy::take_hit(const Hit& hit) {
    if (!hit.unblockable)
        if (const std::optional<HitResult> answer = guard(hit)) return *answer;
    return apply_hit(hit);
}

HitResult Enemy::apply_hit(const Hit& hit) {
    if (hit.flashes) flashing = true;
    if (hit.damage > 0) lose_hp(hit.damage, hit.at);
    for (const Mod it : {Mod::frost, Mod::poison, Mod::shock, Mod::explode})
        if (hit.mods.has(it)) apply_mod(it);
    if (hit.shot_stun) {
        stunned = true;
        set_alarm(shot_stun_end, hit.shot_stun);
    }
    if (hit.sword_stun) {
        swordstunned = true;
        set_alarm(sword_stun_end, hit.sword_stun);
    }
    return HitResult::hurt;
}

// A mod takes effect from the next frame on, and starts again if it was already at work.
void Enemy::apply_mod(Mod mod) {
    switch (mod) {
    case Mod::poison: set_alarm(poison_tick, traits.poison ? 1 : 0); break;
    case Mod::shock: set_alarm(shock_tick, traits.shock ? 1 : 0); break;
    case Mod::frost: set_alarm(freeze, traits.frost ? 1 : 0); break;
    case Mod::explode: set_alarm(explode, traits.explode > 0 ? 1 : 0); break;
    }
}

void Enemy::lose_hp(double amount, Point at) {
    hp -= amount;
    auto& number = create<obj_damage>(at.x, at.y);
    number.damage = amount;
    number.lift = std::clamp(at.y - box().top, 0.0, max_number_lift);
}

void Enemy::alarm(int which) {
    switch (which) {
    case death:
        drop_loot();
        remove();
        break;
    case shot_stun_end:
        stunned = false;
        if (!traits.keeps_pose) sprite = &traits.sprite;
        break;
    case sword_stun_end:
        swordstunned = false;
        if (!traits.keeps_pose) sprite = &traits.sprite;
        break;
    case poison_tick:
        poisoned = true;
        lose_hp(traits.poison, {x, y});
        set_alarm(poison_tick, tick);
        break;
    case shock_tick:
        shocked = flashing = true;
        lose_hp(traits.shock, {x, y});
        set_alarm(shock_tick, tick);
        break;
    case freeze:
        frozen = true;
        set_alarm(thaw, traits.frost);
        break;
    case thaw: {
        frozen = false;
        const auto [a, b, c, d] = traits.shard_offsets;
        for (const Point at :
             {Point{0, 0}, {a, 0}, {-a, 0}, {b, 2}, {-b, -2}, {c, 0}, {-c, 0}, {d, -4}, {-d, -4}})
            create<obj_iceshard>(x + at.x, y + at.y);
        break;
    }
    case explode:
        lose_hp(traits.explode, {x, y});
        create<obj_bigpuff>(x, y);
        break;
    }
}

void Enemy::drop_loot() {
    play_unless_playing(*world, snd_explode);
    scatter_loot();
}

void Enemy::scatter_loot(double height) {
    if (drops_heart_) create<obj_health>(x, y - height);
    create<obj_XPorb>(x, y - height).fly_off(1);
    drop_coins(y - height);
}

bool Enemy::too_many_coins() const {
    return count<obj_silvercoin>() >= (is(Rank::prototype) ? prototype_coin_cap : coin_cap);
}

void Enemy::drop_coins(double from_y) {
    if (too_many_coins()) return;
    int number = 0;
    for (const double dx : is(Rank::prototype) ? prototype_coins : traits.coins[coindrop_]) {
        // A wall would keep the coin. The floor, in which some stand a pixel deep, wouldn't.
        const bool wall_beside = touching<Solid>(dx, -1);
        create<obj_silvercoin>(wall_beside ? x : x + dx, from_y).fly_off(++number);
    }
    if (const auto& it = traits.bonus; it && it->with_coins == coindrop_)
        it->make(*this, {x + it->dx, from_y}).fly_off(it->flies_like);
    if (!is(Rank::prototype)) return;
    auto beside = [&](std::size_t coin) { return x + prototype_coins[coin - 1]; };
    if (coindrop_ == with_twin_coin)
        create<obj_silvercoin>(beside(twin_coin), from_y).fly_off(twin_coin);
    for (int coin = first_gem; coin < first_gem + prototype_gems[coindrop_]; ++coin)
        create<obj_gem>(beside(coin), from_y).fly_off(coin);
}

void Enemy::removed() {
    if (traits.killed) ++(state.*traits.killed);
    ++state.enemieskilled;
    go_up_in_smoke();
}

void Enemy::go_up_in_smoke() {
    if (is(Rank::prototype))
        create<obj_minibosspuff>(x, y + traits.puff_below);
    else
        create<obj_smallpuff>(x, y + traits.puff_below);
}

void Enemy::before_draw() {
    flash_.update(*this, flashing);
    flashing = false;
}

void Enemy::draw() const {
    flash_.draw(*this);
    if (tint != white && !flash_.is_full()) {  // a tint alone would turn dark figures black
        Look pallor = look();
        pallor.silhouette = true;
        pallor.alpha *= 0.25;
        draw_sprite(*sprite, frame, {x, y}, pallor);
    }
    draw_status_effects();
}

void Enemy::draw_status_effects() const {
    if (shocked)
        draw_sprite(spr_modshock, frame,
                    {x + traits.shock_at.x + traits.shock_ahead * facing, y + traits.shock_at.y},
                    {.xscale = traits.shock_size, .yscale = traits.shock_size});
    if (poisoned) draw_sprite(spr_modpoison, frame, {x, y});
    if (frozen && traits.ice) {  // around its body, but no lower than its feet
        const double lowest = placed_by_feet ? box().bottom - traits.ice->box.bottom : y;
        draw_sprite(*traits.ice, 0, {x, std::min(y, lowest)});
    }
}
