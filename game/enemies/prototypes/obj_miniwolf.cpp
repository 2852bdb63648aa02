#include "game/enemies/creatures/wolf.h"
#include "game/level/rooms/rooms.h"
#include "game/sound.h"
#include "sprites/bosses.h"

namespace {

constexpr double size = 0.6;
constexpr int howl_frames = 40;
constexpr double hp_at_first = 100;  // where the hero first meets it

const EnemyTraits miniwolf{
    .foe = Foe::mini_wolf,
    .name = "Direwolf Prototype",
    .met = &GameState::miniwolftouched,
    .sprite = spr_wolfhurtidle,
    .rank = Rank::prototype,
    .killed = &GameState::wolfkilled,
    .hp = &Wolf::hp_by_room,
    .newgameplus_bonus = 12,
    .spawned_hp = {30, 35, 40, 60},
    .poison = 0,
    .shock = 0,
    .frost = 0,
    .explode = 0,
    .puff_below = 32,
};

// It has been wounded before. Out of hit points, it stands and howls before it falls.
struct obj_miniwolf : Wolf {
    enum Alarm : int { howl = 3 };
    bool dying = false;

    obj_miniwolf() : Wolf(miniwolf, spr_wolfhurtbite) { xscale = yscale = size; }

    void room_started() override {
        Enemy::room_started();
        if (here(*world) == rm_level1)
            hp = hp_at_first + (state.newgameplus == 1 ? traits.newgameplus_bonus : 0);
    }

    void step() override {
        howl_without_hp();
        stay_in_room();
        if (dying) {
            fall_or_stand();
            return stop();
        }
        bite_at_hero();
        mask = &traits.sprite;  // its open jaws reach into walls, and it would follow them
        patrol();
        mask = nullptr;
        stop_in_web();
    }

    void howl_without_hp() {
        if (dying || !out_of_hp()) return;
        dying = true;
        set_alarm(howl, 1);
    }

    std::optional<HitResult> guard(const Hit& hit) const override {
        if (dying && hit.attack == Attack::sword) return HitResult::blocked;
        return std::nullopt;
    }

    void alarm(int which) override {
        if (which == howl) {
            sprite = &spr_wolfhurthowl;
            set_alarm(death, howl_frames);
            play_unless_playing(*world, snd_wolfhowl);
        } else if (!dying || which == death) {
            Wolf::alarm(which);
        } else if (which == bite_end && !swordstunned) {
            play(*world, snd_direwolfbite);
        }
    }
};

const Named<obj_miniwolf> named;

}  // namespace
