#pragma once
#include "game/story/talker.h"

// Somebody who waits in an arena until its boss is beaten, says his piece and runs off to the
// right, through the next door. On later visits he is not there.
struct Rescued : Talker {
    bool free = false, running = false;

    void created() override;
    void step() override;

protected:
    Rescued(const Sprite& trapped, const Sprite& standing, const Sprite& runs);
    void scene_ended() override { running = true; }

private:
    const Sprite &standing_, &runs_;
};

struct obj_dadozafind : Rescued {
    obj_dadozafind();
    void created() override;
};

// Vodo.
struct obj_berafind : Rescued {
    obj_berafind();
};

// Anyone without ground under his feet sinks at a steady speed. True while he stands.
bool stand_or_sink(Instance&, double speed);
