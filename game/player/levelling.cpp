#include "game/player/levelling.h"

#include "game/depths.h"
#include "game/drawing.h"
#include "game/hud/obj_UI.h"
#include "game/layout.h"
#include "game/player/obj_player.h"
#include "game/sound.h"
#include "game/state/limits.h"
#include "game/state/weapons.h"
#include "game/weapons/cards/obj_weaponchange.h"
#include "sprites/hud.h"

constexpr double last_plain_level = max_level - 1;
constexpr double xp_growth = 1.12;
constexpr int sign_frames = 94, weapon_sign_frames = 90;
constexpr Point sign_place{-48, -80};  // from the hero
constexpr double below_hud = 30;       // when she is near the top of the screen

namespace {

// Floats along above the hero's head.
struct obj_levelup : Instance {
    obj_levelup() {
        sprite = &spr_levelup;
        depth = depths::hero + 1;  // near the top of the screen it would cover her face
    }
    void created() override {
        play(*world, snd_pickupstinger);
        set_alarm(0, sign_frames);
    }
    void alarm(int) override { remove(); }
    void step() override {
        const auto* hero = first<obj_player>();
        if (!hero) return;
        x = hero->x + sign_place.x;
        y = std::max(hero->y + sign_place.y, world->view().y + below_hud);
    }
};

// Appears below the weapon, and moves outwards with it on a wide screen.
struct obj_weaponlevelup : Instance {
    obj_weaponlevelup() { depth = depths::hud; }
    void created() override {
        play(*world, snd_levelup);
        set_alarm(0, weapon_sign_frames);
    }
    void alarm(int) override { remove(); }
    void draw() const override {
        constexpr ByLayout<Point> places{{{340, 50}, {280, 40}, {390, 60}, {370, 45}}};
        const Point at = view_to_room(*world, places);
        draw_sprite(spr_weaponlevelup, frame, {at.x + world->sides.right, at.y});
    }
};

void level_up_hero(const Instance& hud) {
    state.level = std::min(state.level, max_level);
    if (state.experience < state.xptolevelup - tolerance) return;
    state.experience = 1;
    state.xptolevelup *= xp_growth;
    if (state.level >= max_level) return;
    ++state.level;
    if (const auto* hero = hud.first<obj_player>()) {
        hud.create<obj_levelup>(hero->x, hero->y);
        hud.create<obj_heartUI>(hero->x, hero->y);
    }
}

void level_up(const WeaponState& weapon) {
    if (weapon.xp < weapon.xptolevelup) return;
    auto gain_level = [&] {
        weapon.xp = 1;
        ++weapon.level;
        state.drawweaponlevelup = 1;
    };
    if (weapon.level < last_plain_level) gain_level();
    // The last level belongs to the weapon's final form, which she has to find.
    if (weapon.level == last_plain_level && weapon.finalfound == 1) gain_level();
}

// One card at a time: the next one follows when it is closed.
void show_new_form(const Instance& hud) {
    for (int weapon = 0; weapon < weapon_count; ++weapon)
        for (const auto& it : weapons[weapon].evolutions) {
            if (weapons[weapon].level != it.level || it.drawchange != 1) continue;
            it.drawchange = 0;
            hud.create<obj_weaponchange>(0, 0).weapon = static_cast<Weapon>(weapon);
            return;
        }
}

}  // namespace

void gain_levels(const Instance& hud) {
    if (state.drawweaponlevelup == 1) {
        state.drawweaponlevelup = 0;
        hud.create<obj_weaponlevelup>(0, 0);
    }
    level_up_hero(hud);
    const auto* hero = hud.first<obj_player>();
    if (!hero || !hero->grounded) return;
    for (const WeaponState& it : weapons)
        if (&it != &weapons[mine] || it.equipped == 1) level_up(it);
    if (!hero->is_out_of_play()) show_new_form(hud);
}

void refresh_weapons() {
    for (int i = 0; i < weapon_count; ++i) {
        const auto weapon = static_cast<Weapon>(i);
        set_xp_needed(weapon);
        if (weapons[weapon].equipped == 1) set_damage(weapon);
    }
}
