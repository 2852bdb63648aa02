// Veziviv, beaten: on the roof, where one stroke of the sword ends the story, and in his long fall
// through the endings.
#include "game/depths.h"
#include "game/enemies/enemy.h"
#include "game/layout.h"
#include "game/level/effects/effects.h"
#include "game/level/rooms/travel.h"
#include "game/level/scenery/solids.h"
#include "game/sound.h"
#include "game/state/saves.h"
#include "game/story/ending.h"
#include "game/story/obj_storyscene.h"
#include "game/story/talks.h"
#include "sprites/villains.h"

namespace {

constexpr Point thrown{4, -6};
constexpr double fall_gravity = 0.2;
constexpr int ending_after = 90, glasses_off_after = 500;  // frames
constexpr Point puffs[] = {{0, 0},  {-30, 0}, {30, 0},   {-60, 0},   {60, 0},  {0, 30},  {0, -30},
                           {0, 60}, {0, -60}, {30, -30}, {-30, -30}, {30, 30}, {-30, 30}};

constexpr double sinking_speed = 1, glasses_speed = 0.8, starts_lower = 12, on_his_back = 270;
constexpr double bottom = 3230, between_towers = 224;
constexpr double view_rests_at = 2984, high_view_rests_at = 2924;  // with the pond in sight
constexpr double behind_ground = depths::ground + 1;               // the pond swallows both

const EnemyTraits beaten{.foe = Foe::beaten_villain, .sprite = spr_vezivivhurt, .rank = Rank::boss};

struct obj_glasses : Instance {
    obj_glasses() {
        sprite = &spr_glasses;
        depth = behind_ground;
        vspeed = glasses_speed;
    }

    // Once he has sunk, he stands beside the pond and wears them.
    void draw() const override {
        if (!first<obj_theend>()) draw_self();
    }
};

struct obj_finalboss3 : Enemy {
    enum Alarm : int { fall = 0, ending = 1, glasses_off = 3 };
    bool falling = false, splashed = false;

    obj_finalboss3() : Enemy(beaten) {
        hp = 1;
        placed_by_feet = false;
        sleeps_beyond = 0;
        xscale = left;
    }

    void room_started() override {
        if (!in_ending()) return;
        sprite = &spr_vezivivfallglasses;
        depth = behind_ground;
        angle = on_his_back;
        animation_speed = 0.5;
        y += starts_lower;
        vspeed = sinking_speed;
        set_alarm(glasses_off, glasses_off_after);
        for (View& view : world->views) view.follows = id;
    }

    void step() override {
        if (in_ending()) return sink();
        talk_to_hero();
        if (hp <= 0) lose_his_seat();
        stay_in_room();
        if (falling && touching<Solid>()) vspeed = 0;
    }

    void talk_to_hero() {
        const std::optional<Talk> talk = talk_of(*this);
        if (!talk || falling || scene_seen(talk->scene) || !opens(*talk, *this)) return;
        open_scene(*world, talk->scene, [this] { sprite = &spr_vezivivhovership; });
    }

    HitResult apply_hit(const Hit& hit) override {
        if (hit.attack != Attack::sword) {
            lose_hp(hit.damage, hit.at);
            return HitResult::hurt;
        }
        for (const Point it : puffs) create<obj_bigpuff>(x + it.x, y + it.y);
        lose_his_seat();
        return HitResult::hurt;
    }

    void lose_his_seat() {
        if (std::exchange(falling, true)) return;
        set_alarm(fall, 1);
        if (in_plus_game()) return;
        state.achievedbeatregulargame = 1;  // now, as the ending may be cut short
        save_values({&state.achievedbeatregulargame});
    }

    bool in_plus_game() const {
        return state.regular != 1 && (state.newgameplus == 1 || here(*world) == rm_finalboss3plus);
    }

    void alarm(int which) override {
        switch (which) {
        case fall:
            play(*world, snd_explode);
            show(spr_vezivivfallglasses);
            hspeed = thrown.x;
            vspeed = thrown.y;
            gravity = fall_gravity;
            set_alarm(ending, ending_after);
            break;
        case ending:
            if (go_to_room(*world, in_plus_game() ? rm_ending : rm_endingregular))
                create<FadeIn>(x, y);
            break;
        case glasses_off:
            create<obj_glasses>(x, y);
            sprite = &spr_vezivivfallnoglasses;
            break;
        }
    }

    void sink() {
        if (const auto* pond = splashed ? nullptr : touching<obj_watersurface>()) {
            splashed = true;
            create<obj_splash>(x, pond->box().top);
            play(*world, snd_splash);
        }
        if (y > bottom && !first<obj_theend>()) create<obj_theend>(x, y);
    }

    void place_view(View& view, bool) override {
        const double rest = layout_of(*world) == layout_c ? high_view_rests_at : view_rests_at;
        view.x = between_towers - view.size.x / 2;
        view.y = std::clamp(y - view.size.y / 2, 0.0, rest);
    }

    obj_player::Blow touch(const obj_player&) const override { return {.hearts = 0}; }
};

const Named<obj_finalboss3> named;

}  // namespace
