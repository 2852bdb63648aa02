#include "game/level/rooms/room_file.h"

#include "engine/log.h"
#include "game/level/scenery/wall_ornaments.h"
#include "game/story/ending.h"

#include <algorithm>
#include <fstream>
#include <sstream>
#include <unordered_map>

namespace {

std::string folder = "assets/rooms";

enum class Place { corner, middle, floor };  // of its cell

struct MapKind {
    char letter;
    const char* kind;
    Place place = Place::floor;
};
constexpr MapKind legend[] = {
    {'#', "obj_wall", Place::corner},
    {'O', "obj_boulder", Place::corner},
    {'=', "obj_platform", Place::corner},
    {'^', "obj_spikes", Place::corner},
    {'~', "obj_watersurface", Place::corner},
    {'-', "obj_waterfill", Place::corner},
    {'|', "obj_waterfall", Place::corner},
    {'X', "obj_gate1", Place::corner},
    {'Z', "obj_gate2", Place::corner},
    {'L', "obj_gate3", Place::corner},
    {'T', "obj_septictank", Place::corner},
    {'I', "obj_straightpipe", Place::corner},
    {'J', "obj_curvedpipe", Place::corner},
    {'o', "obj_coin", Place::middle},
    {'*', "obj_gem", Place::middle},
    {'+', "obj_health", Place::middle},
    {'$', "obj_treasurechest"},
    {'1', "obj_deco1", Place::corner},
    {'2', "obj_deco2", Place::corner},
    {'3', "obj_deco3", Place::corner},
    {'4', "obj_deco4", Place::corner},
    {'w', "obj_wolf"},
    {'k', "obj_knifebandit"},
    {'b', "obj_bat", Place::corner},
    {'s', "obj_slime"},
    {'p', "obj_shooter1"},
    {'x', "obj_enemy2"},
    {'e', "obj_ghost", Place::middle},
    {'h', "obj_hulkingbandit"},
    {'r', "obj_fireslime"},
    {'y', "obj_skeleton"},
    {'t', "obj_shooter2"},
    {'f', "obj_firehulk"},
    {'H', "obj_hopbot"},
    {'B', "obj_bomber"},
    {'C', "obj_circlebot", Place::corner},
    {'S', "obj_shieldbandit"},
    {'D', "obj_shieldshooter"},
    {'E', "obj_ent"},
    {'M', "obj_merman"},
    {'Y', "obj_skeletonwarrior"},
    {'R', "obj_robowarrior"},
};

const MapKind* find_letter(char letter) {
    const auto* at = std::find_if(std::begin(legend), std::end(legend),
                                  [&](const MapKind& it) { return it.letter == letter; });
    return at == std::end(legend) ? nullptr : at;
}

struct Fault {
    int line, column;
    std::string what;
    std::optional<RoomNumber> twin{};  // whose file it is in, if not the room's own
};

struct Word {
    std::string text;
    int column;
};

std::vector<Word> words_of(const std::string& line) {
    std::vector<Word> words;
    for (std::size_t at = 0; (at = line.find_first_not_of(" \t", at)) != std::string::npos;) {
        const std::size_t end = std::min(line.find_first_of(" \t", at), line.size());
        words.push_back({line.substr(at, end - at), static_cast<int>(at) + 1});
        at = end;
    }
    return words;
}

double number(const std::string& text, int line, int column) {
    char* end = nullptr;
    const double value = std::strtod(text.c_str(), &end);
    if (text.empty() || *end || !std::isfinite(value) || std::abs(value) > 1e6)
        throw Fault{line, column, "expected a number, found \"" + text + '"'};
    return value;
}

Point pair(const Word& word, int line, char between = ',') {
    const std::size_t comma = word.text.find(between);
    if (comma == std::string::npos)
        throw Fault{line, word.column,
                    std::string("expected x") + between + "y, found \"" + word.text + '"'};
    return {number(word.text.substr(0, comma), line, word.column),
            number(word.text.substr(comma + 1), line, word.column + static_cast<int>(comma) + 1)};
}

RoomFile::Thing thing(const std::vector<Word>& words, int line) {
    if (words.size() < 2)
        throw Fault{line, words.back().column,
                    "expected a thing and its place, as obj_zudav 640,480"};
    const Point at = pair(words[1], line);
    RoomFile::Thing thing{words[0].text, at.x, at.y, {}, line};
    for (std::size_t i = 2; i < words.size(); ++i) {
        const std::size_t equals = words[i].text.find('=');
        if (equals == std::string::npos)
            throw Fault{line, words[i].column,
                        "expected field=value, found \"" + words[i].text + '"'};
        thing.fields.push_back(
            {words[i].text.substr(0, equals), words[i].text.substr(equals + 1), words[i].column});
    }
    if (thing.kind == "door")
        for (const char* needed : {"to", "land"})
            if (!thing.find(needed))
                throw Fault{line, words[0].column, std::string("a door needs ") + needed + "="};
    return thing;
}

RoomNumber known_room(const std::string& name, int line, int column) {
    const int number = room_number(name);
    if (number < 0) throw Fault{line, column, "there is no room \"" + name + '"'};
    return static_cast<RoomNumber>(number);
}

std::string path_of(RoomNumber room) { return folder + '/' + room_name(room) + ".txt"; }

RoomFile parse(RoomNumber room, bool as_twin = false);

// The ground of another room with a cast of its own, as new game plus has it.
void take_over(RoomFile& file, const RoomFile& twin) {
    file.map = twin.map;
    if (!file.start) file.start = twin.start;
    file.lid = file.lid || twin.lid;
    auto copied = [](RoomFile::Thing it) {
        for (RoomFile::Field& field : it.fields)
            if (const int to = room_number(field.value); field.name == "to" && to >= 0)
                field.value = room_name(plus_copy(static_cast<RoomNumber>(to)));
        return it;
    };
    const std::size_t own = file.things.size();
    for (const RoomFile::Thing& it : twin.things)
        if (std::none_of(file.things.begin(),
                         file.things.begin() + static_cast<std::ptrdiff_t>(own),
                         [&](const RoomFile::Thing& mine) { return mine.kind == it.kind; }))
            file.things.push_back(copied(it));
}

char map_letter(const Word& word, int line) {
    if (word.text.size() != 1 || (word.text[0] != '.' && !find_letter(word.text[0])))
        throw Fault{line, word.column, "no kind has the map character \"" + word.text + '"'};
    return word.text[0];
}

void edit(RoomFile& file, const std::vector<Word>& words, int line) {
    const std::string& what = words[0].text;
    if (what == "cut") {
        for (std::size_t i = 1; i < words.size(); ++i)
            std::erase_if(file.things,
                          [&](const RoomFile::Thing& it) { return it.kind == words[i].text; });
        return;
    }
    if (words.size() < 3) throw Fault{line, words[0].column, what + " needs two things"};
    const char letter = map_letter(words[1], line);
    if (what == "swap") {
        const char other = map_letter(words[2], line);
        for (std::string& row : file.map) std::replace(row.begin(), row.end(), letter, other);
        return;
    }
    for (std::size_t i = 2; i < words.size(); ++i) {
        const Point at = pair(words[i], line);
        if (at.x < 0 || at.y < 0 || at.y >= file.map.size() || at.x >= file.map[0].size())
            throw Fault{line, words[i].column, "this cell lies outside the map"};
        file.map[static_cast<std::size_t>(at.y)][static_cast<std::size_t>(at.x)] = letter;
    }
}

void check_map_line(const std::string& text, int line, const RoomFile& file) {
    for (std::size_t i = 0; i < text.size(); ++i)
        map_letter({std::string(1, text[i]), static_cast<int>(i) + 1}, line);
    if (!file.map.empty() && text.size() != file.map[0].size())
        throw Fault{line, static_cast<int>(text.size()) + 1,
                    "this map line has " + std::to_string(text.size()) + " cells, the first has " +
                        std::to_string(file.map[0].size())};
}

RoomFile parse(RoomNumber room, bool as_twin) {
    std::ifstream in(path_of(room));
    RoomFile file{.number = room};
    std::optional<RoomNumber> twin;
    std::vector<std::pair<std::vector<Word>, int>> edits;
    bool in_map = false;
    std::string text;
    int line = 0;
    while (std::getline(in, text)) {
        ++line;
        while (!text.empty() && std::isspace(static_cast<unsigned char>(text.back())))
            text.pop_back();
        in_map = in_map && !text.empty();
        if (in_map) {
            check_map_line(text, line, file);
            file.map.push_back(text);
            continue;
        }
        const std::vector<Word> words = words_of(text);
        if (words.empty() || words[0].text.starts_with("//")) continue;
        const std::string& first = words[0].text;
        const std::string rest = words.size() > 1 ? text.substr(words[1].column - 1) : "";
        if (first == "room") {
            if (rest != room_name(room))
                throw Fault{line, words.back().column,
                            "this file should hold " + std::string(room_name(room))};
        } else if (first == "name") {
            file.title = rest;
        } else if (first == "idea") {
            file.idea = rest;
        } else if (first == "start") {
            file.start = pair({rest, words.back().column}, line, ' ');
        } else if (first == "lid") {
            file.lid = true;
        } else if (first == "copy") {
            twin = known_room(rest, line, words.back().column);
            if (as_twin) throw Fault{line, 1, "a copied room can't be a copy itself"};
        } else if (first == "map") {
            in_map = true;
        } else if (first == "put" || first == "swap" || first == "cut") {
            edits.emplace_back(words, line);
        } else {
            file.things.push_back(thing(words, line));
        }
    }
    if (twin) {
        try {
            take_over(file, parse(*twin, true));
        } catch (Fault& it) {
            it.twin = twin;
            throw;
        }
    }
    if (file.map.empty()) throw Fault{line, 1, "the room has no map"};
    for (const auto& [words, at] : edits) edit(file, words, at);
    return file;
}

// What the loader must know of a kind before it can place it. Making one has no effect on the game.
struct Sample {
    Maker make = nullptr;
    bool stands = false;
    double feet = 0;  // below its origin
};

const Sample* sample(const std::string& kind) {
    static std::unordered_map<std::string, Sample> known;
    if (const auto at = known.find(kind); at != known.end()) return &at->second;
    const auto at = named_kinds().find(kind);
    if (at == named_kinds().end()) return nullptr;
    const std::unique_ptr<Instance> made = at->second();
    return &(known[kind] = {at->second, made->stands, made->box().bottom});
}

class Builder {
public:
    explicit Builder(const RoomFile& file) : file_(file) {
        room_.number = file.number;
        room_.name = room_name(file.number);
        room_.size = file.size();
    }

