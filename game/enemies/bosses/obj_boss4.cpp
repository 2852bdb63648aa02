// The eagle and his nest.
#include "game/depths.h"
#include "game/enemies/bosses/boss.h"
#include "game/enemies/bosses/shots/obj_fireprojectile.h"
#include "game/level/pickups/food.h"
#include "game/level/scenery/solids.h"
#include "game/sound.h"
#include "sprites/bosses.h"

namespace {

constexpr Point perch{480, 416}, far_right{992, 320}, far_left{-96, 320};
constexpr double takeoff_speed = 6, sweeping_speed = 10, landing_speed = 4, climbing_speed = 10,
                 diving_speed = 12, returning_speed = 3;
constexpr int throws_for = 120, rests_for = 30;  // frames
constexpr int fire_beat = 7;                     // frames
constexpr int max_fires = 50;                    // beyond these he throws no more
constexpr double dives_below_hp = 400;
constexpr double climbs_above = 600, hovers_above = 500, hovers_within = 50;  // px from the hero
constexpr double dive_ends_below = 320;  // higher up nothing stops it
constexpr double fall_gravity = 0.6, knock_down = 10, quake = 15;
constexpr Box in_sight{156, 310, 516, 440};  // of the arena, for his origin

const BossTraits eagle{
    .body = {.foe = Foe::eagle, .name = "Cinderwing", .sprite = spr_eagleidle, .rank = Rank::boss},
    .arena = rm_boss4,
    .hp = 800,
    .plus_hp = 1600,
    .health_bar = {10, -80, 30, -70},
    .death_music = &mus_eagledead,
    .achievement = "whdefeatboss4",
    .achieved = &GameState::achievedboss4,
    .dead = &GameState::boss4dead,
    .dead_plus = &GameState::boss4deadplus,
    .keepsake = 3,
    .barriers =
        {{544, 192}, {544, 224}, {544, 256}, {544, 288}, {544, 320}, {544, 352}, {544, 384}},
    .platforms = {{288, 160}, {320, 160}, {352, 160}},
    .back =
        {.door = {256, 128}, .to = rm_level57, .land = {128, 832}, .lastroom = 67, .nextroom = 66},
    .onward =
        {.door = {736, 384}, .to = rm_level58, .land = {128, 384}, .lastroom = 67, .nextroom = 68},
};

// He throws fire from his perch, then sweeps over the arena and back, dropping more. Once he is
// badly hurt he climbs out of sight instead, and dives at the hero.
struct obj_boss4 : Boss {
    enum Alarm : int {
        intro = 1,
        rest,
        take_off,
        attack,
        turn,
        home,
        landed,
        throw_fire,
        rise,
        name
    };
    enum class Phase {
        sitting,
        throwing,
        taking_off,
        sweeping_left,
        sweeping_right,
        climbing,
        diving,
        returning,
        landing,
        gliding  // for a frame, between two of the others
    };
    Phase phase = Phase::sitting;
    int fire_timer = 0;

    obj_boss4() : Boss(eagle) {}

    void created() override {
        Boss::created();
        y += 12;
        turn_sprite(left);
        if (!in_ending()) set_alarm(intro, 15);
    }

    void step() override {
        // Not common_step(), which would keep him inside the room.
        if (in_ending() || is_being_introduced()) return;
        die_without_hp();
        fire_timer = (fire_timer + 1) % fire_beat;
        gravity = fall_gravity;
        if (touching<Solid>(0, 1)) gravity = vspeed = 0;  // a ledge in his way doesn't lift him
        switch (phase) {
        case Phase::sitting: stop(); break;
        case Phase::throwing: throw_from_perch(); break;
        case Phase::taking_off:
            fly(right, far_right, takeoff_speed);
            if (y < far_right.y - 2) stop();
            break;
        case Phase::sweeping_left: sweep(left, far_left); break;
        case Phase::sweeping_right: sweep(right, far_right); break;
        case Phase::climbing: climb_above_hero(); break;
        case Phase::diving: dive(); break;
        case Phase::returning:
            fly(right, perch, returning_speed);
            if (x > perch.x - 2) phase = Phase::landing;
            break;
        case Phase::landing:
            fly(left, perch, landing_speed);
            if (x <= perch.x + 5) glide_until(landed);
            break;
        case Phase::gliding: break;
        }
    }

