#pragma once
#include "game/level/rooms/rooms.h"

#include <string>
#include <vector>

// Splits the lines of a room file into words and parses them. A mistake throws a ParseError.
namespace room_words {

struct ParseError {
    int line, column;
    std::string what;
    std::string path{};  // if not the room's own file
};

struct Word {
    std::string text;
    int column;
};

double parse_number(const std::string& text, int line, int column);
Point parse_point(const Word&, int line, char separator = ',');
RoomNumber parse_room(const std::string& name, int line, int column);

struct Line {
    int number;
    std::string text;
    std::vector<Word> words;

    Line(int number, const std::string& text);
    const Word& word(std::size_t) const;       // an error if the line has fewer
    std::string from(std::size_t word) const;  // to its end; empty if it has fewer
    bool has(std::size_t word, std::string_view text) const;
    int integer(std::size_t word, int min, int max) const;
    Point point(std::size_t word) const { return parse_point(this->word(word), number); }
    [[noreturn]] void fail(std::size_t word, const std::string& what) const;
};

}  // namespace room_words
