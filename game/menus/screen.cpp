#include "game/menus/screen.h"

#include "game/depths.h"

bool ScreenPart::under_dialog() const { return depth > depths::dialog && first<Dialog>(); }

Screen::Screen() { depth = depths::screen; }

void Screen::created() {
    if (world->is_changing_room()) return;  // a sleeping hero would be left behind
    each<Instance>([&](Instance& it) {
        if (&it == this) return;
        stopped_.push_back(it.id);
        it.sleep();
    });
}

void Screen::removed() {
    remove_all<ScreenPart>();
    for (const int id : stopped_)
        if (Instance* it = world->find(id)) it->wake();
}
