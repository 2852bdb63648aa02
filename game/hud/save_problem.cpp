#include "game/hud/save_problem.h"

#include "game/depths.h"
#include "game/hud/banners.h"
#include "game/state/saves.h"

namespace {

struct obj_savenews : obj_meanwhile {
    obj_savenews() {
        depth = depths::dialog;  // over a zone's name
        carried = true;          // a door must not cut it short
    }
};

}  // namespace

void show_save_problem(const Instance& teller) {
    if (teller.first<obj_savenews>()) return;
    if (const char* problem = next_save_problem()) teller.create<obj_savenews>(0, 0).text = problem;
}
