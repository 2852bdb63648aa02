#include "game/enemies/shots/enemy_shot.h"
#include "game/level/effects/markers.h"
#include "game/weapons/obj_sword.h"
#include "sounds.h"
#include "sprites/weapons.h"
#include "tests/scene.h"

namespace {

const ShotTraits pebble{
    .sprite = spr_bullet, .blow = {.hearts = 1}, .hurt_sound = &snd_impactsound2};

struct Pebble : EnemyShot {
    Pebble() : EnemyShot(pebble) {}
    void step() override {
        be_parried();
        hurt_hero();
    }
};

TEST(EnemyShot, HurtsOncePassesWhoDodgesAndFliesBackFromTheSword) {
    enum Defence { none, just_hurt, dodge, sword };
    const struct {
        Defence defence;
        double hearts;
        bool flies_on, says_dodged, says_parry;
    } cases[] = {{none, 1, false, false, false},
                 {just_hurt, 0, true, false, false},
                 {dodge, 0, true, true, false},
                 {sword, 0, true, false, true}};
    for (const auto& it : cases) {
        Scene scene;
        scene.lay_floor();
        auto& hero = scene.hero(300);
        auto& enemy = scene.create<obj_spikes>(600, 300);
        scene.run(3);
        state.dashbought = 1;
        if (it.defence == dodge) hero.roll(right);
        if (it.defence == sword) scene.create<obj_sword>(hero.x, hero.y);
        if (it.defence == just_hurt) hero.take_hit({.from = 0});
        const double before = state.health;

        auto& shot = scene.create<Pebble>(hero.x + 8, hero.y + 16);
        shot.hspeed = -1;
        shot.target = enemy;
        Ref<Pebble> still{shot};
        scene.run(2);
        SCOPED_TRACE(it.defence);
        EXPECT_EQ(before - state.health, it.hearts);
        EXPECT_EQ(static_cast<bool>(still), it.flies_on);
        EXPECT_EQ(scene.count<obj_dodged>() == 1, it.says_dodged);
        EXPECT_EQ(scene.count<obj_parry>() == 1, it.says_parry);
        if (it.says_parry) {
            EXPECT_TRUE(still->tagged);
            EXPECT_NEAR(still->speed(), pebble.parried_speed, dust);
            EXPECT_GT(still->hspeed, 0);
        }
    }
}

}  // namespace
