#pragma once
#include "game/enemies/shots/returned_shot.h"

// The villain's seeker. It rises, then curves after the hero through every wall until it has her.
struct obj_finalbossprojectile : ReturnedShot {
    obj_finalbossprojectile();
    void created() override;
    void alarm(int) override { locked_on_ = true; }
    void step() override;
    void removed() override;

private:
    enum Alarm : int { lock_on = first_free_alarm };
    bool locked_on_ = false;
};
