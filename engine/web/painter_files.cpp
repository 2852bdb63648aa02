// In a browser the pictures come from the network, laid out and compressed by tools/web/pictures.
#include "engine/show/painter.h"
#include "engine/web/page_canvas.h"

#include <fstream>
#include <sstream>

namespace {

struct Listed {
    std::string name;
    int width, height;
    double density, frame_height;
    std::vector<Point> cells;
    PageCanvas::File file() const { return {name + ".webp", width, height}; }
};

std::vector<Listed> read_list() {
    std::vector<Listed> all;
    std::ifstream file("pictures.txt");
    for (std::string line; std::getline(file, line);) {
        char* at = line.data() + line.find(' ');  // a stream would take five times as long
        auto number = [&at] { return std::strtod(at, &at); };
        Listed& it = all.emplace_back();
        it.name = line.substr(0, line.find(' '));
        it.width = static_cast<int>(number());
        it.height = static_cast<int>(number());
        it.density = number();
        it.frame_height = number();
        while (*at) it.cells.push_back({number(), number()});
    }
    return all;
}
const std::vector<Listed>& listed() {
    static const std::vector<Listed> all = read_list();
    return all;
}
const Listed* find_listed(const std::string& name) {
    static const auto by_name = [] {
        std::unordered_map<std::string_view, const Listed*> all;
        for (const Listed& it : listed()) all.emplace(it.name, &it);
        return all;
    }();
    const auto it = by_name.find(name);
    return it == by_name.end() ? nullptr : it->second;
}

// A room's line in needed.txt: the pictures that it needs at once, by their numbers in the list,
// and the rooms that follow. What it needs later is listed under its name followed by a +. Food,
// weapons, explosions and the like may turn up in any room, and are listed under "anywhere".
std::istringstream needed_in(const std::string& room) {
    static const auto all = [] {
        std::unordered_map<std::string, std::string> all;
        std::ifstream file("needed.txt");
        for (std::string name, rest; file >> name && std::getline(file, rest);) all[name] = rest;
        return all;
    }();
    const auto it = all.find(room);
    return std::istringstream(it == all.end() ? "" : it->second);
}

// All pictures of this room. Then what the next rooms need at once, what may turn up anywhere, the
// next rooms' other pictures, and those that the previous call expected, as long as memory allows.
std::vector<PageCanvas::File> expected_in(const std::string& room) {
    constexpr std::size_t soft_limit = 200 << 20, hard_limit = 240 << 20;  // bytes
    std::size_t bytes = 0;
    std::vector<PageCanvas::File> files;
    static std::vector<const Listed*> expected;
    const std::vector<const Listed*> before = std::exchange(expected, {});
    auto expect = [&](const Listed& it) {
        if (std::find(expected.begin(), expected.end(), &it) != expected.end()) return;
        expected.push_back(&it);
        files.push_back(it.file());
        bytes += files.back().bytes();
    };
    auto expect_all = [&](const std::string& list) {
        std::vector<std::string> rooms;
        std::istringstream in = needed_in(list);
        for (std::string word; in >> word;)
            std::isdigit(word[0]) ? expect(listed()[std::stoul(word)]) : rooms.push_back(word);
        return rooms;
    };
    std::vector<std::string> next = expect_all(room);
    std::ranges::copy(expect_all(room + '+'), std::back_inserter(next));
    for (const std::string& it : next)
        if (bytes < hard_limit) expect_all(it);
    expect_all("anywhere");
    for (const std::string& it : next)
        if (bytes < soft_limit) expect_all(it + '+');
    for (const Listed* it : before)
        if (bytes < soft_limit) expect(*it);
    return files;
}

}  // namespace

struct Painter::Preloader {};

bool Painter::picture_exists(const std::string& name) { return find_listed(name); }

Painter::Painter(Canvas& canvas) : canvas_(canvas) {
    Pixels white(1, 1);
    white.all[0] = ~0U;
    white_pixel_ = canvas.make_texture(std::move(white));
}

Painter::~Painter() = default;

void Painter::load_missing(const World& world) {
    auto& page = static_cast<PageCanvas&>(canvas_);
    if (room_since_ == paintings_) {
        std::vector<PageCanvas::File> others;
        if (paintings_ > 1)  // a mere look at the title should not load everything
            for (const Listed& it : listed()) others.push_back(it.file());
        page.expect(expected_in(room_), std::move(others));
    }
    for (int i = 0; i < world.display.size(); ++i) {
        const Drawing& it = world.display[i];
        if (!it.sprite && !it.font) continue;
        const PictureKey key = key_of(it);
        Picture& picture = pictures_[key];
        picture.last_seen = paintings_;
        if (picture.texture) continue;
        const Listed& known = *find_listed(key.name());
        picture = {page.fetch_texture(known.file(), key.white), known.cells, known.density,
                   known.frame_height, paintings_};
        bytes_ += picture.bytes();
    }
}
