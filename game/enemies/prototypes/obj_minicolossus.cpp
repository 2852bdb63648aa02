#include "game/enemies/enemy.h"
#include "game/enemies/shared_hit_points.h"
#include "game/enemies/shots/obj_minicolossusmissile.h"
#include "game/level/scenery/solids.h"
#include "game/sound.h"
#include "sprites/bosses.h"

namespace {

constexpr double size = 0.6;
constexpr double walking_speed = 4;
constexpr double wall_reach = 5, ledge_reach = 74;
constexpr double above_floor = 10;  // lower walls don't count
constexpr double swing_range = 80, swing_height = 40;
constexpr int swing_frames = 28, rest_frames = 30, dying_frames = 60;
constexpr double turning_range = 150, turning_height = 60;

const HpByRoom hp_by_room =
    with_overrides(hp_of_knife_bandits, {{"rm_level#", {{1, {100, 100, 100, 100, 100}}, {2, 20}}}});

const EnemyTraits minicolossus{
    .foe = Foe::mini_colossus,
    .name = "Colossus Prototype",
    .met = &GameState::minicolossustouched,
    .floor_cells = 6,
    .sprite = spr_boss4,
    .rank = Rank::prototype,
    .hp = &hp_by_room,
    .newgameplus_bonus = 15,
    .spawned_hp = {25, 30, 35, {100, 98, 96, 94, 92}},
    .poison = 0,
    .shock = 0,
    .frost = 0,
    .explode = 0,
    .heart_odds = 0,
    .puff_below = 32,
};

// Patrols its floor and swings at anyone who comes near, but only for show: touching it is what
// hurts. Beaten, it slides on for a second, firing one missile at the start and another at the end.
struct obj_minicolossus : Enemy {
    enum Alarm : int { swing = 1, swing_end = 2, breakdown = 3, rest_end = first_free_alarm };
    bool is_busy = false;  // from the start of a swing to the end of the rest after it
    bool dying = false;

    obj_minicolossus() : Enemy(minicolossus) { xscale = yscale = size; }

    void step() override {
        swing_at_hero();
        if (out_of_hp() && !dying) set_alarm(breakdown, 1);
        stay_in_room();
        fall_or_stand();
        if (!dying && sprite != &spr_boss4swing) patrol();
        if (dying && touching<Solid>(hspeed, -above_floor)) hspeed = 0;
        stop_if_swordstunned();
        pause_beside_hurt_hero();
        if (touching<Solid>(-ledge_reach * facing, 1))
            turn_to_hero_behind(turning_range, turning_height);
        stop_in_web();
        turn_sprite(facing);
    }

    void patrol() {
        turn_at_walls(wall_reach);
        turn_at_ledges(ledge_reach);
        walk(walking_speed);
    }

    void swing_at_hero() {
        const auto* hero = first<obj_player>();
        if (!hero || is_busy || swordstunned || dying || gap<obj_player>() > swing_range ||
            std::abs(hero->y - y) > swing_height)
            return;
        is_busy = true;
        set_alarm(swing, 1);
    }

    void alarm(int which) override {
        if (dying && which != death) return;
        switch (which) {
        case swing:
            set_alarm(swing_end, swing_frames);
            if (webstunned) break;
            turn_to_hero();
            hspeed = 0;
            play_unless_playing(*world, snd_sword);
            show(spr_boss4swing);
            break;
        case swing_end:
            sprite = &spr_boss4;
            set_alarm(rest_end, rest_frames);
            break;
        case rest_end: is_busy = false; break;
        case breakdown:
            dying = true;
            show(spr_boss4missile);
            create<obj_minicolossusmissile>(x, y);
            set_alarm(death, dying_frames);
            break;
        default: Enemy::alarm(which);
        }
    }

    void drop_loot() override {
        Enemy::drop_loot();
        create<obj_minicolossusmissile>(x, y);
    }
};

const Named<obj_minicolossus> named;

}  // namespace
