// Zave, the giant blob, and the small ones that he sends.
#include "game/depths.h"
#include "game/enemies/bosses/boss.h"
#include "game/enemies/creatures/small_blob.h"
#include "game/enemies/shots/blob_shots.h"
#include "game/level/effects/effects.h"
#include "game/level/pickups/food.h"
#include "game/level/scenery/solids.h"
#include "game/sound.h"
#include "game/story/obj_zudav.h"
#include "game/story/rescued.h"
#include "sprites/bosses.h"

#include <utility>

namespace {

constexpr double fall_gravity = 0.3;
constexpr int spits_after = 10;             // frames with full cheeks
constexpr int blobs = 6, minion_blobs = 3;  // per spit
constexpr double blob_spacing = 5;
constexpr Point chimney{480, 5};
constexpr Point minion_places[] = {{192, 352}, {288, 426}, {780, 360}, {704, 426}};
constexpr double middle = 448;  // of the arena: he forms again in the half where she isn't
constexpr Point left_half{352, 370}, right_half{608, 370};
constexpr double hp_lost_per_wave = 125, loses_hp_from = 151;  // hit points
constexpr double minion_hp = 60, minion_plus_hp = 250;
constexpr Point onlooker{1024, 261};  // Zudav, once it is safe

const BossTraits blob{
    .body = {.foe = Foe::blob, .name = "Zave", .sprite = spr_blobreform, .rank = Rank::boss},
    .arena = rm_boss2,
    .hp = 500,
    .plus_hp = 1600,
    .health_bar = {0, -60, 20, -50},
    .death_music = &mus_carldead,
    .achievement = "whdefeatboss2",
    .achieved = &GameState::achievedboss2,
    .dead = &GameState::boss2dead,
    .dead_plus = &GameState::boss2deadplus,
    .keepsake = 1,
    // Vodo's cage.
    .barriers = {{768, 192},
                 {800, 192},
                 {832, 192},
                 {768, 160},
                 {832, 160},
                 {768, 128},
                 {800, 128},
                 {832, 128}},
    .platforms = {{704, 320}, {736, 320}, {160, 320}, {192, 320}},
    .back =
        {.door = {64, 192}, .to = rm_level19, .land = {1120, 128}, .lastroom = 24, .nextroom = 23},
    .onward =
        {.door = {896, 224}, .to = rm_level20, .land = {128, 416}, .lastroom = 24, .nextroom = 25},
};

const EnemyTraits minion{
    .foe = Foe::small_blob,
    .sprite = spr_blobreform,
    .keeps_pose = true,
    .rank = Rank::minion,
    .poison = 0,
    .shock = 0,
    .frost = 0,
    .explode = 0,
    .coins = rows_of_coins({2, 2, 2, 4, 3}),
};

// He spits, melts away, and drops through the chimney with four minions. Then he sits and watches.
// Once they are dead he loses hit points, and starts again.
struct obj_boss2 : Boss {
    enum Alarm : int { barf = 1, spit, rest, melt, drop_in, form };
    int idles_for = 150;  // frames between spitting and melting; later he has less patience

    obj_boss2() : Boss(blob) {}

    void created() override {
        Boss::created();
        y += 22;
        turn_sprite(left);
        if (in_ending()) {
            x += 32;
            sprite = &spr_blobboss;
            return;
        }
        animation_speed = 0;
        set_alarm(form, 30);
        set_alarm(barf, 62);
    }

    void step() override {
        if (!common_step()) return;
        turn_to_hero();
        gravity = fall_gravity;
        if (!touching<obj_wall>(0, 1)) return;  // he oozes past planks
        y -= sunk_into<obj_wall>(*this);
        vspeed = gravity = 0;
    }

    void alarm(int which) override {
        switch (which) {
        case form: animation_speed = 1; break;
        case barf:
            play_unless_playing(*world, snd_carlbarf);
            show(spr_blobbossattack);
            set_alarm(spit, spits_after);
            break;
        case spit:
            for (int i = 0; i < blobs; ++i) create<obj_bigcarlprojectile>(x, y + blob_spacing * i);
            introduce();
            set_alarm(rest, 10);
            break;
        case rest:
            show(spr_blobboss);
            if (!is_being_introduced()) set_alarm(melt, std::exchange(idles_for, 90));
            break;
        case melt:
            show(spr_blobdissolve);
            set_alarm(drop_in, 24);
            break;
        case drop_in: come_down_with_minions(); break;
        default: Boss::alarm(which);
        }
    }

    void intro_ended() override { set_alarm(rest, 1); }

    void come_down_with_minions();

    void lose_last_minion() {
        if (const auto* hero = first<obj_player>()) {
            const Point place = hero->x < middle ? right_half : left_half;
            x = place.x;
            y = place.y;
        }
        if (hp >= loses_hp_from) hp -= hp_lost_per_wave;
        sprite = &spr_blobreform;
        frame = 2;
        animation_speed = 0;
        set_alarm(form, 20);
        set_alarm(barf, 38);
    }

    // With room for his health bar. While he falls, the view shows where he will land.
    std::optional<Box> camera_target() const override {
        Box shown = box(0, std::max(0.0, left_half.y - y));
        shown.top -= 24;
        return shown;
    }

    obj_player::Blow touch(const obj_player& hero) const override {
        obj_player::Blow blow = Boss::touch(hero);
        if (sprite == &spr_blobreform) blow.hearts = 0;
        return blow;
    }

    void drop_food() override { serve<obj_roastbeef>(); }

    void clear_arena() override {
        each<Enemy>([](Enemy& it) {
            if (it.is({Foe::slime, Foe::red_slime})) it.remove();
        });
        spawn_zudav(*world, onlooker);
        if (auto* prisoner = first<obj_berafind>()) prisoner->free = true;
    }
};

struct obj_smallcarl : SmallBlob {
    obj_smallcarl() : SmallBlob(minion, minion_blobs, 0) {}

    void created() override {
        SmallBlob::created();
        hp = here(*world) == rm_boss2plus ? minion_plus_hp : minion_hp;
    }

    int cooldown() const override { return 240; }

    void drop_loot() override {
        const double top = y - loot_height;
        play(*world, snd_explode);
        create<obj_health>(x, top);
        create<obj_XPorb>(x, top).Drop::fly_off(1);
        create<obj_XPorb>(x + 7, top).Drop::fly_off(2);
        int number = 0;
        for (const double dx : traits.coins[coindrop_])
            create<obj_silvercoin>(x + dx, top).fly_off(++number);
    }

    void removed() override {
        create<obj_bigpuff>(x, y);
        if (auto* boss = first<obj_boss2>(); boss && count<obj_smallcarl>() == 1)
            boss->lose_last_minion();
    }
};

void obj_boss2::come_down_with_minions() {
    x = chimney.x;
    y = chimney.y;
    show(spr_blobboss);
    for (const Point place : minion_places) create<obj_smallcarl>(place.x, place.y);
}

// A puddle that drips from the chimney, and warns where the blob will land.
struct obj_slimepuddle : Instance {
    obj_slimepuddle() {
        sprite = &spr_slimepuddle;
        depth = depths::character;
    }
};

const Named<obj_boss2, obj_smallcarl, obj_slimepuddle> named;

}  // namespace
