#pragma once

// What the pause screen tells the player: one or two lines.
struct Tip {
    const char* first;
    const char* second = "";
};

extern const Tip zudavs_tips[50];
constexpr int true_tips = 24;  // the first ones: the others speak of what is still to come
extern const Tip fishs_tips[8];
