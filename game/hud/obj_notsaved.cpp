#include "game/hud/obj_notsaved.h"

#include "game/depths.h"
#include "game/hud/banners.h"
#include "game/state/saves.h"

namespace {

struct obj_notsaved : obj_meanwhile {
    obj_notsaved() {
        text = "The game can't be saved!";
        depth = depths::dialog;  // over a zone's name
        carried = true;          // a door must not cut it short
    }
};

}  // namespace

void tell_of_failed_save(const Instance& teller) {
    if (first_news_of_failed_save()) teller.create<obj_notsaved>(0, 0);
}
