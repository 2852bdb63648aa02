#pragma once
#include "game/menus/screen.h"

#include <bitset>
#include <optional>

// All her weapons at a glance, over the paused game. The thumb that opened it can slide to one
// and let go; a tap works too, and so do the arrow keys.
struct obj_weapongrid : Screen {
    int thumb = -1;  // the finger that still holds the button

    void created() override;
    void step() override;
    void draw() const override;

private:
    static constexpr int flash_frames = 8;  // of the chosen weapon

    void handle_fingers();
    void handle_keys();
    void select_next(int direction);
    void choose() { closes_in_ = flash_frames; }

    Point cell() const;
    int slot_at(Point on_screen) const;  // -1: outside them
    Point middle_of(int slot) const;     // in the view

    DisplayList background_;
    int selected_ = 0;
    std::bitset<5> choosing_fingers_;  // the fingers that came later, and the thumb once it slides
    std::optional<Point> thumb_start_;
    bool key_held_ = false;
    int closes_in_ = 0;  // frames, once a weapon is chosen
};
