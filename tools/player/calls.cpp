#include "tools/player/calls.h"

void Calls::add_frame(const World& world) {
    const bool entered = room_ != world.room.name;
    if (entered) {
        room_ = world.room.name;
        seen_.clear();
        out_ << ' ' << room_ << '\n' << room_;
    }
    for (int i = 0; i < world.display.size(); ++i) {
        const Drawing& it = world.display[i];
        if (!it.sprite && !it.font) continue;
        Painter::Wanted wanted = Painter::wanted(it);
        wanted.white = false;
        if (seen_.insert(wanted).second) out_ << ' ' << wanted.name();
    }
    if (entered) out_ << '\n' << room_ << '+';
}
