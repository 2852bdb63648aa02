#include "engine/sdl/painter.h"

#include "engine/log.h"

#include <atomic>
#include <condition_variable>
#include <deque>
#include <filesystem>
#include <mutex>
#include <thread>
#ifdef __GLIBC__
#include <malloc.h>
#endif

namespace {

// Bytes of pictures: beyond the first, those of earlier rooms go, beyond the second also this
// room's.
constexpr std::size_t plenty = 96 << 20, too_much = 160 << 20;

struct Strip {
    int left, width;
};

// Most strips can stay as they are, which saves a copy of up to 30 MB: their frames meet in clear
// margins.
bool lie_apart(const Pixels& strip, const std::vector<Strip>& frames) {
    for (int y = 0; y < strip.height; ++y)
        for (const Strip& it : frames)
            for (const int edge : {it.left, it.left + it.width})
                if (0 < edge && edge < strip.width && strip.row(y)[edge - 1] != strip.row(y)[edge])
                    return false;
    return true;
}

// Sets the frames of a strip apart, in rows that no texture is too narrow for. Round each frame its
// outermost pixels are repeated: filtering takes in half a neighbour, and tiles would show seams.
Pixels set_apart(const Pixels& strip, const std::vector<Strip>& frames, int widest,
                 std::vector<Point>& places) {
    int x = 0, y = 0, width = 0;
    for (const Strip& it : frames) {
        if (x + it.width + 2 > widest) x = 0, y += strip.height + 2;
        places.push_back({x + 1.0, y + 1.0});
        x += it.width + 2;
        width = std::max(width, x);
    }
    Pixels apart(width, y + strip.height + 2);
    for (std::size_t i = 0; i < frames.size(); ++i) {
        const auto [left, size] = frames[i];
        if (size == 0) continue;
        for (int row = -1; row <= strip.height; ++row) {
            const std::uint32_t* from = strip.row(std::clamp(row, 0, strip.height - 1)) + left;
            std::uint32_t* to =
                apart.row(static_cast<int>(places[i].y) + row) + static_cast<int>(places[i].x);
            std::copy(from, from + size, to);
            to[-1] = from[0];
            to[size] = from[size - 1];
        }
    }
    return apart;
}

}  // namespace

struct Painter::Loaded {
    std::optional<Pixels> pixels;
    Picture picture;
};

std::string Painter::Wanted::path() const {
    if (font) return std::string("assets/fonts/") + font->name + ".png";
    const std::string family = std::string("assets/sprites/") + sprite->family + '/',
                      file = std::string(sprite->name) + ".png";
    if (large && std::filesystem::exists(family + "large/" + file)) return family + "large/" + file;
    return family + file;
}

Painter::Wanted Painter::wanted(const Drawing& it) {
    const bool large = it.sprite && std::abs(it.look.yscale) >= 2;
    return {it.sprite, it.font, it.what == Drawing::silhouette, large};
}

// Pictures come and go with the rooms. The memory of small ones stays with the game: to get fresh
// pages from the system takes longer than to decode what is put there. Large ones return theirs, or
// they would leave holes that others don't fit.
static void keep_memory() {
#ifdef __GLIBC__
    mallopt(M_ARENA_MAX, 1);
    mallopt(M_MMAP_THRESHOLD, 2 << 20);
    mallopt(M_TRIM_THRESHOLD, 256 << 20);
#endif
}

Painter::Painter(Canvas& canvas) : canvas_(canvas) {
    keep_memory();
    Pixels white(1, 1);
    white.all[0] = ~0U;
    plain_ = canvas.make_texture(std::move(white));
}

Painter::~Painter() = default;

// A second thread that decodes one picture after the other.
struct Painter::Ahead {
    const int widest;
    std::mutex lock{};
    std::condition_variable_any called{};
    std::deque<Wanted> wanted{};
    std::deque<std::pair<Wanted, Loaded>> ready{};
    std::jthread reader{[this](const std::stop_token& end) { read(end); }};

    void ask_for(const Wanted& it) {
        const std::scoped_lock hold(lock);
        it.white ? wanted.push_front(it) : wanted.push_back(it);
        called.notify_one();
    }
    std::optional<std::pair<Wanted, Loaded>> next() {
        std::optional<std::pair<Wanted, Loaded>> it;
        const std::scoped_lock hold(lock);
        if (ready.empty()) return it;
        it.emplace(std::move(ready.front()));
        ready.pop_front();
        return it;
    }
    void read(const std::stop_token& end) {
        std::unique_lock hold(lock);
        while (called.wait(hold, end, [this] { return !wanted.empty(); }) &&
               !end.stop_requested()) {
            const Wanted it = wanted.front();
            wanted.pop_front();
            hold.unlock();
            Loaded loaded = load(it, widest);
            hold.lock();
            ready.emplace_back(it, std::move(loaded));
        }
    }
};

void Painter::read_ahead() { ahead_.reset(new Ahead{canvas_.widest_texture()}); }

