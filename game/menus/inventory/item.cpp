#include "game/menus/inventory/item.h"

#include "fonts.h"
#include "game/drawing.h"
#include "sprites/menus.h"

constexpr Point block_on_panel{-82, -18}, name_on_panel{-46, -53};  // from its middle
constexpr double block_size = 0.9, max_name_width = 156;
constexpr double picture_space = 38, max_picture_scale = 1.5;  // on a block at its own size
constexpr int cream = 0xD4F1FD;

void Item::draw_picture(const Instance& painter, Point middle, double size, double alpha) const {
    const double space = angle == 0 ? picture_space : picture_space * std::sqrt(2);  // the diagonal
    size *= std::min(max_picture_scale, scale_to_fit({space, space}, *picture));
    const double dx = (picture->origin.x - picture->size.x / 2) * size,
                 dy = (picture->origin.y - picture->size.y / 2) * size,
                 cosine = std::cos(angle * degree), sine = std::sin(angle * degree);
    painter.draw_sprite(*picture, 0,
                        {middle.x + dx * cosine + dy * sine, middle.y + dy * cosine - dx * sine},
                        {size, size, angle, alpha});
}

Point Item::draw_on_panel(const Instance& painter, Point middle) const {
    const Point block{middle.x + block_on_panel.x, middle.y + block_on_panel.y};
    draw_sprite_centred(painter, spr_inventoryblock, 0, block, block_size);
    draw_picture(painter, block, block_size);

    Point line{middle.x + name_on_panel.x, middle.y + name_on_panel.y};
    painter.draw_text(font4, name, line,
                      sized(std::min(1.0, max_name_width / font4.width(name.c_str()))));
    line.y += font4.height + 2;
    for (const char* words : effect) {
        painter.draw_text(font5, words, line, {.tint = cream});
        line.y += font5.height - 1;
    }
    return {line.x, line.y + 11};
}
