#include "game/layout.h"

const std::vector<Point> view_sizes{{448, 252}, {384, 256}, {448, 252}, {512, 384},
                                    {512, 384}, {448, 250}, {480, 270}};

// The widest that the screen has room for, or nearly so; what is left beside it, the room fills.
int view_for(double shape) {
    constexpr double nearly = .02;
    if (shape < 3 / 2. - nearly) return 3;
    if (shape < 16 / 9. - nearly) return 1;
    return shape < 1.9 ? 0 : 6;
}
