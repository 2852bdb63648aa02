#pragma once
#include "engine/world.h"
#include "game/story/script.h"

// Draws the parts of a scene's page, each at its place for the shape of the screen.
struct ScenePainter {
    const Instance& painter;
    int scene;

    void dim_room() const;
    void draw_portrait(Speaker, int side, double alpha) const;
    void draw_dialogue_box() const;
    void draw_picture(Note) const;
    void draw_line(int row, std::string_view) const;
};
