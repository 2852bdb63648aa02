#include "game/hud/save_problem.h"

#include "game/depths.h"
#include "game/hud/banners.h"
#include "game/state/saves.h"

namespace {

struct obj_saveproblem : obj_meanwhile {
    obj_saveproblem() {
        depth = depths::dialog;  // over a zone's name
        persistent = true;       // a door must not cut it short
    }
};

}  // namespace

void show_save_problem(const Instance& creator) {
    if (creator.first<obj_saveproblem>()) return;
    if (const char* problem = next_save_problem())
        creator.create<obj_saveproblem>(0, 0).text = problem;
}
