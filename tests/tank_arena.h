#pragma once
#include "tests/archer.h"
#include "tests/fight.h"

// A new game of the expansion in which she has found the bow and nothing else.
struct TankArena : Arena {
    explicit TankArena(RoomNumber room, int view = 0) : Arena(room, view) {
        state.newgameplus = state.bowunlocked = 1;
        equip_weapon(bow);
    }

    // False if she is beaten or stopped on the way, or leaves the room.
    bool play(
        const std::vector<Waypoint>& waypoints, const std::function<void()>& after_frame = [] {}) {
        Archer archer{waypoints};
        const int from = room.number;
        for (int frame = 0; frame < 3600 && !archer.done(); ++frame) {
            const auto* hero = first<obj_player>();
            if (!hero || !hero->has_controls() || state.health <= 1 || room.number != from) break;
            archer(*hero).press(input);
            run_frame();
            after_frame();
        }
        Buttons{}.press(input);
        return archer.done();
    }

    // Turrets fire at random, so she may need another try.
    bool win(const std::vector<Waypoint>& waypoints) {
        for (int tries = 0; tries < 5; ++tries) {
            if (play(waypoints)) return true;
            lose();
        }
        return false;
    }

    void lose() {
        state.health = 1;
        run(300);
    }
};
