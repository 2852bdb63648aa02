// The hovership, with Veziviv on its deck.
#include "game/enemies/bosses/boss.h"
#include "game/enemies/bosses/obj_boss7claw.h"
#include "game/enemies/shots/beams.h"
#include "game/level/effects/effects.h"
#include "game/level/scenery/solids.h"
#include "game/sound.h"
#include "sprites/bosses.h"
#include "sprites/villains.h"

namespace {

// Its patrol.
constexpr double turns_left_at = 896, turns_before_boulder = 150;
constexpr double cruises_above = 390, rising_speed = 2;
constexpr double min_speed = 4;  // plus 1 below each of these hit points
using Steps = std::array<double, 4>;
constexpr Steps faster_below{400, 300, 200, 100}, faster_below_in_plus{1000, 800, 600, 400};

// Where it waits while its claw is out.
constexpr Point berth{352, 448};
constexpr Box near_berth{346, 442, 356, 454};
constexpr double parking_speed = 3;

constexpr double fall_gravity = 0.3, sinks_to = 64;  // above floor or lava
constexpr double claw_ahead = 150, beam_below = 15;

// The pilot.
constexpr Point seat{40, -30};
constexpr double lifts_off = 0.1, max_lift = 180;    // while the ship sinks
constexpr double flees_at = 40, fleeing_speed = 10;  // hit points, and px a frame

// Frames.
constexpr int first_claw = 20, claw_every = 1200, first_claw_check = 160, claw_check_every = 30;
constexpr int name_after = 30, sets_off_after = 150, first_beam = 180, beam_every = 200;
constexpr int stun_length = 90, invincible_for = 120;

const BossTraits hovership{
    .body = {.foe = Foe::hovership,
             .name = "The Hovership",
             .sprite = spr_hovership,
             .rank = Rank::boss},
    .arena = rm_boss7,
    .hp = 500,
    .plus_hp = 1200,
    .health_bar = {0, -70, -20, -60},
    .contact_damage = 0,
    .death_music = &mus_shellydead,
    .achievement = "whdefeatboss7",
    .achieved = &GameState::achievedboss7,
    .dead = &GameState::boss7dead,
    .dead_plus = &GameState::boss7deadplus,
    .puffs = {32, -32},
    .keepsake = 6,
    .platforms = {{1088, 480}, {1088, 384}, {1088, 288}, {96, 480}, {96, 384}, {96, 288}},
    .back = {.door = {64, 224},
             .to = rm_level98,
             .land = {1888, 1152},
             .lastroom = 116,
             .nextroom = 115},
    .onward = {.door = {1216, 224},
               .to = rm_level99,
               .land = {128, 160},
               .lastroom = 116,
               .nextroom = 117},
};

// A plank that moves. It is drawn as part of the ship.
struct DeckPlank : obj_platform {
    DeckPlank() { scenery = false; }
    void room_started() override {}
};

// It patrols with a beam hanging under it, and now and then parks and sends out its claw. Shots go
// through it; a blade makes it sink for a while.
struct obj_boss7 : Boss {
    enum Alarm : int { claw = 1, set_off, stun_end, claw_check, beam, name = 8, invincible_end };
    bool has_set_off = false;
    bool invincible = false;
    bool parking = false, parked = false;
    Point pilot;
    std::array<Ref<DeckPlank>, 4> deck;

    obj_boss7() : Boss(hovership) { placed_by_feet = false; }

    void created() override {
        Boss::created();
        facing = in_ending() ? right : left;
        turn_sprite(facing);
        pilot = seat_in_room();
        for (Ref<DeckPlank>& it : deck) it = create<DeckPlank>(x, y);
        move_deck();
        if (in_ending()) return;
        play(*world, snd_colossus);
        set_alarm(claw, first_claw);
        set_alarm(name, name_after);
        set_alarm(set_off, sets_off_after);
        set_alarm(beam, first_beam);
    }

    // It does not wait while its name is shown.
    void step() override {
        if (in_ending()) return;
        die_without_hp();
        if (hp <= flees_at) pilot.x += fleeing_speed;
        stay_in_room();
        if (has_set_off) patrol();
        if (x >= turns_left_at) facing = left;
        if (touching<obj_boulder>(-turns_before_boulder, 0)) facing = right;
        if (stunned)
            sink();
        else if (has_set_off)
            vspeed = y >= cruises_above ? -rising_speed : 0;
        if (parking && has_set_off) park();
        if (parked && has_set_off) stop();
    }

