#include "game/layout.h"

const std::vector<Point> view_sizes{{448, 252}, {384, 256}, {448, 252}, {512, 384},
                                    {512, 384}, {448, 250}, {480, 270}};

// The number of the widest view that fits on a screen of this shape, or nearly does. Beside the
// view the screen shows more of the room.
int view_for(double aspect_ratio) {
    constexpr double nearly = .02;
    if (aspect_ratio < 3 / 2. - nearly) return 3;
    if (aspect_ratio < 16 / 9. - nearly) return 1;
    return aspect_ratio < 1.9 ? 0 : 6;
}
