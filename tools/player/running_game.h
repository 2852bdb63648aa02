#pragma once
#include "game/level/rooms/rooms.h"
#include "game/player/obj_player.h"
#include "tools/player/person.h"

#include <chrono>
#include <functional>
#include <map>

constexpr int second = 60, minute = 60 * second;  // frames

// What happened to her in one room, from coming in to leaving it or respawning.
struct Stay {
    RoomNumber room = rm_start;
    int frames = 0, boss_frames = 0;
    int hearts = 0;  // lost
    int defeats = 0;
    int coins = 0;  // earned
    std::map<std::string, int> hearts_by_kind;
    std::vector<std::string> events;
    std::optional<std::chrono::nanoseconds> last_frame;  // how long it took; none if she left
};

// The running game, and everything that a player can do to it. It cheats in one way only: the
// tireless player gets her hearts back before enemies can take the last one, unless she is pinned
// down, or that would go on for ever.
class RunningGame {
public:
    World world;
    Stay stay;
    int stays = 0;  // how many have ended
    Person* person = nullptr;
    std::function<void(const Stay&)> stay_ended = [](const Stay&) {};
    std::function<void()> frame_ended = [] {};

    const obj_player* hero() const { return world.first<obj_player>(); }  // none in a menu
    Instance* find(std::string_view kind, int skipped = 0) const;

    // Each of these takes one frame or more.
    void play(const Buttons&);
    void wait(int frames);
    void press(Key, int then_wait = 1);
    bool tap(std::string_view kind, int skipped = 0);  // false if there is no such thing to tap
    void pause();
    void leave_screens();

    void note(const std::string& what, std::optional<Point> where = {});  // default: where she is
    void end_stay();

private:
    void run_frame();  // every frame of the game passes through here
    void steer(int side);
    void watch_dangers();
    void count_hearts(double before);

    struct Danger {
        std::string kind;
        bool unseen = false;
    };
    Danger nearest_danger_;
    std::map<int, bool> fired_unseen_;  // by the shot's id
    Point last_place_;
    int last_shot_ = 0, last_hit_ = 0;  // frames
    std::string hit_by_;
    int hits_in_a_row_ = 0;
};
