// In a browser the pictures come from the network, laid out and packed by tools/web/pictures.
#include "engine/show/painter.h"
#include "engine/web/page_canvas.h"

#include <fstream>
#include <sstream>

namespace {

struct Listed {
    int width, height;
    double density, frame_height;
    std::vector<Point> cells;
};

const std::unordered_map<std::string, Listed>& listed() {
    static const auto all = [] {
        std::unordered_map<std::string, Listed> all;
        std::ifstream file("pictures.txt");
        for (std::string line, name; std::getline(file, line);) {
            std::istringstream in(line);
            Listed it{};
            in >> name >> it.width >> it.height >> it.density >> it.frame_height;
            for (Point cell; in >> cell.x >> cell.y;) it.cells.push_back(cell);
            all.emplace(name, std::move(it));
        }
        return all;
    }();
    return all;
}

}  // namespace

struct Painter::Ahead {};

std::string Painter::Wanted::path() const {
    if (font) return std::string("fonts/") + font->name;
    const std::string family = std::string("sprites/") + sprite->family + '/';
    if (large && listed().contains(family + "large/" + sprite->name))
        return family + "large/" + sprite->name;
    return family + sprite->name;
}

Painter::Painter(Canvas& canvas) : canvas_(canvas) {
    Pixels white(1, 1);
    white.all[0] = ~0U;
    plain_ = canvas.make_texture(std::move(white));
}

Painter::~Painter() = default;

void Painter::read_ahead() {}  // that is the browser's way anyhow

void Painter::ask_for(const Wanted& wanted) {
    Picture& picture = pictures_[wanted];
    const std::string path = wanted.path();
    const Listed& it = listed().at(path);
    picture = {static_cast<PageCanvas&>(canvas_).fetch_texture(path + ".webp", it.width, it.height,
                                                               wanted.white),
               it.cells, it.density, it.frame_height, paintings_};
    bytes_ += picture.bytes();
}

void Painter::load_missing(const World& world) {
    const Display& display = world.display;
    for (int i = 0; i < display.size(); ++i) {
        const Drawing& it = display[i];
        if (!it.sprite && !it.font) continue;
        const Wanted wanted = this->wanted(it);
        if (const auto known = pictures_.find(wanted); known != pictures_.end()) {
            known->second.last_seen = paintings_;
            continue;
        }
        ask_for(wanted);
        if (it.sprite) ask_for_relatives(*it.sprite);
    }
    if (room_since_ != paintings_) return;
    // What waits further on in a new room.
    world.group<Instance>().each_ever([this](const Instance& it) {
        if (it.sprite && !pictures_.contains({it.sprite, nullptr})) ask_for({it.sprite, nullptr});
    });
}
