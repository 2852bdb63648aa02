#pragma once
#include "engine/show/painter.h"
#include "engine/show/picture_canvas.h"

// Takes pictures of what the player sees.
struct ScreenCapture {
    PictureCanvas canvas;
    Painter painter{canvas};

    ScreenCapture(Point view, double scale);
    const Pixels& take(const World&);
};

// The room from edge to edge with everything awake, without the HUD.
Pixels picture_of_room(World&, const std::vector<Drawing>& marks = {}, double longest_side = 4096);

// Pictures side by side, each with its frame number.
class Strip {
public:
    explicit Strip(Point view) : capture_(view, 1.5) {}

    void add(World&, int frame);
    Pixels joined() const;

private:
    ScreenCapture capture_;
    std::vector<Pixels> pictures_;
};
