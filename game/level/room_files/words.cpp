#include "game/level/room_files/words.h"

#include <cstdlib>

namespace room_words {

Line::Line(int number, const std::string& text) : number(number), text(text) {
    for (std::size_t at = 0; (at = text.find_first_not_of(" \t", at)) != std::string::npos;) {
        const std::size_t end = std::min(text.find_first_of(" \t", at), text.size());
        words.push_back({text.substr(at, end - at), static_cast<int>(at) + 1});
        at = end;
    }
}

const Word& Line::word(std::size_t which) const {
    if (which >= words.size()) fail(words.size() - 1, "something is missing after this");
    return words[which];
}

std::string Line::from(std::size_t which) const {
    return which < words.size() ? text.substr(static_cast<std::size_t>(words[which].column) - 1)
                                : "";
}

bool Line::has(std::size_t which, std::string_view wanted) const {
    return which < words.size() && words[which].text == wanted;
}

int Line::integer(std::size_t which, int min, int max) const {
    const double value = parse_number(word(which).text, number, word(which).column);
    if (value < min || value > max || value != std::floor(value))
        fail(which, "expected a number from " + std::to_string(min) + " to " + std::to_string(max));
    return static_cast<int>(value);
}

void Line::fail(std::size_t which, const std::string& what) const {
    throw ParseError{number, words[which].column, what};
}

double parse_number(const std::string& text, int line, int column) {
    char* end = nullptr;
    const double value = std::strtod(text.c_str(), &end);
    if (text.empty() || *end || !std::isfinite(value) || std::abs(value) > 1e6)
        throw ParseError{line, column, "expected a number, found \"" + text + '"'};
    return value;
}

Point parse_point(const Word& word, int line, char separator) {
    const std::size_t at = word.text.find(separator);
    if (at == std::string::npos)
        throw ParseError{line, word.column,
                         std::string("expected x") + separator + "y, found \"" + word.text + '"'};
    return {parse_number(word.text.substr(0, at), line, word.column),
            parse_number(word.text.substr(at + 1), line, word.column + static_cast<int>(at) + 1)};
}

RoomNumber parse_room(const std::string& name, int line, int column) {
    const int number = room_number(name);
    if (number < 0) throw ParseError{line, column, "there is no room \"" + name + '"'};
    return static_cast<RoomNumber>(number);
}

}  // namespace room_words
