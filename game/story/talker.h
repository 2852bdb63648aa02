#pragma once
#include "game/story/talks.h"

// A character who stops the hero when she approaches as the `talk` line in his room's file says,
// and opens that scene. In a room without such a line he just stands there.
struct Talker : Instance {
    void created() override;
    void alarm(int which) override;

protected:
    enum Alarm : int { poll, open, first_free_alarm };

    explicit Talker(const Sprite&, int first_poll = poll_every);
    bool has_spoken() const { return talk_ && scene_seen(talk_->scene); }  // on any visit
    bool stop_hero();  // for his step(): true in the frame in which he stops her
    void speak();      // without waiting for the poll
    virtual void scene_ended() {}

private:
    static constexpr int poll_every = 5;  // frames

    const int first_poll_;
    std::optional<Talk> talk_;
    bool has_stopped_hero_ = false;
};
