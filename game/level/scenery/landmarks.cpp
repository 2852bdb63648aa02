#include "game/level/scenery/landmarks.h"

#include "game/depths.h"
#include "game/level/scenery/scenery.h"

namespace {

constexpr int swing = 240;  // frames, to and fro

struct obj_landmark : Instance {
    int picture = 0;    // its number
    double turns = 0;   // degrees a frame
    double swings = 0;  // degrees to each side

    obj_landmark() { become_scenery(*this, whole_cell, depths::landmark); }

    void fields(Fields& set) override {
        set("picture", picture);
        set("turns", turns);
        set("swings", swings);
        set("depth", depth);
    }

    void room_started() override { sprite = all_sprites[static_cast<std::size_t>(picture)]; }

    void draw() const override {
        Look turned = look();
        turned.angle = std::fmod(turns * world->now, 360) +
                       swings * std::sin(360 * degree * world->now / swing);
        draw_sprite(*sprite, frame, {x, y}, turned);
    }
};

const Named<obj_landmark> named;

}  // namespace

int landmark_number(const std::string& name) {
    const auto it = std::ranges::find_if(all_sprites, [&](const Sprite* sprite) {
        return sprite->family == std::string_view("landmarks") && sprite->name == "spr_" + name;
    });
    return it == all_sprites.end() ? -1 : static_cast<int>(it - all_sprites.begin());
}
