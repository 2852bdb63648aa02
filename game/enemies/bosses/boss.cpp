#include "game/enemies/bosses/boss.h"

#include "fonts.h"
#include "game/colours.h"
#include "game/depths.h"
#include "game/heading.h"
#include "game/level/effects/effects.h"
#include "game/level/pickups/drops.h"
#include "game/level/rooms/obj_viewhold.h"
#include "game/level/scenery/solids.h"
#include "game/player/achievements.h"
#include "game/sound.h"
#include "sprites/bosses.h"
#include "sprites/effects.h"
#include "sprites/hud.h"
#include "sprites/menus.h"

constexpr int first_win_gems = 10;
constexpr int coins_in_a_row = 5, orb_directions = 5;  // of its loot
constexpr double heart_beside = 7;
constexpr double below_hearts = 26;          // px from the view's top edge
constexpr double gleam = 0.35, shade = 0.3;  // alphas that make the health bar look round

namespace {
struct obj_bosspuffwithgems : Effect {
    obj_bosspuffwithgems() : Effect(spr_bosspuffwithgems) { depth = depths::smoke; }

    void created() override {
        for (int i = 1; i <= first_win_gems; ++i) create<obj_gem>(x, y - loot_height).fly_off(i);
    }
};

// A beaten boss: his last picture sinks away behind two more bursts.
struct obj_fallenboss : Instance {
    int age = 0;

    obj_fallenboss() {
        depth = depths::character;
        animation_speed = 0;
    }

    void step() override {
        constexpr int lifetime = 32, first_burst = 8, second_burst = 16;
        ++age;
        vspeed += 0.06;
        angle -= 0.6 * xscale;
        alpha = 1 - age / double(lifetime);
        if (age == first_burst) create<obj_minibosspuff>(x - 34, y - 22);
        if (age == second_burst) create<obj_minibosspuff>(x + 30, y + 12);
        if (age == lifetime) remove();
    }
};

// The boss's trademark flies off and comes to rest.
struct obj_keepsake : Instance {
    double spin = 9;
    double turned = 0;  // only its picture turns: the corners of its box would catch in the floor

    obj_keepsake() {
        sprite = &spr_keepsakes;
        depth = depths::effect;
        animation_speed = 0;
        vspeed = -9;
        gravity = 0.4;
    }

    void created() override { set_alarm(0, 200); }
    void alarm(int) override { remove(); }

    void step() override {
        alpha = std::min(1.0, alarm_left(0) / 30.0);
        turned = spin != 0 ? turned + spin : std::remainder(turned, 360) * 0.8;
        if (touching<Solid>()) return;  // it flies up through ceilings, and lands below them
        if (touching<Solid>(hspeed, 0)) hspeed = 0;
        if (vspeed <= 0 || !touching<Solid>(0, vspeed + gravity)) return;
        vspeed *= -0.4;
        hspeed *= 0.5;
        spin *= 0.4;
        if (vspeed < -1) return;
        while (!touching<Solid>(0, 1)) ++y;
        vspeed = hspeed = gravity = spin = 0;
    }

    Look look() const override {
        Look shown = Instance::look();
        shown.angle = turned;
        return shown;
    }
};
}  // namespace

void sink_away(const Instance& who) {
    auto& fallen = who.create<obj_fallenboss>(who.x, who.y);
    fallen.sprite = who.sprite;
    fallen.frame = who.frame;
    fallen.xscale = who.xscale;
    fallen.yscale = who.yscale;
}

Boss::Boss(const BossTraits& fight) : Enemy(fight.body), fight(fight) { sleeps_beyond = 0; }

void Boss::created() {
    hp = max_hp = in_plus_arena() ? fight.plus_hp : fight.hp;
    pose_for_ending();
}

obj_player::Blow Boss::touch(const obj_player& hero) const {
    obj_player::Blow blow = Enemy::touch(hero);
    // Players often run or leap in, and may be inside it before they can see it.
    blow.hearts = in_ending() || is_being_introduced() ? 0 : fight.contact_damage;
    return blow;
}

HitResult Boss::apply_hit(const Hit& hit) {
    if (hit.flashes) flashing = true;
    if (hit.damage > 0) lose_hp(hit.damage, hit.at);
    return HitResult::hurt;
}

bool Boss::is_being_introduced() const { return first<obj_bossnameplate>(); }

bool Boss::common_step() {
    if (in_ending() || is_being_introduced()) return false;
    die_without_hp();
    stay_in_room();
    return true;
}

void Boss::introduce() {
    if (introduced_ || in_ending()) return;
    introduced_ = true;
    create<obj_bossnameplate>(x, y).name = traits.name;
}

void Boss::fly_towards(Point goal, double speed) { launch(direction_from({x, y}, goal), speed); }

void Boss::warn_hero() {
    if (const auto* hero = first<obj_player>()) create<obj_warning>(hero->x, hero->y - 40);
}

void Boss::shake_ground(double shaking) {
    if (!first<obj_screenshake>()) create<obj_screenshake>(x, y).shaking = shaking;
}

void Boss::alarm(int which) {
    if (which != death) return;
    drop_loot();
    remove();
}

