#include "fonts.h"
#include "game/depths.h"
#include "game/hud/touch_buttons.h"
#include "game/level/markers.h"
#include "game/player/obj_player.h"
#include "game/sound.h"
#include "game/weapons/charge_shot.h"
#include "game/weapons/pictures.h"
#include "sprites/hud.h"

namespace {

constexpr Point swap_place{-34, 140};
constexpr Point window{24, 16};  // that the weapon's picture has to fit
constexpr double name_speed = 6, name_above = 20;

constexpr const char* names[weapon_count] = {
    "Pistol",       "Shotgun", "Assault Rifle", "RPG",         "Sniper Rifle",
    "Bomb",         "Mine",    "Boomerang",     "Spike Gun",   "Blade Gun",
    "Flamethrower", "Laser",   "Bow",           "Webshooters", "Slime Gun"};

// Rises from the hero when she takes another weapon.
struct obj_weaponname : Marker {
    const char* name = "";
    obj_weaponname() : Marker(0) {}

    void created() override { vspeed = -name_speed; }
    void draw() override {
        const bool tall = world->view().size.y > 300;
        draw_text(tall ? font2 : font5, name, {x, y - name_above}, {.alpha = alpha});
    }
};

Weapon in_hand() {
    int weapon = 0;
    while (weapon < weapon_count - 1 && weapons[weapon].equipped != 1) ++weapon;
    return static_cast<Weapon>(weapon);
}

// Takes the next weapon that she owns. Around it closes the ring of the charge shot.
struct obj_weaponswap : TouchButton {
    obj_weaponswap() : TouchButton(spr_weaponswap, swap_place, Key::c) {}

    void act(obj_player& hero) override {
        if (!is_pressed()) return;
        const Weapon before = in_hand();
        int next = before;
        do next = (next + 1) % weapon_count;
        while (next != before && weapons[next].owned != 1);
        if (next == before) return;
        take_in_hand(static_cast<Weapon>(next));
        create<obj_weaponname>(hero.x, hero.y).name = names[next];
        play(*world, snd_weaponswap);
    }

    void draw() override {
        TouchButton::draw();
        const auto [picture, shown] = picture_of(in_hand());
        const double size = std::min({1.0, window.x / picture.size.x, window.y / picture.size.y});
        draw_sprite(picture, shown,
                    {x - (picture.size.x / 2 - picture.origin.x) * size,
                     y - (picture.size.y / 2 - picture.origin.y) * size},
                    {.xscale = size, .yscale = size});
        if (state.chargeshotbought != 1) return;
        const double charged = std::min(1.0, state.chargecount / charge_shot_goal());
        draw_sprite(spr_chargemeter, std::floor(charged * (spr_chargemeter.frames - 1)), {x, y});
    }
};

const Named<obj_weaponswap> named{"obj_weaponswap"};

}  // namespace
