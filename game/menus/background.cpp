#include "game/menus/background.h"

#include "game/drawing.h"
#include "sprites/level.h"
#include "sprites/set6.h"

constexpr int shade = 0x706870;

void draw_background(const Instance& screen) {
    const World& world = *screen.world;
    const Box view = world.view().box();
    screen.draw_box(view, black);
    for (double column = 1; column < world.sides.width / menu_tile + 1; ++column)
        for (const double x :
             {view.left - column * menu_tile, view.right + (column - 1) * menu_tile})
            for (double y = view.top; y < view.bottom; y += menu_tile)
                screen.draw_sprite(spr_set6boulder2, 0, {x, y}, {.tint = shade});
}

void draw_cave_walls(const Instance& screen, int rows_above, int rows_below) {
    const Box view = screen.world->view().box();
    const auto rock = [&](double x, double y) { screen.draw_sprite(spr_set6boulder2, 0, {x, y}); };
    for (double x = view.left; x < view.right - tolerance; x += menu_tile) {
        for (int row = 0; row < rows_above; ++row) rock(x, view.top + row * menu_tile);
        for (int row = 1; row <= rows_below; ++row) rock(x, view.bottom - row * menu_tile);
    }
    for (const double x : {view.left, view.right - menu_tile})
        for (double y = view.top; y < view.bottom; y += menu_tile) {
            rock(x, y);
            draw_animated(screen, spr_waterfallstack, {x, y});
        }
}
