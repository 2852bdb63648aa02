#include "game/weapons/obj_berahitbox.h"

#include "game/depths.h"
#include "game/enemies/enemy.h"
#include "game/level/scenery/smash.h"
#include "game/weapons/obj_sword.h"
#include "sprites/hero.h"

constexpr int life = 7;  // frames
constexpr double size = 2;
constexpr double ahead = 30, below = 18;
constexpr double number_ahead = 5;
constexpr double damage = 1, damage_to_claw = 10;
constexpr double bonus_by_tier[] = {0, 2, 3, 4};  // a better sword sharpens the claws

constexpr Targets targets{.spared = prototypes};
constexpr Foes no_bonus{Foe::claw, Foe::small_blob, Foe::beaten_villain};
constexpr Foes guarded{Foe::shield_shooter, Foe::hovership};  // no other shield or pose helps
constexpr Foes flashed{Foe::queen_bee, Foe::colossus};

static std::size_t tier() { return static_cast<std::size_t>(std::clamp(state.sword, 0.0, 3.0)); }

// In frames.
static int stun_of(const Enemy& enemy, int side) {
    constexpr Foes never = no_bonus + bosses + Foes{Foe::hovership};
    constexpr Foes by_tier{Foe::spider,  Foe::bat,       Foe::slime,     Foe::pistol_bandit,
                           Foe::turret,  Foe::red_slime, Foe::fire_hulk, Foe::hulking_bandit,
                           Foe::skeleton};
    constexpr int frames_by_tier[] = {5, 10, 15, 15};
    if (enemy.is(never)) return 0;
    if (enemy.is(Foe::hulking_bandit) && side == left) return 5;
    if (enemy.is(Foe::skeleton) && tier() == 0) return 8;
    return enemy.is(by_tier) ? frames_by_tier[tier()] : 10;
}

obj_berahitbox::obj_berahitbox() {
    sprite = &spr_berahitbox;
    xscale = yscale = size;
    depth = depths::shot;
}

void obj_berahitbox::created() {
    set_alarm(0, life);
    prize_choice_ = choose_prize(world->random);
    play_swordsound(*world);
}

void obj_berahitbox::step() {
    const auto* bear = first<obj_player>();
    if (!bear) return;
    x = bear->x + ahead * bear->facing;
    y = bear->y + below;
    xscale = size * bear->facing;
    for (Enemy* it : TouchedEnemies(*this, targets)) maul(*it, bear->facing);
    if (!gone()) claw_decorations(*this, prize_choice_);
}

void obj_berahitbox::maul(Enemy& enemy, int side) {
    const int number_side = enemy.is(Foe::old_wolf) ? 0 : enemy.is(Foe::small_blob) ? left : side;
    Hit hit{.attack = Attack::bear_swipe,
            .at = {x + number_ahead * number_side, y},
            .from = x,
            .damage = enemy.is(Foe::claw) ? damage_to_claw : damage,
            .sword_stun = stun_of(enemy, side),
            .flashes = enemy.is(flashed),
            .unblockable = !enemy.is(guarded)};
    const HitResult result = enemy.take_hit(hit);
    if (result == HitResult::blocked) remove();
    hit.damage = enemy.is(no_bonus) ? 0 : bonus_by_tier[tier()];
    if (did_hurt(result) && hit.damage > 0) enemy.take_hit(hit);
}
