#pragma once
#include "tests/fight.h"

// With the hearts and the pistol of somebody who has got this far.
struct BossFight : Arena {
    BossFight(RoomNumber room, int level, int pistol_level, int view = 0) : Arena(room, view) {
        state.level = level;
        state.xptolevelup = state.pistolxptolevelup = 1e6;  // neither grows meanwhile
        state.pistollevel = pistol_level;
        set_damage(pistol);
        state.tjumpactive = room > rm_boss2;
        run(1);
    }
    explicit BossFight(RoomNumber room) : BossFight(room, 20, 1) {}

    obj_player& hero() { return *first<obj_player>(); }
    void put_hero(Point at) { hero().x = at.x, hero().y = at.y; }
    // She keeps her hearts meanwhile. Returns how many frames it took.
    int run_until(const std::function<bool()>& done) {
        int frames = 0;
        for (; !done() && frames < 2000; ++frames) {
            state.health = state.maxhp;
            run_frame();
        }
        EXPECT_TRUE(done());
        return frames;
    }
    std::vector<Enemy*> all(Foe foe) {
        std::vector<Enemy*> found;
        hero().each<Enemy>([&](Enemy& it) {
            if (it.is(foe)) found.push_back(&it);
        });
        return found;
    }
    void kill(Foe foe) {
        for (Enemy* it : all(foe)) it->hp = 0;
        run_until([&] { return all(foe).empty(); });
    }
};
