#include "game/level/scenery/scenery.h"

#include "game/level/rooms/room_file.h"

void become_scenery(Instance& it, const Sprite& mask, double depth) {
    it.scenery = true;
    it.mask = &mask;
    it.depth = depth;
}

// Cells; the title's scenery comes round after as many.
constexpr unsigned takes_repeat_after = 106;

void show_take(Instance& it, const Sprite& picture) {
    auto cell = [](double at) { return static_cast<unsigned>(std::lround(at / cell_size)); };
    const unsigned column = cell(it.x) % takes_repeat_after, row = cell(it.y);
    unsigned mixed = column * 0x9E3779B1U ^ row * 0x85EBCA77U;
    mixed = (mixed ^ mixed >> 15) * 0x2C1B3C6DU;
    it.sprite = &picture;
    it.frame = (mixed ^ mixed >> 13) % static_cast<unsigned>(picture.frames);
    it.animation = 0;
}