    // Where something stands, its feet are given, else its origin.
    void add(const std::string& kind, double x, double y, double floor, int line,
             std::vector<Fields::Value> values = {}) {
        const Sample* known = sample(kind);
        if (!known) throw Fault{line, 1, "there is no kind \"" + kind + '"'};
        if (!values.empty()) check_fields(kind, *known, values, line);
        room_.things.push_back(
            {known->make, x, known->stands ? floor - known->feet : y, std::move(values)});
    }

    Room build() {
        add("obj_bg", 0, 0, 0, 0);
        const bool played = file_.number != rm_start && !is_ending(file_.number);
        if (played)
            for (const char* kind : {"obj_UI", "obj_muting1", "obj_weaponswap"})
                add(kind, 0, 0, 0, 0);
        for (std::size_t row = 0; row < file_.map.size(); ++row)
            for (std::size_t column = 0; column < file_.map[row].size(); ++column)
                add_cell(static_cast<int>(column), static_cast<int>(row));
        add_ground_beyond();
        for (const RoomFile::Thing& it : file_.things) add_thing(it);
        for (const OrnamentPlace& it : place_ornaments(plan_))
            add(it.open ? "obj_wallopening" : "obj_wallornament", it.column * cell_size,
                it.row * cell_size, 0, 0);
        return std::move(room_);
    }

private:
    void add_cell(int column, int row) {
        const MapKind* it = find_letter(file_.cell(column, row));
        if (!it) return;
        const double x = column * cell_size, y = row * cell_size, half = cell_size / 2;
        if (it->letter == '#') add_inside_corners(column, row);
        if (it->letter == '#' && (enclosed(column, row) || inside_top_row(column, row)))
            add("obj_wall_2", x, y, 0, 0);
        else if (it->place == Place::corner)
            add(it->kind, x, y, y + cell_size, 0);
        else
            add(it->kind, x + half, y + half, y + cell_size, 0);
    }

