#include "game/story/talker.h"

#include "game/depths.h"
#include "game/player/obj_player.h"
#include "game/state/state.h"
#include "game/story/obj_storyscene.h"

Talker::Talker(const Sprite& picture, int first_poll) : first_poll_(first_poll) {
    sprite = &picture;
    depth = depths::character;
    xscale = left;
    placed_by_feet = true;
}

void Talker::created() {
    talk_ = talk_of(*this);
    set_alarm(poll, first_poll_);
}

bool Talker::stop_hero() {
    if (!talk_ || has_stopped_hero_ || !opens(*talk_, *this) || has_spoken()) return false;
    first<obj_player>()->disable_controls();
    return has_stopped_hero_ = true;
}

void Talker::alarm(int which) {
    if (which == poll) has_stopped_hero_ ? set_alarm(open, 1) : set_alarm(poll, poll_every);
    if (which == open) speak();
}

void Talker::speak() {
    set_alarm(poll, 0);
    auto* hero = first<obj_player>();
    if (hero && (state.health <= 1 || hero->is_out_of_play()))
        return set_alarm(open, 1);  // she was beaten at the last moment: wait
    if (open_scene(*world, talk_->scene, [this] { scene_ended(); })) return;
    if (hero) hero->enable_controls();
    scene_ended();  // the game goes on without his words
}
