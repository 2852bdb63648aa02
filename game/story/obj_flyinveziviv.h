#pragma once
#include "game/story/talker.h"

#include <functional>

// Veziviv in his flying armchair, or Zorudi in the expansion. He hovers until he has had his say,
// throws three bombs and flies off.
struct obj_flyinveziviv : Talker {
    std::function<void()> afterwards;  // runs when his scene has ended

    obj_flyinveziviv();
    void created() override;
    void alarm(int which) override;
    void step() override;

private:
    enum Alarm : int { bomb = first_free_alarm, fly_off };

    void scene_ended() override;
    void show(const Sprite& as_veziviv);
};
