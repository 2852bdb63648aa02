#include "engine/sprite.h"

double Font::width(const char* text) const {
    double widest = 0, line = 0;
    for (; *text; ++text) {
        const auto letter = static_cast<unsigned char>(*text);
        if (letter == '\n') line = 0;
        if (letter < glyphs.size()) line += glyphs[letter].advance;
        widest = std::max(widest, line);
    }
    return widest;
}
