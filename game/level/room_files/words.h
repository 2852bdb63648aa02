#pragma once
#include "game/level/rooms/rooms.h"

#include <optional>
#include <string>
#include <vector>

// The words of a room file, and what they mean. One that means nothing is thrown as a Fault.
namespace room_words {

struct Fault {
    int line, column;
    std::string what;
    std::optional<RoomNumber> twin{};  // whose file it is in, if not the room's own
};

struct Word {
    std::string text;
    int column;
};

std::vector<Word> words_of(const std::string& line);
double number(const std::string& text, int line, int column);
Point pair(const Word&, int line, char between = ',');
RoomNumber known_room(const std::string& name, int line, int column);

}  // namespace room_words
