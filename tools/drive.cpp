// Plays the game without a window, as fast as the machine can, and reports how it ended.
#include "engine/log.h"
#include "engine/show/fit_to_screen.h"
#include "game/level/room_files/room_file.h"
#include "game/player/obj_player.h"
#include "game/state/saves.h"
#include "game/workbench.h"
#include "tools/command_line.h"
#include "tools/pictures.h"
#include "tools/temporary_folder.h"

#include <filesystem>
#include <iomanip>
#include <map>
#include <sstream>
#include <utility>

namespace {

constexpr const char* usage = R"(tools/drive [options]
Plays the game without a window, as fast as the machine can, and prints how it ended.
  --room rm_level3                     where to begin (rm_start)
  --frames 600                         how long to play (60 a second)
  --keys "right 0-240, space 60-62"    held from one frame to another; `boxes 0` shows what
                                       collides, what holds the view and what sleeps
  --touch "120,200 100-101"            in logical pixels from the view's top left corner
  --put "obj_wolf 300,200; obj_bat 400,96"   creates them once the room has started
  --shot out.png                       saves the last frame as the player sees it
  --every 60                           adds every 60th frame to it, side by side
  --whole-room                         saves the room from edge to edge instead of the screen
  --layout A|B|C|D                     the shape of the screen
  --screen 844,390                     the size of the screen, in place of --layout
  --seed 7                             for the game's random numbers
  --saves DIR                          where its saves are; without it a new game begins
  --set pistollevel=5,score=200        sets values in the game before it starts
  --print pistollevel,score            adds values to what it prints
)";

struct Held {
    std::string what;
    int from, until;
};

struct Put {
    std::string kind;
    Point at;
};

struct Options {
    std::string room = "rm_start", shot, saves;
    int frames = 1, every = 0, layout = 0;
    std::optional<Point> screen;
    unsigned seed = 0;
    bool whole_room = false;
    std::vector<Held> keys, touches;
    std::vector<Put> put;
    std::string set;
    std::vector<std::string> print;
};

constexpr std::pair<std::string_view, Key> keys[] = {
    {"left", Key::left},   {"right", Key::right}, {"up", Key::up},       {"down", Key::down},
    {"space", Key::space}, {"shift", Key::shift}, {"enter", Key::enter}, {"escape", Key::escape},
    {"z", Key::z},         {"x", Key::x},         {"c", Key::c},         {"cheat", Key::cheat},
    {"boxes", Key::boxes},
};
constexpr std::pair<std::string_view, int> layouts[] = {{"A", 0}, {"B", 1}, {"C", 3}, {"D", 6}};

template <class Known> auto pick(const Known& known, std::string_view name) {
    for (const auto& [it, value] : known)
        if (it == name) return value;
    std::string all;
    for (const auto& [it, value] : known) all += ' ' + std::string(it);
    stop("'" + std::string(name) + "' is not one of" + all);
}

std::vector<std::string> split(const std::string& list, char between = ',') {
    std::vector<std::string> parts;
    std::istringstream in(list);
    for (std::string it; std::getline(in, it, between);) parts.push_back(it);
    return parts;
}

double number(const std::string& text) {
    char* end = nullptr;
    const double value = std::strtod(text.c_str(), &end);
    if (text.empty() || *end) stop("'" + text + "' is not a number");
    return value;
}

double value_named(const std::string& name) {
    if (const double* value = find_value(name)) return *value;
    stop("the game has no value called " + name);
}

// "right 0-240, space 60"
std::vector<Held> read_times(const std::string& text) {
    std::vector<Held> all;
    std::istringstream in(text);
    for (std::string what, times; in >> what;) {
        if (!std::getline(in >> std::ws, times, ',')) stop("expected frames after '" + what + "'");
        times.erase(times.find_last_not_of(' ') + 1);
        const auto dash = times.find('-');
        const int from = static_cast<int>(number(times.substr(0, dash)));
        all.push_back({what, from,
                       dash == std::string::npos
                           ? from + 1
                           : std::max(from + 1, static_cast<int>(number(times.substr(dash + 1))))});
    }
    return all;
}

// "obj_wolf 300,200; obj_bat 400,96"
std::vector<Put> read_puts(const std::string& text) {
    std::vector<Put> all;
    for (const std::string& it : split(text, ';')) {
        std::string kind, place;
        if (!(std::istringstream(it) >> kind >> place) || split(place).size() != 2)
            stop("'" + it + "' is not a kind and a place such as obj_wolf 300,200");
        if (!named_kinds().contains(kind)) stop("no room can place a kind called " + kind);
        all.push_back({kind, {number(split(place)[0]), number(split(place)[1])}});
    }
    return all;
}

