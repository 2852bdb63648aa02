#pragma once
#include "game/menus/screen.h"
#include "game/menus/tips.h"

// The store: ten items around Dadoza, who gives a tip, and a button to his weapon mods.
struct obj_dadozastoremenu : Screen {
    void created() override;
    void draw() const override;

private:
    const Tip* tip_ = nullptr;
};
