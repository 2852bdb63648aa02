// Random input in every room and menu, for as many hours as you like.
#include "game/player/obj_player.h"
#include "game/state/saves.h"
#include "tools/command_line.h"
#include "tools/monkey_player/round.h"
#include "tools/pictures.h"
#include "tools/temporary_folder.h"

#include <sstream>

namespace {

constexpr const char* usage = R"(tools/monkey FIRST LAST [PICTURES]
Plays the rounds with these numbers: two minutes of random input each, in one room after another.
Thirty rounds are an hour. Reports where the hero got lost, a screen could not be left, things piled
up or a save was damaged, and saves a picture of it in the folder PICTURES, if given.
)";

constexpr int minute = 60 * 60, round_length = 2 * minute;

unsigned read_round(const std::vector<std::string>& words, std::size_t at) {
    unsigned round = 0;
    if (at == words.size()) stop("which rounds? (see tools/monkey --help)");
    if (!(std::istringstream(words[at]) >> round)) refuse(words[at], "tools/monkey");
    return round;
}

bool finds_saves_damaged(const std::filesystem::path& saves) {
    load_game();
    return std::ranges::any_of(std::filesystem::directory_iterator(saves), [](const auto& file) {
        return file.path().extension().string().starts_with(".damaged");
    });
}

void print_mishap(const World& world, unsigned round, const std::string& mishap) {
    std::cout << "round " << round << ", frame " << world.now << ", " << world.room.name;
    if (const auto* hero = world.first<obj_player>()) std::cout << ' ' << hero->x << ',' << hero->y;
    std::cout << ": " << mishap << std::endl;
}

}  // namespace

int main(int count, char** arguments) {
    const std::vector<std::string> words = read_arguments(count, arguments, usage);
    const unsigned first = read_round(words, 0), last = read_round(words, 1);
    if (words.size() > 3) refuse(words[3], "tools/monkey");
    const std::filesystem::path pictures =
        words.size() > 2 ? std::filesystem::absolute(words[2]) : "";
    std::filesystem::current_path(SOURCE_FOLDER);

    int mishaps = 0;
    double frames = 0;
    for (unsigned round = first; round <= last; ++round) {
        const TemporaryFolder saves;
        set_save_folder(saves.path);
        state = {};
        load_game();
        World world;
        std::string mishap =
            MonkeyRound{all_rooms()[round % all_rooms().size()], round, round_length}.play(world);
        frames += world.now;
        if (mishap.empty() && finds_saves_damaged(saves.path)) mishap = "the save is damaged";
        if (mishap.empty()) continue;
        ++mishaps;
        print_mishap(world, round, mishap);
        if (pictures.empty()) continue;
        std::filesystem::create_directories(pictures);
        write_png(pictures / (std::to_string(round) + ".png"),
                  ScreenCapture(world.view().size, 2).take(world));
    }
    std::cout << R"({"hours": )" << frames / (60 * minute) << R"(, "mishaps": )" << mishaps
              << "}\n";
    return mishaps == 0 ? 0 : 1;
}
