#include "game/level/pickups/treasure.h"

#include "game/depths.h"
#include "game/heading.h"
#include "game/level/effects/effects.h"
#include "game/level/pickups/food.h"
#include "game/level/rooms/sleeping.h"
#include "game/level/scenery/solids.h"
#include "game/state/state.h"
#include "game/weapons/obj_berahitbox.h"
#include "game/weapons/obj_sword.h"
#include "sprites/pickups.h"

namespace {

constexpr int opening = 20;  // frames
constexpr double above = 64, below_a_ceiling = 52;
constexpr int upward = 0;  // in place of the number of a direction

// What a chest throws out, in turn: S a silver coin, G a gem, H a heart.
struct Prize {
    struct Throw {
        int direction;
        double speed;
    };
    std::vector<Throw> throws;
    const char *things, *in_new_game_plus;
};
const Prize prizes[] = {
    {{{1, 5}, {2, 5}, {3, 5}, {4, 5}, {5, 5}, {6, 5}, {7, 5}, {8, 5}, {9, 5}, {10, 5}, {11, 5}},
     "SSSSSSSGGSS",
     "GSSGSSGGGSS"},
    {{{23, 8}, {2, 5}, {25, 8}}, "SHS", "GHG"},
    {{{1, 8}, {2, 8}, {3, 8}, {4, 8}, {5, 8}, {6, 8}, {7, 8}, {8, 8}, {upward, 5}},
     "SSSSSSSGG",
     "GSGSGSGGG"},
    {{{1, 8}, {2, 8}, {3, 5}, {5, 5}, {6, 5}}, "SGHSS", "SGHGS"},
    {{{1, 8}, {2, 5}, {3, 8}, {4, 5}, {5, 5}, {6, 5}, {7, 5}, {8, 5}}, "SSSSSSSG", "SGSGSGGG"},
    {{{1, 8}, {2, 5}, {3, 8}, {4, 5}, {5, 5}, {6, 5}, {7, 5}, {8, 5}}, "SHSSSSSS", "GHGSSGGS"},
    {{{1, 8}, {2, 8}, {3, 5}, {7, 5}, {8, 5}}, "HGHSS", "HGHGG"},
};
constexpr int food_prize = std::size(prizes);
constexpr int food_direction = 8;

struct obj_treasurechestopen : Instance {
    obj_treasurechestopen() {
        sprite = &spr_treasurechestopen;
        depth = depths::loot;
    }

    void created() override { set_alarm(0, opening); }
    void animation_ended() override { animation_speed = 0, frame = sprite->frames - 1; }

    void alarm(int) override {
        const Point mouth{x, y - (touching<Solid>(0, -above) ? below_a_ceiling : above)};
        const int prize = world->random.integer(0, food_prize);
        if (prize == food_prize)
            (world->random.one_in(2)
                 ? static_cast<Drop&>(create<obj_orangeslices>(mouth.x, mouth.y))
                 : create<obj_glassofmilk>(mouth.x, mouth.y))
                .fly_off(food_direction);
        else
            pay_out(prizes[prize], mouth);
        create<obj_smallpuff>(x, y);
        remove();
    }

    void pay_out(const Prize& prize, Point mouth) const {
        const char* thing = state.newgameplus == 1 ? prize.in_new_game_plus : prize.things;
        for (const Prize::Throw& it : prize.throws) {
            Drop& thrown = make(*thing++, mouth);
            if (it.direction == upward)
                thrown.launch(straight_up, it.speed);
            else
                thrown.fly_off(it.direction), thrown.set_speed(it.speed);
        }
    }

    Drop& make(char thing, Point at) const {
        switch (thing) {
        case 'S': return create<obj_silvercoin>(at.x, at.y);
        case 'G': return create<obj_gem>(at.x, at.y);
        default: return create<obj_health>(at.x, at.y);
        }
    }
};

// Opens at the touch of a sword or a claw.
struct obj_treasurechest : Instance {
    obj_treasurechest() {
        sprite = &spr_treasurechest;
        depth = depths::loot;
        placed_by_feet = true;
        sleeps_beyond = sleeping_distance::fixtures;
    }

    template <class Attack> void open(Attack&) {
        create<obj_treasurechestopen>(x, y);
        remove();
    }
};

const Named<obj_treasurechest> named;
const OnCollision<&obj_treasurechest::open<obj_sword>> opens;
const OnCollision<&obj_treasurechest::open<obj_berahitbox>> opens_for_the_bear;

}  // namespace

void spawn_chest(World& world, Point feet) {
    world.create<obj_treasurechest>(feet.x, feet.y - spr_treasurechest.box.bottom);
}
