// The fight in the power house, halfway through the expansion.
#include "game/enemies/tanks/tank_fight.h"
#include "game/level/doors/arena_exit.h"
#include "game/level/scenery/liquids.h"
#include "game/state/state.h"
#include "sounds.h"

const ArenaExit power_house_onward{.door = {1184, 896},
                                   .to = rm_expansion16,
                                   .land = {128, 256},
                                   .lastroom = 214,
                                   .nextroom = 216},
    power_house_back{.door = {96, 896},
                     .to = rm_expansion15,
                     .land = {2240, 128},
                     .lastroom = 216,
                     .nextroom = 214};

namespace {

constexpr int drained_after = 220;  // frames

constexpr TankFight::Wave waves[] = {
    {{{608, 320}, {608, 640}, {608, 960}, {352, 896}, {352, 896}}},
    {{{608, 352}, {608, 672}, {608, 992}, {448, 864}, {896, 864}}},
    {{{480, 320}, {768, 352}, {416, 576}, {800, 576}, {608, 864}}},
    {{{608, 320}, {608, 640}, {608, 960}, {352, 896}, {352, 896}}},
    {{{64, 960}, {1056, 960}, {608, 960}, {608, 704}, {608, 384}}},
    {{{736, 352}, {416, 672}, {800, 992}, {352, 864}, {896, 864}}},
    {{{608, 320}, {608, 640}, {608, 960}, {352, 896}, {352, 896}}},
    {{{512, 224}, {768, 224}, {416, 544}, {864, 544}, {608, 736}}},
};

// Winning opens both doors and drains the lava, and the arena stays that way.
struct obj_expansionbosscontrol : TankFight {
    obj_expansionbosscontrol() : TankFight(waves, mus_direwolfdead) {}

    void created() override {
        if (state.expansionboss1dead != 1) return;
        open_doors();
        remove();
    }

    void win() override {
        open_doors();
        state.expansionboss1dead = 1;
    }

    void after_win(int frames) override {
        if (frames < drained_after) return;
        remove_all<AnyOf<obj_watersurface, obj_waterfill>>();
        remove();
    }

    void open_doors() const {
        power_house_onward.open(*world);
        power_house_back.open(*world);
    }
};

const Named<obj_expansionbosscontrol> named;

}  // namespace
