#include "tools/player/needed_pictures.h"

constexpr int at_once = 90;  // frames: pictures seen this soon must be there before the room opens

void NeededPictures::add_frame(const World& world) {
    if (room_ != world.room.name) {
        room_ = world.room.name;
        frames_ = 0;
        seen_.clear();
        out_ << ' ' << room_ << '\n' << room_;
    }
    for (int i = 0; i < world.display.size(); ++i) {
        const Drawing& it = world.display[i];
        if (!it.sprite && !it.font) continue;
        Painter::PictureKey key = Painter::key_of(it);
        key.white = false;
        if (seen_.insert(key).second) out_ << ' ' << key.name();
    }
    if (++frames_ == at_once) out_ << '\n' << room_ << '+';
}
