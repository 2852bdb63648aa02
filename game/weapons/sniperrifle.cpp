#include "game/depths.h"
#include "game/enemies/enemy.h"
#include "game/level/effects/effects.h"
#include "game/level/scenery/solids.h"
#include "game/sound.h"
#include "game/weapons/charge_shot.h"
#include "game/weapons/firing.h"
#include "game/weapons/held_gun.h"
#include "sprites/weapons.h"

namespace {

constexpr double speed = 20;
constexpr double steepest = 40;  // degrees above and below the level
constexpr double aims_above = 10;
constexpr double lift_to_left = 2;  // degrees
constexpr double charged = 3;
constexpr double clear_of_hero = 5, seen_from = 2;
constexpr double lost_beyond = 200;  // px outside the room
constexpr int stun = 10, sparks = 2;

// At the nearest enemy if she faces it, else level: degrees by which the rifle is turned.
double aim(const obj_player& hero) {
    const auto* enemy = hero.nearest<Enemy>();
    if (!enemy || (enemy->x - hero.x) * hero.facing <= 0) return 0;
    const double up = hero.y - (enemy->y - aims_above);
    const double raised = std::atan2(up, std::abs(enemy->x - hero.x)) / degree;
    return std::clamp(raised, -steepest, steepest) * hero.facing;
}

struct obj_sniperriflebullet : Instance {
    bool big = false;
    double fired_from = 0;

    obj_sniperriflebullet() {
        sprite = &spr_sniperriflebullet;
        depth = depths::shot;
    }

    void created() override {
        create<obj_shellcasing>(x, y);
        fired_from = x;
        big = charge_shot_ready();
        if (big) xscale = yscale = charged;
    }

    void step() override {
        const Point room = world->room.size;
        if (!box().overlaps(
                {-lost_beyond, -lost_beyond, room.x + lost_beyond, room.y + lost_beyond}))
            return remove();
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
        const HitResult result = hit_with(sniperrifle, enemy,
                                          {.attack = Attack::sniper_bullet,
                                           .at = {x, y},
                                           .from = fired_from,
                                           .damage = big ? charged : 1,
                                           .mods = mods_of(sniperrifle),
                                           .shot_stun = stun});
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
