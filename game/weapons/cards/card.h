#pragma once
#include "game/menus/screen.h"

// Tells the player about something new, until the next press. The music is paused.
struct Card : Screen {
    void created() override;
    void step() override;
    void removed() override;

protected:
    explicit Card(int min_frames);

    void draw_headline(const Font&, const std::string&, double below_top) const;
    void draw_rays(Point middle, int tint) const;
    void draw_flash(int at_age) const;

    int age = 0;  // frames

private:
    const int min_frames_;  // until then, presses meant for the game do nothing
};
