#pragma once
#include "game/menus/screen.h"

// A question on a panel with two buttons. Either answer closes it. Enter is yes, Escape no.
struct YesNoDialog : Dialog {
    YesNoDialog();

    virtual void accept() = 0;
    // Why the player can't say yes, shown in place of that button. Null if they can.
    virtual const char* refusal() const { return nullptr; }
    virtual Point middle() const { return world->view().centre(); }

    void created() override;
    void draw() const override;  // the empty panel
    void removed() override;
};