// An enemy's attack is called as the enemy is, and more: spr_wolf, spr_wolfattack.
void Painter::ask_for_relatives(const Sprite& seen) {
    const std::string_view name = seen.name;
    for (const Sprite* it : all_sprites)
        if (std::string_view(it->name).starts_with(name) && std::isalpha(it->name[name.size()]) &&
            it->family == std::string_view(seen.family) && !pictures_.contains({it, nullptr}))
            ahead_->ask_for({it, nullptr});
}

Painter::Frame Painter::frame(Point canvas, Point view) {
    const double scale = std::min(canvas.x / view.x, canvas.y / view.y);
    return {{(canvas.x - view.x * scale) / 2, (canvas.y - view.y * scale) / 2}, scale};
}

Painter::Loaded Painter::load(const Wanted& wanted, int widest) {
    Loaded it;
    std::optional<Pixels> strip = read_png(wanted.path());
    if (!strip) return it;
    if (wanted.white)
        for (std::uint32_t& colour : strip->all) colour = (colour >> 24) * 0x01010101U;

    std::vector<Strip> frames;
    if (wanted.sprite) {
        const int count = wanted.sprite->frames, width = strip->width / count;
        if (width == 0 || strip->width % count != 0) {
            log(wanted.path() + ": " + std::to_string(strip->width) + " pixels do not hold " +
                std::to_string(count) + " equal frames");
            return it;
        }
        it.picture.density = width / wanted.sprite->size.x;
        for (int i = 0; i < count; ++i) frames.push_back({i * width, width});
    } else {
        double end = 0;
        for (const auto& letter : wanted.font->letters)
            end = std::max(end, letter.left + letter.width);
        it.picture.density = strip->width / end;
        for (const auto& letter : wanted.font->letters)
            frames.push_back({static_cast<int>(letter.left * it.picture.density),
                              static_cast<int>(letter.width * it.picture.density)});
    }
    it.picture.height = strip->height / it.picture.density;
    if (strip->width <= widest && lie_apart(*strip, frames)) {
        for (const Strip& frame : frames)
            it.picture.cells.push_back({static_cast<double>(frame.left), 0});
        it.pixels = std::move(strip);
    } else {
        it.pixels = set_apart(*strip, frames, widest, it.picture.cells);
    }
    return it;
}

std::size_t Painter::Picture::bytes() const {
    return texture ? sizeof(std::uint32_t) * texture->width * texture->height : 0;
}

void Painter::let_go_of_the_oldest() {
    while (bytes_ > plenty) {
        const auto oldest = std::ranges::min_element(
            pictures_, {}, [](const auto& it) { return it.second.last_seen; });
        if (oldest->second.last_seen >= (bytes_ > too_much ? paintings_ : room_since_)) return;
        bytes_ -= oldest->second.bytes();
        pictures_.erase(oldest);
    }
}

void Painter::take(const Wanted& wanted, Loaded loaded) {
    Picture& picture = pictures_[wanted];
    picture = std::move(loaded.picture);
    picture.last_seen = paintings_;
    if (loaded.pixels) picture.texture = canvas_.make_texture(std::move(*loaded.pixels));
    bytes_ += picture.bytes();
}

void Painter::load_missing(const Display& display) {
    if (ahead_)  // one a frame: the card needs time for them, too
        if (auto next = ahead_->next(); next && !pictures_[next->first].texture)
            take(next->first, std::move(next->second));

    std::vector<Wanted> missing;
    for (int i = 0; i < display.size(); ++i) {
        const Drawing& it = display[i];
        if (!it.sprite && !it.font) continue;
        const auto [entry, is_new] = pictures_.try_emplace(wanted(it));
        entry->second.last_seen = paintings_;
        if (entry->second.texture) continue;
        // A white copy can wait only while the coloured one stands in, or the figure would vanish.
        Wanted coloured = entry->first;
        coloured.white = false;
        const auto stand_in = pictures_.find(coloured);
        if (ahead_ && entry->first.white && stand_in != pictures_.end()) {
            stand_in->second.last_seen = paintings_;
            if (is_new) ahead_->ask_for(entry->first);
            continue;
        }
        if (!is_new) continue;
        missing.push_back(entry->first);
        if (ahead_ && it.sprite) ask_for_relatives(*it.sprite);
    }
    if (missing.empty()) return;

    std::vector<Loaded> loaded(missing.size());
    std::atomic<std::size_t> next = 0;
    auto work = [&] {
        for (std::size_t i; (i = next++) < missing.size();)
            loaded[i] = load(missing[i], canvas_.widest_texture());
    };
    {
        std::vector<std::jthread> helpers;
        const std::size_t most = std::min<std::size_t>(std::thread::hardware_concurrency(), 8);
        for (std::size_t i = 1; i < std::min(missing.size(), most); ++i) helpers.emplace_back(work);
        work();
    }
    for (std::size_t i = 0; i < missing.size(); ++i) take(missing[i], std::move(loaded[i]));
}

