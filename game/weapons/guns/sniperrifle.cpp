#include "game/enemies/enemy.h"
#include "game/level/effects/effects.h"
#include "game/player/obj_player.h"
#include "game/sound.h"
#include "game/weapons/firing.h"
#include "game/weapons/held_gun.h"
#include "game/weapons/shots/dart.h"
#include "sprites/weapons.h"

namespace {

constexpr double speed = 20;
constexpr double max_pitch = 40;                            // degrees above and below horizontal
constexpr double aims_above = 10, aims_above_to_left = 12;  // px above the enemy's origin
constexpr double lift_to_left = 2;                          // degrees

// The degrees by which the rifle is turned: at the nearest enemy if she faces it, otherwise level.
double aim(const obj_player& hero) {
    const auto* enemy = hero.nearest<Enemy>();
    if (!enemy || (enemy->x - hero.x) * hero.facing <= 0) return 0;
    const double up =
        hero.y - (enemy->y - (hero.facing == right ? aims_above : aims_above_to_left));
    const double raised = std::atan2(up, std::abs(enemy->x - hero.x)) / degree;
    return std::clamp(raised, -max_pitch, max_pitch) * hero.facing;
}

const ShotTraits shot = dart_traits(Attack::sniper_bullet, spr_sniperriflebullet, sniperrifle);

struct obj_sniperriflebullet : Dart {
    obj_sniperriflebullet() : Dart(shot) {}

    void created() override {
        Dart::created();
        create<obj_shellcasing>(x, y);
        if (big) xscale = yscale = charge_factor;
    }

    void step() override {
        fly();
        strike_enemies();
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

const FireHandler handler{sniperrifle, fire};
const HeldGun held{sniperrifle, std::vector<Grip>(7, {{5, 16}, {4, 16}}), nullptr, aim};

}  // namespace
