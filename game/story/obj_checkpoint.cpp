#include "game/depths.h"
#include "game/player/obj_player.h"
#include "game/sound.h"
#include "sprites/level.h"

namespace {

constexpr double reach = 32;
constexpr int boot_length = 40;  // frames

// The post that greets her in a checkpoint's room. Only for show: entering the room is what counts.
struct obj_checkpoint : Instance {
    enum Alarm : int { boot, active };
    bool touched = false;

    obj_checkpoint() {
        sprite = &spr_checkpoint;
        depth = depths::character;
        placed_by_feet = true;
    }

    void step() override {
        if (touched || gap<obj_player>() >= reach) return;
        touched = true;
        set_alarm(boot, 1);
    }

    void alarm(int which) override {
        sprite = which == boot ? &spr_checkpointboot : &spr_checkpointactive;
        frame = 0;
        if (which != boot) return;
        play_unless_playing(*world, snd_checkpointactivate);
        set_alarm(active, boot_length);
    }
};

const Named<obj_checkpoint> named;

}  // namespace
