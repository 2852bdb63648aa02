#include "game/enemies/bosses/obj_boss7claw.h"

#include "game/depths.h"
#include "game/heading.h"
#include "game/level/effects/effects.h"
#include "game/level/scenery/solids.h"
#include "game/player/moves.h"
#include "game/sound.h"
#include "sprites/bosses.h"

constexpr double claw_hp = 65;
constexpr double turn = 10;  // degrees a frame
constexpr double reach = 2;
constexpr double carrying_speed = 3, lowering_speed = 1;
constexpr Point over_the_lava{1024, 480};
constexpr Box near_enough{1020, 470, 1030, 490};

const EnemyTraits claw{.foe = Foe::claw, .sprite = spr_boss7claw};
static const Named<obj_boss7claw> named;

obj_boss7claw::obj_boss7claw() : Enemy(claw) {
    placed_by_feet = false;
    sleeps_beyond = 0;
}

void obj_boss7claw::created() {
    hp = claw_hp;
    launch(angle, one_of({4, 5, 6}));
}

void obj_boss7claw::step() {
    die_without_hp();
    auto* hero = first<obj_player>();
    if (!hero || hero->is_out_of_play()) return stop();
    if (!has_hero) hunt(*hero);
    if (gap<obj_player>() <= reach) {
        if (!has_hero) play(*world, snd_impactsound2);
        hero->throw_sparks();
        has_hero = true;
    }
    if (has_hero) carry(*hero);
    if (has_hero && y > world->room.size.y) remove();
}

void obj_boss7claw::hunt(const obj_player& hero) {
    angle = turned_towards(angle, direction_from({x, y}, {hero.x, hero.y}), turn);
    set_direction(angle);
}

void obj_boss7claw::carry(obj_player& hero) {
    angle = turned_towards(angle, straight_down, turn);
    depth = depths::hero - 1;
    hero.x = x;
    hero.y = y;
    hero.vsp = 0;
    lowering = lowering || near_enough.contains({x, y});
    if (lowering)
        launch(straight_down, lowering_speed);
    else
        launch(direction_from({x, y}, over_the_lava), carrying_speed);
}

HitResult obj_boss7claw::apply_hit(const Hit& hit) {
    if (hit.damage > 0) lose_hp(hit.damage, hit.at);
    return HitResult::hurt;
}

// The claw ignores walls, but the hero would be stuck in one for good.
static void push_out_of_walls(obj_player& hero) {
    hero.x = std::round(hero.x / hero_grid) * hero_grid;
    hero.y = std::floor(hero.y);
    for (double far = 0;; far += hero_grid)
        for (const Point way : {Point{0, -far}, {-far, 0}, {far, 0}, {0, far}})
            if (!hero.touching<HeroBlocker>(way.x, way.y)) {
                hero.x += way.x;
                hero.y += way.y;
                return;
            }
}

void obj_boss7claw::removed() {
    create<obj_smallpuff>(x, y);
    if (auto* hero = first<obj_player>(); hero && has_hero) push_out_of_walls(*hero);
}
