#include "game/weapons/shots/obj_laserbeam.h"

#include "game/depths.h"
#include "game/enemies/enemy.h"
#include "game/level/effects/effects.h"
#include "game/level/scenery/solids.h"
#include "game/player/obj_player.h"
#include "game/sound.h"
#include "game/state/limits.h"
#include "sprites/weapons.h"

constexpr double length = 35;  // times its picture's
constexpr double growth = 0.4;
constexpr int life = 3, masters_life = 6;  // frames; the second at the hero's own max level
// Below the hero's origin, by the laser's form.
constexpr double first_below[] = {20, 19, 19.5, 19, 19, 19, 19};
constexpr double second_below[] = {14, 14, 14, 14, 14, 14, 10};
constexpr int long_stun = 10;
constexpr Foes stunned_longer{Foe::mini_wolf, Foe::wolf, Foe::skeleton};
constexpr double number_below_bat = 20;
constexpr int sparks = 4, few_sparks = 2;

static const ShotTraits beam{
    .attack = Attack::laser,
    .sprite = spr_laserbeam,
    .weapon = laser,
    .stun = 5,
    .mods_once = true,
    .no_flash = {Foe::claw, Foe::web_spider, Foe::eagle, Foe::villain},
    .no_stun = {Foe::mini_spider, Foe::spider, Foe::bat, Foe::slime, Foe::bee, Foe::pistol_bandit,
                Foe::turret, Foe::red_slime, Foe::hulking_bandit, Foe::fire_hulk},
    .no_frost = {Foe::turret, Foe::robo_warrior, Foe::skeleton_warrior},
    .no_shock = {Foe::skeleton_warrior}};

static const OnCollision<&obj_laserbeam::break_gate> meets_gates;

obj_laserbeam::obj_laserbeam() : HeroShot(beam) {
    depth = depths::hero + 2;  // it starts inside her body, but must seem to leave the gun
}

void obj_laserbeam::created() {
    HeroShot::created();
    xscale = length * facing;
    if (big) yscale = charge_factor;
    set_alarm(0, state.level >= max_level ? masters_life : life);
}

void obj_laserbeam::step() {
    if (grow) yscale += growth;
    weapon_ = state.laser == 1 ? std::optional(laser) : std::nullopt;
    for (Enemy* it : TouchedEnemies(*this, {.first = prototypes_first})) hit_enemy(*it);
}

void obj_laserbeam::hit_enemy(Enemy& enemy) {
    Hit hit = frontal_unless_same_facing(hit_on(enemy), enemy);
    hit.at = {enemy.x, enemy.y + (enemy.is(Foe::bat) ? number_below_bat : 0)};
    if (enemy.is(stunned_longer)) hit.shot_stun = long_stun;
    if (!weapon_) {  // she has put it away: the beam only dazzles
        hit.damage = 0;
        if (enemy.is(Foe::skeleton)) hit.shot_stun = 0;
    }

    const bool hurt = did_hurt(strike(enemy, hit));
    if (hurt) play_unless_playing(*world, snd_impactsound2);
    if (!hurt && enemy.is(Foe::shield_shooter)) return;
    const bool few = enemy.is(Foe::old_wolf) || (!hurt && enemy.is(Foe::queen_bee));
    burst_sparks(*world, {enemy.x, enemy.y}, few ? few_sparks : sparks);
}

void obj_laserbeam::break_gate(obj_gate3& gate) {
    gate.remove();
    set_alarm(0, 1);
}

void obj_laserbeam::before_draw() {
    if (const auto* hero = first<obj_player>()) {
        x = hero->x;
        y = hero->y + (second ? second_below : first_below)[form_of(laser)];
    }
}

// All white, each tap would be a large flash. Blue is too dark for one, and the core too thin.
void obj_laserbeam::draw() const {
    if (big) return draw_self();  // one in 40 seconds at most
    constexpr int third_of_blue = 0x550000, light_blue = 0xFFC080;
    const double core = std::max(0.5, grow ? 0 : 0.6 * yscale);
    for (const double part : {1.0, 0.8, 0.6})  // fades towards the edges
        draw_sprite(
            spr_laserbeam, 0, {x, y},
            {.xscale = xscale, .yscale = yscale * part, .tint = third_of_blue, .additive = true});
    draw_sprite(spr_laserbeam, 0, {x, y}, {.xscale = xscale, .yscale = core, .tint = light_blue});
}
