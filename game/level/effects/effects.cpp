#include "game/level/effects/effects.h"

#include "game/colours.h"
#include "game/depths.h"
#include "game/level/scenery/solids.h"
#include "game/player/obj_player.h"
#include "game/sound.h"
#include "sprites/effects.h"
#include "sprites/hero.h"
#include "sprites/level.h"
#include "sprites/weapons.h"

constexpr int spark_life = 7, shard_life = 30, debris_life = 60;  // frames
constexpr double casing_lift = 5, casing_spin = 60;               // px and degrees a frame
constexpr double shard_speed = 2, debris_speed = 7, debris_fading = 0.09;
constexpr Box shards[] = {  // parts of the ice picture
    {2, 2, 10, 10},
    {4, 4, 12, 12},
    {6, 6, 14, 14},
    {8, 8, 12, 12},
    {10, 10, 16, 16}};

Effect::Effect(const Sprite& shown) {
    sprite = &shown;
    depth = depths::effect;
}

obj_smallpuff::obj_smallpuff() : Effect(spr_smallpuff) { depth = depths::smoke; }
obj_bigpuff::obj_bigpuff() : Effect(spr_bigpuff) { depth = depths::smoke; }
obj_minibosspuff::obj_minibosspuff() : Effect(spr_minibosspuff) { depth = depths::smoke; }
obj_bosspuff::obj_bosspuff() : Effect(spr_bosspuff) { depth = depths::smoke; }
obj_doublejmp::obj_doublejmp() : Effect(spr_doublejmp) {}
obj_splash::obj_splash() : Effect(spr_splash) {}
obj_parryspark::obj_parryspark() : Effect(spr_parryspark) { xscale = yscale = 0.5; }
obj_warning::obj_warning() : Effect(spr_warning) {}

obj_bulletspark::obj_bulletspark() {
    sprite = &spr_bulletspark;
    depth = depths::effect;
}

void obj_bulletspark::created() { set_alarm(0, spark_life); }

obj_shellcasing::obj_shellcasing() {
    sprite = &spr_shellcasing;
    depth = depths::hero + 2;  // or the sniper rifle's would fly across her face
    vspeed = -casing_lift;
    gravity = 1;
}

void obj_shellcasing::created() {
    constexpr double throws[] = {-5.5, -2, -1.5, -1, -0.5, 0, 0.5, 1, 1.5, 2, 2.5, 3};
    constexpr int lives[] = {25, 28, 30, 32, 34, 35};
    hspeed = world->random.one_of(throws);
    set_alarm(0, world->random.one_of(lives));
}

void obj_shellcasing::step() {
    angle += casing_spin;
    bounce<Solid>();
}

// Puts the piece's upper left corner where the instance is, wherever it was in the picture.
static void draw_piece(const Instance& it, const Sprite& of, const Box& piece) {
    it.draw_part(of, 0, piece, {it.x + of.origin.x - piece.left, it.y + of.origin.y - piece.top},
                 it.look());
}

obj_iceshard::obj_iceshard() { depth = depths::effect; }

void obj_iceshard::created() {
    piece_ = world->random.one_of(shards);
    launch(world->random.integer(60, 120), shard_speed);
    gravity = world->random.integer(5, 12) / 10.0;
    set_alarm(0, shard_life);
}

void obj_iceshard::draw() const { draw_piece(*this, spr_modicemedium, piece_); }

obj_decoparts::obj_decoparts() {
    depth = depths::effect;
    gravity = 1;
}

void obj_decoparts::created() {
    launch(world->random.real(0, 180), debris_speed);
    set_alarm(0, debris_life);
}

void obj_decoparts::step() { alpha = std::max(0.0, alpha - debris_fading); }

void obj_decoparts::draw() const {
    if (source && alpha > 0) draw_piece(*this, *source, part);
}

constexpr double fading = 0.08;  // a frame

FadeIn::FadeIn() {
    depth = depths::hud + 1;
    persistent = true;
}

void FadeIn::step() {
    alpha -= fading;
    if (alpha <= 0) remove();
}

void FadeIn::draw() const { draw_box(world->view().box(), black, alpha); }

constexpr int shake_length = 60;  // frames
constexpr int jolt_starts = 2, jolt_ends = 4;
constexpr double jolt = 5;
constexpr int stagger = 15, red_frames = 3;

void obj_screenshake::created() {
    play_unless_playing(*world, snd_screenshake);
    set_alarm(0, shake_length);
    auto* hero = first<obj_player>();
    if (!hero || !hero->grounded || hero->is_knocked_back()) return;
    hero->flashing = red_frames;
    (hero->facing == right ? hero->knocked_left : hero->knocked_right) = true;
    hero->set_alarm(obj_player::knockback_end, stagger);
}

void obj_screenshake::step() {
    if (shaking == 0) return remove();
    ++steps_;
    View& view = world->view();
    if (steps_ == jolt_starts) {
        view.follows = 0;
        view.x += world->random.real(-jolt, jolt);
        view.y += world->random.real(-jolt, jolt);
    }
    if (steps_ == jolt_ends) removed();
}

void obj_screenshake::removed() {
    if (const auto* hero = first<obj_player>()) world->view().follows = hero->id;
}

// One kind of spark for every hit: white-hot for a moment.
static const ParticleType spark{
    .sprite = &spr_spark,
    .life = {1, 12},
    .size_change = -0.05,
    .speed = {8, 12},
    .speed_change = 0.1,
    .gravity = 0.02,
    .points_ahead = true,
    .end_colour = orange,
};

void burst_sparks(World& world, Point at, int count) {
    world.particles.burst(spark, at.x, at.y, count);
}

void raise_dust(World& world, Point feet) {
    constexpr int specks = 4;
    static constexpr auto blown = [](Range direction) {
        return ParticleType{.sprite = &spr_speck,
                            .life = {10, 18},
                            .size = {1, 1.7},
                            .size_change = -0.05,
                            .speed = {1, 3},
                            .speed_change = -0.1,
                            .direction = direction,
                            .colour = 0xD2E6F0,
                            .end_colour = 0xD2E6F0,
                            .alpha = 0.9,
                            .end_alpha = 0};
    };
    static constexpr ParticleType to_the_right = blown({0, 40}), to_the_left = blown({140, 180});
    world.particles.burst(to_the_right, feet.x + 4, feet.y, specks);
    world.particles.burst(to_the_left, feet.x - 4, feet.y, specks);
}
