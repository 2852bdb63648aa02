#pragma once
#include "tools/player/modes.h"
#include "tools/player/traveller.h"

// One run of the program: she carries on with whatever her logbook says is left to do.
class Journey {
public:
    struct Plan {
        const Mode* mode = nullptr;  // none: all of them, every room and every scene
        unsigned seed = 0;
        const Profile* profile = nullptr;    // none: she is tireless
        std::optional<RoomNumber> from, to;  // of a stretch that is played on its own
        bool equipped = false;               // for that stretch, in place of a saved game
        Point screen{448, 252};              // of any size; only its aspect ratio counts
    };
    enum Outcome { ended, stuck, interrupted };  // interrupted: start the program again

    Journey(const Plan&, Logbook&);
    Outcome play();

    const World& world() const { return game_.world; }
    std::function<void(const Stay&)> stay_ended = [](const Stay&) {};
    std::function<void(const Stay&)> frame_ended = [](const Stay&) {};

private:
    void play_everything();
    void play_through(const Mode&);
    void try_stretch(const Mode&);
    void run_errands(const Mode&);
    void cross_the_new_zone(const Mode&);

    void start(const Mode&);
    void come_to_rest();
    void go_near(RoomNumber);
    void go_to_title();
    void travel_until(const std::function<bool()>&);
    void restart_if_due();
    void check_progress();
    void fetch_supplies_if_due();
    void keep_logbook(const Stay&);
    void note_mishap(const std::string& what);
    [[noreturn]] void give_up(const std::string& why);

    RoomNumber room() const { return here(game_.world); }

    const Plan plan_;
    Logbook& log_;
    RunningGame game_;
    Traveller traveller_;
    std::optional<Person> person_;
    const Mode* mode_ = nullptr;    // the last one started
    std::pair<int, int> progress_;  // stays, and the wave or the boss's hit points
    int progress_at_ = 0;
};
