// Plays one of the game's modes from the title to its end, or all of them, and reports how it went.
#include "game/state/saves.h"
#include "tools/command_line.h"
#include "tools/pictures.h"
#include "tools/player/fingerprint.h"
#include "tools/player/journey.h"
#include "tools/player/needed_pictures.h"
#include "tools/player/report.h"
#include "tools/temporary_folder.h"

#include <malloc.h>
#include <sys/mman.h>
#include <sys/wait.h>
#include <unistd.h>
#include <deque>
#include <fstream>
#include <sstream>

namespace {

constexpr const char* usage = R"(tools/journey regular|plus|survival|bear|expansion|all [options]
Plays one of the game's modes to its end, or all of them, and reports what each room cost her.
  --saves DIR      where its saves are; without it a new game begins. plus needs a finished regular
  --seed 7         for the game's random numbers
  --from rm_level9 skips the rooms before that one. Without saves she has what a player has by then
  --to rm_level12  stops after that room
  --person average plays like a person, who reacts late, makes mistakes and learns; or `weak`
  --pictures DIR   saves one of every room, and of the place where she gets stuck
  --hashes FILE    writes a hash of everything shown and played, for each stay in a room. Compare
                   with an older version: if they are the same, no player can tell the difference
  --needed FILE    writes which pictures each room needed on a phone's screen
It plays through keys and touches alone. The hearts that enemies take are counted and given back,
unless a person plays: then --pictures saves the last moments before each of her defeats as well.
`all` plays all five on a new save, restarts the program a few times on the way, and fails
unless she has entered every room and seen every scene.
)";

constexpr int picture_after = 3 * second;  // or once no menu or scene covers the room

struct Options {
    std::string mode;
    Journey::Plan plan;
    std::filesystem::path saves, pictures, hashes, needed;
};

std::optional<Options> read(const std::vector<std::string>& words) {
    if (words.empty()) return std::nullopt;
    Options options{words[0]};
    Journey::Plan& plan = options.plan;
    for (const Mode& it : modes)
        if (it.name == options.mode) plan.mode = &it;
    if (!plan.mode && options.mode != "all") refuse(options.mode, "tools/journey");
    for (std::size_t i = 1; i < words.size(); i += 2) {
        if (i + 1 == words.size()) refuse(words[i], "tools/journey");
        const std::string &option = words[i], &value = words[i + 1];
        if (option == "--saves")
            options.saves = std::filesystem::absolute(value);
        else if (option == "--pictures")
            options.pictures = std::filesystem::absolute(value);
        else if (option == "--hashes")
            options.hashes = std::filesystem::absolute(value);
        else if (option == "--needed")
            options.needed = std::filesystem::absolute(value), plan.screen = {844, 390};
        else if ((option == "--from" || option == "--to") && plan.mode && room_number(value) >= 0)
            (option == "--to" ? plan.to : plan.from) = static_cast<RoomNumber>(room_number(value));
        else if (option == "--person" && plan.mode)
            plan.profile = std::ranges::find(profiles, value, &Profile::name);
        else if (option != "--seed" || !(std::istringstream(value) >> plan.seed))
            refuse(option + ' ' + value, "tools/journey");
        if (plan.profile == std::end(profiles)) refuse(option + ' ' + value, "tools/journey");
    }
    plan.equipped = plan.from && options.saves.empty();
    return options;
}

// The last moments before a defeat.
struct Film {
    static constexpr int apart = 8, length = 12;  // frames, and pictures
    std::deque<Pixels> pictures;

    void add(const Pixels& it) {
        pictures.push_back(it);
        if (std::ssize(pictures) > length) pictures.pop_front();
    }
    void save(const std::string& name) {
        for (std::size_t i = 0; i < pictures.size(); ++i)
            write_png(name + '-' + std::to_string(i + 10) + ".png", pictures[i]);
        pictures.clear();
    }
};

