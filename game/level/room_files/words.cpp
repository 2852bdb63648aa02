#include "game/level/room_files/words.h"

#include <cstdlib>

namespace room_words {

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

Point pair(const Word& word, int line, char between) {
    const std::size_t comma = word.text.find(between);
    if (comma == std::string::npos)
        throw Fault{line, word.column,
                    std::string("expected x") + between + "y, found \"" + word.text + '"'};
    return {number(word.text.substr(0, comma), line, word.column),
            number(word.text.substr(comma + 1), line, word.column + static_cast<int>(comma) + 1)};
}

RoomNumber known_room(const std::string& name, int line, int column) {
    const int number = room_number(name);
    if (number < 0) throw Fault{line, column, "there is no room \"" + name + '"'};
    return static_cast<RoomNumber>(number);
}

}  // namespace room_words
