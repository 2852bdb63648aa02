#pragma once
#include "game/enemies/shots/redirected_shot.h"

// The colossus's prototype fires it as it falls. It rises, then hunts the hero; parried, it flies
// straight on through any wall.
struct obj_minicolossusmissile : RedirectedShot {
    obj_minicolossusmissile();
    void created() override;
    void alarm(int which) override;
    void step() override;
    void removed() override;

private:
    enum Alarm : int { turn = first_free_alarm };
    bool hunting_ = false;
};