    // Blocks at the room's edge would show an edge of their own if nothing lay behind them.
    void add_ground_beyond() {
        const int rows = static_cast<int>(file_.map.size()),
                  columns = static_cast<int>(file_.map[0].size());
        for (int row = -1; row <= rows; ++row)
            for (int column = -1; column <= columns; ++column) {
                const int x = std::clamp(column, 0, columns - 1), y = std::clamp(row, 0, rows - 1);
                if (((x != column || y != row) && file_.cell(x, y) == '#') ||
                    (file_.lid && row < 0))
                    add("obj_wall_2", column * cell_size, row * cell_size, 0, 0);
            }
    }

    // Where the ground bends round a free cell, its edge runs through the block inside the bend.
    void add_inside_corners(int column, int row) {
        // What closes a wall block's side, as in obj_wall.
        auto closed = [&](int dx, int dy) {
            constexpr std::string_view solid = "#O=XZL";
            return solid.find(file_.cell(column + dx, row + dy)) != solid.npos;
        };
        const struct {
            const char* kind;
            int dx, dy;
        } corners[] = {
            {"obj_ict1", -1, -1}, {"obj_ict2", 1, -1}, {"obj_ict3", -1, 1}, {"obj_ict4", 1, 1}};
        for (const auto& it : corners)
            if (!closed(it.dx, it.dy) && closed(it.dx, 0) && closed(0, it.dy))
                add(it.kind, column * cell_size, row * cell_size, 0, 0);
    }