Journey::Outcome play(const Options& options, Logbook& log) {
    if (!set_save_folder(options.saves)) return Journey::stuck;
    Journey journey(options.plan, log);
    std::optional<ScreenCapture> capture;
    auto picture = [&]() -> const Pixels& {
        if (!capture) capture.emplace(journey.world().view().size, 1.5);
        std::filesystem::create_directories(options.pictures);
        return capture->take(journey.world());
    };
    auto take_picture = [&](const std::string& name) {
        if (!options.pictures.empty()) write_png(options.pictures / (name + ".png"), picture());
    };
    std::ofstream hashes;
    if (!options.hashes.empty()) hashes.open(options.hashes, std::ios::app);
    Fingerprint fingerprint;
    std::optional<NeededPictures> needed;
    if (!options.needed.empty()) needed.emplace(options.needed);
    journey.stay_ended = [&](const Stay& stay) {
        print_stay(stay, log);
        hashes << room_name(stay.room) << ' ' << stay.frames << ' ' << std::hex
               << std::exchange(fingerprint, {}).value() << std::dec << std::endl;
    };
    bool has_picture = false;
    Film film;
    journey.frame_ended = [&](const Stay& stay) {
        if (hashes.is_open()) fingerprint.add_frame(journey.world());
        if (needed) needed->add_frame(journey.world());
        if (options.plan.profile && !options.pictures.empty()) {
            const bool is_beaten = stay.defeats > 0;
            if (is_beaten ? !film.pictures.empty() : stay.frames % Film::apart == 0)
                film.add(picture());
            if (is_beaten)
                film.save(options.pictures / (std::string(room_name(stay.room)) + "-defeat" +
                                              std::to_string(log.rooms[stay.room].defeats + 1)));
        }
        const auto* hero = journey.world().first<obj_player>();
        const bool shows_room = hero && (hero->has_controls() || is_ending(stay.room));
        if (stay.frames < picture_after)
            has_picture = false;
        else if (shows_room && !std::exchange(has_picture, true))
            take_picture(room_name(stay.room));
    };
    const Journey::Outcome outcome = journey.play();
    if (outcome == Journey::stuck) take_picture("stuck");
    return outcome;
}

// Each start of the game is a process of its own. Only the saves and the logbook outlive it.
bool play_in_sessions(const Options& options, Logbook& log) {
    while (true) {
        const pid_t session = fork();
        if (session == 0) std::exit(play(options, log));
        int status = 0;
        if (session < 0 || waitpid(session, &status, 0) < 0 || !WIFEXITED(status)) {
            std::cerr << "The game has crashed.\n";
            return false;
        }
        if (WEXITSTATUS(status) != Journey::interrupted)
            return WEXITSTATUS(status) == Journey::ended;
    }
}

}  // namespace

int main(int count, char** arguments) {
    std::optional<Options> options = read(read_arguments(count, arguments, usage));
    if (!options) {
        std::cerr << "which mode? (see tools/journey --help)\n";
        return 2;
    }
    // Every search for a route takes megabytes, and allocating them afresh would take half the
    // time.
    constexpr int plenty = 1 << 25;
    mallopt(M_MMAP_THRESHOLD, plenty);
    mallopt(M_TRIM_THRESHOLD, 32 * plenty);
    std::filesystem::current_path(SOURCE_FOLDER);
    for (const std::filesystem::path& file : {options->hashes, options->needed})
        if (!file.empty() && !std::ofstream(file)) stop(file.string() + " cannot be written");
    const TemporaryFolder temporary;
    if (options->saves.empty()) options->saves = temporary.path;

    void* shared =
        mmap(nullptr, sizeof(Logbook), PROT_READ | PROT_WRITE, MAP_SHARED | MAP_ANONYMOUS, -1, 0);
    if (shared == MAP_FAILED) return 2;
    Logbook& log = *new (shared) Logbook;
    const bool ended = options->plan.mode ? play(*options, log) == Journey::ended
                                          : play_in_sessions(*options, log) && !print_missed(log);
    print_result(options->mode, ended, log);
    return ended ? 0 : 1;
}
