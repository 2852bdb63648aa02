#include "game/story/obj_storyscene.h"

#include "game/depths.h"
#include "game/enemies/enemy.h"
#include "game/enemies/shots/obj_minicolossusmissile.h"
#include "game/sound.h"
#include "game/state/state.h"
#include "game/story/scene_painter.h"
#include "game/story/talks.h"
#include "sounds.h"

constexpr int second_line_from = 55;  // letters of the first, which may have fewer
constexpr int max_line_length = 100;
constexpr int first_tap_lock = 30, tap_lock = 20;  // frames
constexpr double fading = 0.05;                    // alpha a frame
constexpr SetOf<Speaker> appear_at_once{Speaker::zorudi, Speaker::veziviv_quiet,
                                        Speaker::veziviv_landed, Speaker::mother,
                                        Speaker::mother_happy};

bool open_scene(World& world, int number, std::function<void()> afterwards) {
    const auto scene = script().scenes.find(number);
    if (scene == script().scenes.end() || world.first<obj_storyscene>()) return false;
    auto& runner = world.create<obj_storyscene>(0, 0);
    runner.afterwards_ = std::move(afterwards);
    runner.begin(scene->second);
    return true;
}

void obj_storyscene::begin(const StoryScene& scene) {
    scene_ = &scene;
    depth = depths::story;
    locked_for_ = first_tap_lock;
    last_step_ = world->now;
    state.roomstart = 1;
    if (auto* hero = first<obj_player>()) hero->disable_controls();
    world->sounds.stop(mus_carldead);
    start_music();
    set_alarm(type, 2);
}

void obj_storyscene::start_music() {
    world->sounds.stop_effects();  // or what is left of them would be heard after the scene
    const Sound* music = scene_->music;
    if (!music) return;
    world->sounds.stop(*music);
    world->sounds.pause_all();
    play_music(*world, *music, music != &mus_vezivivstinger);
}

const Page& obj_storyscene::page() const {
    return closing() ? scene_->pages.back() : scene_->pages[nextscene - 1];
}

void obj_storyscene::alarm(int which) {
    switch (which) {
    case type:
        if (++characterstoshow >= second_line_from) ++characterstoshow2;
        set_alarm(type, 1);
        break;
    case close:
        closed_ = true;
        set_alarm(end, 1);
        break;
    case end: remove(); break;
    }
}

void obj_storyscene::tapped_anywhere() {
    if (closing()) return;
    if (characterstoshow < std::ssize(page().lines[0]) ||
        characterstoshow2 < std::ssize(page().lines[1])) {
        characterstoshow = characterstoshow2 = max_line_length;
        return;
    }
    if (locked_for_ > 0) return;
    ++nextscene;
    locked_for_ = tap_lock;
    characterstoshow = characterstoshow2 = 0;
    if (!closing()) return;
    mark_seen(scene_->number);
    set_alarm(close, 1);
}

void obj_storyscene::key_pressed(Key key) {
    if (key == Key::space || key == Key::enter) tapped_anywhere();
}

void obj_storyscene::step() {
    // A card covered the scene, and let the room's music go on when it left.
    if (std::exchange(last_step_, world->now) < world->now - 1) start_music();
    freeze_enemies();
    if (locked_for_ > 0) --locked_for_;
    fade_portraits();
}

void obj_storyscene::freeze_enemies() {
    auto freeze = [this](Instance& it) {
        frozen_.push_back(it.id);
        it.sleep();
    };
    each<Enemy>([&](Enemy& it) {
        if (!it.is(Rank::boss) && !it.is(Rank::minion) && !it.is(Foe::skeleton_warrior)) freeze(it);
    });
    each<EnemyShot>([&](EnemyShot& it) {
        if (!dynamic_cast<obj_minicolossusmissile*>(&it)) freeze(it);
    });
}

// Everybody fades in once, and is simply there from then on.
void obj_storyscene::fade_portraits() {
    double& speaker = alpha_of(page().speaker);
    speaker = std::min(1.0, speaker + fading);
    if (page().note == Note::wren_leaves) wren_leaves_ = true;
    if (wren_leaves_) alpha_of(Speaker::wren) -= fading;
}

// A scene's last frame shows the game alone, for a screen that opens next and keeps that picture.
void obj_storyscene::draw() const {
    if (closed_) return;
    const ScenePainter painter{*this, scene_->number};
    const Page& shown = page();
    painter.dim_room();
    if (wren_leaves_) painter.draw_portrait(Speaker::wren, left, alpha_of(Speaker::wren));
    painter.draw_portrait(shown.speaker, shown.side,
                          appear_at_once.has(shown.speaker) ? 1 : alpha_of(shown.speaker));
    painter.draw_dialogue_box();
    if (closing()) return;
    painter.draw_picture(shown.note);
    painter.draw_line(0, std::string_view(shown.lines[0]).substr(0, characterstoshow));
    painter.draw_line(1, std::string_view(shown.lines[1]).substr(0, characterstoshow2));
}

void obj_storyscene::removed() {
    if (here(*world) != rm_berazone12) room_ended();  // there its music goes on under the end card
    for (const int id : frozen_)
        if (Instance* it = world->find(id)) it->wake();
    state.roomstart = 0;
    if (auto* hero = first<obj_player>()) hero->enable_controls();
    if (afterwards_) afterwards_();
}

// Ends the scene's music, even where a defeat cuts the scene short.
void obj_storyscene::room_ended() {
    if (!scene_->music) return;
    world->sounds.stop(*scene_->music);
    world->sounds.resume_all();
}
