#include "game/enemies/enemy.h"
#include "game/level/effects/effects.h"
#include "game/level/scenery/solids.h"
#include "game/sound.h"
#include "game/weapons/firing.h"
#include "game/weapons/held_gun.h"
#include "game/weapons/hero_shot.h"
#include "sprites/weapons.h"

namespace {

constexpr double speed = 20;
constexpr double steepest = 40;  // degrees above and below the level
constexpr double aims_above = 10;
constexpr double lift_to_left = 2;  // degrees
constexpr double clear_of_hero = 5, seen_from = 2;
constexpr int sparks = 2;

// At the nearest enemy if she faces it, else level: degrees by which the rifle is turned.
double aim(const obj_player& hero) {
    const auto* enemy = hero.nearest<Enemy>();
    if (!enemy || (enemy->x - hero.x) * hero.facing <= 0) return 0;
    const double up = hero.y - (enemy->y - aims_above);
    const double raised = std::atan2(up, std::abs(enemy->x - hero.x)) / degree;
    return std::clamp(raised, -steepest, steepest) * hero.facing;
}

const ShotTraits shot{.attack = Attack::sniper_bullet,
                      .sprite = spr_sniperriflebullet,
                      .weapon = sniperrifle,
                      .stun = 10};

struct obj_sniperriflebullet : HeroShot {
    obj_sniperriflebullet() : HeroShot(shot) {}

    void created() override {
        HeroShot::created();
        create<obj_shellcasing>(x, y);
        if (big) xscale = yscale = charged;
    }

    void step() override {
        if (far_outside_room()) return remove();
        if (!big && gap<obj_player>() >= clear_of_hero && touching<Solid>()) {
            create<obj_bulletspark>(x, y);
            remove();
        }
        angle = direction();
        // One of a kind, yet one of every kind: its end does not end its step.
        if (state.sniperrifle == 1)
            for (Enemy* it : Struck(*this)) meet(*it);
    }

    void meet(Enemy& enemy) {
        burst_sparks(*world, {x, y}, sparks);
        const HitResult result = strike(enemy);
        if (result == HitResult::missed) return;
        if (did_hurt(result)) play_unless_playing(*world, snd_impactsound2);
        remove();
    }

    void draw() override {
        if (gap<obj_player>() >= seen_from) draw_self();
    }
};

void fire(obj_player& hero) {
    const double below = state.sniperriflelevel >= 17 ? 16 : 18;
    auto& bullet = hero.create<obj_sniperriflebullet>(hero.x, hero.y + below);
    const double turn = aim(hero);
    const bool aimed = turn != 0;
    bullet.launch(hero.facing == right ? turn : 180 + turn - (aimed ? lift_to_left : 0), speed);
    play(*hero.world, snd_sniper);
    show_shot(hero);
}

const Fires fires{sniperrifle, fire};
const HeldGun held{sniperrifle, std::vector<Grip>(7, {{5, 16}, {4, 16}}), nullptr, aim};

}  // namespace