    // Within one hit point below a step it keeps its speed.
    void patrol() {
        double speed = min_speed;
        for (const double below : in_plus_arena() ? faster_below_in_plus : faster_below) {
            if (hp < below && hp > below - 1 && hspeed != 0) return walk(std::abs(hspeed));
            if (hp < below) ++speed;
        }
        walk(speed);
    }

    void sink() {
        if (pilot.y > y - max_lift) pilot.y -= lifts_off;
        hspeed = 0;
        sprite = &spr_hovershipdamage;
        gravity = fall_gravity;
        if (touching<AnyOf<obj_wall, obj_watersurface>>(0, sinks_to + vspeed)) gravity = vspeed = 0;
    }

    void park() {
        fly_towards(berth, parking_speed);
        if (!near_berth.contains({x, y})) return;
        parking = false;
        parked = true;
    }

    void send_claw() {
        sprite = &spr_hovershipfire;
        parking = true;
        hspeed = 0;
        set_alarm(claw_check, first_claw_check);
        create<obj_boss7claw>(x + claw_ahead * facing, y).angle = xscale < 0 ? 180 : 0;
    }

    void alarm(int which) override {
        switch (which) {
        case claw:
            if (!first<obj_boss7claw>()) send_claw();
            set_alarm(claw, claw_every);
            break;
        case claw_check:
            if (first<obj_boss7claw>()) return set_alarm(claw_check, claw_check_every);
            parking = parked = false;
            sprite = &spr_hovership;
            break;
        case beam:
            if (!first<AnyOf<obj_boss7claw, obj_boss7missile>>())
                create<obj_boss7missile>(x, y + beam_below).owner = *this;
            set_alarm(beam, beam_every);
            break;
        case stun_end:
            stunned = false;
            gravity = 0;
            create<obj_bigpuff>(seat_in_room().x, seat_in_room().y);
            sprite = &spr_hovership;
            invincible = true;
            set_alarm(invincible_end, invincible_for);
            break;
        case invincible_end: invincible = false; break;
        case set_off: has_set_off = true; break;
        case name: introduce(); break;
        default: Boss::alarm(which);
        }
    }

    std::optional<HitResult> guard(const Hit&) const override {
        return invincible ? std::optional(HitResult::missed) : std::nullopt;
    }

    HitResult apply_hit(const Hit& hit) override {
        if (hit.attack == Attack::sword) create<obj_bigpuff>(x, y);
        if (!stunned && (hit.attack == Attack::sword || hit.attack == Attack::bear_swipe)) {
            stunned = true;
            set_alarm(stun_end, stun_length);
        }
        return Boss::apply_hit(hit);
    }

    // While its claw is out, that is what the player must see.
    std::optional<Box> camera_target() const override {
        const auto* out = first<obj_boss7claw>();
        return out ? out->box() : box();
    }

    Point seat_in_room() const { return {x + seat.x * xscale, y + seat.y}; }

    // Pilot and deck follow here, once the ship has moved.
    void before_draw() override {
        Boss::before_draw();
        move_deck();
        if (hp > flees_at) pilot.x = seat_in_room().x;
        if (!stunned) pilot.y = seat_in_room().y;
    }

    void draw() const override {
        Boss::draw();
        if (in_ending()) return;
        draw_sprite(sprite == &spr_hovership       ? spr_vezivivhovership
                    : sprite == &spr_hovershipfire ? spr_vezivivattack
                                                   : spr_vezivivhovershipfly,
                    frame, pilot, {.xscale = xscale});
    }

    // It slides away under her, but lifts her as it rises, or she would fall through.
    void move_deck() {
        auto* hero = first<obj_player>();
        if (hero && hero->grounded && y < deck[0]->y && hero->touching<DeckPlank>(0, 1) &&
            equal(hero->box().bottom, deck[0]->y))
            hero->y -= deck[0]->y - y;
        double next = x + (xscale < 0 ? -64 : -32);
        for (const Ref<DeckPlank>& it : deck) {
            it->x = next;
            it->y = y;
            next = it->box().right;
        }
    }

    void clear_arena() override { remove_all<AnyOf<obj_boss7claw, DeckPlank>>(); }
};

const Named<obj_boss7> named;

}  // namespace
