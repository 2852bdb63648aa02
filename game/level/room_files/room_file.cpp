#include "game/level/room_files/room_file.h"

#include "engine/log.h"
#include "game/level/room_files/legend.h"
#include "game/level/room_files/trait_lines.h"

#include <algorithm>
#include <fstream>
#include <map>
#include <unordered_map>

using namespace room_words;

namespace {

constexpr int zones_of_story = 8;      // new game plus counts on from there
constexpr std::size_t max_side = 256;  // cells

std::string folder = "assets/rooms";
// What has been read from that folder so far.
std::map<std::string, RoomTraits> zones;
std::unordered_map<int, RoomTraits> traits_by_room;

// Lines that begin with one of these words. All others name a kind, which defines its own fields.
struct LineFields {
    std::string_view word;
    std::vector<std::string_view> needed, allowed;
};
const LineFields line_fields[] = {{"back", {"size"}, {}},
                                  {"view", {"size"}, {}},
                                  {"door", {"to", "land"}, {"banner", "aside"}},
                                  {"landmark", {"of"}, {"over", "swings", "turns"}}};

void check_fields(const RoomFile::Thing& thing, const Line& line) {
    const auto* const known = std::ranges::find(line_fields, thing.kind, &LineFields::word);
    if (known == std::end(line_fields)) return;
    for (const std::string_view it : known->needed)
        if (!thing.find(it)) line.fail(0, "a " + thing.kind + " needs " + std::string(it) + '=');
    for (const RoomFile::Field& field : thing.fields)
        if (!std::ranges::count(known->needed, field.name) &&
            !std::ranges::count(known->allowed, field.name))
            throw ParseError{line.number, field.column,
                             thing.kind + " has no field \"" + field.name + '"'};
}

RoomFile::Thing parse_thing(const Line& line) {
    const std::vector<Word>& words = line.words;
    if (!words[0].text.starts_with("obj_") &&
        !std::ranges::count(line_fields, words[0].text, &LineFields::word))
        line.fail(0, "no line begins with \"" + words[0].text + '"');
    if (words.size() < 2) line.fail(0, "expected a thing and its place, like obj_zudav 640,480");
    const Point at = line.point(1);
    RoomFile::Thing thing{words[0].text, at.x, at.y, {}, line.number};
    for (std::size_t i = 2; i < words.size(); ++i) {
        const std::size_t equals = words[i].text.find('=');
        if (equals == std::string::npos)
            line.fail(i, "expected field=value, found \"" + words[i].text + '"');
        thing.fields.push_back(
            {words[i].text.substr(0, equals), words[i].text.substr(equals + 1), words[i].column});
    }
    check_fields(thing, line);
    return thing;
}

std::string path_of(RoomNumber room) { return folder + '/' + room_name(room) + ".txt"; }

template <class Do> void each_line(const std::string& path, Do act) {
    std::ifstream in(path);
    std::string text;
    for (int number = 1; std::getline(in, text); ++number) {
        text.erase(text.find_last_not_of(" \t\r") + 1);
        if (!act(Line{number, text})) return;
    }
}

bool is_comment(const Line& line) {
    return line.words.empty() || line.words[0].text.starts_with("//");
}

void read_zones() {
    const std::string path = folder + "/zones.txt";
    RoomTraits* zone = nullptr;
    try {
        each_line(path, [&](const Line& line) {
            if (is_comment(line)) return true;
            if (line.has(0, "zone"))
                zone = &zones[line.word(1).text];
            else if (!zone || !set_trait(*zone, line))
                line.fail(0, "expected \"zone\" and its name, or a trait of its rooms");
            return true;
        });
    } catch (ParseError& it) {
        it.path = path;
        throw;
    }
}

const RoomTraits& zone_of(const Line& line) {
    if (zones.empty()) read_zones();
    const auto zone = zones.find(line.word(1).text);
    if (zone == zones.end()) line.fail(1, "zones.txt has no such zone");
    return zone->second;
}

enum Part { traits_only, everything };
RoomFile parse(RoomNumber room, Part part, bool as_twin = false);

// Where a door leads in new game plus: to the copy of its target. A level without a copy is
// skipped: the door leads where that level's own does.
RoomNumber plus_target(RoomNumber to, const std::string& land) {
    std::size_t passed = 0;
    while (is_level(to) && plus_copy(to) == to) {
        const RoomFile there = parse(to, everything);
        const auto next_door = std::ranges::find_if(there.things, [&](const RoomFile::Thing& it) {
            return it.kind == "door" && *it.find("land") == land && !it.find("aside") &&
                   *it.find("to") != room_name(rm_dadoza);
        });
        if (next_door == there.things.end()) break;
        if (++passed > all_rooms().size())
            throw ParseError{next_door->line, 1, "this door and those beyond it lead in a circle",
                             path_of(to)};
        to = parse_room(*next_door->find("to"), next_door->line, 1);
    }
    return plus_copy(to);
}

// Gives a copy its twin's ground, and the twin's things of every kind that it lacks.
void inherit_from_twin(RoomFile& copy, const RoomFile& twin) {
    copy.map = twin.map;
    if (!copy.start) copy.start = twin.start;
    copy.lid = copy.lid || twin.lid;
    auto copied = [in_plus = is_plus_copy(copy.number)](RoomFile::Thing it) {
        for (RoomFile::Field& field : it.fields)
            if (const int to = room_number(field.value); in_plus && field.name == "to" && to >= 0)
                field.value = room_name(plus_target(static_cast<RoomNumber>(to), *it.find("land")));
        return it;
    };
    const std::size_t own = copy.things.size();
    for (const RoomFile::Thing& it : twin.things)
        if (std::none_of(copy.things.begin(),
                         copy.things.begin() + static_cast<std::ptrdiff_t>(own),
                         [&](const RoomFile::Thing& mine) { return mine.kind == it.kind; }))
            copy.things.push_back(copied(it));
}

char map_letter(const Word& word, int line) {
    if (word.text.size() != 1 || (word.text[0] != '.' && !find_letter(word.text[0])))
        throw ParseError{line, word.column, "no kind has the map character \"" + word.text + '"'};
    return word.text[0];
}

void edit(RoomFile& file, const Line& line) {
    const std::vector<Word>& words = line.words;
    if (line.has(0, "cut")) {
        for (std::size_t i = 1; i < words.size(); ++i)
            std::erase_if(file.things,
                          [&](const RoomFile::Thing& it) { return it.kind == words[i].text; });
        return;
    }
    if (words.size() < 3) line.fail(0, words[0].text + " needs two values");
    const char letter = map_letter(words[1], line.number);
    if (line.has(0, "swap")) {
        const char other = map_letter(words[2], line.number);
        for (std::string& row : file.map) std::replace(row.begin(), row.end(), letter, other);
        return;
    }
    for (std::size_t i = 2; i < words.size(); ++i) {
        const Point at = line.point(i);
        if (at.x < 0 || at.y < 0 || at.y >= file.map.size() || at.x >= file.map[0].size())
            line.fail(i, "this cell lies outside the map");
        file.map[static_cast<std::size_t>(at.y)][static_cast<std::size_t>(at.x)] = letter;
    }
}

void add_to_map(RoomFile& file, const Line& line) {
    const std::string& text = line.text;
    if (std::max(text.size(), file.map.size() + 1) > max_side)
        throw ParseError{line.number, 1, "a map has at most 256 lines of 256 cells"};
    for (std::size_t i = 0; i < text.size(); ++i)
        map_letter({std::string(1, text[i]), static_cast<int>(i) + 1}, line.number);
    if (!file.map.empty() && text.size() != file.map[0].size())
        throw ParseError{line.number, static_cast<int>(text.size()) + 1,
                         "this map line has " + std::to_string(text.size()) +
                             " cells, the first has " + std::to_string(file.map[0].size())};
    file.map.push_back(text);
}

// Reads what comes before the map. False if the line belongs after it.
bool read_header(RoomFile& file, const Line& line) {
    const std::string& first = line.words[0].text;
    if (first == "idea") return true;  // for whoever edits the room
    if (first == "room") {
        if (line.from(1) != room_name(file.number))
            line.fail(line.words.size() - 1,
                      "this file should hold " + std::string(room_name(file.number)));
    } else if (first == "name") {
        file.title = line.from(1);
    } else if (first == "start") {
        file.start = parse_point({line.from(1), line.words.back().column}, line.number, ' ');
    } else if (first == "lid") {
        file.lid = true;
    } else if (first == "zone") {
        file.traits = zone_of(line);
    } else {
        return set_trait(file.traits, line);
    }
    return true;
}

RoomFile parse(RoomNumber room, Part part, bool as_twin) try {
    RoomFile file{.number = room};
    std::optional<RoomFile> twin;
    std::vector<Line> edits;
    bool in_map = false;
    int last = 0;
    each_line(path_of(room), [&](const Line& line) {
        last = line.number;
        in_map = in_map && !line.text.empty();
        if (in_map) {
            add_to_map(file, line);
            return true;
        }
        if (is_comment(line) || read_header(file, line)) return true;
        if (line.has(0, "copy")) {
            const RoomNumber other = parse_room(line.from(1), line.number, line.word(1).column);
            if (as_twin) line.fail(0, "a copied room can't be a copy itself");
            twin = parse(other, part, true);
            // Faults in them are reported at this line.
            for (RoomFile::Thing& it : twin->things) it.line = line.number;
            file.traits = copied(twin->traits);
            if (is_plus_copy(room)) file.traits.zone += zones_of_story;
        } else if (line.has(0, "map")) {
            in_map = true;
            return part == everything;
        } else if (part == everything) {
            if (line.has(0, "put") || line.has(0, "swap") || line.has(0, "cut"))
                edits.push_back(line);
            else
                file.things.push_back(parse_thing(line));
        }
        return true;
    });
    if (part == traits_only) return file;
    if (twin) inherit_from_twin(file, *twin);
    if (file.map.empty()) throw ParseError{last, 1, "the room has no map"};
    for (const Line& it : edits) edit(file, it);
    return file;
} catch (ParseError& it) {
    if (it.path.empty()) it.path = path_of(room);
    throw;
}

// Not twice in a row: a door tries its room in every frame in which she touches it.
void log_once(const std::string& line) {
    static std::string last;
    if (std::exchange(last, line) != line) log(line);
}

void log_error(RoomNumber room, const ParseError& it) {
    log_once((it.path.empty() ? path_of(room) : it.path) + ':' + std::to_string(it.line) + ':' +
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

void set_room_folder(std::string path) {
    folder = std::move(path);
    zones.clear();
    traits_by_room.clear();
}
bool has_room_file(RoomNumber room) { return std::ifstream(path_of(room)).good(); }

std::optional<RoomFile> read_room_file(RoomNumber room) {
    if (!has_room_file(room)) {
        log_once(path_of(room) + " is missing");
        return std::nullopt;
    }
    try {
        return parse(room, everything);
    } catch (const ParseError& it) {
        log_error(room, it);
        return std::nullopt;
    }
}

const RoomTraits& traits_of(RoomNumber room) {
    const auto [at, is_new] = traits_by_room.try_emplace(room);
    if (is_new) try {
            at->second = parse(room, traits_only).traits;
        } catch (const ParseError& it) {
            log_error(room, it);
        }
    return at->second;
}

std::optional<Room> load_room(RoomNumber room) {
    zones.clear();  // zones.txt may have been edited since
    const std::optional<RoomFile> file = read_room_file(room);
    if (!file) return std::nullopt;
    traits_by_room[room] = file->traits;
    try {
        Room built = build_room(*file);
        built.start = file->start;
        return built;
    } catch (const ParseError& it) {
        log_error(room, it);
        return std::nullopt;
    }
}
