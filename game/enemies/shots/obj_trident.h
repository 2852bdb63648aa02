#pragma once
#include "game/enemies/shots/redirected_shot.h"

// The merman throws it at the hero. It breaks her shots, and hurts her even if she was just hurt.
struct obj_trident : RedirectedShot {
    obj_trident();
    void created() override;
    void step() override;

private:
    void break_shots();
    void shatter();
    void after_hit() override { shatter(); }
};
