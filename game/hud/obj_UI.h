#pragma once
#include "engine/world.h"

// Shows and runs the meters of the room in which the hero is played: hearts, coins, experience, the
// charges of her abilities. Makes the touch buttons.
struct obj_UI : Instance {
    obj_UI();
    void created() override;
    void alarm(int which) override;
    void step() override;
    void draw() override;

private:
    void run_ham_buff();
    void charge_emergency_button();
    void beep_at_last_heart();

    void clear_screen();
    void draw_emergency_meter() const;
    void draw_hearts() const;

    double buttonmax = 0;     // the charge at which the Emergency Button is full
    bool countitup = false;   // its charge grows
    bool checkcount = false;  // it has been armed a short while ago
    bool countdown = false;   // it is armed, and shown to be
    bool emergencybuttonused = true;
    double flashalpha = 1;          // of the flash that tells so
    bool healthflash = false;       // the last heart blinks
    bool checkhealthsound = false;  // the beep rests
};

// What the latest coins were worth together, beside their count.
struct obj_coinadd : Instance {
    obj_coinadd();
    void created() override;
    void alarm(int which) override;
    void draw() override;
};

// A heart that the hero has gained flies to its place among the others.
struct obj_heartUI : Instance {
    obj_heartUI();
    void created() override;
    void alarm(int which) override;
    void draw() override;
};
