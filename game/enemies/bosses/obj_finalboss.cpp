#include "game/depths.h"
#include "game/enemies/bosses/boss.h"
#include "game/enemies/bosses/shots/obj_finalbosslaser.h"
#include "game/enemies/bosses/shots/obj_finalbossplatformmissile.h"
#include "game/enemies/bosses/shots/obj_finalbossprojectile.h"
#include "game/heading.h"
#include "game/level/doors/obj_warpanywhere.h"
#include "game/sound.h"
#include "sprites/villains.h"

namespace {

constexpr int named_after = 32, attacks_after = 240, seeker_every = 10;  // frames
constexpr double rising_speed = 5, flying_speed = 8, fleeing_speed = 6;
constexpr double lowest = 384, left_end = 224, right_end = 640;
constexpr double near_left_end = 228, near_right_end = 630;
constexpr Point home{384, 288}, way_out{800, 352};
constexpr Box near_home{380, 284, 390, 294};
constexpr int bolts = 9;
constexpr int max_missiles = 3;  // that may still be flying when he fires more
constexpr double missile_spacing = 64;

enum class Move { hover, seekers, rise, missiles, burst, fly_left, fly_right, fly_back };

// He repeats these moves, whatever she does.
const struct {
    Move move;
    const Sprite& pose;
    int frames;
} timetable[] = {
    {Move::seekers, spr_vezivivattack, 60},     {Move::hover, spr_vezivivhovershipfly, 30},
    {Move::rise, spr_vezivivhovershipfly, 60},  {Move::missiles, spr_vezivivattack, 60},
    {Move::burst, spr_vezivivhovershipfly, 60}, {Move::fly_left, spr_vezivivhovershipfly, 60},
    {Move::burst, spr_vezivivattack, 20},       {Move::fly_right, spr_vezivivhovershipfly, 60},
    {Move::burst, spr_vezivivattack, 20},       {Move::fly_back, spr_vezivivhovershipfly, 90},
};

std::vector<Point> whole_floor() {
    std::vector<Point> planks;
    for (double x = 128; x <= 704; x += cell_size) planks.push_back({x, 512});
    return planks;
}

const BossTraits villain{
    .body = {.foe = Foe::villain,
             .name = "Veziviv",
             .sprite = spr_vezivivhovershipfly,
             .rank = Rank::boss},
    .arena = rm_finalboss,
    .hp = 2500,
    .plus_hp = 4500,
    .health_bar = {-10, -70, 10, -60},
    .contact_damage = 1,
    .achievement = "whdefeatboss8",
    .achieved = &GameState::achievedboss8,
    .dead = &GameState::boss8dead,
    .dead_plus = &GameState::boss8deadplus,
    .puffs = {32, -32, 0},
    .barriers = {{96, 288},
                 {96, 320},
                 {96, 352},
                 {96, 384},
                 {736, 288},
                 {736, 320},
                 {736, 352},
                 {736, 384}},
    .platforms = whole_floor(),
    .back = {.door = {64, 384},
             .to = rm_level110,
             .land = {2432, 256},
             .lastroom = 131,
             .nextroom = 130},
    .onward = {.door = {800, 384},
               .to = rm_finalboss3,
               .land = {128, 224},
               .lastroom = 131,
               .nextroom = 132},
};

// He flees backwards through the door to the roof.
struct obj_vezivivdeath : Instance {
    obj_vezivivdeath() {
        sprite = &spr_vezivivdeath;
        depth = depths::enemy;
        xscale = left;
    }

    void step() override {
        launch(direction_from({x, y}, way_out), fleeing_speed);
        const bool there = std::hypot(way_out.x - x, way_out.y - y) < fleeing_speed;
        if (there || touching<obj_warpanywhere>()) remove();
    }
};

// Veziviv in his flying armchair. He sends seekers, which the sword sends back; blows up the planks
// under her feet; and fires a ring of bolts from the middle, the left and the right.
struct obj_finalboss : Boss {
    enum Alarm : int { next_move = 1, name = 2 };
    std::size_t turn = 0;  // in the timetable
    Move move = Move::hover;
    int seeker_timer = 0;

    obj_finalboss() : Boss(villain) {
        placed_by_feet = false;
        xscale = left;
    }

    void created() override {
        Boss::created();
        if (in_ending()) return;
        set_alarm(name, named_after);
        set_alarm(next_move, attacks_after);
    }

    void alarm(int which) override {
        if (which == name) return introduce();
        if (which != next_move) return Boss::alarm(which);
        const auto& next = timetable[turn++ % std::size(timetable)];
        move = next.move;
        sprite = &next.pose;
        set_alarm(next_move, next.frames);
    }

    void step() override {
        if (!common_step()) return;
        seeker_timer = (seeker_timer + 1) % seeker_every;
        if (first<obj_player>()) turn_sprite(side_of_hero());
        switch (move) {
        case Move::hover: break;
        case Move::seekers:
            if (seeker_timer == 1) create<obj_finalbossprojectile>(x, y);
            break;
        case Move::rise: fly_to({x, lowest}, rising_speed, y <= lowest); break;
        case Move::missiles: fire_missiles(); break;
        case Move::burst: fire_bolts(); break;
        case Move::fly_left: fly_to({left_end, y}, flying_speed, x <= near_left_end); break;
        case Move::fly_right: fly_to({right_end, y}, flying_speed, x >= near_right_end); break;
        case Move::fly_back: fly_to(home, flying_speed, near_home.contains({x, y})); break;
        }
    }

    void hover() {
        stop();
        move = Move::hover;
    }

    void fly_to(Point goal, double speed, bool arrived) {
        if (arrived) return hover();
        fly_towards(goal, speed);
    }

    void fire_missiles() {
        hover();
        if (count<obj_finalbossplatformmissile>() > max_missiles) return;
        for (const double below : {missile_spacing, 0.0, -missile_spacing})
            create<obj_finalbossplatformmissile>(x, y + below);
    }

    void fire_bolts() {
        hover();
        for (int i = 0; i < bolts; ++i) create<obj_finalbosslaser>(x, y).fly(360.0 * i / bolts);
        play_unless_playing(*world, snd_laser);
    }

    // Up to his hair, which also keeps his health bar on the screen.
    std::optional<Box> camera_target() const override {
        Box body = box();
        body.top = y - sprite->origin.y;
        return body;
    }

    void drop_loot() override { play(*world, snd_explode); }

    void clear_arena() override {
        remove_all<obj_finalbosslaser>();
        remove_all<obj_finalbossprojectile>();
        remove_all<obj_finalbossplatformmissile>();
        create<obj_vezivivdeath>(x, y);
    }
};

const Named<obj_finalboss> named;

}  // namespace
