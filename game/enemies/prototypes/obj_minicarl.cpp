// The prototype of Zave, the blob, and the trigger that makes it appear.
#include "game/enemies/creatures/small_blob.h"
#include "game/level/pickups/drops.h"
#include "game/level/pickups/treasure.h"
#include "game/level/rooms/rooms.h"
#include "game/sound.h"
#include "sprites/bosses.h"

namespace {

constexpr double usual_hp = 125, hp_beside_zave = 60, hp_beside_zave_plus = 250;
constexpr double mouth_below = 10;
constexpr int blobs = 6;
constexpr double second_orb_aside = 7;
constexpr double ambush_range = 160, ambush_height = 32, appears_above = 20;

const EnemyTraits minicarl{
    .foe = Foe::mini_blob,
    .name = "Zave Prototype",
    .met = &GameState::minislimetouched,
    .sprite = spr_blobboss,
    .keeps_pose = true,
    .rank = Rank::prototype,
    .poison = 0,
    .shock = 0,
    .frost = 0,
    .explode = 0,
    .heart_odds = 1,
    .puff_below = 32,
};

// It drops a chest, and doesn't count as a kill.
struct obj_minicarl : SmallBlob {
    obj_minicarl() : SmallBlob(minicarl, blobs, mouth_below) {}

    void created() override {
        SmallBlob::created();
        const RoomNumber room = here(*world);
        hp = room == rm_boss2       ? hp_beside_zave
             : room == rm_boss2plus ? hp_beside_zave_plus
                                    : usual_hp;
    }

    int cooldown() const override { return one_of({120, 150, 180, 210, 240}); }

    void drop_loot() override {
        play(*world, snd_explode);
        scatter_loot();
        create<obj_XPorb>(x + second_orb_aside, y - loot_height).fly_off(2);
        spawn_chest(*world, {x, box().bottom});
    }

    void removed() override { go_up_in_smoke(); }
};

// An invisible trigger that waits for the hero to pass at its height.
struct obj_triggerslime : Instance {
    void step() override {
        const auto* hero = first<obj_player>();
        if (!hero || gap<obj_player>() > ambush_range || std::abs(hero->y - y) > ambush_height)
            return;
        create<obj_minicarl>(x, y - appears_above);
        remove();
    }
};

const Named<obj_minicarl, obj_triggerslime> named;

}  // namespace