    // Up there a wall block would show an underside, although the ground goes on below it.
    bool inside_top_row(int column, int row) const {
        return row == 0 && file_.cell(column - 1, 0) == '#' && file_.cell(column + 1, 0) == '#' &&
               file_.cell(column, 1) == '#';
    }

    bool enclosed(int column, int row) const {
        for (int y = row - 1; y <= row + 1; ++y)
            for (int x = column - 1; x <= column + 1; ++x)
                if (file_.cell(x, y) != '#') return false;
        return true;
    }

    void add_back_wall(double column, double row, int line) {
        add("obj_veskobg", column * cell_size, row * cell_size, 0, line);
        constexpr std::string_view hides = "#OXZLTIJ=~-";
        const Point room = file_.size();
        if (Box{0, 0, room.x, room.y}.contains({column * cell_size, row * cell_size})) {
            char& cell = plan_[static_cast<std::size_t>(row)][static_cast<std::size_t>(column)];
            if (hides.find(cell) == hides.npos) cell = ':';
        }
    }

    void add_thing(const RoomFile::Thing& it) {
        if (it.kind == "back") {
            const std::string* size = it.find("size");
            if (!size) throw Fault{it.line, 1, "a back wall needs size="};
            const Point cells = pair({*size, it.fields[0].column + 5}, it.line, 'x');
            if (cells.x * cell_size > file_.size().x || cells.y * cell_size > file_.size().y)
                throw Fault{it.line, it.fields[0].column, "this back wall is larger than its room"};
            for (int row = 0; row < cells.y; ++row)
                for (int column = 0; column < cells.x; ++column)
                    add_back_wall(it.x + column, it.y + row, it.line);
        } else if (it.kind == "view") {
            const std::string* size = it.find("size");
            if (!size) throw Fault{it.line, 1, "a stretch for the view needs size="};
            const Point cells = pair({*size, it.fields[0].column + 5}, it.line, 'x');
            add("obj_viewhold", it.x * cell_size, it.y * cell_size, 0, it.line,
                {{"width", cells.x * cell_size}, {"height", cells.y * cell_size}});
        } else if (it.kind == "door") {
            const std::optional<Landing> landing = landing_of(file_, it);
            if (!landing) throw Fault{it.line, 1, "nothing tells where this door lands"};
            std::vector<Fields::Value> values{
                {"warproom", static_cast<double>(landing->room)},
                {"warpx", landing->at.x},
                {"warpy", landing->at.y},
                {"lastroom", static_cast<double>(file_.number)},
                {"nextroom", static_cast<double>(landing->room)},
                {"allowtransition", static_cast<double>(landing->banner)}};
            const bool to_store = landing->room == rm_dadoza;
            if (to_store) values.push_back({"backx", beside_door(file_, {it.x, it.y}).x});
            add(to_store ? "obj_storedoor" : "obj_warpanywhere", it.x, it.y, 0, it.line,
                std::move(values));
        } else {
            std::vector<Fields::Value> values;
            for (const RoomFile::Field& field : it.fields)
                values.push_back({field.name, number(field.value, it.line, field.column)});
            add(it.kind, it.x, it.y, it.y + feet_below, it.line, std::move(values));
        }
    }