void Boss::drop_loot() {
    // Where each coin starts. One to five rows fall; with four or five, a few start elsewhere.
    constexpr double coins[] = {0,  2,   -2,  4,  -4,  -10, 6,   -6,  8,  -8,  10, 10, -10,
                                12, -12, -11, 14, -14, 16,  -16, -15, 18, -18, 20, -20};
    constexpr double orbs[] = {0, 7, -7, 12, -12, 0, 16, -17, 20, -21};

    play(*world, snd_explode);
    create<obj_health>(x, y - loot_height);
    for (int i = 0; i < std::ssize(orbs); ++i)
        create<obj_XPorb>(x + orbs[i], y - loot_height).Drop::fly_off(i % orb_directions + 1);
    const int rows = world->random.integer(1, std::ssize(coins) / coins_in_a_row);
    for (int i = 0; i < coins_in_a_row * rows; ++i) {
        double start = coins[i];
        if (rows >= 4 && i == 5) start = 11;
        if (rows >= 4 && i == 10) start = -11;
        if (rows == 5 && i == 15) start = 15;
        create<obj_silvercoin>(x + start, y - loot_height).fly_off(i + 1);
    }
    drop_food();
}

void Boss::removed() {
    if (in_ending()) return;
    double& dead = state.*(in_plus_arena() ? fight.dead_plus : fight.dead);
    post_achievement(fight.achievement, state.*fight.achieved);
    for (const double aside : fight.puffs) {
        if (dead == 1)
            create<obj_bosspuff>(x + aside, y);
        else
            create<obj_bosspuffwithgems>(x + aside, y);
    }
    if (fight.keepsake >= 0) {
        sink_away(*this);
        auto& keepsake = create<obj_keepsake>(x, box().top);
        keepsake.frame = fight.keepsake;
        keepsake.hspeed = 1.5 * facing;
    }
    if (fight.death_music) change_music(*world, *fight.death_music);
    clear_arena();
    open_arena();
    dead = 1;
}

void Boss::open_arena() {
    for (const Point place : fight.barriers)
        if (auto* boulder = at<obj_boulder>({place.x + 1, place.y + 1})) boulder->give_way();
    for (const Point place : fight.platforms)
        if (!at<obj_platform>({place.x + 1, place.y + 1})) create<obj_platform>(place.x, place.y);
    // A plank chooses its picture by its neighbours, so they must all be there first.
    each<obj_platform>([](obj_platform& it) { it.room_started(); });
    remove_all<obj_viewhold>();  // it framed the fight, and would hide the way on
    fight.back.open(*world, in_plus_arena());
    fight.onward.open(*world, in_plus_arena());
}

void Boss::draw() const {
    if (!in_ending()) draw_at_depth(depths::character, [this] { draw_health_bar(); });
    Enemy::draw();
}

// At the view's top edge it slides down, but not behind the boss.
Box Boss::place_health_bar() const {
    const Box bar = fight.health_bar.moved(x, y);
    const double room = std::max(0.0, y - traits.sprite.origin.y - bar.bottom);
    return bar.moved(0, std::clamp(world->view().y + below_hearts - bar.top, 0.0, room));
}

Box Boss::health_bar() const {
    const Box bar = place_health_bar();
    return {std::min(bar.left, bar.right), bar.top, std::max(bar.left, bar.right), bar.bottom};
}

// In front of the scenery and behind everybody, including the boss.
void Boss::draw_health_bar() const {
    const Box bar = place_health_bar();
    draw_bar({bar.left, bar.top}, {bar.right, bar.bottom}, hp / max_hp * 100, {black, red, green});
    const Box all = health_bar();
    draw_box({all.left, all.top + 1, all.right, all.top + 4}, white, gleam);
    draw_box({all.left, all.bottom - 2, all.right, all.bottom}, black, shade);
    // A heart at the end it empties towards shows what it measures.
    const double outside = bar.left < bar.right ? -heart_beside : heart_beside;
    draw_sprite(spr_health, 0, {bar.left + outside, (bar.top + bar.bottom) / 2});
}

constexpr int plate_shown_for = 110, plate_fading = 20;  // frames

obj_bossnameplate::obj_bossnameplate() { depth = depths::hud; }

void obj_bossnameplate::created() { set_alarm(0, plate_shown_for); }

void obj_bossnameplate::alarm(int) {
    remove();
    each<Boss>([](Boss& it) { it.intro_ended(); });
}

// Two lines slide in from the sides and stop at either end of the name.
void obj_bossnameplate::draw() const {
    const int left = alarm_left(0), age = plate_shown_for - left;
    const double alpha = std::min({1.0, age / 10.0, left / double(plate_fading)});
    const double away = 200 * std::pow(1 - std::min(1.0, age / 15.0), 2);
    const View& view = world->view();
    const double width = font1.width(name);
    const Point middle{view.centre().x, view.y + view.size.y * 0.3};
    draw_text(font1, name, {middle.x - width / 2, middle.y - font1.height / 2}, {.alpha = alpha});
    const double reach = width / 2 + 12 + spr_encounterline.size.x / 2 + away;
    draw_sprite(spr_encounterline, 0, {middle.x - reach, middle.y}, {.alpha = alpha});
    draw_sprite(spr_encounterline, 0, {middle.x + reach, middle.y}, {.xscale = -1, .alpha = alpha});
}
