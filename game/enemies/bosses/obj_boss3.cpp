// Buzz, the great spider, his web, and the threads that he shoots.
#include "game/depths.h"
#include "game/enemies/bosses/boss.h"
#include "game/enemies/creatures/spider.h"
#include "game/enemies/shots/enemy_shot.h"
#include "game/heading.h"
#include "game/level/pickups/food.h"
#include "game/level/scenery/solids.h"
#include "game/player/moves.h"
#include "game/sound.h"
#include "game/weapons/obj_sword.h"
#include "sprites/bosses.h"

namespace {

constexpr double crawling_speed = 4, leaping_speed = 12, climbing_speed = 8;
constexpr double feelers = 150;  // he turns this far before the web ends
constexpr double lurking_gravity = 0.4, leaping_gravity = 0.6;
constexpr double leaps_above = 250;     // px above the hero
constexpr double enraged_below = 1000;  // hit points: he gives her less time before the leap
constexpr Point hub{470, 320};          // of the web
constexpr Point burrow{480, 192};       // in the roof: he comes back through it
constexpr Point far_away{800, -100};    // while his brood fights
constexpr double roof = 256;
constexpr Point brood_places[] = {{288, 288}, {480, 288}, {704, 288}};
constexpr int max_brood = 3, max_threads = 50;  // beyond these no more come

constexpr double thread_speed = 10, thread_scatter = 30;
constexpr int sticks_for = 45;  // frames before a sword can cut it
constexpr double max_catch_y = 512;
constexpr double hangs_above = 10;  // px from the hero's origin down to the thread that holds her

const BossTraits web_spider{
    .body = {.foe = Foe::web_spider, .name = "Buzz", .sprite = spr_boss3climb, .rank = Rank::boss},
    .arena = rm_boss3,
    .hp = 500,
    .plus_hp = 2450,
    .health_bar = {-10, -80, 10, -70},
    .death_music = &mus_buzzdead,
    .achievement = "whdefeatboss3",
    .achieved = &GameState::achievedboss3,
    .dead = &GameState::boss3dead,
    .dead_plus = &GameState::boss3deadplus,
    .keepsake = 2,
    .platforms = {{128, 416}, {128, 320}, {128, 480}, {800, 416}, {800, 320}, {800, 480}},
    .back = {.door = {64, 256},
             .to = rm_level36,
             .land = {1120, 160},
             .lastroom = 43,
             .nextroom = 42,
             .allowtransition = true},
    .onward =
        {.door = {960, 256}, .to = rm_level37, .land = {128, 128}, .lastroom = 43, .nextroom = 44},
};

const EnemyShotTraits thread{.sprite = spr_boss3projectile, .reach = 0};

struct obj_greatweb : Instance {
    obj_greatweb() {
        sprite = &spr_greatweb;
        depth = depths::waterfall;
    }
};

// A thread costs no hearts, but holds the hero until she cuts it.
struct obj_boss3projectile : EnemyShot {
    enum Alarm : int { loosens = first_free_alarm };
    bool holds_hero = false, can_be_cut = false;

    obj_boss3projectile() : EnemyShot(thread) {}

    void created() override {
        const auto* hero = first<obj_player>();
        if (!hero) return remove();
        const double place = hero->x + world->random.real(-thread_scatter, thread_scatter);
        angle = direction_from({x, y}, {place, hero->y});
        launch(angle, thread_speed);
    }

    void step() override {
        if (touching<Solid>()) return remove();
        if (obj_player* hero = hero_in_reach(); hero && !hero->held && !holds_hero) grab(*hero);
        if (can_be_cut && gap<obj_sword>() <= traits.parry_reach) remove();
        end_outside_room();
    }

    void grab(obj_player&);

    void alarm(int) override { can_be_cut = true; }

    void removed() override {
        if (auto* hero = first<obj_player>(); hero && holds_hero) hero->held = false;
    }
};

// He crawls about his web, burrows away and leaves the fight to his brood. Once they are dead he
// drops to the ground, leaps at her, climbs back, shoots his threads and burrows again.
struct obj_boss3 : Boss {
    enum Alarm : int { turn = 2, volley, volley_end, dig, leave, warn, leap, climb, name, grip };
    enum class Phase { nothing, crawling, shooting, lurking, climbing };
    Phase phase = Phase::nothing;
    bool is_away = false;

    obj_boss3() : Boss(web_spider) {}

    void created() override {
        Boss::created();
        animation_speed = 0.5;
        if (in_ending()) {
            y -= 26;
            sprite = &spr_boss3idle;
            return;
        }
        set_alarm(name, 30);
        set_alarm(volley_end, 720);
    }

    void step() override {
        if (!common_step()) return;
        turn_to_hero();
        if (is_away && !first<Spider>()) come_back();
        switch (phase) {
        case Phase::nothing: break;
        case Phase::crawling:
            if (web_ends(-feelers, 0) || web_ends(feelers, 0) || web_ends(0, feelers) || at_roof())
                set_alarm(turn, 1);
            break;
        case Phase::shooting: shoot(); break;
        case Phase::lurking:
            fall_unless_stopped(lurking_gravity);
            // He scuttles on at the pace he had, but not out of sight.
            if (web_ends(std::copysign(feelers, hspeed), 0)) hspeed = 0;
            break;
        case Phase::climbing: climb_to_hub(); break;
        }
    }