    void fly(int side, Point to, double speed) {
        show(spr_eaglefly);
        turn_sprite(side);
        angle = 0;
        fly_towards(to, speed);
    }

    void glide_until(Alarm next) {
        phase = Phase::gliding;
        set_alarm(next, 1);
    }

    void throw_from_perch() {
        turn_to_hero();
        if (fire_timer % 2 == 1 && count<obj_fireprojectile>() <= max_fires)
            create<obj_fireprojectile>(x - 20, y).throw_from_perch();
    }

    void sweep(int side, Point to) {
        fly(side, to, sweeping_speed);
        if (fire_timer == 1) create<obj_fireprojectile>(x, y + 80).drop();
    }

    void climb_above_hero() {
        const auto* hero = first<obj_player>();
        if (!hero) return;
        fly(left, {hero->x, hero->y - climbs_above}, climbing_speed);
        if (y <= hero->y - hovers_above && std::abs(x - hero->x) < hovers_within) stop();
    }

    void dive() {
        show(spr_eagledive);
        angle = 90;
        hspeed = 0;
        vspeed = diving_speed;
        if (y < dive_ends_below) return;
        if (touching<obj_wall>(0, diving_speed) || y > world->room.size.y) {
            shake_ground(quake);
            vspeed = 0;
            glide_until(rise);
        }
        if (auto* hero = touching<obj_player>()) {
            hero->vsp = knock_down;
            phase = Phase::returning;
        }
    }

    void begin(Phase next, Alarm until, int frames) {
        phase = next;
        if (next == Phase::sitting) show(spr_eagleidle), turn_sprite(left);
        if (next == Phase::throwing) show(spr_eaglethrow);
        set_alarm(until, frames);
    }

    void alarm(int which) override {
        switch (which) {
        case intro: begin(Phase::throwing, name, 20); break;
        case name:
            introduce();
            play_unless_playing(*world, snd_eagle);
            break;
        case throw_fire: begin(Phase::throwing, rest, throws_for); break;
        case rest: begin(Phase::sitting, take_off, rests_for); break;
        case take_off:
            begin(hp <= dives_below_hp ? Phase::climbing : Phase::taking_off, attack, 150);
            if (phase == Phase::climbing) play_unless_playing(*world, snd_eagle);
            break;
        case attack:
            if (phase != Phase::climbing) return begin(Phase::sweeping_left, turn, 120);
            warn_hero();
            phase = Phase::diving;
            break;
        case turn: begin(Phase::sweeping_right, home, 90); break;
        case home: phase = Phase::landing; break;
        case rise: phase = Phase::returning; break;
        case landed: begin(Phase::sitting, throw_fire, rests_for); break;
        default: Boss::alarm(which);
        }
    }

    void intro_ended() override { set_alarm(rest, throws_for); }

    // Between two sweeps the view waits where he will come in.
    std::optional<Box> camera_target() const override {
        if (y < in_sight.top) return std::nullopt;
        return box(std::clamp(x, in_sight.left, in_sight.right) - x, 0);
    }

    // A hero who faces right is always thrown left, away from the perch.
    obj_player::Blow touch(const obj_player& hero) const override {
        obj_player::Blow blow = Boss::touch(hero);
        if (hero.facing == right) blow.from = hero.x + 1;
        return blow;
    }

    void drop_food() override { serve<obj_glassofmilk>(); }
};

// The eagle's nest, which anyone can stand on.
struct obj_eyrie : Solid {
    obj_eyrie() {
        sprite = &spr_eyrie;
        depth = depths::ground;
        type = one_way;
    }
};

const Named<obj_boss4, obj_eyrie> named;

}  // namespace