Options read(const std::vector<std::string>& arguments) {
    Options options;
    for (std::size_t i = 0; i < arguments.size(); ++i) {
        const std::string& name = arguments[i];
        if (name == "--whole-room") {
            options.whole_room = true;
            continue;
        }
        if (i + 1 == arguments.size()) refuse(name, "tools/drive");
        const std::string& value = arguments[++i];
        auto whole = [&] { return static_cast<int>(number(value)); };
        if (name == "--room")
            options.room = value;
        else if (name == "--frames")
            options.frames = whole();
        else if (name == "--keys")
            options.keys = read_times(value);
        else if (name == "--touch")
            options.touches = read_times(value);
        else if (name == "--put")
            options.put = read_puts(value);
        else if (name == "--shot")
            options.shot = std::filesystem::absolute(value);
        else if (name == "--every")
            options.every = whole();
        else if (name == "--seed")
            options.seed = static_cast<unsigned>(whole());
        else if (name == "--saves")
            options.saves = std::filesystem::absolute(value);
        else if (name == "--layout")
            options.layout = pick(layouts, value);
        else if (name == "--screen" && split(value).size() == 2)
            options.screen = {number(split(value)[0]), number(split(value)[1])};
        else if (name == "--print")
            for (const std::string& it : options.print = split(value)) value_named(it);
        else if (name == "--set")
            options.set = value;
        else
            refuse(name, "tools/drive");
    }
    for (const Held& it : options.keys) pick(keys, it.what);
    for (const Held& it : options.touches)
        if (split(it.what).size() != 2) stop("'" + it.what + "' is not a place such as 120,200");
    return options;
}

void give_input(Input& input, const Options& options, int frame) {
    for (const Held& it : options.keys) {
        if (it.from == frame) input.press(pick(keys, it.what));
        if (it.until == frame) input.release(pick(keys, it.what));
    }
    for (std::size_t i = 0; i < options.touches.size(); ++i) {
        const Held& it = options.touches[i];
        const auto place = split(it.what);
        if (it.from == frame || it.until == frame)
            input.touch(static_cast<int>(i % input.fingers.size()),
                        {number(place[0]), number(place[1])}, it.from == frame);
    }
}

// As a room file would: anything that stands has its feet where the hero's would be.
void put(World& world, const Put& it) {
    const auto sample = named_kinds().at(it.kind)();
    const double y = sample->placed_by_feet ? it.at.y + feet_below - sample->box().bottom : it.at.y;
    world.create(it.kind, it.at.x, y).room_started();
}

void print_result(const World& world, const Options& options) {
    std::map<std::string, int> awake;
    const Instance* hero = nullptr;
    world.group<Instance>().each([&](const Instance& it) {
        const std::string& kind = world.kind_name(it);
        ++awake[kind];
        if (kind == "obj_player" && !hero) hero = &it;
    });
    std::cout << std::setprecision(12) << "{\"frame\": " << options.frames << ", \"room\": \""
              << world.room.name << '"';
    if (hero)
        std::cout << ", \"hero\": {\"x\": " << hero->x << ", \"y\": " << hero->y
                  << ", \"health\": " << state.health << '}';
    std::cout << ", \"score\": " << state.score;
    for (const std::string& name : options.print)
        std::cout << ", \"" << name << "\": " << value_named(name);
    std::cout << ", \"awake\": {";
    const char* between = "";
    for (const auto& [kind, count] : awake)
        std::cout << std::exchange(between, ", ") << '"' << kind << "\": " << count;
    std::cout << "}}\n";
}

}  // namespace

int main(int count, char** arguments) {
    const Options options = read(read_arguments(count, arguments, usage));
    std::filesystem::current_path(SOURCE_FOLDER);
    const int room = room_number(options.room);
    if (room < 0) stop("there is no room called " + options.room);

    static const TemporaryFolder temporary;  // static: stop() would leave another behind
    if (!set_save_folder(options.saves.empty() ? temporary.path
                                               : std::filesystem::path(options.saves)))
        return 1;
    World world;
    world.random.seed(options.seed);
    world.shown_view = options.layout;
    if (options.screen) fit_to_screen(world, *options.screen);
    load_game();
    world.create<obj_player>(0, 0);  // as if she came from the title
    if (std::ranges::count(options.keys, "boxes", &Held::what)) world.create<Workbench>(0, 0);
    if (!begin_in(world, static_cast<RoomNumber>(room))) return 1;
    if (const std::string fault = set_values(options.set); !fault.empty()) stop(fault);
    world.run_frame();
    for (const Put& it : options.put) put(world, it);

    Strip strip(world.screen_size());
    for (int frame = 0; frame < options.frames; ++frame) {
        give_input(world.input, options, frame);
        world.run_frame();
        const bool is_last = frame + 1 == options.frames;
        if (options.every && (is_last || (frame + 1) % options.every == 0))
            strip.add(world, frame + 1);
    }
    print_result(world, options);
    if (options.shot.empty()) return 0;
    const Pixels picture = options.every        ? strip.joined()
                           : options.whole_room ? picture_of_room(world)
                                                : ScreenCapture(world.screen_size(), 3).take(world);
    return write_png(options.shot, picture) ? 0 : 1;
}
