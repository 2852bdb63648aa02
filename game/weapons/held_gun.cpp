#include "game/weapons/held_gun.h"

#include "game/depths.h"
#include "game/level/pickups/drops.h"
#include "game/level/scenery/liquids.h"
#include "game/player/obj_player.h"
#include "game/weapons/pictures.h"

namespace {

struct Held {
    std::vector<Grip> by_form;
    const Sprite* flare = nullptr;
    HeldGun::Turn turn = nullptr;
};
std::array<Held, weapon_count>& all_held() {
    static std::array<Held, weapon_count> all;
    return all;
}

constexpr int new_directions_every = 300;  // frames

// Draws what the hero is holding, and changes the directions in which drops fly off.
struct obj_muting1 : Instance {
    obj_muting1() { depth = depths::hero + 1; }  // her fists close round the grip

    void created() override { alarm(0); }
    void alarm(int) override {
        pick_new_drop_directions(world->random);
        set_alarm(0, new_directions_every);
    }

    void draw() const override {
        const auto* hero = first<obj_player>();
        if (!hero || hero->rolling || hero->is_out_of_play() || state.beramode == 1 ||
            hero->throwingboomerang || state.swing != 1 || hero->touching<obj_watersurface>())
            return;
        for (int weapon = 0; weapon < weapon_count; ++weapon)
            if (weapons[weapon].equipped == 1 && !all_held()[weapon].by_form.empty())
                draw_held(static_cast<Weapon>(weapon), *hero);
    }

    void draw_held(Weapon weapon, const obj_player& hero) const {
        const Held& held = all_held()[weapon];
        const Grip& grip = held.by_form[static_cast<std::size_t>(form_of(weapon))];
        const auto [picture, shown] = picture_of(weapon);
        Look look{.xscale = static_cast<double>(hero.facing)};
        if (held.turn) look.angle = held.turn(hero);
        if (state.firing != 1) return draw_sprite(picture, shown, grip.idle.at(hero), look);
        // If all forms share a sprite, this is the same picture as at rest. If not, it is the
        // form's firing picture.
        draw_sprite(picture, form_of(weapon), grip.firing.at(hero), look);
        if (!held.flare) return;
        for (const Grip::Flare& it : grip.flares) {
            look.tint = it.tint;
            draw_sprite(*held.flare, world->now, it.place.at(hero), look);
        }
    }
};

const Named<obj_muting1> named;

}  // namespace

Point Grip::Place::at(const obj_player& hero) const {
    const Point offset = hero.facing == right ? Point{x, y} : facing_left.value_or(Point{-x, y});
    return {hero.x + offset.x, hero.y + offset.y};
}

HeldGun::HeldGun(Weapon weapon, std::vector<Grip> by_form, const Sprite* flare, Turn turn) {
    all_held()[weapon] = {std::move(by_form), flare, turn};
}
