#include "game/level/scenery/decorations.h"
#include "game/story/ending.h"
#include "game/story/obj_storyscene.h"
#include "game/story/talker.h"
#include "sprites/friends.h"

namespace {

// Vodo's mother, at the end of the Bear Zone.
struct obj_mamabear : Talker {
    obj_mamabear() : Talker(spr_mamabear) { xscale = 1; }  // she is drawn looking left

    void step() override {
        if (stop_hero()) {
            remove_all<obj_deco1>();
            speak();
        }
        const auto* scene = first<obj_storyscene>();
        if (scene && scene->page().note == Note::mother_cheers_up) sprite = &spr_mamabearhappy;
    }

    void scene_ended() override { create<obj_theend3>(x, y); }
};

const Named<obj_mamabear> named;

}  // namespace