    // No sooner: while his name is shown he can't turn, and would run off the web.
    void intro_ended() override { phase = Phase::crawling; }

    bool web_ends(double dx, double dy) const { return !touching<obj_greatweb>(dx, dy); }
    bool at_roof() const { return touching<obj_wall>(0, -1); }

    void turn_on_web() {
        if (web_ends(-feelers, 0)) hspeed = crawling_speed;
        if (web_ends(feelers, 0)) hspeed = -crawling_speed;
        if (web_ends(0, feelers)) vspeed = -one_of({crawling_speed / 2, crawling_speed});
        if (at_roof()) vspeed = one_of({crawling_speed / 2, crawling_speed});
    }

    void shoot() {
        stop();
        const auto* hero = first<obj_player>();
        if (hero && !hero->held && count<obj_boss3projectile>() <= max_threads)
            create<obj_boss3projectile>(x, y);
    }

    void go_away() {
        if (out_of_hp()) return;  // his loot must fall where she can get it
        x = far_away.x;
        y = far_away.y;
        is_away = true;
        if (count<Spider>() > max_brood) return;
        for (const Point place : brood_places) spawn_spider(*world, place);
    }

    void come_back() {
        x = burrow.x;
        y = burrow.y;
        is_away = false;
        sprite = &spr_boss3climb;
        phase = Phase::crawling;
        set_alarm(warn, 60);
    }

    void fall_unless_stopped(double pull) {
        gravity = pull;
        if (touching<Solid>(0, vspeed)) vspeed = gravity = 0;
    }

    // Nothing steers or stops him in the air, and on the web gravity still pulls him for a while.
    void leap_at_hero() {
        phase = Phase::nothing;
        show(spr_boss3attack);
        if (const auto* hero = first<obj_player>())
            fly_towards({hero->x, hero->y - leaps_above}, leaping_speed);
        fall_unless_stopped(leaping_gravity);
        set_alarm(climb, 30);
        set_alarm(grip, 150);
    }

    void climb_to_hub() {
        fly_towards(hub, climbing_speed);
        if (x < hub.x || x > hub.x + 10) return;
        phase = Phase::crawling;
        set_alarm(turn, 1);
        set_alarm(volley, 120);
    }

    void alarm(int which) override {
        switch (which) {
        case name:
            introduce();
            play_unless_playing(*world, snd_buzzcry);
            break;
        case turn:
            if (phase == Phase::crawling) turn_on_web();
            break;
        case volley:
            phase = Phase::shooting;
            animation_speed = 0;
            set_alarm(volley_end, 48);
            break;
        case volley_end:
            if (phase == Phase::shooting) phase = Phase::nothing;
            set_alarm(dig, 30);
            break;
        case dig:
            show(spr_boss3burrow);
            animation_speed = 1;
            set_alarm(leave, 11);
            break;
        case leave: go_away(); break;
        case warn:
            phase = Phase::lurking;
            sprite = &spr_boss3idle;
            play_unless_playing(*world, snd_buzzcry);
            warn_hero();
            set_alarm(leap, hp > enraged_below ? 120 : 100);
            break;
        case leap: leap_at_hero(); break;
        case climb:
            phase = Phase::climbing;
            sprite = &spr_boss3climb;
            break;
        case grip: gravity = 0; break;
        default: Boss::alarm(which);
        }
    }

    // While he is in his burrow, the view shows its mouth.
    std::optional<Box> camera_target() const override {
        if (is_away) return std::nullopt;
        return box(0, std::max(0.0, roof - box().top));
    }

    void drop_food() override { serve<obj_orangeslices>(); }

    void clear_arena() override {
        remove_all<obj_boss3projectile>();
        if (auto* hero = first<obj_player>()) hero->held = false;
    }
};

// She is pulled to the thread, but never into the ground, where she would get stuck.
void obj_boss3projectile::grab(obj_player& hero) {
    const Point pull{std::round(x / hero_grid) * hero_grid - hero.x,
                     std::round(std::min(y, max_catch_y) - hangs_above) - hero.y};
    if (!hero.touching<Solid>(pull.x, 0)) hero.x += pull.x;
    if (!hero.touching<Solid>(0, pull.y)) hero.y += pull.y;
    x = hero.x;
    y = hero.y + hangs_above;
    hspeed = vspeed = hero.vsp = 0;
    holds_hero = hero.held = true;
    hero.flashing = 5;
    play(*world, *traits.hurt_sound);
    hero.throw_sparks();
    set_alarm(loosens, sticks_for);
    if (auto* boss = first<obj_boss3>()) boss->set_alarm(obj_boss3::volley_end, 1);
}

const Named<obj_boss3, obj_greatweb> named;

}  // namespace
