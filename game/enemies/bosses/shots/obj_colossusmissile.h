#pragma once
#include "game/enemies/shots/returned_shot.h"

// The colossus's missile. It hunts the hero for a second or two, through the planks of the arena.
struct obj_colossusmissile : ReturnedShot {
    obj_colossusmissile();
    void created() override;
    void alarm(int which) override;
    void step() override;
    void removed() override;

private:
    enum Alarm : int { fuel_out = first_free_alarm };
};
