#pragma once
#include "game/menus/menu_button.h"

// A question that fills the screen. "No" leads back to the pause menu.
struct Question : Screen {
    void draw() const override;

protected:
    Question(const char* text, const ByLayout<const Font*>&);

private:
    const char* const text_;
    const ByLayout<const Font*> fonts_;
};

struct obj_confirmquit : Question {
    obj_confirmquit();
    void created() override;
    void draw() const override;
};
struct obj_areyousure : Question {
    obj_areyousure();
    void created() override;
};
