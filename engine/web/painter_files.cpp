// In a browser the pictures come from the network, laid out and packed by tools/web/pictures.
#include "engine/show/painter.h"
#include "engine/web/page_canvas.h"

#include <fstream>
#include <sstream>

namespace {

// What stands behind the first word of each line.
using Lines = std::unordered_map<std::string, std::string>;

Lines read_lines(const char* path) {
    Lines all;
    std::ifstream file(path);
    for (std::string name, rest; file >> name && std::getline(file, rest);) all[name] = rest;
    return all;
}

struct Listed {
    int width, height;
    double density, frame_height;
    std::vector<Point> cells;
};

const std::unordered_map<std::string, Listed>& listed() {
    static const auto all = [] {
        std::unordered_map<std::string, Listed> all;
        for (const auto& [name, numbers] : read_lines("pictures.txt")) {
            std::istringstream in(numbers);
            Listed& it = all[name];
            in >> it.width >> it.height >> it.density >> it.frame_height;
            for (Point cell; in >> cell.x >> cell.y;) it.cells.push_back(cell);
        }
        return all;
    }();
    return all;
}

std::string file(const std::string& name) { return name + ".webp"; }

// The pictures that a room calls for, as tools/journey has noted them; then, as long as there is
// room for them, those with which the rooms behind it begin.
std::vector<std::string> expected_in(const std::string& room) {
    static const Lines calls = read_lines("calls.txt");
    constexpr std::size_t plenty = 160 << 20;  // bytes
    std::size_t bytes = 0;
    std::vector<std::string> files, next;
    auto add = [&](const std::string& list) {
        const auto found = calls.find(list);
        if (found == calls.end()) return;
        std::istringstream in(found->second);
        for (std::string name; in >> name;) {
            const auto it = listed().find(name);
            if (it == listed().end()) {
                next.push_back(name);
                continue;
            }
            files.push_back(file(name));
            bytes += sizeof(std::uint32_t) * it->second.width * it->second.height;
        }
    };
    add(room);
    add(room + '+');
    const std::vector<std::string> rooms = next;
    for (const std::string& it : rooms)
        if (bytes < plenty) add(it);
    return files;
}

}  // namespace

struct Painter::Ahead {};

bool Painter::there_is(const std::string& name) { return listed().contains(name); }

Painter::Painter(Canvas& canvas) : canvas_(canvas) {
    Pixels white(1, 1);
    white.all[0] = ~0U;
    plain_ = canvas.make_texture(std::move(white));
}

Painter::~Painter() = default;

void Painter::load_missing(const World& world) {
    auto& page = static_cast<PageCanvas&>(canvas_);
    if (room_since_ == paintings_) page.expect(expected_in(room_));
    for (int i = 0; i < world.display.size(); ++i) {
        const Drawing& it = world.display[i];
        if (!it.sprite && !it.font) continue;
        const Wanted wanted = this->wanted(it);
        Picture& picture = pictures_[wanted];
        picture.last_seen = paintings_;
        if (picture.texture) continue;
        const std::string name = wanted.name();
        const Listed& listed = ::listed().at(name);
        picture = {page.fetch_texture(file(name), listed.width, listed.height, wanted.white),
                   listed.cells, listed.density, listed.frame_height, paintings_};
        bytes_ += picture.bytes();
    }
}
