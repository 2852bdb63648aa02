#include "game/menus/shop/selling.h"

#include "fonts.h"
#include "game/drawing.h"
#include "game/menus/background.h"
#include "game/sound.h"
#include "game/state/saves.h"
#include "sprites/hud.h"
#include "sprites/menus.h"
#include "sprites/set6.h"

constexpr int affordable = 0x70E0FF, too_expensive = 0x7C86FF;  // gold and red
constexpr Point count_beside_coin{6, -10};
constexpr double price_coin = 0.8, price_gap = 1;
constexpr double note_beside_price = 52;
constexpr double goblet_step = 28, goblet_height = 32;
constexpr ByLayout<double> goblet_sizes{0.8, 0.8, 1.8, 1}, board_heights{24, 24, 58, 32};

void BuyDialog::accept() {
    const Offer sold = offer();
    state.score -= sold.price;
    sold.deliver();
    save_all();
    play(*world, snd_purchase);
}

void BuyDialog::draw() const {
    YesNoDialog::draw();
    const Offer shown = offer();
    const Point line = shown.item.draw_on_panel(*this, middle());
    if (shown.obstacle == sold_out) return;
    draw_sprite(spr_coin, 0, {line.x + spr_coin.origin.x, line.y});
    draw_text(font2, std::to_string(shown.price),
              {line.x + spr_coin.size.x + price_gap, top_of_line(font2, line.y)},
              {.tint = state.score < shown.price ? too_expensive : affordable});
    if (shown.for_later)
        draw_text(font5, "No use for it yet.",
                  {line.x + note_beside_price, top_of_line(font5, line.y)}, {.alpha = 0.8});
}

void draw_goblet_shelf(const Instance& painter) {
    const Box view = painter.world->view().box();
    const Layout layout = layout_of(*painter.world);
    const double size = goblet_sizes[layout], board = view.top + board_heights[layout];
    draw_background(painter);
    const Point piece = spr_storeboard.size;
    for (double x = view.left; x < view.right; x += piece.x)
        painter.draw_part(spr_storeboard, 0, {0, 0, std::min(piece.x, view.right - x), piece.y},
                          {x, board});
    const double step = layout == layout_c ? 2 * goblet_step : goblet_step;
    const int goblets = static_cast<int>((view.right - view.left) / step);
    for (int i = 0; i < goblets; ++i)
        painter.draw_sprite(
            spr_deco6three, 0,
            {(view.left + view.right - goblet_height * size) / 2 + (i - (goblets - 1) / 2.0) * step,
             board - goblet_height * size},
            sized(size));
}

void draw_purse(const Instance& painter, Point coin) {
    painter.draw_sprite(spr_coin, 0, coin);
    painter.draw_text(font2, std::to_string(static_cast<long>(state.score)),
                      {coin.x + count_beside_coin.x, coin.y + count_beside_coin.y});
}

void draw_price(const Instance& painter, int price, Point middle, double size) {
    const std::string figures = std::to_string(price);
    const double coin = spr_coin.size.x * price_coin * size,
                 width = font5.width(figures.c_str()) * size;
    Look look = sized(size);
    look.tint = state.score < price ? too_expensive : affordable;
    painter.draw_sprite(spr_coin, 0, {middle.x - (width + price_gap) / 2, middle.y},
                        sized(price_coin * size));
    draw_text_centred(painter, font5, figures, {middle.x + (coin + price_gap) / 2, middle.y}, look);
}
