#include "fonts.h"
#include "game/drawing.h"
#include "game/hud/obj_weapongrid.h"
#include "game/hud/touch_buttons.h"
#include "game/hud/weapon_swap.h"
#include "game/layout.h"
#include "game/level/effects/popups.h"
#include "game/player/obj_player.h"
#include "game/sound.h"
#include "game/weapons/charge_shot.h"
#include "game/weapons/pictures.h"
#include "sprites/hud.h"

namespace {

constexpr int long_press = 17;         // frames
constexpr Point swap_place{-68, -21};  // beside the pause button, above heads and "WEAPON UP!"
constexpr Point picture_space{24, 16};
constexpr double name_speed = 6;

// Rises from the hero when she switches weapons.
struct obj_weaponname : Popup {
    const char* name = "";
    obj_weaponname() : Popup(0) {}

    void created() override { vspeed = -name_speed; }
    void draw() const override {
        draw_words(layout_of(*world) == layout_c ? font2 : font5, name, {.alpha = alpha});
    }
};

// A tap switches to the next weapon that she owns; a longer press shows them all. The charge shot's
// ring closes around the button.
struct obj_weaponswap : GunButton {
    int last_press = -1000;  // the frame: a press cut short by a card or a pause doesn't count

    obj_weaponswap() : GunButton(spr_weaponswap, swap_place, Key::c) {}

    void act(obj_player&) override {
        if (is_reached()) last_press = world->now;
        const int held_for = world->now - last_press;
        if (is_held()) {
            if (held_for == long_press) create<obj_weapongrid>(0, 0).thumb = thumb();
        } else if (held_for <= long_press) {
            last_press = -1000;
            swap_to(next_weapon(), *world);
        }
    }

    int thumb() const {
        const auto& fingers = world->input.fingers;
        const auto found = std::ranges::find_if(
            fingers, [&](const Finger& it) { return it.down && is_under(it); });
        return found == fingers.end() ? -1 : static_cast<int>(found - fingers.begin());
    }

    static Weapon next_weapon() {
        const Weapon now = equipped_weapon();
        int next = now;
        do next = (next + 1) % weapon_count;
        while (next != now && weapons[next].owned != 1);
        return static_cast<Weapon>(next);
    }

    void draw() const override {
        if (!is_shown()) return;
        TouchButton::draw();
        const auto [picture, shown] = picture_of(equipped_weapon());
        draw_sprite_centred(*this, picture, shown, {x, y},
                            std::min(1.0, scale_to_fit(picture_space, picture)), {.alpha = alpha});
        if (state.chargeshotbought != 1) return;
        const double charged = std::min(1.0, state.chargecount / charge_shot_goal());
        draw_sprite(spr_chargemeter, std::floor(charged * (spr_chargemeter.frames - 1)), {x, y},
                    {.alpha = alpha});
    }
};

const Named<obj_weaponswap> named;

}  // namespace

void swap_to(Weapon weapon, World& world) {
    const auto* hero = world.first<obj_player>();
    if (weapon == equipped_weapon() || !hero) return;
    equip_weapon(weapon);
    hero->create<obj_weaponname>(hero->x, hero->y).name = name_of(weapon);
    play(world, snd_weaponswap);
}
