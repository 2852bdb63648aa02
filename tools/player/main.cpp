// Plays one of the game's modes from the title to its end, and tells how it went.
#include "game/level/rooms/obj_closedway.h"
#include "game/level/rooms/travel.h"
#include "game/state/saves.h"
#include "game/story/talks.h"
#include "game/survival/obj_survivalcontrol.h"
#include "game/weapons/cards/evolutions.h"
#include "tools/checker/examination.h"
#include "tools/passing_folder.h"
#include "tools/pictures.h"
#include "tools/player/traveller.h"

#include <malloc.h>
#include <filesystem>
#include <iomanip>
#include <iostream>

namespace {

constexpr const char* usage = R"(tools/journey regular|plus|survival|bear|expansion [options]
  --saves DIR      where its saves are; without it a new game begins. plus needs a finished regular
  --seed 7         for the game's random numbers
  --from rm_level9 skips the rooms before that one; she has what the saves give her
  --pictures DIR   saves one of every room, and of the place where she gets stuck
It plays through keys and touches alone. The hearts that enemies take are counted and given back.
)";

constexpr std::pair<std::string_view, const char*> buttons[] = {
    {"regular", "obj_startgame"},
    {"plus", "obj_startnewgameplus"},
    {"survival", "obj_startsurvival"},
    {"bear", "obj_berabutton"},
    {"expansion", "obj_startexpansion"}};

constexpr int second = 60, minute = 60 * second;
constexpr int title_ready = 130, portrait_at = 5 * second;  // frames
constexpr int longest_stay = 12 * minute;                   // or wave
constexpr int most_stays = 25;                              // in one room

struct Options {
    std::string mode, button;
    std::filesystem::path saves, pictures;
    unsigned seed = 0;
    int from = rm_start;
};

std::optional<Options> read(const std::vector<std::string>& words) {
    Options options;
    if (words.size() % 2 == 0) return std::nullopt;
    for (const auto& [mode, button] : buttons)
        if (mode == words[0]) options = {words[0], button};
    for (std::size_t i = 1; i < words.size(); i += 2) {
        const std::string& value = words[i + 1];
        if (words[i] == "--saves")
            options.saves = std::filesystem::absolute(value);
        else if (words[i] == "--from")
            options.from = room_number(value);
        else if (words[i] == "--pictures")
            options.pictures = std::filesystem::absolute(value);
        else if (words[i] != "--seed" || !(std::istringstream(value) >> options.seed))
            return std::nullopt;
    }
    if (options.mode.empty() || options.from < 0) return std::nullopt;
    return options;
}

class Journey {
public:
    explicit Journey(Options options) : options_(std::move(options)) {
        game_.world.random.seed(options_.seed);
        game_.stay_ended = [this](const Stay& it) { tell(it); };
        game_.frame_ended = [this] {
            if (game_.stay.frames == portrait_at) take_picture(room_name(game_.stay.room));
        };
    }

    bool play() {
        const std::string mishap = travel();
        if (!mishap.empty()) {
            game_.note("STUCK: " + mishap);
            std::cerr << room_name(game_.stay.room) << ": " << game_.stay.events.back() << '\n';
            game_.world.group<Enemy>().each([this](const Instance& it) {
                game_.stay.events.push_back(told(game_.world.kind_name(it), {it.x, it.y}));
            });
            take_picture("stuck");
            game_.end_stay();
        }
        const auto scenes =
            std::ranges::count_if(all_talks(), [](const Talk& it) { return scene_seen(it.scene); });
        std::cout << R"({"mode": ")" << options_.mode << R"(", "ended": )" << std::boolalpha
                  << mishap.empty() << R"(, "rooms": )" << stays_in_.size() << R"(, "minutes": )"
                  << game_.world.now / minute << R"(, "defeats": )" << defeats_ << R"(, "scenes": )"
                  << scenes << "}\n";
        return mishap.empty();
    }

private:
    // Tells what stopped her, if anything did.
    std::string travel() {
        World& world = game_.world;
        load_game();
        go_to_room(world, rm_start);
        game_.wait(title_ready);
        game_.tap(options_.button);
        if (here(world) == rm_start) return "the mode does not start";
        if (options_.from != rm_start) {
            state.warpfrommap = 1;
            go_to_room(world, static_cast<RoomNumber>(options_.from));
            game_.wait(1);
        }
        Traveller traveller(game_);
        while (here(world) != rm_start) {
            if (world.first<obj_closedway>()) return "the way is closed";
            if (stays_in_[game_.stay.room] > most_stays) return "she comes here again and again";
            if (frames_without_progress() > longest_stay) return "she does not get on";
            traveller.play_on();
        }
        return {};
    }

    int frames_without_progress() {
        const auto* round = game_.world.first<obj_survivalcontrol>();
        const std::pair progress{game_.stays, round ? round->wave : progress_.second};
        if (std::exchange(progress_, progress) != progress) progress_at_ = game_.world.now;
        return game_.world.now - progress_at_;
    }

    void tell(const Stay& it) {
        if (it.room == rm_start) return;
        ++stays_in_[it.room];
        defeats_ += it.defeats;
        earned_ += it.coins;
        const Weapon weapon = weapon_in_hand();
        std::cout << std::left << std::setw(20) << room_name(it.room) << std::right << " frames "
                  << std::setw(5) << it.frames << " hearts " << std::setw(3) << it.hearts
                  << " defeats " << it.defeats << " level " << std::setw(2) << state.level
                  << " coins " << std::setw(6) << state.score << " earned " << std::setw(6)
                  << earned_ << ' ' << name_of(weapon) << ' ' << weapons[weapon].level;
        if (it.boss_frames > 0) tell_of_boss(it);
        for (const auto& [kind, hearts] : it.hearts_by_kind)
            std::cout << "; " << hearts << " to " << kind.substr(kind.rfind(':') + 1);
        for (const std::string& event : it.events) std::cout << "; " << event;
        std::cout << std::endl;
    }

    static void tell_of_boss(const Stay& it) {
        const auto* best = std::ranges::max_element(
            weapons, {}, [](const WeaponRecord& it) { return it.owned * it.level; });
        std::cout << "; fight " << it.boss_frames / second << " s; best weapon "
                  << name_of(static_cast<Weapon>(best - weapons.data())) << ' ' << best->level;
    }

    void take_picture(const std::string& name) {
        if (options_.pictures.empty()) return;
        if (!camera_) camera_.emplace(game_.world.view().size, 1.5);
        std::filesystem::create_directories(options_.pictures);
        write_png(options_.pictures / (name + ".png"), camera_->take(game_.world));
    }

    const Options options_;
    Session game_;
    std::optional<Camera> camera_;
    std::map<RoomNumber, int> stays_in_;  // every room that she was in
    int defeats_ = 0, earned_ = 0;
    std::pair<int, int> progress_;  // stays, and waves
    int progress_at_ = 0;
};

}  // namespace

int main(int count, char** arguments) {
    const std::optional<Options> options = read({arguments + 1, arguments + count});
    if (!options) {
        std::cout << usage;
        return count == 2 && std::string_view(arguments[1]) == "--help" ? 0 : 2;
    }
    // Every search for a way takes megabytes, and fetching them anew would take half of the time.
    constexpr int plenty = 1 << 25;
    mallopt(M_MMAP_THRESHOLD, plenty);
    mallopt(M_TRIM_THRESHOLD, 32 * plenty);
    std::filesystem::current_path(SOURCE_FOLDER);
    const PassingFolder passing;
    if (!set_save_folder(options->saves.empty() ? passing.path : options->saves)) return 1;
    return Journey(*options).play() ? 0 : 1;
}
