#pragma once
#include "engine/show/canvas.h"
#include "engine/world.h"

#include <array>

// Passes what the player does with fingers, mouse and keyboard on to the game.
class Controls {
public:
    static constexpr std::int64_t mouse = -1;  // it counts as a finger

    Controls(World& world, const Canvas& canvas) : world_(world), canvas_(canvas) {}
    void press(Key, bool down);
    // The system numbers fingers as it likes. Positions run from 0 to 1 in both directions.
    void touch(std::int64_t finger, Point on_canvas, bool down);
    void release_all();

private:
    static constexpr std::int64_t nobody = -2;

    World& world_;
    const Canvas& canvas_;
    std::array<std::int64_t, 5> fingers_{nobody, nobody, nobody, nobody, nobody};
};
