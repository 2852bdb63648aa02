#include "game/menus/inventory/mod_pages.h"

#include "fonts.h"
#include "game/depths.h"
#include "game/drawing.h"
#include "game/menus/obj_backbutton.h"
#include "game/side.h"
#include "game/weapons/cards/evolutions.h"
#include "sprites/menus.h"

namespace {

constexpr int pages = 3;

// From the view's upper left corner.
struct Places {
    double label, left_switch, right_switch, first_row, row_step;

    double y_of(const WeaponMod& it) const { return first_row + (it.row - 1) * row_step; }
};
constexpr ByLayout<Places> places{{
    {135, 302, 360, 60, 32},
    {100, 270, 320, 62, 36},
    {150, 350, 400, 100, 40},
    {150, 330, 380, 64, 34},
}};
constexpr ByLayout<Point> page_switch_places{{{152, 205}, {252, 210}, {340, 310}, {315, 205}}};
constexpr double name_on_label = -54, note_on_label = 62, block_on_label = 106;
constexpr double block_size = 0.5, gun_space = 23;
constexpr Point badge_on_switch{11, 8};
constexpr double page_number_beside = 34;
constexpr double black_icon_alpha = 0.25;  // keeps it recognisable

struct ModSwitch : ScreenPart {
    const WeaponMod* mod = nullptr;

    ModSwitch() { depth = depths::screen_button; }

    void tapped() override {
        if (!under_dialog()) first<ModPages>()->choose(*mod);
    }

    void before_draw() override {
        const Layout layout = layout_of(*world);
        const Places& at = places[layout];
        const bool swapped = layout == layout_a && mod->page > 1;
        x = world->view().x + ((mod->side == left) != swapped ? at.left_switch : at.right_switch);
        y = world->view().y + at.y_of(*mod);
    }

    void draw() const override {
        const ModPages::SwitchStyle style = first<ModPages>()->style_of(*mod);
        draw_sprite(spr_modsocket, style.lit, {x, y});
        draw_sprite(*sprite, frame, {x, y}, {.tint = style.tint});
        if (style.tint == black) draw_sprite(*sprite, 0, {x, y}, {.alpha = black_icon_alpha});
        if (style.badge != ModPages::SwitchStyle::none)
            draw_sprite(spr_modbadge, +style.badge, {x + badge_on_switch.x, y + badge_on_switch.y});
    }
};

struct obj_weaponmodpageswitch : MenuButton {
    obj_weaponmodpageswitch() : MenuButton(spr_nextpage, page_switch_places, &snd_menuforward) {}

    void act() override {
        ModPages& screen = *first<ModPages>();
        screen.show_page(screen.page % pages + 1);
    }

    void draw() const override {
        draw_self();
        draw_text_centred(*this, font2,
                          std::to_string(first<ModPages>()->page) + '/' + std::to_string(pages),
                          {x + page_number_beside, y});
    }
};

}  // namespace

void ModPages::created() {
    Screen::created();
    show_page(1);
    create<obj_weaponmodpageswitch>(x, y);
    create<obj_backbutton>(x, y);
}

void ModPages::show_page(int number) {
    page = number;
    remove_all<ModSwitch>();
    for (const WeaponMod& mod : weapon_mods) {
        if (mod.page != page) continue;
        auto& its_switch = create<ModSwitch>(x, y);
        its_switch.mod = &mod;
        its_switch.sprite = mod.item().picture;
    }
}

void ModPages::draw_rows() const {
    const Places& at = places[layout_of(*world)];
    for (const WeaponMod& mod : weapon_mods) {
        if (mod.page != page || mod.side != left) continue;
        const Point label = view_to_room(*world, Point{at.label, at.y_of(mod)}),
                    block{label.x + block_on_label, label.y};
        const auto [gun, form] = menu_picture(mod.weapon, mod.weapon == boomerang ? 0 : 1);
        draw_sprite(spr_weaponlabel, 0, label);
        draw_text(font2, name_of(mod.weapon),
                  {label.x + name_on_label, top_of_line(font2, label.y)});
        draw_note(mod.weapon, {label.x + note_on_label, label.y});
        draw_sprite_centred(*this, spr_inventoryblock, 0, block, block_size);
        draw_sprite_centred(*this, gun, form, block,
                            std::min(1.0, scale_to_fit({gun_space, gun_space}, gun)));
    }
}
