#pragma once
#include "engine/world.h"

#include <iterator>
#include <utility>
#include <vector>

// Whatever belongs to a screen and goes with it.
struct ScreenPart : Instance {
    bool under_dialog() const;  // then it takes no taps
};

// A question that lies over its screen. Escape answers it and leaves the screen open.
struct Dialog : ScreenPart {};

// Covers the game, which stands still until the screen is removed and then goes on as if nothing
// had happened. One that opens over another stops that, too.
struct Screen : Instance {
    Screen();
    void created() override;
    void removed() override;
    virtual void go_back() { remove(); }  // what its back button does

    // Another screen takes its place.
    template <class Next> void replace_with() {
        const std::vector<int> stopped = std::exchange(stopped_, {});
        remove();
        std::ranges::copy(stopped, std::back_inserter(create<Next>(x, y).stopped_));
    }

private:
    std::vector<int> stopped_;  // their ids
};