void Painter::paint(const World& world) {
    ++paintings_;
    if (world.room.name != room_) room_ = world.room.name, room_since_ = paintings_;
    load_missing(world.display);
    let_go_of_the_oldest();  // only now: this room may share some with the last

    const Box view = world.view().box();
    view_ = {view.left, view.top};
    frame_ = frame(canvas_.size(), world.view().size);
    canvas_.clear();
    for (int i = 0; i < world.display.size(); ++i) {
        const Drawing& it = world.display[i];
        if (it.what == Drawing::text)
            paint_text(it, world.display.text(it));
        else
            paint(it);
    }
    const Look bar{.tint = black};
    const double far = 1e5;
    paint_box({view.left - far, view.top, view.left, view.bottom}, bar);
    paint_box({view.right, view.top, view.right + far, view.bottom}, bar);
    paint_box({view.left, view.top - far, view.right, view.top}, bar);
    paint_box({view.left, view.bottom, view.right, view.bottom + far}, bar);
}

void Painter::paint(const Drawing& it) {
    if (!it.sprite) {
        const Box& box = it.part;
        if (it.what == Drawing::filled_box) return paint_box(box, it.look);
        paint_box({box.left, box.top, box.right, box.top + 1}, it.look);
        paint_box({box.left, box.bottom - 1, box.right, box.bottom}, it.look);
        paint_box({box.left, box.top + 1, box.left + 1, box.bottom - 1}, it.look);
        paint_box({box.right - 1, box.top + 1, box.right, box.bottom - 1}, it.look);
        return;
    }
    Wanted wanted = this->wanted(it);
    // Until its white copy has been read, a figure that should flash keeps its colours.
    if (wanted.white && !pictures_[wanted].texture) wanted.white = false;
    const auto found = pictures_.find(wanted);
    if (found == pictures_.end() || !found->second.texture) return;
    const Picture& picture = found->second;
    const Point origin = it.sprite->origin, size = it.sprite->size,
                cell = picture.cells[static_cast<std::size_t>(it.frame)];
    Box part = it.part;
    if (part.right == 0) part = {0, 0, size.x, size.y};
    const double density = picture.density;
    paint_patch(
        *picture.texture,
        Box{part.left * density, part.top * density, part.right * density, part.bottom * density}
            .moved(cell.x, cell.y),
        part.moved(-origin.x, -origin.y), {it.x, it.y}, it.look);
}

void Painter::paint_text(const Drawing& it, std::string_view text) {
    const Picture& picture = pictures_[{nullptr, it.font}];
    if (!picture.texture) return;
    Point pen;
    for (const char character : text) {
        const auto letter = static_cast<unsigned char>(character);
        if (letter == '\n') pen = {0, pen.y + it.font->height};
        if (letter >= it.font->letters.size()) continue;
        const Font::Letter& shape = it.font->letters[letter];
        const Point cell = picture.cells[letter];
        paint_patch(*picture.texture,
                    {cell.x, cell.y, cell.x + shape.width * picture.density,
                     cell.y + picture.height * picture.density},
                    Box{0, 0, shape.width, picture.height}.moved(pen.x, pen.y), {it.x, it.y},
                    it.look);
        pen.x += shape.step;
    }
}

void Painter::paint_box(const Box& box, const Look& look) {
    paint_patch(*plain_, {.5, .5, .5, .5}, {0, 0, box.right - box.left, box.bottom - box.top},
                {box.left, box.top}, {.alpha = look.alpha, .tint = look.tint});
}

// The place is measured from the origin, round which it is turned, mirrored and scaled.
void Painter::paint_patch(const Canvas::Texture& texture, const Box& source, const Box& place,
                          Point origin, const Look& look) {
    const double cosine = look.angle == 0 ? 1 : std::cos(look.angle * degree),
                 sine = look.angle == 0 ? 0 : std::sin(look.angle * degree);
    // To a 256th of a pixel, so that neighbours meet exactly.
    auto on_canvas = [&](double x, double y) {
        x *= look.xscale, y *= look.yscale;
        auto fine = [](double pixel) { return std::round(pixel * 256) / 256; };
        return Point{
            fine(frame_.corner.x + (origin.x + x * cosine + y * sine - view_.x) * frame_.scale),
            fine(frame_.corner.y + (origin.y + y * cosine - x * sine - view_.y) * frame_.scale)};
    };
    const Point corner = on_canvas(place.left, place.top),
                along = on_canvas(place.right, place.top),
                down = on_canvas(place.left, place.bottom);
    const double alpha = std::clamp(look.alpha, 0.0, 1.0);
    auto part = [&](int shift) {
        return static_cast<std::uint8_t>((look.tint >> shift & 255) * alpha + .5);
    };
    canvas_.paint(texture, {corner,
                            {along.x - corner.x, along.y - corner.y},
                            {down.x - corner.x, down.y - corner.y},
                            source,
                            {part(0), part(8), part(16),
                             static_cast<std::uint8_t>(look.additive ? 0 : alpha * 255 + .5)}});
}