    static void check_fields(const std::string& kind, const Sample& known,
                             std::vector<Fields::Value> values, int line) {
        Fields fields(values);
        known.make()->fields(fields);
        for (const Fields::Value& it : values)
            if (!it.taken) throw Fault{line, 1, kind + " has no field \"" + it.name + '"'};
    }

    const RoomFile& file_;
    std::vector<std::string> plan_ = file_.map;  // with its back walls marked
    Room room_;
};

// Only once: a door tries its room in every frame in which she touches it.
void tell(const std::string& line) {
    static std::string last;
    if (std::exchange(last, line) != line) log(line);
}

void tell(RoomNumber room, const Fault& it) {
    tell(path_of(it.twin.value_or(room)) + ':' + std::to_string(it.line) + ':' +
         std::to_string(it.column) + ": " + it.what);
}

}  // namespace

const std::string* RoomFile::Thing::find(std::string_view name) const {
    for (const Field& it : fields)
        if (it.name == name) return &it.value;
    return nullptr;
}

char RoomFile::cell(int column, int row) const {
    const int rows = static_cast<int>(map.size()), columns = static_cast<int>(map[0].size());
    if (column < 0 || row < 0 || column >= columns || row >= rows) return '#';
    return map[static_cast<std::size_t>(row)][static_cast<std::size_t>(column)];
}

void set_room_folder(std::string path) { folder = std::move(path); }
bool has_room_file(RoomNumber room) { return std::ifstream(path_of(room)).good(); }

const char* kind_on_map(char letter) {
    const MapKind* it = find_letter(letter);
    return it ? it->kind : nullptr;
}

std::optional<RoomFile> read_room_file(RoomNumber room) {
    if (!has_room_file(room)) {
        tell(path_of(room) + " is missing");
        return std::nullopt;
    }
    try {
        return parse(room);
    } catch (const Fault& it) {
        tell(room, it);
        return std::nullopt;
    }
}

// Toward the room's middle, unless only the other side has a floor that leads there.
Point beside_door(const RoomFile& file, Point door) {
    constexpr int steps = 2;  // cells
    const int column = static_cast<int>(door.x / cell_size),
              row = static_cast<int>(door.y / cell_size);
    auto leads = [&](int side) {  // a door, like the hero, stands on the line between two cells
        constexpr std::string_view walls = "#OXZL^", floors = "#O=";
        for (int step = 0; step <= steps; ++step)
            if (walls.find(file.cell(side > 0 ? column + step : column - 1 - step, row)) !=
                walls.npos)
                return false;
        const int lands = column + side * steps;
        return floors.find(file.cell(lands, row + 1)) != floors.npos ||
               floors.find(file.cell(lands - 1, row + 1)) != floors.npos;
    };
    int side = door.x < file.size().x / 2 ? 1 : -1;
    if (!leads(side) && leads(-side)) side = -side;
    return {door.x + side * steps * cell_size, door.y};
}

// A door lands on the target's start point, in front of its door back, or at a place of its own.
std::optional<Landing> landing_of(const RoomFile& from, const RoomFile::Thing& door) {
    const std::string* land = door.find("land");
    const std::string* banner = door.find("banner");
    const RoomNumber room = known_room(*door.find("to"), door.line, 1);
    Landing landing{room, {}, banner && *banner == "1"};
    if (*land != "start" && *land != "return") {
        landing.at = pair({*land, 1}, door.line);
        return landing;
    }
    const std::optional<RoomFile> target = read_room_file(room);
    if (!target) return landing;  // missing or damaged, so nobody gets there
    if (*land == "start") {
        if (!target->start) return std::nullopt;
        landing.at = *target->start;
        return landing;
    }
    for (const RoomFile::Thing& it : target->things)
        if (it.kind == "door" && *it.find("to") == room_name(from.number)) {
            landing.at = beside_door(*target, {it.x, it.y});
            return landing;
        }
    return std::nullopt;
}

Room build_room(const RoomFile& file) { return Builder(file).build(); }

std::optional<Room> load_room(RoomNumber room) {
    const std::optional<RoomFile> file = read_room_file(room);
    if (!file) return std::nullopt;
    try {
        Room built = build_room(*file);
        built.start = file->start;
        return built;
    } catch (const Fault& it) {
        tell(room, it);
        return std::nullopt;
    }
}
