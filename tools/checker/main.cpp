// Proves that rooms can be played, and takes pictures of them.
#include "game/story/script.h"
#include "tools/checker/chains.h"
#include "tools/checker/roads.h"
#include "tools/checker/room_pictures.h"
#include "tools/command_line.h"

#include <sys/wait.h>
#include <unistd.h>

#include <filesystem>
#include <thread>

namespace {

constexpr const char* usage =
    R"(tools/rooms             checks every room, and that doors lead through each mode to its end
tools/rooms [--pictures FOLDER | --no-pictures] ROOM...
                        checks these and takes pictures of each, by default in build/rooms:
    ROOM.png            the whole room. Its floors are green if players reach them, yellow if
                        that takes perfect play or a later visit, red if nobody does. Pink
                        dots mark the way with the fewest landings
    ROOM-way.png        the screens along that way
A FAULT must be fixed; a note is worth a look. Cells are given as column,row, counted from 0.
)";

struct Options {
    std::vector<RoomNumber> rooms;
    std::string pictures = SOURCE_FOLDER "/build/rooms";  // empty: none
    bool everything = false;
};

Options read_options(const std::vector<std::string>& words) {
    Options options;
    for (std::size_t i = 0; i < words.size(); ++i) {
        const std::string& word = words[i];
        const int room = room_number(word);
        if (word == "--pictures" && i + 1 < words.size())
            options.pictures = std::filesystem::absolute(words[++i]);
        else if (word == "--no-pictures")
            options.pictures.clear();
        else if (room > rm_start)
            options.rooms.push_back(static_cast<RoomNumber>(room));
        else if (room < 0 && !word.starts_with('-'))
            stop("there is no room called " + word);
        else
            refuse(word, "tools/rooms");
    }
    options.everything = options.rooms.empty();
    return options;
}

bool check(RoomNumber room, const Options& options) {
    const RoomReport report = check_room(room);
    std::string text = std::string(room_name(room)) + (report.faults.empty() ? ": good" : ":");
    if (!report.road.empty())
        text += " (the way through takes " + std::to_string(report.road.size() / 60) + " s)";
    text += '\n';
    for (const std::string& it : report.faults) text += "    FAULT  " + it + '\n';
    if (!options.everything)
        for (const std::string& it : report.notes) text += "    note   " + it + '\n';
    std::cout << text << std::flush;
    if (!options.everything && !options.pictures.empty() && report.loads)
        take_pictures(room, report, options.pictures);
    return report.faults.empty();
}

// The game's state is global, so each room is checked in a process of its own.
bool check_all(const Options& options) {
    std::map<pid_t, RoomNumber> running;
    bool good = true;
    auto wait_for_one = [&] {
        int status = 0;
        const pid_t ended = wait(&status);
        if (WIFSIGNALED(status))
            std::cout << room_name(running[ended]) << ":\n    FAULT  it crashes the checker\n"
                      << std::flush;
        running.erase(ended);
        good = good && status == 0;
    };
    for (const RoomNumber room : options.rooms) {
        if (running.size() >= std::max(1U, std::thread::hardware_concurrency())) wait_for_one();
        const pid_t child = fork();
        if (child == 0) _exit(check(room, options) ? 0 : 1);
        running[child] = room;
    }
    while (!running.empty()) wait_for_one();
    return good;
}

bool chains_hold() {
    const Chains report = check_chains();
    for (const std::string& it : report.modes) std::cout << it << '\n';
    for (const std::string& it : report.faults) std::cout << "    FAULT  " << it << '\n';
    return report.faults.empty();
}

}  // namespace

int main(int count, char** arguments) {
    Options options = read_options(read_arguments(count, arguments, usage));
    std::filesystem::current_path(SOURCE_FOLDER);
    if (options.everything)
        for (const RoomNumber room : all_rooms())
            if (room != rm_start) options.rooms.push_back(room);
    script();  // read it before check_all() forks, or each process would report its mistakes
    const bool rooms_good = check_all(options);
    return (!options.everything || chains_hold()) && rooms_good ? 0 : 1;
}
