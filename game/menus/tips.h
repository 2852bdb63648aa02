#pragma once

// A tip in the pause menu or the store: one or two lines.
struct Tip {
    const char* first;
    const char* second = "";
};

extern const Tip zudav_tips[50];
extern const Tip fish_tips[8];
extern const Tip dadoza_tips[40];
