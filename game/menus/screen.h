#pragma once
#include "engine/world.h"

#include <iterator>
#include <utility>
#include <vector>

// Anything that belongs to a screen and is removed with it.
struct ScreenPart : Instance {
    bool under_dialog() const;  // then it takes no taps
};

// A question on top of a screen. Escape closes only the question.
struct Dialog : ScreenPart {};

// Covers the game, which stands still until the screen is removed and then continues as if nothing
// had happened. A screen that opens on top of another stops that one, too.
struct Screen : Instance {
    Screen();
    void created() override;
    void removed() override;
    virtual void go_back() { remove(); }  // what its back button does

    template <class Next> void replace_with() {
        const std::vector<int> stopped = std::exchange(stopped_, {});
        remove();
        std::ranges::copy(stopped, std::back_inserter(create<Next>(x, y).stopped_));
    }

private:
    std::vector<int> stopped_;  // their ids
};
