// Makes every picture, font, sound and room in assets/ known to the code by name: writes headers
// and two sources into the build folder, and stops the build with a clear message if one is wrong.
#include <algorithm>
#include <cmath>
#include <cstdint>
#include <cstdlib>
#include <filesystem>
#include <fstream>
#include <iostream>
#include <map>
#include <sstream>
#include <string>
#include <vector>

namespace fs = std::filesystem;

namespace {

[[noreturn]] void stop(const fs::path& file, int line, const std::string& fault) {
    std::cerr << file.string() << ':' << line << ": " << fault << '\n';
    std::exit(1);
}

std::string read(const fs::path& file) {
    std::ifstream in(file, std::ios::binary);
    return {std::istreambuf_iterator<char>(in), {}};
}

// Leaves an unchanged file alone, so that nothing is rebuilt for it.
void write(const fs::path& file, const std::string& text) {
    if (fs::exists(file) && read(file) == text) return;
    fs::create_directories(file.parent_path());
    std::ofstream(file, std::ios::binary) << text;
}

std::vector<fs::path> sorted(const fs::path& folder, const std::string& ending) {
    std::vector<fs::path> files;
    if (fs::exists(folder))
        for (const auto& it : fs::directory_iterator(folder))
            if (it.path().extension() == ending || (ending.empty() && it.is_directory()))
                files.push_back(it.path());
    std::sort(files.begin(), files.end());
    return files;
}

template <class Line> void each_line(const fs::path& file, Line act) {
    std::ifstream in(file);
    std::string text;
    for (int number = 1; std::getline(in, text); ++number)
        if (!text.empty() && text.rfind("//", 0) != 0) act(std::istringstream(text), number);
}

bool has_numbers(const std::string& list, int count) {  // separated by commas
    std::istringstream in(list + ',');
    double number = 0;
    for (char comma = 0; in >> number >> comma && comma == ',';) --count;
    return count == 0 && in.eof();
}

constexpr const char* note = "// Written by tools/asset_names from the files in assets/.\n";

std::string sprites(const fs::path& assets, const fs::path& out) {
    std::string definitions;
    std::map<std::string, std::string> families;
    for (const fs::path& folder : sorted(assets / "sprites", "")) {
        const std::string family = folder.filename();
        std::string names = std::string(note) + "#pragma once\n#include \"engine/sprite.h\"\n\n";
        const fs::path list = folder / "sprites.txt";
        each_line(list, [&](std::istringstream in, int line) {
            std::string name, size, origin, box, more;
            int frames = 0;
            double speed = 1;
            if (!(in >> name >> frames >> size >> origin >> box >> speed) || in >> more ||
                frames < 1 || !has_numbers(size, 2) || !has_numbers(origin, 2) ||
                !has_numbers(box, 4))
                stop(list, line,
                     "expected: name frames width,height x,y left,top,right,bottom speed");
            if (!fs::exists(folder / (name + ".png"))) stop(list, line, name + " has no picture");
            if (const auto [it, is_new] = families.try_emplace(name, family); !is_new)
                stop(list, line, name + " already exists in " + it->second);
            names += "extern const Sprite " + name + ";\n";
            definitions += "extern const Sprite " + name + "{\"" + name + "\", \"" + family +
                           "\", " + std::to_string(frames) + ", {" + size + "}, {" + origin +
                           "}, {" + box + "}, " + std::to_string(speed) + "};\n";
        });
        write(out / "sprites" / (family + ".h"), names);
    }
    definitions += "const std::vector<const Sprite*> all_sprites{";
    for (const auto& [name, family] : families) definitions += "&" + name + ", ";
    return definitions + "};\n";
}

std::string fonts(const fs::path& assets, const fs::path& out) {
    std::string names = std::string(note) + "#pragma once\n#include \"engine/sprite.h\"\n\n",
                definitions;
    for (const fs::path& file : sorted(assets / "fonts", ".txt")) {
        const std::string name = file.stem();
        std::vector<std::string> letters(128, "{}");
        double height = 0;
        each_line(file, [&](std::istringstream in, int line) {
            std::string letter;
            in >> letter;
            if (letter == "height" && in >> height) return;
            double left = 0, width = 0, advance = 0;
            if (letter == "space") letter = " ";
            if (letter.size() != 1 || letter[0] < ' ' || !(in >> left >> width >> advance))
                stop(file, line, "expected: letter left width advance");
            std::ostringstream entry;
            entry << '{' << left << ", " << width << ", " << advance << '}';
            letters[static_cast<std::size_t>(letter[0])] = entry.str();
        });
        names += "extern const Font " + name + ";\n";
        definitions +=
            "extern const Font " + name + "{\"" + name + "\", " + std::to_string(height) + ", {{";
        for (const std::string& it : letters) definitions += it + ", ";
        definitions += "}}};\n";
    }
    write(out / "fonts.h", names);
    return definitions;
}

// An Ogg file's last page says how many samples came before its end.
int game_frames(const fs::path& file) {
    const std::string data = read(file);
    const std::size_t last = data.rfind("OggS");
    if (data.size() < 44 || last == std::string::npos || last + 14 > data.size() ||
        data.compare(29, 6, "vorbis") != 0)
        stop(file, 1, "not an Ogg Vorbis file");
    auto number = [&](std::size_t at, int bytes) {
        std::uint64_t value = 0;
        while (bytes--)
            value =
                value << 8 | static_cast<unsigned char>(data[at + static_cast<std::size_t>(bytes)]);
        return static_cast<double>(value);
    };
    return static_cast<int>(std::lround(number(last + 6, 8) / number(40, 4) * 60));
}

std::string sounds(const fs::path& assets, const fs::path& out) {
    std::string names = std::string(note) + "#pragma once\n#include \"engine/sprite.h\"\n\n",
                definitions;
    for (const char* folder : {"sounds", "music"}) {
        std::map<std::string, std::pair<int, int>> found;  // longest take's frames, number of takes
        for (const fs::path& file : sorted(assets / folder, ".ogg")) {
            const std::string stem = file.stem();
            auto& [frames, takes] = found[stem.substr(0, stem.find('~'))];
            frames = std::max(frames, game_frames(file));
            ++takes;
        }
        for (const auto& [name, it] : found) {
            names += "extern const Sound " + name + ";\n";
            definitions += "extern const Sound " + name + "{\"" + name + "\", " +
                           std::to_string(it.first) + ", " + std::to_string(it.second) +
                           (folder == std::string("music") ? ", true};\n" : "};\n");
        }
    }
    write(out / "sounds.h", names);
    return definitions;
}

// The rooms' names have a source file of their own, so that a new room recompiles nothing else.
std::string rooms(const fs::path& assets) {
    std::string names = std::string(note) +
                        "#include <vector>\n\n"
                        "extern const std::vector<const char*> rooms_in_folder;\n"
                        "const std::vector<const char*> rooms_in_folder{\n";
    for (const fs::path& file : sorted(assets / "rooms", ".txt"))
        if (const std::string name = file.stem(); name.rfind("rm_", 0) == 0)
            names += "    \"" + name + "\",\n";
    return names + "};\n";
}

}  // namespace

int main(int count, char** arguments) {
    if (count != 3) {
        std::cerr << "asset_names ASSETS OUTPUT\n";
        return 2;
    }
    const fs::path assets = arguments[1], out = arguments[2];
    std::string all = std::string(note) + "#include \"engine/sprite.h\"\n\n";
    all += sprites(assets, out);
    all += fonts(assets, out);
    all += sounds(assets, out);
    write(out / "assets.cpp", all);
    write(out / "rooms.cpp", rooms(assets));
}
