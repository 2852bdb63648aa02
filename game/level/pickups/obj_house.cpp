#include "game/depths.h"
#include "game/level/pickups/drops.h"
#include "game/player/obj_player.h"
#include "game/sound.h"
#include "sprites/level.h"

namespace {

constexpr int look_again = 30, patience = 600;  // frames
constexpr int last_look = 6;
constexpr double gems_below = 100;

// Gives gems, once, to a hero who stays in it for a minute.
struct obj_house : Instance {
    obj_house() {
        sprite = &spr_house;
        depth = depths::house;
    }

    void created() override { set_alarm(0, look_again); }

    // Each alarm checks whether the hero is still there.
    void alarm(int look) override {
        const bool inside = touching<obj_player>();
        if (look == last_look) {
            if (inside && state.gemsfromhouse == 0) give_gems();
        } else if (inside) {
            set_alarm(look + 1, patience);
        } else {
            set_alarm(0, look_again);
        }
    }

    void give_gems() {
        state.gemsfromhouse = 1;
        play(*world, snd_weaponlevelup);
        int number = 0;
        for (const double ahead : {350, 352, 355, 345, 360, 340, 335, 365, 370, 330}) {
            auto& gem = create<obj_gem>(x + ahead, y + gems_below);
            gem.fly_off(++number);
            gem.set_speed(8);
        }
    }
};

const Named<obj_house> named;

}  // namespace
