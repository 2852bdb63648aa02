#include "game/hud/obj_weapongrid.h"

#include "fonts.h"
#include "game/drawing.h"
#include "game/hud/weapon_swap.h"
#include "game/weapons/cards/evolutions.h"
#include "sprites/menus.h"

constexpr int columns = 5, rows = 3;
constexpr Weapon slots[columns * rows] = {
    pistol,   shotgun,   assaultrifle, bomb,        bow,       //
    rocket,   boomerang, laser,        mine,        fireball,  //
    spikegun, bladegun,  flamethrower, sniperrifle, slimegun,
};

constexpr double margin = 6, slots_below_top = 34, seam = 3;
constexpr double picture_part = 0.74;  // of its slot
constexpr double slide = 16;           // px that a thumb has to move to count as sliding
constexpr double dimmed = 0.6;

static bool owned(int slot) { return slot >= 0 && weapons[slots[slot]].owned == 1; }

void obj_weapongrid::created() {
    background_ = world->display;
    selected_ = static_cast<int>(std::ranges::find(slots, equipped_weapon()) - slots);
    key_held_ = world->input.held(Key::c);
    Screen::created();
}

void obj_weapongrid::step() {
    if (closes_in_ == 0) {
        handle_fingers();
        handle_keys();
    } else if (--closes_in_ == 0) {
        remove();
        swap_to(slots[selected_], *world);
    }
}

void obj_weapongrid::handle_fingers() {
    for (int i = 0; i < static_cast<int>(choosing_fingers_.size()); ++i) {
        const Finger& finger = world->input.fingers[i];
        const Point at = finger.on_screen;
        if (i == thumb && !thumb_start_) thumb_start_ = at;
        const bool slides =
            i == thumb && std::hypot(at.x - thumb_start_->x, at.y - thumb_start_->y) > slide;
        if (finger.pressed || slides) choosing_fingers_.set(i);
        if (!choosing_fingers_[i] || !(finger.down || finger.released)) continue;
        const int slot = slot_at(at);
        if (owned(slot)) selected_ = slot;
        if (!finger.released) continue;
        if (!owned(slot)) return remove();
        choose();
    }
}

void obj_weapongrid::handle_keys() {
    for (const Key key : world->input.pressed()) switch (key) {
        case Key::left:
        case Key::up: select_next(-1); break;
        case Key::right:
        case Key::down: select_next(1); break;
        case Key::escape: return remove();
        default: choose();
        }
    if (key_held_ && !world->input.held(Key::c)) choose();
}

void obj_weapongrid::select_next(int direction) {
    constexpr int count = columns * rows;
    for (int i = 1; i < count; ++i) {
        const int slot = (selected_ + i * direction + count) % count;
        if (owned(slot)) return void(selected_ = slot);
    }
}

Point obj_weapongrid::middle_of(int slot) const {
    const Point step = cell();
    const int column = slot % columns, row = slot / columns;
    return {margin + (column + 0.5) * step.x, slots_below_top + (row + 0.5) * step.y};
}

Point obj_weapongrid::cell() const {
    const Point size = world->view().size;
    return {(size.x - 2 * margin) / columns, (size.y - slots_below_top - margin) / rows};
}

int obj_weapongrid::slot_at(Point at) const {
    const Point step = cell(), from{at.x - margin, at.y - slots_below_top};
    if (from.x < 0 || from.y < 0 || from.x >= columns * step.x || from.y >= rows * step.y)
        return -1;
    return static_cast<int>(from.y / step.y) * columns + static_cast<int>(from.x / step.x);
}

void obj_weapongrid::draw() const {
    const View& view = world->view();
    for (int i = 0; i < background_.size(); ++i)
        if (background_[i].what == Drawing::text)
            world->display.add_text(background_[i], background_.text(background_[i]));
        else
            world->display.add(background_[i]);
    draw_box(view.box(), black, dimmed);

    const char* name = name_of(slots[selected_]);
    const Point ribbon{view.centre().x, view.y + slots_below_top / 2};
    draw_sprite(spr_caption, 0, ribbon);
    draw_text_below(*this, font4, name, {ribbon.x, ribbon.y - font4.height / 2});

    const double size = scale_to_fit({cell().x - seam, cell().y - seam}, spr_inventoryblock),
                 inside = size * spr_inventoryblock.size.x * picture_part;
    for (int slot = 0; slot < columns * rows; ++slot) {
        const Point middle{view.x + middle_of(slot).x, view.y + middle_of(slot).y};
        draw_sprite_centred(*this, slot == selected_ ? spr_foodslot : spr_inventoryblock, 0, middle,
                            size);
        if (!owned(slot)) continue;
        const Weapon weapon = slots[slot];
        const auto [picture, shown] =
            weapon == fireball ? picture_of(weapon) : menu_picture(weapon, form_of(weapon));
        draw_sprite_centred(*this, picture, shown, middle, scale_to_fit({inside, inside}, picture),
                            {.silhouette = slot == selected_ && closes_in_ > 0});
    }
}
