#include "game/drawing.h"
#include "game/level/room_files/traits.h"
#include "game/menus/shop/obj_dadozastoremenu.h"
#include "game/player/obj_player.h"
#include "game/story/obj_storyscene.h"
#include "game/story/rescued.h"
#include "game/story/talker.h"
#include "sprites/friends.h"
#include "sprites/level.h"

namespace {

constexpr Sprite counter{"counter", "", 1, {48, 57}, {8, 12}, {-8, -12, 40, 45}};
constexpr double lift = 3;  // which puts the pictures' feet on the floor
constexpr Point booth_at{-32, -32}, dadoza_at{16, 16};
constexpr double walked_away = 64;  // px between their boxes

// The booth with Dadoza in it. It opens the store each time the hero comes up to it. The first time
// she comes from certain levels, he has something to tell her before that.
struct obj_dadozastore : Talker {
    bool storevisited = false;

    obj_dadozastore() : Talker(counter) { xscale = 1; }

    void created() override { y -= lift; }

    void step() override {
        if (gap<obj_player>() >= walked_away) storevisited = false;
        if (storevisited || here(*world) != rm_dadoza || !touching<obj_player>()) return;
        if (first<obj_storyscene>() || open_due_scene()) return;
        storevisited = true;
        create<obj_dadozastoremenu>(x, y);
    }

    bool open_due_scene() {
        return std::ranges::any_of(traits_here(*world).talks, [this](const Talk& it) {
            return opens(it, *this) && !scene_seen(it.scene) && open_scene(*world, it.scene);
        });
    }

    void draw() const override {
        const Point booth{x + booth_at.x, y + booth_at.y};
        draw_sprite(spr_dadozasstoreback, 0, booth);
        if (!first<obj_dadozafind>())
            draw_animated(*this, spr_dadoza, {x + dadoza_at.x, y + dadoza_at.y});
        draw_sprite(spr_dadozasstore, 0, booth);
    }
};

const Named<obj_dadozastore> named;

}  // namespace
