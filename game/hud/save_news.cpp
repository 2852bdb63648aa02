#include "game/hud/save_news.h"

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

void tell_news_of_saves(const Instance& teller) {
    if (teller.first<obj_savenews>()) return;
    if (const char* news = news_of_saves()) teller.create<obj_savenews>(0, 0).text = news;
}
