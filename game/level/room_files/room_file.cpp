#include "game/level/room_files/room_file.h"

#include "engine/log.h"
#include "game/level/room_files/legend.h"
#include "game/level/room_files/words.h"

#include <algorithm>
#include <fstream>

using namespace room_words;

namespace {

std::string folder = "assets/rooms";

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
