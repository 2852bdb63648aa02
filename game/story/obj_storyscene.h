#pragma once
#include "game/level/rooms/sleeping.h"
#include "game/story/script.h"

#include <functional>

// Opens a scene of the script, seen before or not. The hero stands still until it has been tapped
// through; then she gets her controls back, and `afterwards` runs, unless she has left the room.
// False, and nothing happens, while another scene is playing or if the script lacks this one.
bool open_scene(World&, int number, std::function<void()> afterwards = {});

// Plays one scene: types each page letter by letter and turns it at a tap. Until it ends, enemies
// and their shots are gone, and the room's music is paused.
struct obj_storyscene : KeepsRoomAwake {
    int nextscene = 1;  // the page; past the last one the scene closes
    int characterstoshow = 0, characterstoshow2 = 0;  // of its two lines

    const StoryScene& scene() const { return *scene_; }
    const Page& page() const;  // the last one while it closes

    void alarm(int which) override;
    void tapped_anywhere() override;
    void key_pressed(Key) override;
    void step() override;
    void draw() const override;
    void removed() override;
    void room_ended() override;

private:
    friend bool open_scene(World&, int, std::function<void()>);
    enum Alarm : int { type, close, end };

    void begin(const StoryScene&);
    void start_music();
    void freeze_enemies();
    void fade_portraits();
    bool closing() const { return nextscene > static_cast<int>(scene_->pages.size()); }
    double& alpha_of(Speaker who) { return alphas_[static_cast<int>(who)]; }
    double alpha_of(Speaker who) const { return alphas_[static_cast<int>(who)]; }

    const StoryScene* scene_ = nullptr;
    std::function<void()> afterwards_;
    int locked_for_ = 0;  // frames until a page can be turned
    int last_step_ = 0;
    bool wren_leaves_ = false, closed_ = false;
    std::array<double, static_cast<int>(Speaker::count)> alphas_{};
    std::vector<int> frozen_;  // their ids
};
