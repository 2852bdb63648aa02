#pragma once
#include "engine/world.h"
#include "game/player/emergency_button.h"

// Shows the hero's hearts, coins, experience and charges, and creates the touch buttons. It is in
// every room where she is played, so it also times whatever grows or wears off there.
struct obj_UI : Instance {
    obj_UI();
    void created() override;
    void alarm(int which) override;
    void step() override;
    void before_draw() override;
    void draw() const override;

private:
    void beep_at_last_heart();
    void draw_emergency_meter() const;
    void draw_hearts() const;

    EmergencyButton emergency_button_;
    bool last_heart_white_ = false;  // it blinks
    bool beep_on_cooldown_ = false;
};

// What the latest coins add up to, beside their count.
struct obj_coinadd : Instance {
    obj_coinadd();
    void created() override;
    void alarm(int which) override;
    void draw() const override;
};

// A heart that the hero has gained flies to its place among the others.
struct obj_heartUI : Instance {
    obj_heartUI();
    void created() override;
    void alarm(int which) override;
    void draw() const override;
};
