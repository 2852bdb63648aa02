// Random input in every room and menu, for as many hours as you like.
#include "game/player/obj_player.h"
#include "game/state/saves.h"
#include "tools/fumbler/round.h"
#include "tools/pictures.h"
#include "tools/temporary_folder.h"

#include <sstream>

namespace {

constexpr const char* usage = R"(tools/fumble FIRST LAST [PICTURES]
Plays the rounds with these numbers: two minutes of random input each, in one room after another.
Thirty rounds are an hour. Reports where the hero got lost, a screen could not be left, things piled
up or a save was damaged, and saves a picture of it in the folder PICTURES, if given.
)";

constexpr int minute = 60 * 60, round_length = 2 * minute;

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
    unsigned first = 0, last = 0;
    if (count < 3 || count > 4 || !(std::istringstream(arguments[1]) >> first) ||
        !(std::istringstream(arguments[2]) >> last)) {
        std::cout << usage;
        return 2;
    }
    const std::filesystem::path pictures = count > 3 ? std::filesystem::absolute(arguments[3]) : "";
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
            FumbledRound{all_rooms()[round % all_rooms().size()], round, round_length}.play(world);
        frames += world.now;
        if (mishap.empty() && finds_saves_damaged(saves.path)) mishap = "the save is damaged";
        if (mishap.empty()) continue;
        ++mishaps;
        print_mishap(world, round, mishap);
        if (!pictures.empty())
            write_png(pictures / (std::to_string(round) + ".png"),
                      ScreenCapture(world.view().size, 2).take(world));
    }
    std::cout << R"({"hours": )" << frames / (60 * minute) << R"(, "mishaps": )" << mishaps
              << "}\n";
    return mishaps == 0 ? 0 : 1;
}
