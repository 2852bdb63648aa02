#include "game/enemies/shots/obj_enemybullet.h"
#include "tests/scene.h"
#include "tools/player/fighting/dangers.h"

namespace {

// Frames from a shot's first appearance until she takes it into account.
int noticed_after(Person* person) {
    Scene game;
    game.lay_floor();
    const obj_player& hero = game.hero(200);
    game.view().follows = hero.id;
    game.run(60);
    Dangers dangers;
    game.create<obj_enemybullet>(hero.x + 150, hero.y);
    return game.until(60, [&] {
        dangers.watch(hero, person);
        return !dangers.all().empty();
    });
}

TEST(Person, ReactsLateAndImprovesWithPractice) {
    Person weak(profiles[1], 1);
    const int tireless = noticed_after(nullptr), at_first = noticed_after(&weak);
    constexpr int many = 12;  // rooms, and shots
    for (int i = 0; i < many; ++i) {
        weak.come_in(0, false);
        noticed_after(&weak);
    }
    const int later = noticed_after(&weak);
    EXPECT_LT(tireless, later);
    EXPECT_LT(later, at_first);
}

}  // namespace
