#pragma once

// What the pause and the store tell the player: one or two lines.
struct Tip {
    const char* first;
    const char* second = "";
};

extern const Tip zudavs_tips[50];
extern const Tip fishs_tips[8];
extern const Tip dadozas_tips[40];
